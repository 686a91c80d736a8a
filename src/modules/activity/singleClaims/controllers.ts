import { App } from '#framework/App.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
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

const { ACTIVITY_CL_SHARE_REQ, ACTIVITY_CL_SHARE_TAKE_REQ, ACTIVITY_CL_FORCE_TAKE_REQ, ACTIVITY_CL_REALNAME_TAKE_REQ } =
  VRNQActConst;
const { QQSTICKY_TAKE_AWARDS_REQ } = QQproActConst;

/** A gift for sharing the game on the channel. */
export class VRNQShareActController extends eventController(
  VRNQShareActModel,
  { ACTIVITY_CL_SHARE_REQ, ACTIVITY_CL_SHARE_TAKE_REQ },
  (event) => ({
    ACTIVITY_CL_SHARE_REQ: () => event.act('ACTIVITY_CL_SHARE_REQ', {}),
    ACTIVITY_CL_SHARE_TAKE_REQ: () => event.act('ACTIVITY_CL_SHARE_TAKE_REQ', {}, claimed),
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.VRNQShareActView, { VRNQShareActView }, this, UI_Popup);
  }
}

/** A gift for following the game's page. */
export class VRNQFollowActController extends eventController(
  VRNQFollowActModel,
  { ACTIVITY_CL_FORCE_TAKE_REQ },
  (event) => ({
    ACTIVITY_CL_FORCE_TAKE_REQ: () => event.act('ACTIVITY_CL_FORCE_TAKE_REQ', {}, claimed),
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.VRNQFollowActView, { VRNQFollowActView }, this, UI_Popup);
  }
}

/** A gift for proving one's name to the channel. */
export class VRNQRealActController extends eventController(
  VRNQRealActModel,
  { ACTIVITY_CL_REALNAME_TAKE_REQ },
  (event) => ({
    ACTIVITY_CL_REALNAME_TAKE_REQ: () => event.act('ACTIVITY_CL_REALNAME_TAKE_REQ', {}, claimed),
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.VRNQRealActView, { VRNQRealActView }, this, UI_Popup);
  }
}

/** A gift for starting the game from its pinned entry. */
export class QQproTopActController extends eventController(QQproTopActModel, { QQSTICKY_TAKE_AWARDS_REQ }, (event) => ({
  QQSTICKY_TAKE_AWARDS_REQ: () => event.act('QQSTICKY_TAKE_AWARDS_REQ', {}, claimed),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.QQproTopActView, { QQproTopActView }, this, UI_Popup);
  }
}

/** A gift for new members of the channel's space. */
export class QQKJJuniorGiftController extends eventController(QQKJJuniorGiftModel, QQKJJuniorGiftConst, (event) => ({
  QQ_GIFT_REQ: () => event.act('QQ_GIFT_REQ', {}),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.QQKJJuniorGiftView, { QQKJJuniorGiftView }, this, UI_Popup);
  }
}
