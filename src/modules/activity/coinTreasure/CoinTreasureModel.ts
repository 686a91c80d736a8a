import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { CoinTreasureVo } from './CoinTreasureVo.ts';
import { BoxState } from './messages.ts';

export class CoinTreasureModel extends ActivityBaseModel<CoinTreasureVo> {
  constructor() {
    super(ActivityIds.COIN_TREASURE, CoinTreasureVo, ViewConst.CoinTreasureView);
  }

  override isFinished(): boolean {
    return this.isClosed();
  }

  isClosed(): boolean {
    return !!this.actData?.isClose;
  }

  override getRedNum(): number {
    if (this.isClosed()) return 0;
    const ready = this.actData?.boxes.filter(({ state }) => state === BoxState.ready) ?? [];
    return ready.length + this.firstLoginRedNum + this.getDayLoginRed();
  }
}
