import type { Group } from '#engine/display/Group.ts';
import { lengthOf, type Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';

/** Bars and signs over the maps of the city and the world, while they are on the stage. */
const bars = new Set<Part>();

/** From now on names on the map hide where one of these parts lies over them. */
export function hideNamesUnder(...parts: readonly Part[]): void {
  for (const part of parts) {
    if (part.onStage) bars.add(part);
    part.on('added', () => bars.add(part));
    part.on('removed', () => bars.delete(part));
  }
}

/** Milliseconds between two looks at what lies over names while the map stands still: bars come and go. */
export const namesInterval = 100;

/** How far the name of a sign stands out on each side of it. */
const aside = 10;
/** Names also hide in a room between two bars, or above the first, that is no higher: they would only flash up there. */
const narrow = 60;
const topEdge = { left: Number.NEGATIVE_INFINITY, right: Number.POSITIVE_INFINITY, bottom: 0 };

/** What the bars hide of a map, in the map's units. */
export function barsOver(map: Group): Rect[] {
  const boxes = [...bars]
    .filter(({ isSeen, height }) => isSeen && height > 0)
    .map((bar) => {
      const [start, end] = [toStage(bar, -aside, 0), toStage(bar, bar.width + aside, bar.height)];
      return { left: start.x, top: start.y, right: end.x, bottom: end.y };
    });
  const gaps = boxes.flatMap((bar) =>
    [topEdge, ...boxes]
      .map((above) => ({
        left: Math.max(above.left, bar.left),
        top: above.bottom,
        right: Math.min(above.right, bar.right),
        bottom: bar.top,
      }))
      .filter(({ left, top, right, bottom }) => left < right && top < bottom && bottom - top <= narrow),
  );
  return [...boxes, ...gaps].map(({ left, top, right, bottom }) => {
    const { x, y } = toLocal(map, left, top);
    const corner = toLocal(map, right, bottom);
    return { x, y, width: corner.x - x, height: corner.y - y };
  });
}

export const isUnder = ({ x, y, width, height }: Rect, covers: readonly Rect[]): boolean =>
  covers.some(
    (cover) => x + width > cover.x && x < cover.x + cover.width && y + height > cover.y && y < cover.y + cover.height,
  );

/** Words on the map hide as long as something lies over them: what is left of them would be read as part of that. */
export function giveWay(words: Part | undefined, covers: readonly Rect[]): void {
  if (!words?.visible) return;
  const { scale, anchorX, anchorY, width, height } = words;
  const [left, top] = [lengthOf(anchorX, width) ?? 0, lengthOf(anchorY, height) ?? 0];
  const box = { x: words.x - left * scale, y: words.y - top * scale, width: width * scale, height: height * scale };
  words.alpha = isUnder(box, covers) ? 0 : 1;
}
