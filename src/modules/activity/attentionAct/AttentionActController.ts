import { BaseController } from '#framework/BaseController.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { type TakenBody, TakenVo } from '../activity/gifts/TakenVo.ts';
import { addEventPage } from '../activity/pages.ts';
import { AttentionActConst } from './AttentionActConst.ts';
import { AttentionActView } from './AttentionActView.ts';

interface AttentionActBody extends TakenBody {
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

class AttentionActProxy extends ActivityBaseProxy<AttentionActController> {
  report = () => this.act('ATTENTIONACT_ATT_REQ', {});
  take = () => this.act('ATTENTIONACT_GETAWARD_REQ', {});
}

/** A gift for players who follow the game's page on their channel. */
export class AttentionActController extends BaseController<AttentionActModel> {
  private readonly proxy = new AttentionActProxy(this);

  constructor() {
    super();
    this.model = new AttentionActModel();
    addEventPage(ViewConst.AttentionAct, { AttentionActView });
    this.registerFunc(AttentionActConst.ATTENTIONACT_ATT_REQ, this.proxy.report);
    this.registerFunc(AttentionActConst.ATTENTIONACT_GETAWARD_REQ, this.proxy.take);
  }
}
