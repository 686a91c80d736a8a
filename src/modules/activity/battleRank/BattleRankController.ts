import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { BattleRankConst } from './BattleRankConst.ts';
import { BattleRankMainView } from './BattleRankMainView.ts';
import { BattleRankModel } from './BattleRankModel.ts';
import { BattleRankProxy } from './BattleRankProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.BattleRank]: BattleRankController;
  }
}

/** Who has come furthest in the campaign when the event ends. */
export class BattleRankController extends BaseController<BattleRankModel> {
  private readonly proxy = new BattleRankProxy(this);

  constructor() {
    super();
    this.model = new BattleRankModel();
    addEventPage(ViewConst.BattleRankMain, { BattleRankMainView });
    this.registerFunc(BattleRankConst.DRAGON_RANK_REQ, this.proxy.claimPlace);
  }
}
