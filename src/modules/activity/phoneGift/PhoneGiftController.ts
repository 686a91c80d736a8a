/*
 * Holds the whole logic of the phone gift besides its window: messages, record, model and
 * controller. The window's claim goes out as `PHONE_GIFT_REQ` with area and number. An answer's
 * `hg` is stored in the record, and from then on `canOpen` depends on it, while `gainsOf` turns
 * the answer's `ob` into what the player is told he has gained.
 */
import { type Pair, toPairList } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { ActivityBaseModel, type Gains } from '../activity/ActivityBaseModel.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { eventController } from '../activity/eventController.ts';
import type { EventBody } from '../activity/messages.ts';
import { PhoneGiftConst } from './PhoneGiftConst.ts';
import { PhoneGiftView } from './PhoneGiftView.ts';

export interface PhoneGiftBody extends EventBody {
  /** 1: the gift was taken. */
  hg?: number;
}

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.PhoneGift]: PhoneGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PhoneGiftView]: PhoneGiftView;
  }
}
declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `area`: `PhoneGiftDistrict` */
    PHONE_GIFT_REQ: { area: number; phoneNum: string };
    PHONE_GIFT_RES: PhoneGiftBody;
  }
}

class PhoneGiftVo extends ActivityVo {
  hg = 0;

  override updateData(body: PhoneGiftBody): void {
    super.updateData(body);
    // A body without `hg` keeps the former value, so a later partial update does not make a taken
    // gift available again.
    this.hg = body.hg ?? this.hg;
  }
}

class PhoneGiftModel extends ActivityBaseModel<PhoneGiftVo> {
  constructor() {
    super(ActivityIds.PHONEGIFT, PhoneGiftVo, ViewConst.PhoneGiftView);
  }

  /**
   * Without `ob` there is neither a toast nor a list of things.
   */
  protected override gainsOf({ ob }: PhoneGiftBody): Gains {
    return { toast: ob && [21016], things: ob };
  }

  /**
   * `hg` 1 ends the event for this player, even while its time still runs.
   */
  canOpen = (): boolean => this.isExist && this.openState && this.actData?.hg !== 1;

  /** Its sign beside the city: without one it has none. */
  getScreenIcon = (): string =>
    this.actData ? (ActivityConfig.getActivityShow(this.actData.parVer, this.actData.id) ?? '') : '';

  /**
   * `otherParam` is made a string first, and a missing one gives an empty text, so the parser does
   * not meet undefined.
   */
  getAwards = (): Pair[] => toPairList(String(this.actData?.otherParam ?? ''));

  /**
   * The gift adds nothing to a count of red dots; its sign gets the dot from `updateRed` instead.
   */
  override getRedNum(): number {
    return 0;
  }

  /** The sign always has its red dot. */
  override updateRed(): number {
    return 1;
  }
}

/** A gift for leaving a phone number. */
export class PhoneGiftController extends eventController(PhoneGiftModel, PhoneGiftConst, (event) => ({
  PHONE_GIFT_REQ: (area, phoneNum) => event.act('PHONE_GIFT_REQ', { area, phoneNum }),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.PhoneGiftView, { PhoneGiftView }, this, LayerManager.UI_Main);
  }
}
