import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { VRNQFollowActView, VRNQRealActView } from './proofViews.ts';
import { QQKJJuniorGiftView } from './QQKJJuniorGiftView.ts';
import { QQproTopActView } from './QQproTopActView.ts';
import {
  QQKJJuniorGiftModel,
  QQproTopActModel,
  VRNQFollowActModel,
  VRNQRealActModel,
  VRNQShareActModel,
} from './SingleClaimModel.ts';
import { QQKJJuniorGiftConst, QQproActConst, VRNQActConst } from './singleClaimConst.ts';
import { VRNQShareActView } from './VRNQShareActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.VRNQ_share]: VRNQShareActController;
    [ControllerConst.VRNQ_follow]: VRNQFollowActController;
    [ControllerConst.VRNQ_real]: VRNQRealActController;
    [ControllerConst.QQproTopAct]: QQproTopActController;
    [ControllerConst.QQKJJunior]: QQKJJuniorGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.VRNQShareActView]: VRNQShareActView;
    [ViewConst.VRNQFollowActView]: VRNQFollowActView;
    [ViewConst.VRNQRealActView]: VRNQRealActView;
    [ViewConst.QQproTopActView]: QQproTopActView;
    [ViewConst.QQKJJuniorGiftView]: QQKJJuniorGiftView;
  }
}

const { UI_Popup } = LayerManager;
const claimed = 7307;

// biome-ignore lint/suspicious/noExplicitAny: the events of this folder, whichever it is
class ClaimProxy extends ActivityBaseProxy<any> {
  share = () => this.act('ACTIVITY_CL_SHARE_REQ', {});
  takeShared = () => this.act('ACTIVITY_CL_SHARE_TAKE_REQ', {}, claimed);
  takeFollowed = () => this.act('ACTIVITY_CL_FORCE_TAKE_REQ', {}, claimed);
  takeProved = () => this.act('ACTIVITY_CL_REALNAME_TAKE_REQ', {}, claimed);
  takePinned = () => this.act('QQSTICKY_TAKE_AWARDS_REQ', {}, claimed);
  takeNewcomer = () => this.act('QQ_GIFT_REQ', {});
}

/** A gift for sharing the game on the channel. */
export class VRNQShareActController extends BaseController<VRNQShareActModel> {
  constructor() {
    super();
    this.model = new VRNQShareActModel();
    App.ViewManager.register(ViewConst.VRNQShareActView, { VRNQShareActView }, this, UI_Popup);
    const proxy = new ClaimProxy(this);
    this.registerFunc(VRNQActConst.ACTIVITY_CL_SHARE_REQ, proxy.share);
    this.registerFunc(VRNQActConst.ACTIVITY_CL_SHARE_TAKE_REQ, proxy.takeShared);
  }
}

/** A gift for following the game's page. */
export class VRNQFollowActController extends BaseController<VRNQFollowActModel> {
  constructor() {
    super();
    this.model = new VRNQFollowActModel();
    App.ViewManager.register(ViewConst.VRNQFollowActView, { VRNQFollowActView }, this, UI_Popup);
    this.registerFunc(VRNQActConst.ACTIVITY_CL_FORCE_TAKE_REQ, new ClaimProxy(this).takeFollowed);
  }
}

/** A gift for proving one's name to the channel. */
export class VRNQRealActController extends BaseController<VRNQRealActModel> {
  constructor() {
    super();
    this.model = new VRNQRealActModel();
    App.ViewManager.register(ViewConst.VRNQRealActView, { VRNQRealActView }, this, UI_Popup);
    this.registerFunc(VRNQActConst.ACTIVITY_CL_REALNAME_TAKE_REQ, new ClaimProxy(this).takeProved);
  }
}

/** A gift for starting the game from its pinned entry. */
export class QQproTopActController extends BaseController<QQproTopActModel> {
  constructor() {
    super();
    this.model = new QQproTopActModel();
    App.ViewManager.register(ViewConst.QQproTopActView, { QQproTopActView }, this, UI_Popup);
    this.registerFunc(QQproActConst.QQSTICKY_TAKE_AWARDS_REQ, new ClaimProxy(this).takePinned);
  }
}

/** A gift for new members of the channel's space. */
export class QQKJJuniorGiftController extends BaseController<QQKJJuniorGiftModel> {
  constructor() {
    super();
    this.model = new QQKJJuniorGiftModel();
    App.ViewManager.register(ViewConst.QQKJJuniorGiftView, { QQKJJuniorGiftView }, this, UI_Popup);
    this.registerFunc(QQKJJuniorGiftConst.QQ_GIFT_REQ, new ClaimProxy(this).takeNewcomer);
  }
}
