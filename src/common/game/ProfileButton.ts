import { FireEventType } from '#boot/platform/FireEventType.ts';
import { type AuthButtonLook, createProfileButton } from '#boot/platform/tov/authButton.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { isWeChat } from './isWeChat.ts';
import { isCovered } from './places.ts';

interface RuntimeButton {
  destroy(): void;
}

/** Milliseconds. */
const interval = 200;

/**
 * The button with which WeChat's runtime asks for the player's profile, in the place of one of the game's. The runtime draws
 * it above all that the game shows, so it goes when its screen does, and while something lies over that screen.
 */
export class ProfileButton {
  private button: RuntimeButton | undefined;

  private constructor(
    private readonly screen: Part,
    private readonly make: () => RuntimeButton,
  ) {
    screen.on('removed', this.hide, this);
  }

  /** A button that only asks for the profile. Whoever waits for the profile gets it after the tap. */
  static withLook = (screen: Part, look: AuthButtonLook) =>
    new ProfileButton(screen, () => createProfileButton(look, () => platform.getUserInfo()));

  /** The channel's usual one. It hides `control`, and does what that would do once the profile is known. */
  static inPlaceOf = (screen: Part, control: Part, act: () => void) =>
    new ProfileButton(screen, () => {
      void platform.fireEvent(FireEventType.CREATEAUTHBUTTON, control, act);
      return {
        destroy() {
          platform.authButton?.destroy();
          platform.authButton = undefined;
          control.visible = true;
        },
      };
    });

  show(): void {
    if (!isWeChat()) return;
    App.TimerManager.doTimer(interval, 0, this.look, this);
    this.look();
  }

  hide(): void {
    App.TimerManager.remove(this.look, this);
    this.remove();
  }

  private look(): void {
    if (isCovered(this.screen)) this.remove();
    else this.button ??= this.make();
  }

  private remove(): void {
    this.button?.destroy();
    this.button = undefined;
  }
}
