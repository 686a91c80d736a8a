/*
 * Stacks a device's stars, the share they add and its skill in one column, and fills all three
 * from a single show call.
 */
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import type { DeviceSkill } from '../DevicesVo.ts';
import { deviceSkill } from '../icons/DevicesSkillItem.ts';
import { deviceStars } from '../icons/DevicesStarIconBase.ts';

const DevicesStarSkin = skin(
  { width: 255, height: 258 },
  frame('ui/panel-light'),
  group(
    { left: 0, right: 0, top: 12, flow: 'column', gap: 8, cross: 'center' },
    deviceStars('stars', { width: 215, height: 32 }),
    label('ratioLb', { width: 215, height: 26, look: 'c b' }),
    deviceSkill('skillItem', { width: 215 }),
  ),
);

/** A device with some number of stars: what its attributes gain by them, and its skill. */
class DevicesStarItem extends withSkin(Component, DevicesStarSkin) {
  /**
   * The parts are written right after make, so make has to stay first. Given 2 stars of 5, the row
   * shows two lit and three unlit. The isNext flag changes nothing but the look of the ratio.
   */
  show(stars: number, total: number, ratio: string, skill: DeviceSkill, isNext = false): void {
    this.make();
    this.stars.showStar(stars, total);
    assign(this.ratioLb, { text: ratio, look: isNext ? 'c b good' : 'c b' });
    this.skillItem.show(skill);
  }
}

export const starBlock = leaf<DevicesStarItem>(DevicesStarItem);
