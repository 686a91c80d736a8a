import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { eventController } from '../activity/eventController.ts';
import { type TakenBody, TakenVo } from '../activity/gifts/TakenVo.ts';
import { AuthorizationConst } from './AuthorizationConst.ts';
import { AuthorizationView } from './AuthorizationView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Authorization]: AuthorizationController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.AuthorizationView]: AuthorizationView;
  }
}
declare module '#framework/net/Messages.ts' {
  interface Messages {
    EMPOWERACT_ATT_REQ: Empty;
    /** 1: the profile of the platform was shared. */
    EMPOWERACT_ATT_RES: { ep?: 0 | 1 };
    EMPOWERACT_GETAWARD_REQ: Empty;
    EMPOWERACT_GETAWARD_RES: TakenBody;
  }
}

class AuthorizationModel extends ActivityBaseModel<TakenVo> {
  constructor() {
    super(ActivityIds.AUTHORIZATION, TakenVo, ViewConst.AuthorizationView, ViewConst.ShareAct);
  }

  /** Whether or not the event runs. */
  override getRedNum(): number {
    return this.firstLoginRedNum + Number(this.actData?.take === 0);
  }
}

class AuthorizationProxy extends ActivityBaseProxy<AuthorizationModel> {
  /** It is the player's record that changes, not the event. */
  report = () =>
    this.request('EMPOWERACT_ATT_REQ', {}, ({ ep }, key) => {
      const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
      if (lord && ep !== undefined) lord.ep = ep;
      this.model.notify(key);
    });
  take = () => this.act('EMPOWERACT_GETAWARD_REQ', {});
}

/** A gift for players who show their WeChat profile to the game. */
export class AuthorizationController extends eventController(
  AuthorizationModel,
  AuthorizationConst,
  AuthorizationProxy,
  (event) => ({
    EMPOWERACT_ATT_REQ: event.report,
    EMPOWERACT_GETAWARD_REQ: event.take,
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.AuthorizationView, { AuthorizationView }, this, LayerManager.UI_Popup);
  }
}
