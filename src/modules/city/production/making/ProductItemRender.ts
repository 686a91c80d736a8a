import { fingerAt } from '#common/guide.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { rowButton } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ProductionConfig } from '../ProductionConfig.ts';
import { productParts } from './rowParts.ts';

export interface Product {
  /** Row of `production_base`. */
  readonly id: number;
  readonly item: number;
  readonly quality: number;
  readonly isOpen: boolean;
}

const ProductItemSkin = skin({ width: 564, height: 96 }, ...productParts, rowButton('makeBtn', { label: tr(9088) }));

/** Something that the workshop can make, now or at a higher level. */
export class ProductItemRender extends rowOf(ProductItemSkin)<Product> {
  protected override childrenCreated(): void {
    this.makeBtn.on('tap', () => App.ViewManager.open(ViewConst.ProductInfoView, this.data.id));
  }

  protected override dataChanged(): void {
    const { id, item, quality, isOpen } = this.data;
    const seconds = Math.ceil(ProductionConfig.getProductItemNeedTime(id) / 1000);
    this.itemView.data = { item: { id: item, c: getItemCount(item) }, showNum: true, hideEff: true };
    this.nameLb.textFlow = [{ text: ItemConfig.getItemName(item), colour: nameColour(undefined, quality, true) }];
    this.timeLb.text = isOpen
      ? App.tr(9101, DateUtils.formatByType(1000 * seconds, 1))
      : App.tr(9054, ProductionConfig.base[id]?.needlv ?? 0);
    this.timeLb.look = isOpen ? 's muted' : 's bad';
    this.makeBtn.visible = isOpen;
    fingerAt(this.makeBtn, this.index === 0 && 'production_one');
  }
}
