import { fingerAt } from '#common/guide.ts';
import { attributeOf, EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { EquipVo } from './EquipVo.ts';

const EquipViewSkin = skin(
  { width: 132, height: 176 },
  image('groundImg', whole),
  leaf(EquipIconBase)('icon', { at: [6, 12, 120, 136] }),
  label('attrLb', { at: [6, 146, 120, 22], look: 'c x muted' }),
);

/** A piece with both its name and its base attribute, for lists in which pieces are marked. */
export class EquipViewRender extends rowOf(EquipViewSkin)<{ readonly equip: EquipVo; readonly selected?: boolean }> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override dataChanged(): void {
    const { equip, selected } = this.data;
    this.groundImg.source = selected ? 'ui/panel-chosen' : 'ui/panel-light';
    this.icon.update(equip);
    this.icon.showName(true);
    this.attrLb.text = attributeOf(equip) ?? '';
    fingerAt(this, this.index === 0 && 'equip_list_one');
  }
}
