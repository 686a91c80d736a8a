import { view } from '#engine/layout/furniture/blocks.ts';
import type { Place } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import type { RankCardView } from './RankCardView.ts';
import { rankCard } from './RankCardView.ts';
import type { RankEntry } from './RankPages.ts';

/** Second and third place stand lower and smaller. */
const lesser = { top: 22, anchorX: '50%', anchorY: '100%', scale: 0.9, visible: false } as const;

/** The first three of a ranking, 292 high. */
export const podium = (place: Place) =>
  view(
    place,
    image({ source: 'hero/stage-5', at: [0, -14, 564, 320] }),
    image({ source: 'ui/shade-foot', at: [0, 140, 564, 152] }),
    rankCard('card2', { left: 0, ...lesser }),
    rankCard('card1', { left: 188, top: 14, visible: false }),
    rankCard('card3', { left: 376, ...lesser }),
  );

type Cards = Readonly<Record<'card1' | 'card2' | 'card3', RankCardView>>;

export function showPodium({ card1, card2, card3 }: Cards, entries: readonly RankEntry[]): void {
  for (const [at, card] of [card1, card2, card3].entries()) card.show(entries[at]);
}
