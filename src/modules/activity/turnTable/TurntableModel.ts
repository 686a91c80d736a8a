/*
 * Answers the questions of the wheel's views from the event's data, and gives safe defaults while
 * there is none: nothing free, no prizes and no price.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { TurntableVo } from './TurntableVo.ts';

export class TurntableModel extends ActivityBaseModel<TurntableVo> {
  constructor() {
    super(ActivityIds.TURNTABLE, TurntableVo, ViewConst.TurnTableView);
  }

  /**
   * With 3 free spins, t = 2 leaves one more and t = 3 leaves none.
   */
  isHaveFree(): boolean {
    return !!this.actData && this.actData.t < this.actData.f;
  }

  getItems(): readonly Reward[] {
    return this.actData?.items ?? [];
  }

  /** Place of a prize on the wheel. */
  getRewardIdx({ k }: Reward): number {
    // Prizes are matched by kind, not by amount. One that is not on the wheel gives -1, which
    // becomes place 0.
    return Math.max(
      0,
      this.getItems().findIndex((item) => item.k === k),
    );
  }

  getSinleCost(): Reward | undefined {
    return this.actData?.one;
  }

  getTenCost(): Reward | undefined {
    return this.actData?.ten;
  }

  protected override getTodo(): number {
    return Number(this.isHaveFree());
  }
}
