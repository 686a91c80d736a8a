import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { BattleReport } from './messages.ts';

/** Battles that wait are kept by the controller instead, because they must outlive a reconnect. */
export class FightModel extends BaseModel {
  /** What the server has last fought for the test mode. */
  testReport: BattleReport | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.Fight);
  }
}
