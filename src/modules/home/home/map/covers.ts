import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';

/** Names of signs are wider than they. */
const aside = 10;

/** What the bars and the signs of the city hide of its map. It is asked in every frame of a drag. */
export function barsOver(map: Group): Rect[] {
  const head = App.ViewManager.getOpenView(ViewConst.HomeHead);
  if (!head) return [];
  const { scale } = map;
  const corner = toLocal(map, 0, 0);
  return [head.topGrp, head.rightGroup, head.plateGrp, head.taskGroup]
    .filter(({ isSeen, height }) => isSeen && height > 0)
    .map((bar) => {
      const { x, y } = toStage(bar, -aside, 0);
      return {
        x: corner.x + x / scale,
        y: corner.y + y / scale,
        width: (bar.width + 2 * aside) / scale,
        height: bar.height / scale,
      };
    });
}

export const isUnder = ({ x, y, width, height }: Rect, covers: readonly Rect[]): boolean =>
  covers.some(
    (cover) => x + width > cover.x && x < cover.x + cover.width && y + height > cover.y && y < cover.y + cover.height,
  );

const before = (anchor: Part['anchorX'], length: number) => (anchor === '50%' ? length / 2 : 0);

/** Words on the map hide as long as something lies over them: what is left of them would be read as part of that. */
export function giveWay(words: Part | undefined, covers: readonly Rect[]): void {
  if (!words?.visible) return;
  const { scale, anchorX, anchorY } = words;
  const [width, height] = [words.width * scale, words.height * scale];
  const box = { x: words.x - before(anchorX, width), y: words.y - before(anchorY, height), width, height };
  words.alpha = isUnder(box, covers) ? 0 : 1;
}
