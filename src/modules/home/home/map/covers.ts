import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';

/** Names of signs are wider than they. */
const aside = 10;

function boxOn(map: Part, part: Part, aside = 0): Rect {
  const from = toStage(part, -aside, 0);
  const to = toStage(part, part.width + aside, part.height);
  const [{ x, y }, end] = [toLocal(map, from.x, from.y), toLocal(map, to.x, to.y)];
  return { x, y, width: end.x - x, height: end.y - y };
}

/** What the bars and the signs of the city hide of its map. */
export function barsOver(map: Group): Rect[] {
  const head = App.ViewManager.getOpenView(ViewConst.HomeHead);
  if (!head) return [];
  return [head.topGrp, head.rightGroup, head.plateGrp, head.taskGroup]
    .filter(({ isSeen, height }) => isSeen && height > 0)
    .map((bar) => boxOn(map, bar, aside));
}

export const isUnder = ({ x, y, width, height }: Rect, covers: readonly Rect[]): boolean =>
  covers.some(
    (cover) => x + width > cover.x && x < cover.x + cover.width && y + height > cover.y && y < cover.y + cover.height,
  );

/** Words on the map hide as long as something lies over them: what is left of them would be read as part of that. */
export function giveWay(words: Part | undefined, covers: readonly Rect[]): void {
  if (words?.visible && words.parent) words.alpha = isUnder(boxOn(words.parent, words), covers) ? 0 : 1;
}
