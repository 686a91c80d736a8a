/*
 * Lays attributes out as plates in two columns. Each `show` discards the old plates and builds new
 * ones, placing and sizing a plate before its icon, name and value are filled in.
 */
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { AttrConfig } from './AttrConfig.ts';

/** An attribute's id, and what it comes to: "+24", "700 +1.8%"; absent for nothing. */
export type AttrPlateValue = readonly [attribute: number, value?: string];

const AttrPlateSkin = skin(
  { height: 46 },
  frame('ui/panel-dark'),
  image('iconImg', { at: [10, 7, 32, 32] }),
  label('nameLb', { left: 50, top: 0, height: 45, look: 'night s' }),
  label('valueLb', { right: 12, top: 0, width: 160, height: 45 }),
);

class AttrPlate extends withSkin(Component, AttrPlateSkin) {
  show([attribute, value]: AttrPlateValue): void {
    this.make();
    this.iconImg.source = AttrConfig.getAttrIcon(attribute);
    // An absent value is written as a muted "0". This must come before the name, whose width
    // depends on the measured value.
    assign(this.valueLb, { text: value ?? '0', look: `night s r b ${value ? 'good' : 'muted'}` });
    // On a plate of 268, the name starts at 50 and the value ends 12 from the right, leaving 206;
    // 198 keeps 8 between them. A value 60 wide leaves the name 138.
    assign(this.nameLb, { text: AttrConfig.getAttrName(attribute), width: 198 - this.valueLb.measure().width });
  }
}

/**
 * Two widths and the gap make 2 × 268 + 8 = 544. A step of 50 leaves 4 between plates of height
 * 46.
 */
const [width, gap, step] = [268, 8, 50];

/** Attributes on dark plates, 544 wide, two in a line; the last one fills its line. */
class AttrPlates extends Group {
  show(values: readonly AttrPlateValue[]): void {
    this.removeAll();
    for (const [at, value] of values.entries()) {
      // Only a last value at an even index stands alone. Of three values, the third has index 2,
      // so it sits at left 0, top 50 and is 544 wide.
      const isAlone = at % 2 === 0 && at === values.length - 1;
      const place = { left: (at % 2) * (width + gap), top: Math.floor(at / 2) * step };
      this.add(assign(new AttrPlate(), { ...place, width: isAlone ? 2 * width + gap : width })).show(value);
    }
  }
}

export const attrPlates = leaf<AttrPlates>(AttrPlates);
