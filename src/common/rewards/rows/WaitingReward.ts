import { AwardState } from '#framework/ids/AwardState.ts';
import type { ListMoves } from '../../lists/ListMoves.ts';

/** Leads a list to its first reward that can be claimed, once for each: nobody is torn away from what he reads. */
export class WaitingReward<Row extends { readonly awardState: AwardState }> {
  private at = -1;

  constructor(private readonly list: Pick<ListMoves<Row>, 'scrollToItem' | 'scrollToTop'>) {}

  /** The list shows other rewards than before. */
  begin(): void {
    this.at = -1;
    this.list.scrollToTop();
  }

  follow(rows: readonly Row[]): void {
    const at = rows.findIndex(({ awardState }) => awardState === AwardState.CAN_GET);
    if (at >= 0 && at !== this.at) this.list.scrollToItem(rows[at]);
    this.at = at;
  }
}
