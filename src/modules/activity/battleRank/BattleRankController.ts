import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { BattleRankConst } from './BattleRankConst.ts';
import { BattleRankMainView } from './BattleRankMainView.ts';
import { BattleRankModel } from './BattleRankModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.BattleRank]: BattleRankController;
  }
}

/** Who has the most stars in the campaign when the event ends. */
export class BattleRankController extends eventController(BattleRankModel, BattleRankConst, (event) => ({
  DRAGON_RANK_REQ: () => event.act('DRAGON_RANK_REQ', {}),
})) {}

addEventPage(ViewConst.BattleRankMain, { BattleRankMainView });
