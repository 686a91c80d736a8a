/** Where a control is, and whether the player can get at it. */
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { toLocal, toStage, touchedAt } from '#engine/input/touch.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';

/** The layer on which the finger of the tutorial stands, by the layer of the control that it points at. */
const fingerLayers: Readonly<Record<string, keyof Omit<typeof LayerManager, 'prototype'>>> = {
  GAME: 'FIXED_UI',
  FIXED_UI: 'FIXED_UI',
  UI_Main: 'UI_Main',
  UI_Popup: 'UI_Popup',
  UI_Tips: 'GUIDE',
  GUIDE: 'GUIDE',
};

function holdersOf(part: Part): Group[] {
  return part.parent ? [part.parent, ...holdersOf(part.parent)] : [];
}

/** What holds the part and lies on a layer. */
const screenOf = (part: Part): Part | undefined =>
  [part, ...holdersOf(part)].find(({ parent }) => parent && parent.name in fingerLayers);

/** The layer on which a finger at this control stands; none while the control is on no layer. */
export function layerOf(control: Part): Group | undefined {
  const name = fingerLayers[screenOf(control)?.parent?.name ?? ''];
  return name && LayerManager[name];
}

/** The middle of a control in the stage's units, whatever scrolls or zooms it. */
export const middleOf = (control: Part) => toStage(control, control.width / 2, control.height / 2);

/** Whether a point of the stage lies on the control; its edge counts. */
export function isOn(control: Part, stageX: number, stageY: number): boolean {
  const { x, y } = toLocal(control, stageX, stageY);
  return x >= 0 && y >= 0 && x <= control.width && y <= control.height;
}

/** Whether the middle of a control can be seen: it is neither hidden nor scrolled out of view. */
export function isSeen(control: Part): boolean {
  const holders = holdersOf(control);
  if (!control.onStage || [control, ...holders].some(({ visible, covered }) => !visible || covered)) return false;
  const { x, y } = middleOf(control);
  return holders.every((holder) => (holder.clip || holder === stage ? isOn(holder, x, y) : true));
}

/** The screen that would take a touch at the control's middle, if the tutorial's own layer were not there. */
function screenAt(control: Part): Part | undefined {
  const { x, y } = middleOf(control);
  const touched = touchedAt(stage, x, y, LayerManager.GUIDE);
  return touched && screenOf(touched);
}

/** Whether a touch would get to the control: it can be seen, and nothing lies over it. */
export const isInReach = (control: Part): boolean => isSeen(control) && screenAt(control) === screenOf(control);

/** A page or a popup lies over it. */
export function isCovered(control: Part): boolean {
  const screen = screenAt(control);
  return screen !== screenOf(control) && Boolean(screen?.parent?.name.startsWith('UI_'));
}
