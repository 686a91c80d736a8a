/*
 * Draws one row with a square icon and marked-up text, both fitted to a height that the data may
 * choose.
 */
import { readable } from '#common/text/templates.ts';
import { assign } from '#engine/assign.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';

export interface IconLine {
  readonly img: string;
  /** With markup. */
  readonly lab: string;
  readonly height?: number;
}

const FeatherAttrSkin = skin(
  { width: '100%', height: 40 },
  image('iconImg', { left: 0, top: 0 }),
  label('textLb', { left: 48, right: 0, top: 0, bottom: 0 }),
);

/** One attribute of wings or a book in a line: its icon and a text. */
export class FeatherAttrView extends rowOf(FeatherAttrSkin)<IconLine> {
  protected override dataChanged(): void {
    const { img, lab, height = 40 } = this.data;
    // Set on every change, default included, so that a row given new data does not keep the former
    // height.
    this.height = height;
    assign(this.iconImg, { source: img, width: height, height });
    // Keeps 8 between icon and text: 48 at the default height of 40, 38 at a height of 30.
    this.textLb.left = height + 8;
    this.textLb.textFlow = readable(lab);
  }
}
