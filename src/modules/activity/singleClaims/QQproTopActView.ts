/*
 * Shows guide pictures together with the gift, and sends the claim from the button. The window
 * stays open after a claim, and `updateByModel` sets the button anew.
 */
import { LoginUtil } from '#boot/LoginUtil.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { giftWindow, showGift } from '../activity/gifts/GiftPopup.ts';
import { guidePages } from '../activity/gifts/GuidePages.ts';
import { showButton } from '../activity/gifts/showButton.ts';
import type { QQproTopActController } from './controllers.ts';
import { QQproActConst } from './singleClaimConst.ts';

/** How the game's entry is pinned, and the gift for who has started the game from it. */
export class QQproTopActView extends viewOf(
  giftWindow(320, guidePages('guide', { at: [85, 300, 422, 312] })),
)<QQproTopActController> {
  protected override _resGroup = 'release_10077';
  protected override _commGroups = ['release_10031'];

  protected override childrenCreated(): void {
    this.tipLb.text = App.tr(7768);
    this.getBtn.on('tap', () => this.applyFunc(QQproActConst.QQSTICKY_TAKE_AWARDS_REQ));
  }

  override open(): void {
    super.open();
    const { model } = this.controller;
    showGift(this, model.actData, model.getAwardList());
    this.guide.show(['v1_img_cxts1_png', 'v1_img_cxts2_png']);
    this.updateByModel();
  }

  /**
   * A taken gift is checked first, so it stays off even for a player who came from the pinned
   * entry. Otherwise only a `qqTop` of 1 makes the button ready. The record falls back to not
   * taken when news leave out `t`, so a button that was off can become ready again.
   */
  override updateByModel(): void {
    if (this.controller.model.isGet()) showButton(this.getBtn, 20632, 'off');
    else showButton(this.getBtn, 20631, LoginUtil.qqTop === 1 ? 'ready' : 'off');
  }
}
