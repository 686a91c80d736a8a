import type { BaseButton } from '#common/buttons/BaseButton.ts';
import { AwardState } from '#framework/ids/AwardState.ts';

/** Rewards of places that the player did not reach stand there without a stamp. */
export const shownState = (state: AwardState): AwardState =>
  state === AwardState.CANNOT_GET ? AwardState.NO_SHOW : state;

/** The button of a reward that waits glows. */
export function glowWhileWaiting(button: BaseButton, state: AwardState): void {
  if (state === AwardState.CAN_GET) button.playBtnGetEffect();
  else button.removeBtnGetEffect();
}
