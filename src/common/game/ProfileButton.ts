import { type AuthButtonLook, createProfileButton } from '#boot/platform/tov/authButton.ts';
import type { Part } from '#engine/display/Part.ts';
import { isWeChat } from './isWeChat.ts';

/**
 * The button with which WeChat's runtime asks for the player's profile, in the place of one of the game's. The runtime draws
 * it above all that the game shows, so it goes when its screen does.
 */
export class ProfileButton {
  private button: { destroy(): void } | undefined;

  constructor(
    screen: Part,
    private readonly look: AuthButtonLook,
  ) {
    screen.on('removed', this.hide, this);
  }

  show(): void {
    if (isWeChat()) this.button ??= createProfileButton(this.look);
  }

  hide(): void {
    this.button?.destroy();
    this.button = undefined;
  }
}
