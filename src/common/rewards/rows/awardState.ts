import type { Button } from '#engine/controls/Button.ts';
import type { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';

const stamps: Partial<Record<AwardState, string>> = {
  [AwardState.CANNOT_GET]: 'v1_bq_jungongpaiming_png',
  [AwardState.HAVE_GOT]: 'v1_img_yilingqu_png',
};

/** Width of the rewards in a row: where neither button nor stamp stands beside them, they have the whole row. */
export const awardsWidth = (button: Button, stamp: Image) => (button.visible || stamp.visible ? 400 : 536);

/**
 * A reward that can be claimed has a button, and one that leads to where it is earned; all others have a stamp or nothing.
 * `keepsButton`: for one that was claimed the button stays and says so.
 */
export function showAwardState(state: AwardState, button: Button, stamp: Image, words?: string, keepsButton = false) {
  const leadsOn = state === AwardState.GO_TO;
  const isClaimed = keepsButton && state === AwardState.HAVE_GOT;
  button.visible = leadsOn || isClaimed || state === AwardState.CAN_GET;
  button.enabled = !isClaimed;
  button.colour = leadsOn ? 'blue' : 'jade';
  button.label = App.tr(isClaimed ? 1406 : leadsOn ? 1407 : 1405);
  if (words && !isClaimed) button.label = words;
  stamp.source = stamps[state] ?? '';
  stamp.visible = state in stamps && !isClaimed;
}
