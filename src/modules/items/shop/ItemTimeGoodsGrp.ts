import { registerClass } from '#engine/classes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ItemTimeGoodsSkin } from './ItemTimeGoodsSkin.ts';
import './ShopGoodItem.ts';
import type { ShopGood } from './ShopModel.ts';

interface Section {
  readonly title: string;
  readonly listData: readonly ShopGood[];
}

/** Wares of one kind in the timed shop. */
export class ItemTimeGoodsGrp extends rowOf<typeof ItemTimeGoodsSkin, Section>('ItemTimeGoodsSkin') {
  protected override dataChanged(): void {
    this.titleLb.text = this.data.title;
    this.goodGrp.data = this.data.listData;
  }
}

registerClass('ItemTimeGoodsGrp', ItemTimeGoodsGrp);
