import { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import type { EquipVo } from '../equip/EquipVo.ts';
import { type ConsumeCell, ConsumeRender } from './ConsumeRender.ts';

export interface EquipCell extends ConsumeCell {
  readonly equipVo?: EquipVo | undefined;
}

/** A piece of equipment or an item, among materials or rewards. A gain shows its name, an owned piece its base attribute. */
export class EquipConsumeRender<Cell extends EquipCell = EquipCell> extends ConsumeRender<Cell, EquipIconBase> {
  protected newIcon = () => new EquipIconBase();

  protected showPiece(icon: EquipIconBase): void {
    const { equipVo } = this.data;
    if (!equipVo) return;
    icon.update(equipVo);
    if (equipVo.evo) icon.showName(true);
    else icon.showAttr();
  }
}
