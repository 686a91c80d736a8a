import { fingerAt } from '#common/guide.ts';
import { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { WearCellSkin } from '../../widgets/WearCellSkin.ts';
import { wornText } from '../../widgets/wornText.ts';
import type { EquipVo } from '../EquipVo.ts';

/** A piece that fits a hero's slot. */
export class EquipListItem extends rowOf(WearCellSkin(EquipIconBase))<{ readonly equip: EquipVo }> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', () => App.SoundManager?.playEffect(SoundConst.button_effect));
  }

  protected override dataChanged(): void {
    const { equip } = this.data;
    this.icon.update(equip);
    this.icon.showAttr();
    this.wornLb.text = wornText(equip.w);
    fingerAt(this, this.index === 0 && 'equip_list_one');
  }
}
