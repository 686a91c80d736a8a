import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { CampUtil } from './CampUtil.ts';
import { e_camp_item } from './e_camp_item.ts';
import { ItemTrainningFrameSkin } from './ItemTrainningFrameSkin.ts';

/** The picture of a place for a training team. */
export class ItemTrainningFrameView extends withSkin(Component, ItemTrainningFrameSkin) {
  /** With the kind of place, and where its barracks stand. */
  setState(kind: e_camp_item | undefined, barracks: number): void {
    this.make();
    const isFree = kind === e_camp_item.free;
    const isLocked = kind === e_camp_item.more;
    const icon = isFree ? '' : isLocked ? 'icon/lock' : CampUtil.getSourceById(barracks);
    assign(this.iconImg, { rank: isFree || isLocked ? 'empty' : 2, icon });
    this.addBtn.visible = isFree;
  }
}
