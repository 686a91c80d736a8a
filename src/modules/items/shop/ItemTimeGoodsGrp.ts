import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ItemTimeGoodsSkin } from './ItemTimeGoodsSkin.ts';
import type { ShopGood } from './ShopModel.ts';

interface Section {
  readonly title: string;
  readonly listData: readonly ShopGood[];
}

/** Wares of one kind in the timed shop. */
export class ItemTimeGoodsGrp extends rowOf(ItemTimeGoodsSkin)<Section> {
  protected override dataChanged(): void {
    this.titleLb.text = this.data.title;
    this.goodGrp.data = this.data.listData;
  }
}
