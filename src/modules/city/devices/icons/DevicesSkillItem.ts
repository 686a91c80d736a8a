/*
 * Shows a device's skill as an icon, name and level in one row with the description beneath, and
 * offers it to other skins as a ready node.
 */
import { readable } from '#common/text/templates.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import type { DeviceSkill } from '../DevicesVo.ts';

const DevicesSkillSkin = skin(
  { flow: 'column', gap: 4 },
  group(
    { height: 48, flow: 'row', gap: 10, cross: 'center' },
    image('skillImg', { width: 48, height: 48 }),
    label('nameLb', { look: 'b', maxWidth: 150, leastScale: 0.7 }),
    label('levelLb', { look: 'b good' }),
  ),
  label('descLb', { width: '100%', look: 's lines' }),
);

/** What a device does besides: as wide as its place. */
class DevicesSkillItem extends withSkin(Component, DevicesSkillSkin) {
  /**
   * Has to call make before it touches the parts. A skill at level 3 reads "+3"; at 0 the level
   * label is hidden, so "+0" is not seen.
   */
  show({ skillLv, skillIcon, skillName, desc }: DeviceSkill): void {
    this.make();
    this.skillImg.source = skillIcon;
    this.nameLb.text = skillName;
    assign(this.levelLb, { text: `+${skillLv}`, visible: skillLv > 0 });
    this.descLb.textFlow = readable(desc);
  }
}

/**
 * Other skins place the item through this node; the class itself stays private here.
 */
export const deviceSkill = leaf<DevicesSkillItem>(DevicesSkillItem);
