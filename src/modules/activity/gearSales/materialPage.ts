import { tallRowList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { SaleGroup } from './groupsOf.ts';

const pageSkin = (row: RowClass<SaleGroup>) =>
  skin({ width: '100%', height: '100%' }, tallRowList('listGrp', { row, gap: 8, ...between(480, 0) }));

/** The tab that sells materials: `class FosterMaterialView extends materialPage(FosterShopItem, groups) {}`. */
export const materialPage = (row: RowClass<SaleGroup>, groups: () => readonly SaleGroup[]) =>
  class extends viewOf(pageSkin(row)) {
    override open(): void {
      super.open();
      this.updateByModel();
    }

    override updateByModel(): void {
      this.listGrp.refresh(groups());
    }
  };
