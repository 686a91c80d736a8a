import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { eventController } from '../activity/eventController.ts';
import { type TakenBody, TakenVo } from '../activity/gifts/TakenVo.ts';
import { addEventPage } from '../activity/pages.ts';
import { AttentionActConst } from './AttentionActConst.ts';
import { AttentionActView } from './AttentionActView.ts';

export interface AttentionActBody extends TakenBody {
  /** 1: the server knows that the player follows the game's page. */
  att?: number;
}

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.AttentionAct]: AttentionActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.AttentionAct]: AttentionActView;
  }
}
declare module '#framework/net/Messages.ts' {
  interface Messages {
    ATTENTIONACT_ATT_REQ: Empty;
    ATTENTIONACT_ATT_RES: AttentionActBody;
    ATTENTIONACT_GETAWARD_REQ: Empty;
    ATTENTIONACT_GETAWARD_RES: AttentionActBody;
  }
}

class AttentionActVo extends TakenVo {
  att = 0;

  override updateData(body: AttentionActBody): void {
    super.updateData(body);
    this.att = body.att ?? this.att;
  }
}

class AttentionActModel extends ActivityBaseModel<AttentionActVo> {
  /** 1: WeChat has said that the player follows the page. */
  isAttention = 0;

  constructor() {
    super(ActivityIds.ATTENTION_ACT, AttentionActVo, ViewConst.AttentionAct);
  }

  isCanGetAwards = (): boolean => this.openState && this.actData?.att === 1 && this.actData.take === 0;

  override getRedNum(): number {
    return this.firstLoginRedNum + Number(this.isCanGetAwards());
  }
}

/** A gift for players who follow the game's page on their channel. */
export class AttentionActController extends eventController(AttentionActModel, AttentionActConst, (event) => ({
  ATTENTIONACT_ATT_REQ: () => event.act('ATTENTIONACT_ATT_REQ', {}),
  ATTENTIONACT_GETAWARD_REQ: () => event.act('ATTENTIONACT_GETAWARD_REQ', {}),
})) {}

addEventPage(ViewConst.AttentionAct, { AttentionActView });
