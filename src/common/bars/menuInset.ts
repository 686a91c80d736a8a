import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { stage } from '#engine/display/Stage.ts';

/** On stages that are more than twice as high as wide the view manager has moved the bars by about as much already. */
const notch = 55;

/** One channel draws the button of its own menu over the upper right corner. */
export const hasMenuButton = (): boolean => platform.getName() === PlatformAdapter.douyin;

/** How much further down the bars begin where a menu button lies over them. */
export function menuInset(): number {
  if (!hasMenuButton()) return 0;
  const { top = 0, bottom = 0 } = globalThis.tt?.getMenuButtonLayout?.() ?? {};
  return top + bottom - (stage.width / stage.height < 0.5 ? notch : 0);
}
