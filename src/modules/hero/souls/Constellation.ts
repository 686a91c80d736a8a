import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import type { AttrVo } from '#modules/equip/attributes/AttrVo.ts';
import { linkBetween, type Spot } from '../widgets/linkBetween.ts';

/** To the right above, and back below; each with the height of its words, which keep clear of the lines and of other points. */
const spots: readonly (Spot & { readonly words: number })[] = [
  { x: 76, y: 64, words: -48 },
  { x: 180, y: 104, words: 22 },
  { x: 284, y: 58, words: -46 },
  { x: 388, y: 104, words: 22 },
  { x: 488, y: 64, words: -48 },
  { x: 488, y: 222, words: 24 },
  { x: 388, y: 194, words: 26 },
  { x: 284, y: 226, words: 22 },
  { x: 180, y: 194, words: 26 },
  { x: 76, y: 222, words: 24 },
];

const around = ({ x, y }: Spot, size: number) => ({ left: x - size / 2, top: y - size / 2, width: size, height: size });

/** The ten soul points of a star, 564 x 284. */
class Constellation extends Group {
  private readonly lines = spots.slice(1).map((spot, at) => {
    const place = linkBetween(spots[at] ?? spot, spot, 8);
    this.add(assign(new Image('v1_img_xinghunxian_liang_png'), place, { alpha: 0.12 }));
    return this.add(assign(new Image('v1_img_xinghunxian_liang_png'), place));
  });
  private readonly next = this.add(new Image('ui/medal-glow'));
  private readonly points = spots.map((spot) => ({
    picture: this.add(assign(new Image(), around(spot, 48))),
    words: this.add(
      assign(new Label('', 'c night x'), {
        left: spot.x - 72,
        top: spot.y + spot.words,
        width: 144,
        height: 22,
      }),
    ),
  }));

  pointAt = (at: number): Image | undefined => this.points[at]?.picture;

  show(attributes: readonly AttrVo[], lit: number): void {
    this.visible = attributes.length === spots.length;
    for (const [at, { picture, words }] of this.points.entries()) {
      const { name = '', value = 0 } = attributes[at] ?? {};
      picture.source = at < lit ? 'v1_img_xinghun_liang_png' : 'v1_img_xinghun_an_png';
      words.markup = App.tr(at < lit ? 10128 : 10129, name, value);
    }
    for (const [at, line] of this.lines.entries()) line.visible = at < lit;
    const next = spots[lit];
    assign(this.next, { visible: !!next }, next && around(next, 54));
  }
}

export const constellation = leaf(Constellation);
