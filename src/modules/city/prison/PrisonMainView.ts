import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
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
    this.orderCdLb.text = left > 0 ? App.tr(11094, DateUtils.formatByType(1000 * left, 1)) : '';
  });

  protected override childrenCreated(): void {
    this.setResGp('release_prison');
    this.tabs.onSelectHandler = (tab) => this.showTab(tab as PrisonerType);
    this.plusBtn.on('tap', buyOrder);
    this.list.onSelect = ({ capture }) => {
      if (capture) App.ViewManager.open(ViewConst.CaptiveOperateView, capture.id);
    };
    // Rows end just at the edge: only the arrow says that there are more.
    this.list.setArrowOff(-11);
    this.list.setUpArrowTop(11);
    this.heldList.onSelect = ({ id }) => App.ViewManager.open(ViewConst.RedeemHeroView, id);
  }

  override open(tab: PrisonerType = CAPTIVE): void {
    super.open();
    this.showTab(tab);
  }

  override updateByModel(): void {
    this.showHead();
    this.showCells();
  }

  override close(): void {
    super.close();
    this.clock.stop();
    this.list.refreshList([]);
    this.heldList.refreshList([]);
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
    this.captiveGp.visible = isCaptive;
    this.capturedGp.visible = !isCaptive;
    this.countLb.text = isCaptive
      ? App.tr(11104, model.getCaptiveNum(), city.getCaptiveMax())
      : App.tr(11108, model.getCapturedNum());
    const [orders, most] = [getItemCount(ItemIds.EXECUT_ORDER), city.getTokenLimit()];
    this.orderImg.source = ItemConfig.getItemIcon(ItemIds.EXECUT_ORDER);
    this.orderNameLb.text = ItemConfig.getItemName(ItemIds.EXECUT_ORDER);
    // Gifts may bring more than there is room for.
    this.orderLb.text = orders > most ? formatCount(orders) : App.tr(11105, orders, most);
    if (orders < most) this.clock.start(model.tnCd);
    else {
      this.clock.stop();
      this.orderCdLb.text = App.tr(11095);
    }
    this.labourLb.text = App.tr(11106, model.getCorVeeNum(), city.getLabourMax());
    this.labourAddLb.text = App.tr(11107, model.getCorveeResAdd());
  }

  private showCells(): void {
    const held = this.controller.model.getCaptures(CAPTURED);
    this.list.refreshList(this.cells());
    this.heldList.refreshList(held);
    this.emptyGp.visible = held.length === 0;
  }

  /** All cells that the prison has, and those that its next larger level adds; a single one stands in the middle. */
  private cells(): Cell[] {
    const city = modelOfCity();
    const captives = this.controller.model.getCaptures(CAPTIVE);
    const [room, next] = [city.getCaptiveMax(), city.getNextUnLockedJailData()];
    const shown = next?.captive ?? room;
    const cells: Cell[] = Array.from({ length: shown }, (_, at) => ({
      capture: at < room ? captives[at] : undefined,
      locked: at >= room,
      limitLv: next?.level ?? 0,
    }));
    if (shown % 3 === 1) cells.splice(-1, 0, { isWall: true });
    while (cells.length % 3 > 0) cells.push({ isWall: true });
    return cells;
  }
}
