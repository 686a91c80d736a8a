import type { AdaptationList2, TallRow } from '#common/lists/AdaptationList2.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { sweepRowSkin } from './SweepPostItemSkin.ts';

/** One run of a sweep, of any mode. Lines that it does not have stay empty. */
interface SweepRound {
  readonly awards: readonly Reward[];
  readonly avatarExp?: string;
  readonly heroExp?: string;
  readonly left?: string;
}

type SweepRow = TallRow & Partial<SweepRound> & { readonly finishImg?: true };

const heights = { round: 209, end: 146, gap: 10, most: 880 } as const;

/** Height of a window that shows `rounds` runs; `around` is that of what stands above and below them. */
export const sweptHeight = (rounds: number, around: number): number =>
  Math.min(heights.most, around + rounds * (heights.round + heights.gap) + heights.end);

/** Fills a `tallRowList` of these rows with the runs of a sweep and its closing row, and shows the end. */
export function showSweep(list: AdaptationList2<SweepRow>, rounds: readonly SweepRound[]): void {
  list.refresh([
    ...rounds.map((round) => ({ ...round, height: heights.round })),
    { finishImg: true, height: heights.end },
  ]);
  list.scrollToBottom();
}

/** What one run has brought, or the ribbon that closes the list. */
export const sweepRow = (layout: ReturnType<typeof sweepRowSkin>, showName: boolean) =>
  class extends rowOf(layout)<SweepRow> {
    /** Its state tells whether it closes the list. */
    protected override selectedChanged(): void {}

    protected override dataChanged(): void {
      const { finishImg, height, awards = [], avatarExp = '', heroExp = '', left = '' } = this.data;
      this.currentState = finishImg ? 'finishImg' : 'normal';
      this.height = height;
      this.timesLb.text = App.tr(1539, this.index + 1);
      this.avatarExp.text = avatarExp;
      this.heroExp.text = heroExp;
      this.leftTiliLb.text = left;
      this.awardsGp.refreshList(awards.map(({ k, v }) => ({ item: { id: k, c: v }, showNum: true, showName })));
      this.awardsGp.scrollToLeft();
    }
  };

/** Below the experience that the run has brought, too. */
export class SweepPostItemView extends sweepRow(sweepRowSkin(90, 88, 88), false) {}
