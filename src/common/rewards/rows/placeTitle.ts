import type { Image } from '#engine/display/Image.ts';
import type { Label } from '#engine/display/Label.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { image } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { formatPlaces } from '../../text/places.ts';

/** Behind the word "Place" of a row's title. */
export const placeMedal = preset(image, {
  at: [76, 5, 36, 36],
  visible: false,
  states: { claimed: { top: 20 } },
});

export interface PlaceBand {
  readonly rank1: number;
  readonly rank2?: number | undefined;
}

/**
 * The places that a reward is for: "Place" and a medal, "Place 4", "Places 4–10".
 *
 * @param first the place of the medal, if it is one of the first three
 */
export function showPlaces(title: Label, medal: Image, { rank1, rank2 = rank1 }: PlaceBand, first: number): void {
  medal.visible = first >= 1 && first <= 3;
  medal.source = medal.visible ? `v1_font_dj${first}_png` : '';
  title.text = medal.visible ? App.tr(3447, '   ') : formatPlaces(rank1, rank2);
}
