import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import type { TouchEvent } from '#engine/input/touch.ts';

/** A finger that only taps moves, too. */
const slip = 8;

/** Lets a finger carry a part that floats over the screen. A drag ends without a tap. */
export function letDrag(part: Part, moved: (x: number, y: number) => void, ended: () => void): void {
  let start: TouchEvent | undefined;
  let from = { x: 0, y: 0 };
  let dragging = false;

  const move = ({ stageX, stageY, finger, capture }: TouchEvent) => {
    if (finger !== start?.finger) return;
    const [x, y] = [stageX - start.stageX, stageY - start.stageY];
    if (!dragging && Math.hypot(x, y) < slip) return;
    if (!dragging) capture(part);
    dragging = true;
    moved(from.x + x, from.y + y);
  };
  const end = ({ finger }: TouchEvent) => {
    if (finger !== start?.finger) return;
    start = undefined;
    stage.off('touchMove', move).off('touchEnd', end);
    if (dragging) ended();
    dragging = false;
  };
  part.on('touchReleaseOutside', end);
  part.on('touchBegin', (event) => {
    if (start) return;
    start = event;
    from = { x: part.x, y: part.y };
    // A quick finger has left the part before it moves for the first time.
    stage.on('touchMove', move).on('touchEnd', end);
  });
}
