/*
 * Asks the server for spins and shows what they won. The reply is merged first, so the result
 * view, which reads prices from the model, opens on the new state.
 */
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { TurntableModel } from './TurntableModel.ts';

export class TurntableProxy extends ActivityBaseProxy<TurntableModel> {
  turnTableLotteryReq = (times: number, showAction = false) =>
    this.requestInTurn('TURN_TABLE_LOTTERY_REQ', { times }, (body, key) => {
      this.mergeUnseen(body, key);
      const { ex = [], ob } = body;
      const reveal = () => {
        App.ViewManager.open(ViewConst.TurnTableReward, times, ex);
        ItemUtils.showItems(ob);
      };
      // Only an open page can turn its wheel and call reveal afterwards; otherwise the prizes show
      // at once.
      const page = showAction && App.ViewManager.getOpenView(ViewConst.TurnTableView);
      if (page) page.startChoujiang(ex, reveal);
      else reveal();
    });
}
