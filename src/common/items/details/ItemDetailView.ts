import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { PackItemFrom } from '#framework/ids/PackItemFrom.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { fitWindow } from '../../dialogs/fitWindow.ts';
import type { NameColour } from '../icons/nameColour.ts';
import './ItemHead.ts';
import { ItemDetailViewSkin } from './ItemDetailViewSkin.ts';
import { offerOf } from './offerOf.ts';

/** What an item is, and where there is more. In the bag it can be used here, in the alliance's store shared out. */
export class ItemDetailView extends viewOf(ItemDetailViewSkin) {
  private item = 0;
  private action: (() => void) | undefined;

  protected override childrenCreated(): void {
    this.useBtn.on('tap', this.act, this);
  }

  /** Callers give the colour that names have on their own screen; this window has its own. */
  override open(id: number | string, isInBag = false, from?: PackItemFrom, _colour?: NameColour): void {
    super.open();
    this.item = Number(id);
    const [label, action] = offerOf(this.item, isInBag, from);
    this.action = action;
    assign(this.useBtn, { label: App.tr(label), colour: action ? 'gold' : 'blue' } as const);
    this.draw();
  }

  override updateByModel(): void {
    this.draw();
  }

  override dataReloaded(): void {
    this.draw();
  }

  private draw(): void {
    this.head.show(this.item, { withSource: true });
    fitWindow(this.dlg, this.midGrp);
  }

  private act(): void {
    const { action } = this;
    // First: what follows may show this window again.
    App.ViewManager.closeView(this);
    action?.();
  }
}
