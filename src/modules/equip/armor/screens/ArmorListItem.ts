import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { WearCellSkin } from '../../widgets/WearCellSkin.ts';
import { ArmorIconBase } from '../ArmorIconBase.ts';
import type { ArmorVo } from '../ArmorVo.ts';

/** A chart that fits a slot. */
export class ArmorListItem extends rowOf(WearCellSkin(ArmorIconBase))<ArmorVo> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override dataChanged(): void {
    this.icon.update(this.data);
    this.icon.setChargeName(this.data.attr);
    this.wornLb.text = this.data.wornText;
  }
}
