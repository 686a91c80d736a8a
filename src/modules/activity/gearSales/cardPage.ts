import { skin } from '#engine/layout/node.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { gearSaleCard, type SaleCard } from './GearSaleCard.ts';

const place = { top: 480, bottom: 62 };
const CardPageSkin = skin(
  { width: '100%', height: '100%' },
  gearSaleCard('firstCard', { left: 38, ...place }),
  gearSaleCard('secondCard', { left: 326, ...place }),
);

/** The tab that leads to what is cheaper: `class FosterStrRefView extends cardPage('stage/study', cards) {}`. */
export const cardPage = (stage: string, cards: () => readonly [SaleCard, SaleCard]) =>
  class extends viewOf(CardPageSkin) {
    override open(): void {
      super.open();
      this.updateByModel();
    }

    override updateByModel(): void {
      const [first, second] = cards();
      this.firstCard.show(stage, first);
      this.secondCard.show(stage, second);
    }
  };
