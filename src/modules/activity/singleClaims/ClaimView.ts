import type { BaseController } from '#framework/BaseController.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { giftWindow, showGift } from '../activity/gifts/GiftPopup.ts';
import type { SingleClaimModel } from './SingleClaimModel.ts';

/** The window of a gift that is earned and claimed with the same button. */
export abstract class ClaimView<Controller extends BaseController<SingleClaimModel>> extends viewOf(
  giftWindow(),
)<Controller> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', this.act, this);
  }

  override open(): void {
    super.open();
    const { model } = this.controller;
    showGift(this, model.actData, model.getAwardList());
    this.updateByModel();
  }

  abstract override updateByModel(): void;

  /** Earns the gift, or claims it. */
  protected abstract act(): void;
}
