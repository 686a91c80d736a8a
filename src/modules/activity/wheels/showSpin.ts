import { App } from '#framework/App.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { WheelView } from './WheelView.ts';

/** Shows what was won: the page turns its wheel first, if it is open and `turns`. */
export function showSpin<Prize>(page: ViewId, turns: boolean, prizes: readonly Prize[], reveal: () => void): void {
  const wheel = turns && App.ViewManager.getOpenView(page);
  if (wheel instanceof WheelView) wheel.startChoujiang(prizes, reveal);
  else reveal();
}
