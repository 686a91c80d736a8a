import type { Group } from '#engine/display/Group.ts';
import type { Label } from '#engine/display/Label.ts';

/** The first column holds the level. */
const levelWidth = 64;

/** Shares a line of the table between its first `count` cells, and hides the others. */
export function setColumns(line: Group, count: number): void {
  const width = (line.width - levelWidth) / (count - 1);
  for (const [index, cell] of (line.children as readonly Label[]).entries()) {
    cell.visible = index < count;
    cell.width = index === 0 ? levelWidth : width;
  }
}
