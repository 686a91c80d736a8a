import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import { ArmorIconBase } from '../ArmorIconBase.ts';
import type { ArmorVo } from '../ArmorVo.ts';

/** A chart that fits a slot. */
export class ArmorListItem extends choiceRow(ArmorIconBase)<ArmorVo> {
  protected override dataChanged(): void {
    const { row, attr, wornText: note } = this.data;
    this.icon.update(this.data);
    this.icon.showNormal(false);
    showChoice(this, { name: row?.name ?? '', values: [[AttrConfig.getAttrIcon(row?.attr ?? 0), attr]], note });
  }
}
