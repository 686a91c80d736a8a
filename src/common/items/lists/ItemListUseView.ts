import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { Countdown, Ticker } from '../../time/Countdown.ts';
import { DateUtils } from '../../time/DateUtils.ts';
import { ItemConfig } from '../ItemConfig.ts';
import { ItemListUseViewSkin } from './ItemListUseViewSkin.ts';

type Callback = (id: number, isBuy: boolean) => unknown;

const [rowHeight, gap, around, tipHeight, mostRows] = [96, 8, 108, 34, 6];

/** Items for one purpose. Who opens it is told which one the player wants, and whether he has to buy it first. */
export class ItemListUseView extends viewOf(ItemListUseViewSkin) {
  private items: readonly number[] = [];
  private callback: Callback | undefined;
  private readonly clock = new Ticker(
    this,
    (left) => {
      this.tipLb.text = App.tr(6031, DateUtils.formatByType(1000 * left, 1));
    },
    () => this.draw(),
  );

  override open(items: readonly number[], callback: Callback): void {
    super.open();
    this.items = items;
    this.callback = callback;
    this.itemGrp.height = Math.min(mostRows, items.length) * (rowHeight + gap) - gap;
    this.draw();
  }

  override close(): void {
    super.close();
    this.callback = undefined;
    this.clock.stop();
  }

  override updateByModel(): void {
    this.draw();
  }

  /** Seconds until there may be another peace shield. Of the items the first one tells whether they are shields. */
  private get wait(): number {
    const isShield = ItemConfig.getItemEffecttype(this.items[0] ?? 0) === PackEff.WARFREE;
    return isShield ? (modelOf(ControllerConst.World)?.getSbCd() ?? 0) : 0;
  }

  private draw(): void {
    const { wait } = this;
    this.tipLb.visible = wait > 0;
    this.dlg.dlgHeight = around + (wait > 0 ? tipHeight : 0) + this.itemGrp.height;
    this.clock.start(wait > 0 ? new Countdown(wait) : undefined);
    const callback: Callback = (id, isBuy) => this.callback?.(id, isBuy);
    this.list.refreshList(this.items.map((id) => ({ id, callback, isCD: wait > 0 })));
  }
}
