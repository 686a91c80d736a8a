import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';

/** A bar takes the whole stage; on a desktop the width of a dialog, in the middle. */
export function fitBar(bar: Part): void {
  const { isOverIpa, fullDlgWidth } = App.StageUtils;
  assign(bar, { centerX: 0, width: isOverIpa ? fullDlgWidth : '100%' } as const);
}
