/*
 * Draws one row of the list of pieces: icon, name, attributes and the wearer. All of it is set
 * again whenever the row gets other data, so nothing may depend on the piece shown before.
 */
import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { fingerAt } from '#common/guide.ts';
import { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import { attrChoice } from '../../attributes/choices.ts';
import { wornText } from '../../widgets/wornText.ts';
import type { EquipVo } from '../EquipVo.ts';

/** A piece that fits a hero's slot. */
export class EquipListItem extends choiceRow(EquipIconBase)<{ readonly equip: EquipVo }> {
  override touchEnabled = true;
  /**
   * The row takes taps as a whole, not its icon or texts.
   */
  override touchChildren = false;

  protected override dataChanged(): void {
    const { equip } = this.data;
    const { name, bav, aav, w } = equip;
    // The base attribute, if there is one, goes before the extra ones.
    const values = [...(bav ? [bav] : []), ...aav].map(({ attr, value, type }) => attrChoice(attr, value, type));
    this.icon.update(equip);
    this.icon.showNormal();
    showChoice(this, { name, values, note: wornText(w) });
    fingerAt(this, this.index === 0 && 'equip_list_one');
  }
}
