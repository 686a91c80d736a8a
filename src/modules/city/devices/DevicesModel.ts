import { toPairList } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';
import { Countdown } from '#common/time/Countdown.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { DevicesConfig } from './DevicesConfig.ts';
import { DevicesConst, deviceSlots } from './DevicesConst.ts';
import { DevicesStock } from './DevicesStock.ts';
import type { DevicesVo } from './DevicesVo.ts';
import type { DevicesUpdate } from './messages.ts';

export interface SlotState {
  readonly vo?: DevicesVo | undefined;
  readonly pos?: number;
  /** Against its name: the slot is open. */
  readonly isLock?: boolean;
}

/** Everything about devices: also when the next draw is free, and what waits to be done. */
export class DevicesModel extends DevicesStock {
  private rest = new Countdown(0);

  constructor(controller?: BaseController) {
    super(controller);
    const { DevicesMainView, DevicesView, DevicesPackView, DevicesRecView } = ViewConst;
    const { DevicesDetailView, DevicesUpgradeView, DevicesMyView, HomeBase } = ViewConst;
    this.addListenerView(DevicesMainView, DevicesView, DevicesPackView, DevicesRecView);
    this.addListenerView(DevicesDetailView, DevicesUpgradeView, DevicesMyView, HomeBase);
  }

  /** Seconds until the next free draw; 0 once it is there. */
  get cd(): number {
    return this.rest.left;
  }

  /** An update without time left does not stop the countdown that runs. */
  override updateData(update: DevicesUpdate): void {
    if ((update.cd ?? 0) > 0) this.startCountdown(this.getCd(update.cd ?? 0));
    super.updateData(update);
  }

  getCd = (milliseconds: number): number => Math.ceil(milliseconds / 1000);

  private startCountdown(seconds: number): void {
    this.clear();
    this.rest = new Countdown(seconds);
    App.TimerManager.doTimer(1000, 0, this.counDown, this);
  }

  private counDown(): void {
    if (this.cd > 0) return;
    this.clear();
    this.notify(DevicesConst.DEVICES_RECRUIT);
  }

  override clear(): void {
    App.TimerManager.remove(this.counDown, this);
  }

  // ---- red dots: numbers, and above 0 there is one ----

  /** The bag holds a device of a kind that stands in no slot. */
  isWear = (): boolean => {
    const worn = this.getMyWearTid();
    return this.getPackList().some(({ tid }) => !worn.includes(tid));
  };

  private canPay = (cost: string | undefined, { uuid }: DevicesVo): number =>
    Number(cost !== undefined && toPairList(cost).every(({ k, v }) => getItemCount(k, uuid) >= v));

  isStrengthRedDot = (device: DevicesVo): number =>
    this.canPay(DevicesConfig.getStrengthConf(device.conf.quality, device.lv + 1, true), device);
  isStarRedDot = (device: DevicesVo): number =>
    this.canPay(DevicesConfig.getStarCost(device.conf.id, device.slv + 1), device);

  /** The bag holds a device with more power, of a kind that stands in no other slot. */
  isReplaceRedDot({ tid, score }: DevicesVo): number {
    const others = this.getMyWearTid().filter((each) => each !== tid);
    return Number(this.getPackList().some((spare) => spare.score > score && !others.includes(spare.tid)));
  }

  isIconRedDot({ vo, isLock = false }: SlotState): number {
    if (!vo) return Number(isLock && this.isWear());
    return this.isStrengthRedDot(vo) + this.isStarRedDot(vo) + this.isReplaceRedDot(vo);
  }

  slotState = (pos: number): SlotState => ({ vo: this.wornIn(pos), pos, isLock: DevicesConfig.getNeedLV(pos) });

  isDevicesViewRedDot(): number {
    for (const slot of deviceSlots) {
      const dot = this.isIconRedDot(this.slotState(slot));
      if (dot > 0) return dot;
    }
    return 0;
  }

  isRecruitRedDot = (): number => Number(this.cd <= 0);
}

registerClass('DevicesModel', DevicesModel);
