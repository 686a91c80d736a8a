import { fingerWaitsAt } from '#common/guide.ts';
import type { Drop } from '#common/items/drops.ts';
import { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import { ItemIconBase } from '#common/items/icons/ItemIconBase.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import type { EquipVo } from '#modules/equip/equip/EquipVo.ts';
import { ItemRendererSkin } from './ItemRendererSkin.ts';

/** A piece of gear, or an item by which gear grows. */
export interface GearCell {
  readonly equipVo?: EquipVo;
  readonly itemVo?: Drop;
  readonly isNew?: boolean;
  /** Fingers of the tutorial that point at it. */
  readonly guideType?: readonly Finger[];
}

/** One cell of gear, for grids of few. Its list hears the taps. */
export class PackEquipRender extends rowOf(ItemRendererSkin)<GearCell> {
  private gear: EquipIconBase | undefined;
  private item: ItemIconBase | undefined;

  protected override childrenCreated(): void {
    this.iconGrp.touchChildren = false;
  }

  protected override dataChanged(): void {
    const { equipVo, itemVo, isNew = false, guideType = [] } = this.data;
    fingerWaitsAt(this, ...guideType);
    if (equipVo) {
      this.gear ??= this.iconGrp.add(new EquipIconBase());
      this.gear.update(equipVo);
      this.gear.showAttr();
    }
    if (itemVo) {
      this.item ??= this.iconGrp.add(new ItemIconBase());
      this.item.update(itemVo);
      this.item.showName(true);
      this.item.isNew = isNew;
    }
    if (this.gear) this.gear.visible = equipVo !== undefined;
    if (this.item) this.item.visible = itemVo !== undefined;
  }
}
