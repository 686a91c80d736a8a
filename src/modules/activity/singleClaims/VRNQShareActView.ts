import { FireEventType } from '#boot/platform/FireEventType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { giftWindow, showGift } from '../activity/gifts/GiftPopup.ts';
import { showButton } from '../activity/gifts/showButton.ts';
import type { VRNQShareActController } from './controllers.ts';
import { VRNQActConst } from './singleClaimConst.ts';

/** First the button shares the game, then it claims the gift. */
export class VRNQShareActView extends viewOf(giftWindow())<VRNQShareActController> {
  protected override _resGroup = 'release_10069';

  protected override childrenCreated(): void {
    this.getBtn.on('tap', this.act, this);
  }

  override open(): void {
    super.open();
    const { model } = this.controller;
    showGift(this, model.actData, model.getAwardList());
    this.updateByModel();
  }

  override updateByModel(): void {
    const { t, s } = this.controller.model;
    if (t === 1) showButton(this.getBtn, 20632, 'off');
    else if (s === 0) showButton(this.getBtn, 20628, 'earn');
    else showButton(this.getBtn, 20633, 'ready');
  }

  private act(): void {
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (this.controller.model.s !== 0) this.applyFunc(VRNQActConst.ACTIVITY_CL_SHARE_TAKE_REQ);
    else if (lord)
      void platform.fireEvent(
        FireEventType.SHARE,
        lord.id,
        () => this.applyFunc(VRNQActConst.ACTIVITY_CL_SHARE_REQ),
        this,
      );
  }
}
