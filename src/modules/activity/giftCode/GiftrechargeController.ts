import { ItemUtils } from '#common/items/ItemUtils.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { GiftrechargeConst } from './GiftrechargeConst.ts';
import { GiftrechargeView } from './GiftrechargeView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Giftrecharge]: GiftrechargeController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.Giftrecharge]: GiftrechargeView;
  }
}
declare module '#framework/net/Messages.ts' {
  interface Messages {
    CDKEY_GETAWARD_REQ: { cdkey: string };
    /** What the code has brought. */
    CDKEY_GETAWARD_RES: { ob?: Reward[] };
  }
}

class GiftrechargeModel extends ActivityBaseModel {
  constructor() {
    super(ActivityIds.GIFT_RECHARGE, ActivityVo, ViewConst.Giftrecharge);
  }

  override getRedNum(): number {
    return 0;
  }
}

class GiftrechargeProxy extends ActivityBaseProxy<GiftrechargeModel> {
  exchange = (cdkey: string) => this.request('CDKEY_GETAWARD_REQ', { cdkey }, ({ ob }) => ItemUtils.showItems(ob));
}

/** Codes that are exchanged for gifts. */
export class GiftrechargeController extends eventController(
  GiftrechargeModel,
  GiftrechargeConst,
  GiftrechargeProxy,
  (event) => ({
    CDKEY_GETAWARD_REQ: event.exchange,
  }),
) {}

addEventPage(ViewConst.Giftrecharge, { GiftrechargeView });
