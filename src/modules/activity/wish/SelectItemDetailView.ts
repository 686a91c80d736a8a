import { fitWindow } from '#common/dialogs/fitWindow.ts';
import '#common/items/details/ItemHead.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { SelectItemDetailSkin } from './SelectItemDetailSkin.ts';
import { WishConst, type WishEntry } from './WishConst.ts';

/** A thing that the player may wish for, or no longer wish for. */
export class SelectItemDetailView extends viewOf(SelectItemDetailSkin) {
  private wish: WishEntry | undefined;

  protected override childrenCreated(): void {
    this.selectBtn.on('tap', this.choose, this);
  }

  override open(wish: WishEntry): void {
    super.open();
    this.wish = wish;
    this.selectBtn.label = App.tr(wish.state ? 20751 : 1821);
    this.stateLb.text = App.tr(wish.state ? 21012 : 21011);
    this.draw();
  }

  override updateByModel(): void {
    this.draw();
  }

  override dataReloaded(): void {
    this.draw();
  }

  private draw(): void {
    if (!this.wish) return;
    this.head.show(this.wish.id, { withSource: true });
    fitWindow(this.dlg, this.midGrp);
  }

  private choose(): void {
    const { wish } = this;
    if (!wish) return;
    wish.state = !wish.state;
    App.ViewManager.closeView(this);
    modelOf(ControllerConst.Wish)?.notify(WishConst.SHOW_WISH_SELECT, wish);
  }
}
