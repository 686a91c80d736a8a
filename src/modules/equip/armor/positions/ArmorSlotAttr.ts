import { sum } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import { AttrLabelView } from '../../attributes/AttrLabelView.ts';
import { ArmorConfig } from '../ArmorConfig.ts';
import type { ArmorSlot } from '../ArmorModel.ts';
import { chartValue, type SuitState } from '../armorRules.ts';

/** The attribute of one slot, on silk. */
export class ArmorSlotAttr extends AttrLabelView {
  protected override childrenCreated(): void {
    this.attrLb.look = '';
  }

  /** Shows an empty slot. */
  initData({ attrId }: ArmorSlot): void {
    this.setAttrImg(AttrConfig.getAttrIcon(attrId));
    this.setAttrLb(App.tr(20400, AttrConfig.getAttrName(attrId), 0));
  }

  /** Shows a slot with what an active suit adds. */
  updateView(slot: ArmorSlot, suit: SuitState): void {
    const bonus = modelOf(ControllerConst.Armor)?.getSuitBonus(suit, slot.attrId);
    if (slot.data) this.updataStengData(slot.data.i, slot.data.sl, bonus);
    else this.initData(slot);
  }

  updataStengData(id: number, level: number, bonus = 0, digits = 1): void {
    const row = ArmorConfig.getBaseData(id);
    if (!row) return;
    this.setAttrImg(AttrConfig.getAttrIcon(row.attr));
    this.setAttrLb(ArmorConfig.getAttrText(row, sum(chartValue(row, level), bonus), digits));
  }
}
