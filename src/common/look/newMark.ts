import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';

/** A group that has shown the mark. */
export interface Marked {
  newImg?: Image;
  /** Only if the mark came with a count at first. */
  newLabel?: Label;
}

const most = 99;

/** The red dot on the corner of a group, with a count if it is given one when it is first shown. */
export function setNewImg(show: boolean, group: Group, count?: number, top = -8, right = -8, scale?: number): void {
  const marked = group as Group & Marked;
  const text = count === undefined ? '' : String(Math.min(most, count));
  if (show && !marked.newImg) {
    const source = count === undefined ? 'v1_img_tishi3_png' : 'v1_img_tishi_png';
    marked.newImg = group.add(assign(new Image(source), { top, right }));
    if (count !== undefined) {
      const place = { top, right, width: 30, height: 35, size: 18, colour: '#ffffff' };
      marked.newLabel = group.add(assign(new Label(text, 'c b'), place));
    }
  }
  const { newImg, newLabel } = marked;
  if (newImg) newImg.visible = show;
  if (newLabel) assign(newLabel, { text, visible: show && count !== undefined });
  if (show && newImg && scale !== undefined) newImg.scale = scale;
}
