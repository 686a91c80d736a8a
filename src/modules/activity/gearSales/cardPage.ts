import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GearSaleCard, type SaleCard } from './GearSaleCard.ts';

const CardPageSkin = skin(
  { width: '100%', height: '100%' },
  commonList('listGrp', { row: GearSaleCard, gap: 8, ...between(480, 0) }),
);

/** The tab that leads to what is cheaper: `class FosterStrRefView extends cardPage(cards) {}`. */
export const cardPage = (cards: () => readonly SaleCard[]) =>
  class extends viewOf(CardPageSkin) {
    override open(): void {
      super.open();
      this.updateByModel();
    }

    override updateByModel(): void {
      this.listGrp.refreshList(cards());
    }
  };
