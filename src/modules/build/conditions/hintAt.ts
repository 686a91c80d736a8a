import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import type { Condition } from '../build/records/Condition.ts';

/** Shows a new player what holds him up: the way to what fulfils the condition. */
export function hintAt(way: Part, { noItemGuide, guideBreak }: Condition): void {
  if (noItemGuide) return;
  const guide = App.NewGuideManager;
  if (guideBreak) guide?.setFingerInUi(way, true);
  else if (guide?.guideFinger?.getFingerUi() === way) guide.hideGudieFinger();
}
