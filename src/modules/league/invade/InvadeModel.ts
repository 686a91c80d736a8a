import { mergeRecord } from '#common/records/mergeRecord.ts';
import { assign } from '#engine/assign.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { InvadeUpdate } from './messages.ts';

/** The alliance's invasion trial, and what the player has earned in it. `InvadeUpdate` explains the keys. */
export class InvadeModel extends BaseModel implements InvadeUpdate {
  declare ss?: number;
  declare itl?: number;
  declare lp?: number;
  declare ilp?: number;
  declare as?: number[];
  declare hs?: number[];
  declare rs?: number;
  declare ac?: number;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(
      ViewConst.InvadeActivityIntroduce,
      ViewConst.InvadeActivityRank,
      ViewConst.InvadeActivityAward,
      ViewConst.InvadeActivity,
      ViewConst.WarHallView,
      ViewConst.HomeBase,
      ViewConst.HomeHead,
      ViewConst.OverView,
    );
  }

  /** Takes over the whole state: what the server leaves out there is none of. */
  invadeLoadRes(load: InvadeUpdate): void {
    const nothing = { ss: undefined, itl: undefined, lp: undefined, ilp: undefined, as: undefined, hs: undefined };
    assign<InvadeModel>(this, { ...nothing, rs: undefined, ac: undefined, ...load });
  }

  invadePush(update: InvadeUpdate): void {
    mergeRecord<InvadeUpdate>(this, update);
  }

  getIsCanGetAward = (): boolean => !!this.as?.length;
  getIsCanGetRankAward = (): boolean => this.rs === 1;
  /** The places are final. */
  getIsBalance = (): boolean => this.ac === 1;
}
