/*
 * Shows a list of attribute lines in a column and reuses the label views between calls. The pool
 * grows to the longest list shown so far; surplus views are hidden, not removed.
 */
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { leaf } from '#engine/layout/node.ts';
import { AttrConfig } from './AttrConfig.ts';
import { AttrLabelView } from './AttrLabelView.ts';

/** An attribute's id, and the markup beside its icon. */
export type AttrLine = readonly [attribute: number, markup: string];

/** Attributes one below the other, on silk unless `look` says otherwise. */
class AttrLines extends Group {
  look = '';
  lineHeight: number | undefined;

  constructor() {
    super();
    this.flow = 'column';
  }

  show(lines: readonly AttrLine[]): void {
    // `look` and `lineHeight` are read only when a view is created, so they must be set before the
    // first `show`; later changes reach new views alone.
    while (this.children.length < lines.length)
      this.add(assign(new AttrLabelView(), { look: this.look, width: '100%', height: this.lineHeight }));
    for (const [at, view] of (this.children as AttrLabelView[]).entries()) {
      const line = lines[at];
      // After five lines, a call with three hides the last two views, which keep their old content
      // until they are needed again.
      view.visible = line !== undefined;
      if (!line) continue;
      view.setAttrImg(AttrConfig.getAttrIcon(line[0]));
      view.setAttrLb(line[1]);
    }
  }
}

export const attrLines = leaf<AttrLines, { gap?: number; look?: string; lineHeight?: number }>(AttrLines);
