import type { Container } from '../pixi.ts';

type RenderGroup = NonNullable<Container['renderGroup']>;

/** Whether neither it nor what holds it is hidden. */
export function isSeen(node: Container | null): boolean {
  for (let at = node; at; at = at.parent) if (!at.visible || !at.renderable) return false;
  return true;
}

function isDirty({ structureDidChange, childrenRenderablesToUpdate, childrenToUpdate }: RenderGroup): boolean {
  if (structureDidChange || childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in childrenToUpdate) if ((childrenToUpdate[depth]?.index ?? 0) > 0) return true;
  return false;
}

/**
 * Whether anything would look different from the last frame. The drawing library notes what it has to work out anew before
 * it draws; what nobody sees does not count.
 */
export function hasChanged(group: RenderGroup): boolean {
  if (isDirty(group) && isSeen(group.root)) return true;
  return group.renderGroupChildren.some(hasChanged);
}

/** With the next frame the drawing library forgets which parts it draws together, and with which pictures. */
export function sortAnew(group: RenderGroup): void {
  group.structureDidChange = true;
  for (const child of group.renderGroupChildren) sortAnew(child);
}
