import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { RebateBody } from './messages.ts';
import { RebateVo } from './RebateVo.ts';

const { RebateMainView, DjRebateView, HhbateView, CzRebateView } = ViewConst;

export class RebateModel extends ActivityBaseModel<RebateVo> {
  /** The body that comes next puts the event into the lord's list. */
  private isListing = false;

  constructor() {
    super(ActivityIds.REBATE_ACT, RebateVo, RebateMainView, DjRebateView, HhbateView, CzRebateView);
  }

  override setOpen(isOpen: boolean, isNew: boolean): void {
    super.setOpen(isOpen, isNew);
    this.isListing = isOpen;
  }

  override updateActivityByServer(body: RebateBody | undefined): void {
    super.updateActivityByServer(body);
    const { isListing } = this;
    this.isListing = false;
    const { confs = [] } = this.actData ?? {};
    // Nothing was left to buy, and all has given back.
    if (!isListing && confs.length > 0 && confs.every(({ closeCd, taskId }) => !closeCd && this.hasGetGiftById(taskId)))
      this.isExist = false;
  }

  /** Seconds until a packet gives back; nothing if it was not bought. */
  hasBuyGiftById(id: number): number | undefined {
    return this.actData?.buy.find((packet) => packet.id === id)?.ready.left;
  }

  /** Whether a packet has given back. */
  hasGetGiftById(id: number): boolean {
    return !!this.actData?.aw.includes(id);
  }

  /** Whether a packet can give back now. */
  hasGiftGetById(id: number): boolean {
    return this.hasBuyGiftById(id) === 0 && !this.hasGetGiftById(id);
  }

  /** One dot for everything, also when the event is over. */
  override getRedNum(): number {
    const waits = this.actData?.confs.some(({ taskId }) => this.hasGiftGetById(taskId));
    return Number(this.firstLoginRedNum + this.getDayLoginRed() > 0 || !!waits);
  }
}
