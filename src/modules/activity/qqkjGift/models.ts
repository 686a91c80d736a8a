import type { Membership } from '#boot/platform/tov/sdk.ts';
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { LevelGift, QQKJEverydayGiftBody, QQKJGiftBody, QQKJUpgradeGiftBody } from './messages.ts';

/** What the space has told of the player; nothing until it has answered. */
export const membership = (): Membership | undefined => modelOf(ControllerConst.QQKJGift)?.actData?.vipData;
export const isMember = (): boolean => membership()?.is_yellow === 1;
export const isYearMember = (): boolean => membership()?.is_year_yellow === 1;

const shown = ['nob', 'np', 'nt1', 'nt2', 'yhas', 'yGet', 'dob', 'dp', 'dt1', 'dt2'] as const;

class QQKJGiftVo extends ActivityVo {
  vipData: Membership | undefined;
  nob: readonly Reward[] = [];
  np = '';
  nt1 = '';
  nt2 = '';
  yhas = 0;
  yGet = 0;
  dob: readonly Reward[] = [];
  dp = '';
  dt1 = '';
  dt2 = '';
  dayGet = 0;

  override updateData(body: QQKJGiftBody & { readonly vipData?: Membership }): void {
    super.updateData(body);
    for (const key of shown) if (body[key]) assign<QQKJGiftVo>(this, { [key]: body[key] });
    // 0 counts, too: on a new day there is another pack.
    this.dayGet = body.dayGet ?? this.dayGet;
    this.vipData = body.vipData ?? this.vipData;
  }

  override forget(): void {
    this.yhas = this.yGet = 0;
  }
}

export class QQKJGiftModel extends ActivityBaseModel<QQKJGiftVo> {
  constructor() {
    super(ActivityIds.QQKJ_GIFT, QQKJGiftVo, ViewConst.QQKJGiftView);
  }

  override getRedNum(): number {
    const { yhas, yGet, dayGet } = this.actData ?? {};
    if (!this.openState) return 0;
    return Number(yhas === 1 && yGet !== 1) + Number(isYearMember() && dayGet !== 1);
  }
}

class QQKJEverydayGiftVo extends ActivityVo {
  confs: readonly LevelGift[] = [];
  op = '';
  dayGet = 0;

  override updateData(body: QQKJEverydayGiftBody): void {
    super.updateData(body);
    this.confs = body.confs ?? this.confs;
    this.op = body.op || this.op;
    this.dayGet = body.dayGet ?? this.dayGet;
  }
}

export class QQKJEverydayGiftModel extends ActivityBaseModel<QQKJEverydayGiftVo> {
  constructor() {
    super(ActivityIds.QQKJ_EVERYDAY_GIFT, QQKJEverydayGiftVo, ViewConst.QQKJEverydayGiftView, ViewConst.VipPrivilege);
  }

  /** The player's record counts it: `getHzGiftRed`. */
  override getRedNum(): number {
    return 0;
  }
}

class QQKJUpgradeGiftVo extends ActivityVo {
  confs: readonly LevelGift[] = [];
  hasGet: readonly number[] = [];
  lv = 0;

  override updateData(body: QQKJUpgradeGiftBody): void {
    super.updateData(body);
    this.confs = body.confs ?? this.confs;
    this.lv = body.lv || this.lv;
    const { hasGet } = body;
    if (!hasGet) return;
    // Without any the event has begun anew; else the news tell only of the latest.
    this.hasGet = hasGet.length > 0 ? [...new Set([...this.hasGet, ...hasGet])] : [];
    this.confs = this.confs.map((gift) => ({ ...gift, isGet: Number(this.hasGet.includes(gift.t)) }));
  }
}

export class QQKJUpgradeGiftModel extends ActivityBaseModel<QQKJUpgradeGiftVo> {
  constructor() {
    super(ActivityIds.QQKJ_UPGRADE_GIFT, QQKJUpgradeGiftVo, ViewConst.QQKJUpgradeGiftView);
  }

  isGetAll = (): boolean => !this.actData?.confs.some(({ isGet }) => isGet === 0);

  override isFinished(): boolean {
    return this.isGetAll();
  }

  override getRedNum(): number {
    const { confs = [], lv = 0 } = this.actData ?? {};
    return this.openState && isMember() ? confs.filter(({ t, isGet }) => isGet === 0 && lv >= t).length : 0;
  }
}
