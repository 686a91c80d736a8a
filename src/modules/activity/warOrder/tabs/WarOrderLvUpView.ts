import { commonList } from '#common/lists/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { WarOrderLvUpItem } from './WarOrderLvUpItem.ts';

const WarOrderLvUpSkin = skin(
  { width: '100%', height: '100%' },
  commonList('goodList', { left: 38, width: 564, top: 480, bottom: 138, row: WarOrderLvUpItem, gap: 10 }),
);

/** Sells progress. */
export class WarOrderLvUpView extends viewOf(WarOrderLvUpSkin) {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    this.goodList.refreshList(WarOrderConfig.getShopIds());
  }
}
