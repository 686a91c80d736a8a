import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { LeagueUtil } from '../LeagueUtil.ts';

/** By how much faster the alliance builds while that event runs. */
export function showBuildBoost(label: Label): void {
  const speed = LeagueUtil.isLeagueBuildActOpen();
  label.visible = speed !== undefined;
  label.text = speed === undefined ? '' : App.tr(20248, speed);
}
