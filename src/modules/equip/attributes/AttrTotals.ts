import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { attrLines } from './AttrLines.ts';
import { attrsOfSums, writtenAttrs } from './gearAttrs.ts';

const AttrTotalsSkin = skin(
  { width: 564, height: 214 },
  frame('ui/panel-dark'),
  attrLines('plainAttrs', { at: [20, 8, 264], look: 'night', lineHeight: 28 }),
  attrLines('shareAttrs', { at: [292, 8, 264], look: 'night', lineHeight: 28 }),
  label('emptyLb', { left: 20, right: 20, centerY: 0, height: 60, look: 'c night muted' }),
);

/** What all that is worn adds up to: plain values on the left, shares on the right. */
class AttrTotals extends withSkin(Component, AttrTotalsSkin) {
  /** `none` stands there instead while nothing is worn. */
  show(sumsOf: (type: AttrType) => Readonly<Record<number, number>>, isWorn: boolean, none: string): void {
    this.make();
    const template = App.tr(21065);
    const lines = (type: AttrType) => writtenAttrs(isWorn ? attrsOfSums(sumsOf(type), type) : [], template);
    this.plainAttrs.show(lines(AttrType.VAL));
    this.shareAttrs.show(lines(AttrType.PERCENT));
    assign(this.emptyLb, { text: none, visible: !isWorn });
  }
}

export const attrTotals = leaf<AttrTotals>(AttrTotals);
