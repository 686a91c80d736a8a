import { askPrice } from '#common/alerts/askPrice.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { PrewarDrillBuySkin } from './PrewarDrillBuySkin.ts';

interface TriesOffer {
  readonly title: string;
  /** Markup: how many are left to buy, and a word about it. */
  readonly left: string;
  readonly hint?: string;
  readonly most: number;
}

/** The window that sells tries, of which each costs more than the one before. It opens with all that may be bought. */
export abstract class BuyTriesView extends viewOf(PrewarDrillBuySkin) {
  protected override childrenCreated(): void {
    this.count.on('change', this.showCost, this);
    this.buyBtn.on('tap', this.confirm, this);
    this.timeLb.visible = false;
  }

  protected abstract priceOf(count: number): readonly [item: number, amount: number];
  protected abstract buy(count: number): void;

  protected offer({ title, left, hint = '', most }: TriesOffer): void {
    this.dlg.title = title;
    this.buyNumLb.markup = left;
    this.tipLb.markup = hint;
    assign(this.count, { most, value: most });
    this.showCost();
    fitWindow(this.dlg, this.midGrp);
  }

  private showCost(): void {
    this.cost.show(...this.priceOf(this.count.value));
  }

  private confirm(): void {
    const { value } = this.count;
    const [k, v] = this.priceOf(value);
    App.ViewManager.closeView(this);
    askPrice({ k, v }, 12138, () => this.buy(value));
  }
}
