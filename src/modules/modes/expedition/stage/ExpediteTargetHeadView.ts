/*
 * Shows the holder of a stage as a plate with his avatar, his name and a bar of the troops he has
 * left. The view that owns it calls `update` with the stage's `info` and the two sums of troops,
 * once after creating it and again whenever they should be redrawn.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import type { ExpediteVo } from '../messages.ts';

const ExpediteTargetHeadSkin = skin(
  { width: 240, height: 64 },
  group({ at: [28, 2, 212, 60] }, frame('ui/plate')),
  avatarIcon('avatarIcon', { at: [0, 0, 64, 64] }),
  label('nameLb', { at: [70, 6, 162, 26], look: 'night b' }),
  progressBar('bloodBar', { at: [70, 36, 158, 16], colour: 'red', slideDuration: 0 }),
);

/** Who holds the stage, and what is left of his troops. */
export class ExpediteTargetHeadView extends withSkin(Component, ExpediteTargetHeadSkin) {
  /**
   * The plate lies over the battlefield and takes no taps itself.
   */
  override touchEnabled = false;
  override touchChildren = false;

  update({ isNpc, id, icon, wid, vipLv, name }: ExpediteVo['info'], total: number, left: number): void {
    // The skin's parts have to exist before they are filled, and `update` may come right after the
    // constructor.
    this.make();
    if (isNpc === 1) this.avatarIcon.setNpcIconByNpcID(id);
    else this.avatarIcon.setAvatarInfo({ icon, wig: wid, v: vipLv }, true);
    this.nameLb.text = name;
    assign(this.bloodBar, { maximum: total, value: left });
  }
}
