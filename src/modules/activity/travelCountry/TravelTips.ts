/*
 * Shows the text of a sign, with an item below it if there is one, and tells the caller when the
 * lord has left it. Opening stores the caller's handler; the button and the dialog's close handler
 * both end in the same private method, which closes the view and then calls it.
 */
import { fitPopup } from '#common/alerts/fitPopup.ts';
import type { Drop } from '#common/items/drops.ts';
import { namedIcon } from '#common/items/nodes.ts';
import { button, popupDlg } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';

const TravelTipsSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(20218), closes: false },
    group(
      'midGrp',
      { at: [32, 86, 456], flow: 'column', gap: 12, cross: 'center' },
      label('_contLb', { look: 'c night lines', width: 456 }),
      namedIcon('_itemView', { width: 120, height: 136 }),
    ),
    popupButtons(button('_btnClose', { colour: 'gold', label: tr(10143) })),
  ),
);

interface Tip {
  readonly content: string;
  /** Fills the gap in the text. */
  readonly move?: number | undefined;
  readonly itemVo?: Drop | undefined;
  /** Called when the lord has read it. */
  readonly handler?: (() => unknown) | undefined;
}

/** What a sign on the road says. */
export class TravelTips extends viewOf(TravelTipsSkin) {
  private handler: Tip['handler'];

  protected override childrenCreated(): void {
    // A tap beside it would end a throw before he has read why.
    this.dlg.rectBg.touchEnabled = true;
    this.dlg.rectBg.offAll(this.dlg);
    this._btnClose.on('tap', this.leave, this);
    this.dlg.setCloseHandler(() => this.leave());
  }

  override open({ content, move, itemVo, handler }: Tip): void {
    super.open();
    this.handler = handler;
    // "Go on for {0} more." with move 2 reads "Go on for 2 more." A move of 0 is written as 0;
    // only a missing one leaves the gap blank.
    this._contLb.text = content.replace('{0}', String(move ?? ''));
    this._itemView.visible = !!itemVo;
    if (itemVo) this._itemView.update(itemVo.id, itemVo.c);
    // Comes last, since the text and the item decide how much room the column takes.
    fitPopup(this.dlg, this.midGrp);
  }

  /**
   * The handler is taken out before the view closes, so a second call finds none and it runs once
   * at most. It runs after closing, so what it opens or moves does not meet this popup.
   */
  private leave(): void {
    const { handler } = this;
    this.handler = undefined;
    App.ViewManager.closeView(this);
    handler?.();
  }
}
