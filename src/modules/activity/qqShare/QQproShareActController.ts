/*
 * Connects the share window with the server through two requests, one to report a share and one to
 * take its reward. Neither carries data, so the server's own count decides which reward is meant.
 * The import of `cityCheck.ts` is there for its effect alone: it registers the timer's check, and
 * without it this module would not load that check.
 */
import { App } from '#framework/App.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { QQproActConst } from '../singleClaims/singleClaimConst.ts';
import './cityCheck.ts';
import { QQproShareActModel } from './QQproShareActModel.ts';
import { QQproShareActView } from './QQproShareActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.QQproShareAct]: QQproShareActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.QQproShareActView]: QQproShareActView;
  }
}

/**
 * Picks out the two ids that have a handler below, because the table is shared with other claims.
 */
const { QQSHARE_SHARE_REQ, QQSHARE_TAKE_AWARDS_REQ } = QQproActConst;
const ids = { QQSHARE_SHARE_REQ, QQSHARE_TAKE_AWARDS_REQ };

/** Each share of the game on the QQ channel is paid, with a pause between them. */
export class QQproShareActController extends eventController(QQproShareActModel, ids, (event) => ({
  QQSHARE_SHARE_REQ: () => event.act('QQSHARE_SHARE_REQ', {}, 1015),
  QQSHARE_TAKE_AWARDS_REQ: () => event.act('QQSHARE_TAKE_AWARDS_REQ', {}, 7307),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.QQproShareActView, { QQproShareActView }, this, LayerManager.UI_Popup);
  }
}
