import type { Pair } from '#common/cells/pairs.ts';
import { toPairList } from '#common/cells/pairs.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { ActivityBaseModel, type EventId } from '../activity/ActivityBaseModel.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { NewcomerBody, SingleClaimBody } from './messages.ts';

class SingleClaimVo extends ActivityVo {
  /** 1: the gift was taken. */
  t = 0;
  /** 1: the lord has shared the game. */
  s = 0;

  override updateData(body: SingleClaimBody): void {
    super.updateData(body);
    this.t = body.t ?? this.t;
    this.s = body.s ?? this.s;
  }
}

/** The event's gift: the second part of its parameter "1,2:100;30001:2". */
const giftOf = (event: ActivityVo | undefined): Pair[] =>
  toPairList(String(event?.otherParam ?? '').split(',')[1] ?? '');

/** An event that pays one gift for something that the player does on his channel. It has a sign beside the city. */
export abstract class SingleClaimModel extends ActivityBaseModel<SingleClaimVo> {
  constructor(event: EventId, view: ViewId, recordClass = SingleClaimVo) {
    super(event, recordClass, view);
  }

  get t(): number {
    return this.actData?.t ?? 0;
  }

  canOpen = (): boolean => this.isExist && this.openState && this.t !== 1;
  getAwardList = (): Pair[] => giftOf(this.actData);

  /** The sign always has its red dot. */
  override updateRed(): number {
    return 1;
  }
}

export class VRNQShareActModel extends SingleClaimModel {
  constructor() {
    super(ActivityIds.VRNQ_share, ViewConst.VRNQShareActView);
  }

  get s(): number {
    return this.actData?.s ?? 0;
  }
}

export class VRNQFollowActModel extends SingleClaimModel {
  constructor() {
    super(ActivityIds.VRNQ_follow, ViewConst.VRNQFollowActView);
  }
}

export class VRNQRealActModel extends SingleClaimModel {
  constructor() {
    super(ActivityIds.VRNQ_real, ViewConst.VRNQRealActView);
  }
}

/** News that don't speak of the gift mean that it can be taken again. */
class PinnedVo extends SingleClaimVo {
  override updateData(body: SingleClaimBody): void {
    super.updateData({ t: 0, ...body });
  }
}

export class QQproTopActModel extends SingleClaimModel {
  constructor() {
    super(ActivityIds.QQ_PRO_TOP, ViewConst.QQproTopActView, PinnedVo);
  }

  isGet = (): boolean => this.t === 1;
}

class QqGiftRes extends ActivityVo {
  hg = 0;
  rw: readonly Reward[] = [];
  lv = 0;

  override updateData(body: NewcomerBody): void {
    super.updateData(body);
    this.hg = body.hg ?? this.hg;
    this.rw = body.rw ?? this.rw;
    this.lv = body.lv ?? this.lv;
  }
}

/** For members who have just arrived, from a level of the lord on. */
export class QQKJJuniorGiftModel extends ActivityBaseModel<QqGiftRes> {
  constructor() {
    super(ActivityIds.QQKJ_JUNIOR_GIFT, QqGiftRes, ViewConst.QQKJJuniorGiftView);
  }

  isGet = (): boolean => this.actData?.hg === 1;
  isOpen = (): boolean =>
    this.isExist && !this.isGet() && (modelOf(ControllerConst.Avatar)?.getLv() ?? 0) >= (this.actData?.lv ?? 0);
  getAwardList = (): readonly Reward[] => this.actData?.rw ?? [];

  override updateRed(): number {
    return Number(!this.isGet());
  }
}
