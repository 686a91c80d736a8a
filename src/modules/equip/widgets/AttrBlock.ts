/*
 * Stacks a title over attribute lines on a light panel that grows with them; `show` fills both and
 * can be called again with other lines.
 */
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { type AttrLine, attrLines } from '../attributes/AttrLines.ts';
import { silkPanel } from './detailParts.ts';

/**
 * 488 is the panel's 524 less the 18 of padding on either side.
 */
const AttrBlockSkin = skin(
  { width: 524 },
  silkPanel(label('titleLb', { width: 488, height: 26, look: 'b' }), attrLines('attrs', { width: 488, gap: 4 })),
);

/** A light panel with a title and the attributes that come from one thing. */
export class AttrBlock extends withSkin(Component, AttrBlockSkin) {
  show(title: string, lines: readonly AttrLine[]): void {
    this.make();
    this.titleLb.text = title;
    this.attrs.show(lines);
    // With no lines only the title is left to see.
    this.attrs.visible = lines.length > 0;
  }
}

export const attrBlock = leaf<AttrBlock>(AttrBlock);
