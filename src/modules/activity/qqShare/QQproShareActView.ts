/*
 * Shows the reward of the current share, with one button that either claims or shares.
 * `updateByModel` derives the whole look from the model and runs on opening, on updates and when
 * the clock ends, so button and countdown change together.
 */
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { giftWindow, showGift } from '../activity/gifts/GiftPopup.ts';
import { showButton } from '../activity/gifts/showButton.ts';
import { QQproActConst } from '../singleClaims/singleClaimConst.ts';
import type { QQproShareActController } from './QQproShareActController.ts';

/** Shares the game, or claims what the last share has brought. */
export class QQproShareActView extends viewOf(giftWindow())<QQproShareActController> {
  protected override _resGroup = 'release_10069';
  private readonly clock = new Ticker(
    this,
    (left) => {
      // `left` is in seconds, and the formatter is given milliseconds.
      this.tipLb.text = left > 0 ? App.tr(20649, DateUtils.formatByType(1000 * left, 5)) : '';
    },
    () => this.updateByModel(),
  );

  protected override childrenCreated(): void {
    // A tap on the disabled button explains the pause, but stays silent once all rewards are
    // claimed.
    this.getBtn.on('tap', this.act, this).on('tapDisabled', () => !this.controller.model.isLimit() && say(20650));
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    showGift(this, model.actData, model.getAwardList());
    // The pause matters only while shares remain and no reward waits. With `sts` 1, `rts` 1 and 55
    // seconds left, the button is off and the clock gets 55; with `rts` 0 it is ready and the
    // clock gets 0.
    const rests = !model.isLimit() && !model.canGet();
    if (model.isLimit()) showButton(this.getBtn, 20651, 'off');
    else showButton(this.getBtn, model.canGet() ? 20631 : 20652, model.updateRed() ? 'ready' : 'off');
    this.clock.start(new Countdown(rests ? model.getCD() : 0));
  }

  /**
   * A waiting reward goes first. Otherwise the platform opens its share, and the request is sent
   * from the callback, not at the tap. Without the lord's data nothing is shared.
   */
  private act(): void {
    const { model } = this.controller;
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (model.canGet()) this.applyFunc(QQproActConst.QQSHARE_TAKE_AWARDS_REQ);
    else if (lord)
      void platform.fireEvent(
        FireEventType.SHARE,
        lord.id,
        () => this.applyFunc(QQproActConst.QQSHARE_SHARE_REQ),
        this,
      );
  }
}
