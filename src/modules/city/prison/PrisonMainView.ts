import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { formatTime } from '#common/time/format.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { PrisonerType } from '#framework/ids/PrisonerType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { buyOrder } from './buyOrder.ts';
import type { PrisonController } from './PrisonController.ts';
import type { Cell } from './PrisonerCardRender.ts';
import { PrisonMainSkin } from './PrisonMainSkin.ts';

const { CAPTIVE, CAPTURED } = PrisonerType;

/** Whom the player holds, and which of his own heroes others hold. */
export class PrisonMainView extends viewOf(PrisonMainSkin)<PrisonController> {
  private readonly clock = new Ticker(this, (left) => {
    this.orderCdLb.text = left > 0 ? App.tr(11094, formatTime(left)) : '';
  });

  protected override childrenCreated(): void {
    this.setResGp('release_prison');
    this.tabs.onSelectHandler = (tab) => this.showTab(tab as PrisonerType);
    this.plusBtn.on('tap', buyOrder);
    this.list.onSelect = (cell) => this.openCell(cell);
  }

  override open(tab: PrisonerType = CAPTIVE): void {
    super.open();
    this.showTab(tab);
  }

  override updateByModel(model: BaseModel): void {
    this.showHead();
    if (model === this.controller.model) this.showCells();
  }

  override close(): void {
    super.close();
    this.clock.stop();
    this.list.refreshList([]);
  }

  private get tab(): PrisonerType {
    return this.tabs.getCurView() as PrisonerType;
  }

  private showTab(tab: PrisonerType): void {
    this.tabs.openSeclect(tab);
    this.showHead();
    this.showCells();
  }

  private showHead(): void {
    const { model } = this.controller;
    const city = modelOfCity();
    const isCaptive = this.tab === CAPTIVE;
    this.executeGp.visible = this.bottomGp.visible = isCaptive;
    this.countLb.text = isCaptive
      ? App.tr(11104, model.getCaptiveNum(), city.getCaptiveMax())
      : App.tr(11108, model.getCapturedNum());
    const [orders, most] = [getItemCount(ItemIds.EXECUT_ORDER), city.getTokenLimit()];
    const text = App.tr(11105, ItemConfig.getItemName(ItemIds.EXECUT_ORDER), orders, most);
    assign(this.orderLb, { icon: ItemConfig.getItemIcon(ItemIds.EXECUT_ORDER), text });
    if (orders < most) this.clock.start(model.tnCd);
    else {
      this.clock.stop();
      this.orderCdLb.text = App.tr(11095);
    }
    this.labourLb.text = App.tr(11106, model.getCorVeeNum(), city.getLabourMax());
    this.labourAddLb.text = App.tr(11107, model.getCorveeResAdd());
  }

  private showCells(): void {
    const { tab } = this;
    const captures = this.controller.model.getCaptures(tab);
    this.list.bottom = tab === CAPTIVE ? 138 : 62;
    this.emptyGp.visible = tab === CAPTURED && captures.length === 0;
    this.list.refreshList(tab === CAPTURED ? captures.map((capture) => ({ type: tab, capture })) : this.cells());
  }

  /** All cells that the prison has, and those that its next larger level adds. */
  private cells(): Cell[] {
    const city = modelOfCity();
    const captives = this.controller.model.getCaptures(CAPTIVE);
    const [room, next] = [city.getCaptiveMax(), city.getNextUnLockedJailData()];
    return Array.from({ length: next?.captive ?? room }, (_, at) => ({
      type: CAPTIVE,
      capture: captives[at],
      locked: at >= room,
      limitLv: next?.level ?? 0,
    }));
  }

  private openCell({ type, capture, locked }: Cell): void {
    if (!capture || locked) return;
    App.ViewManager.open(type === CAPTIVE ? ViewConst.CaptiveOperateView : ViewConst.RedeemHeroView, capture.id);
  }
}
