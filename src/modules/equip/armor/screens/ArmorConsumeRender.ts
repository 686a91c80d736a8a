import { type ConsumeCell, ConsumeRender } from '../../strengthen/ConsumeRender.ts';
import { ArmorIconBase } from '../ArmorIconBase.ts';
import type { ArmorVo } from '../ArmorVo.ts';

export interface ArmorCell extends ConsumeCell {
  readonly armor?: ArmorVo;
}

/** A chart with its attribute, or one unit of an item by which charts grow. */
export class ArmorConsumeRender<Cell extends ArmorCell = ArmorCell> extends ConsumeRender<Cell, ArmorIconBase> {
  protected newIcon = () => new ArmorIconBase();

  protected showPiece(icon: ArmorIconBase): void {
    const { armor } = this.data;
    if (!armor) return;
    icon.update(armor, true);
    icon.setChargeName(armor.attr);
  }
}
