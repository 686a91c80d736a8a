/*
 * Builds the foot with the share button and the time left until the next share. `show` takes the
 * record and starts the clock; its ticks write the time and switch the button, and a tap leads to
 * `shareGame`. The event's tabs get it from `shareFoot`, which also decides whether the links
 * carry a version.
 */
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { ProfileButton } from '#common/game/ProfileButton.ts';
import { button } from '#common/nodes.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { ShareActVo } from './ShareActVo.ts';
import { shareGame } from './shareGame.ts';

const ShareLineSkin = skin(
  {},
  label('timeLb', { at: [24, 12, 320, 60], look: 'night' }),
  button('shareBtn', { colour: 'gold', label: tr(12156), at: [362, 12, 190, 60] }),
);

/** Shares the game, and tells when it can be done again. */
class ShareLine extends withSkin(Component, ShareLineSkin) {
  /** The links that it shares carry the event's version. */
  withVersion = false;
  private record: ShareActVo | undefined;
  /**
   * With 50 seconds left the text is filled and the button disabled; at 0 the text is emptied and
   * the button enabled. `formatByType` is given milliseconds, hence the factor of 1000.
   */
  private readonly clock = new Ticker(this, (left) => {
    this.timeLb.text = left > 0 ? App.tr(12155, DateUtils.formatByType(1000 * left, 5)) : '';
    this.shareBtn.enabled = left <= 0;
  });

  protected override childrenCreated(): void {
    // Taps during the wait are passed on as well, so `shareGame` is also called while the button
    // is disabled.
    this.shareBtn.on('tap', this.share, this).on('tapDisabled', this.share, this);
    if (platform.getName() !== PlatformAdapter.wx) return;
    // There the player first shows his profile.
    const profileButton = ProfileButton.inPlaceOf(this, this.shareBtn, () => this.share());
    // Tied to `added`, so the profile button is shown again whenever the line is put back on the
    // stage.
    this.on('added', profileButton.show, profileButton);
  }

  show(record: ShareActVo): void {
    this.record = record;
    // Starts from the seconds left now, not from the full wait: opening a tab 20 seconds into a
    // wait of 50 begins at 30.
    this.clock.start(new Countdown(record.getShareCD()));
  }

  private share(): void {
    // Before the first `show` there is no record, and the version is undefined even with
    // `withVersion` set.
    shareGame(this.withVersion ? this.record?.sv : undefined);
  }
}

const shareLine = leaf<ShareLine, { withVersion?: boolean }>(ShareLine);
/** The foot of the event's tabs: `this.share.show(record)`. */
export const shareFoot = (withVersion = false) => footer(84, shareLine('share', { ...whole, withVersion }));
