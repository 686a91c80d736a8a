import { avatarIcon } from '#common/heads/nodes.ts';
import { assign } from '#engine/assign.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import type { ExpediteVo } from '../messages.ts';

const ExpediteTargetHeadSkin = skin(
  { width: 190, height: 60 },
  group({ at: [28, 4, 162, 52] }, frame('ui/plate')),
  avatarIcon('avatarIcon', { at: [0, 0, 60, 60] }),
  label('nameLb', { at: [64, 6, 120, 22], look: 'night x b' }),
  progressBar('bloodBar', { at: [64, 32, 116, 14], colour: 'red', slideDuration: 0 }),
);

/** Who holds the stage, and what is left of his troops. */
export class ExpediteTargetHeadView extends withSkin(Component, ExpediteTargetHeadSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  update({ isNpc, id, icon, wid, vipLv, name }: ExpediteVo['info'], total: number, left: number): void {
    this.make();
    if (isNpc === 1) this.avatarIcon.setNpcIconByNpcID(id);
    else this.avatarIcon.setAvatarInfo({ icon, wig: wid, v: vipLv }, true);
    this.nameLb.text = name;
    assign(this.bloodBar, { maximum: total, value: left });
  }
}
