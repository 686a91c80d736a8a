import { product } from '#common/text/decimals.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { type RowClass, rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { inLine, type SaleGroup, type SoldGood } from './groupsOf.ts';

const groupSkin = (good: RowClass<SoldGood>) =>
  skin(
    { width: 564 },
    group({ at: [0, 0, 564, 36] }, frame('ui/heading'), label('discountLb', { at: [40, 0, 500, 36], look: 'b' })),
    rowGroup('goods', {
      left: 0,
      top: 46,
      width: 564,
      flow: 'tile',
      columns: inLine,
      gap: 12,
      rowWidth: 180,
      rowHeight: 246,
      row: good,
    }),
  );

/** The materials with one discount: `class FosterShopItem extends saleGroup(FosterShopIcon) {}`. */
export const saleGroup = (good: RowClass<SoldGood>) =>
  class extends rowOf(groupSkin(good))<SaleGroup> {
    protected override dataChanged(): void {
      const { height, itemData } = this.data;
      this.height = height;
      this.discountLb.text = App.tr(7744, 100 - product(10, itemData.dis));
      this.goods.data = itemData.conf;
    }
  };
