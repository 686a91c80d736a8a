import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { HeroLimitBuyActVo } from './HeroLimitBuyActVo.ts';
import type { HeroLimitBuyActBody } from './messages.ts';

/** Keeps two events: packs for what the lord owns, and packs for money. */
export class HeroLimitBuyActModel extends ActivityBaseModel<HeroLimitBuyActVo> {
  /** The packs on offer when somebody began to watch for new ones. */
  private preTaskIds: ReadonlySet<number> | undefined;
  /** The body that comes next is that of an event which ends. */
  private isEnding = false;

  constructor() {
    super(ActivityIds.HEROLIMITBUY_ACT, HeroLimitBuyActVo, ViewConst.HeroLimitBuyAct);
  }

  /** The packs of the other event stay. */
  override beginAnew(): void {}

  override setOpen(isOpen: boolean, isNew: boolean): void {
    super.setOpen(isOpen, isNew);
    this.isEnding = !isOpen;
  }

  override updateActivityByServer(body: HeroLimitBuyActBody | undefined): void {
    super.updateActivityByServer(body);
    if (this.isEnding && body?.id) this.actData?.endEvent(body.id);
    this.isEnding = false;
    // What a load brings is not new.
    if (App.readyNotify && App.ViewManager.isOpen(ViewConst.HomeUi)) this.notify();
  }

  /** The packs of the other event stay. */
  protected override withdraw(event: number): void {
    this.actData?.endEvent(event);
    this.isEnding = false;
  }

  override getRedNum(): number {
    return this.getDayLoginRed();
  }

  // ---- new packs ----

  private get taskIds(): number[] {
    const packs = this.actData?.actDataArr ?? [];
    return packs.filter(({ event }) => event === ActivityIds.HEROLIMITBUY_ACT).map(({ taskid }) => taskid);
  }

  openCheckHeroNew(): void {
    this.preTaskIds = new Set(this.taskIds);
  }

  getHasHeroNew(): boolean {
    const before = this.preTaskIds;
    return before !== undefined && this.taskIds.some((taskid) => !before.has(taskid));
  }
}
