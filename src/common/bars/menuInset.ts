import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { stage } from '#engine/display/Stage.ts';

/** On stages that are more than twice as high as wide the view manager has moved the bars by about as much already. */
const notch = 55;

/** How much further down the bars begin where a menu button lies over them. */
export function menuInset(): number {
  if (platform.getName() !== PlatformAdapter.douyin) return 0;
  const { top = 0, bottom = 0 } = globalThis.tt?.getMenuButtonLayout?.() ?? {};
  return top + bottom - (stage.width / stage.height < 0.5 ? notch : 0);
}
