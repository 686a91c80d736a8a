import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { hasReached, isFree as isFreeOn, toStage } from '#engine/input/touch.ts';

/** The uppermost visible part of a name. */
export function partNamed(group: Group, name: string): Part | undefined {
  for (const child of group.children.toReversed()) {
    if (!child.visible) continue;
    if (child.name === name) return child;
    const deeper = child instanceof Group ? partNamed(child, name) : undefined;
    if (deeper) return deeper;
  }
  return undefined;
}

/** All visible parts in a group, however deep. `found` takes them. */
export function partsOf(group: Group, found: Part[] = []): Part[] {
  for (const child of group.children) {
    if (!child.visible) continue;
    found.push(child);
    if (child instanceof Group) partsOf(child, found);
  }
  return found;
}

/** Whether a finger on the stage would reach the part there, with nothing else above it. */
export const isFree = (part: Part, x: number, y: number): boolean => isFreeOn(stage, part, x, y);

/** Touches the middle of a part. Fails if a player could not. */
export function press(wanted: Part | string): void {
  const part = typeof wanted === 'string' ? partNamed(stage, wanted) : wanted;
  if (!part?.onStage) throw new Error(`There is no "${typeof wanted === 'string' ? wanted : wanted.name}" to tap`);
  const { x, y } = toStage(part, part.width / 2, part.height / 2);
  let touched: Part | undefined;
  const note = ({ target }: { target: Part }) => {
    touched = target;
  };
  stage.on('touchBegin', note);
  stage.touches.begin(x, y);
  stage.off('touchBegin', note);
  if (touched && !hasReached(stage, touched, part)) {
    stage.touches.cancel(0);
    const cover =
      touched === stage ? 'nothing there takes a touch' : `"${touched.name || touched.constructor.name}" lies above`;
    throw new Error(`"${part.name}" can't be tapped: ${cover}`);
  }
  stage.touches.end(x, y);
}
