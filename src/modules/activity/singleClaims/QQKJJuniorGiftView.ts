/*
 * Shows the gift for new members and sends the claim; the button's state is set on opening only,
 * from whether the gift was taken.
 */
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { giftWindow, showGift } from '../activity/gifts/GiftPopup.ts';
import { showButton } from '../activity/gifts/showButton.ts';
import type { QQKJJuniorGiftController } from './controllers.ts';
import { QQKJJuniorGiftConst } from './singleClaimConst.ts';

export class QQKJJuniorGiftView extends viewOf(giftWindow())<QQKJJuniorGiftController> {
  protected override _resGroup = 'release_10088';

  protected override childrenCreated(): void {
    // The window closes at once without waiting for the answer, so it never has to redraw a gift
    // that was just claimed.
    this.getBtn.on('tap', () => {
      this.applyFunc(QQKJJuniorGiftConst.QQ_GIFT_REQ);
      App.ViewManager.closeView(this);
    });
  }

  override open(): void {
    super.open();
    const { model } = this.controller;
    showGift(this, model.actData, model.getAwardList());
    if (model.isGet()) showButton(this.getBtn, 20676, 'off');
    else showButton(this.getBtn, 20675, 'ready');
  }
}
