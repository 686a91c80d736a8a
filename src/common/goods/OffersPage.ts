/*
 * Lays out a mode's shop: two purses, a grid of offers and a button that asks for other goods. The
 * owner first assigns `row`, `currency`, `price` and `onRefresh`, then calls `show` with the
 * offers; `show` already needs the price. When just a balance changes, `balancesChanged` redraws
 * the purses and cells and keeps the offers.
 */
import { purse } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { purses } from '#engine/layout/furniture/blocks.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { askPriceOnly } from '../alerts/askPrice.ts';
import { ButtonType } from '../buttons/ButtonType.ts';
import { getItemCount } from '../items/held.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { CommonListBase } from '../lists/CommonListBase.ts';
import { restIfMoved } from '../lists/restIfMoved.ts';
import { button } from '../nodes.ts';
import { formatCount, formatStock } from '../text/numbers.ts';
import type { Amount, Offer } from './offers.ts';

const OffersSkin = skin(
  { width: '100%', height: '100%' },
  purses({ top: 179 }, purse('coinPurse', { icon: 'icon/coin', plus: true }), purse('ownPurse', {})),
  group('goodsGrp', { left: 38, width: 564, top: 228, bottom: 134 }),
  label('tipLb', { left: 44, bottom: 60, width: 330, height: 60, look: 's muted lines', text: tr(10446) }),
  button('refreshBtn', { right: 38, bottom: 60, width: 206, height: 60 }),
);

/** The goods of a `ShopTab`, below the tabs of its hub. `row` sells one good, `currency` is what most of them cost. */
class OffersPage extends withSkin(Component, OffersSkin) {
  /**
   * Passed on as a bare function, so it must not rely on `this`.
   */
  onRefresh!: () => unknown;
  /** What other goods cost now; 0 if they come free. */
  price!: () => Amount;
  currency = 0;
  /**
   * Undefined until `row` is assigned; `show` then has no grid to fill.
   */
  private list: CommonListBase<Offer> | undefined;

  set row(render: RowClass<Offer>) {
    // The owner may assign this before the skin's parts exist, and `goodsGrp` is needed below.
    // Each assignment adds another list, so assign it once.
    this.make();
    // Three cells fill the group exactly: 3 × 180 + 2 × 12 = 564.
    const grid = { tileLayout: true, itemWidth: 180, itemHeight: 246, horizontalGap: 12, verticalGap: 12 } as const;
    this.list = this.goodsGrp.add(new CommonListBase<Offer>({ render, ...grid }));
    this.list.name = 'goodsList';
    this.list.open();
  }

  /** Beside the button, in place of the line about new wares. */
  set tip(text: string) {
    this.make();
    this.tipLb.text = text;
  }

  protected override childrenCreated(): void {
    this.coinPurse.on('tap', () => App.ViewManager.open(ViewConst.CurrencyConversion));
    this.refreshBtn.on('tap', this.refresh, this);
  }

  show(offers: readonly Offer[]): void {
    const price = this.price();
    const isFree = price.c <= 0;
    this.refreshBtn.setButtonType(isFree ? ButtonType.JJCGREEN : ButtonType.JJCYELLOW);
    this.refreshBtn.label = App.tr(isFree ? 10448 : 10447).trim();
    this.refreshBtn.price = isFree
      ? undefined
      : { icon: ItemConfig.getItemIcon(price.id) ?? '', amount: formatCount(price.c) };
    // Taken before the refresh, because the old offers are compared with the new ones by id
    // afterwards.
    const before = this.list?.listData ?? [];
    this.list?.refreshList(offers);
    restIfMoved(this, before, offers, ({ id }) => id);
    this.showPurses();
  }

  /** The player has gained or spent something: prices may be in his reach now, or out of it. */
  balancesChanged(): void {
    this.showPurses();
    this.list?.refreshDataSource();
  }

  private showPurses(): void {
    this.coinPurse.amount = formatStock(getItemCount(ResourceConst.COIN));
    this.ownPurse.icon = ItemConfig.getItemIcon(this.currency) ?? '';
    this.ownPurse.amount = formatStock(getItemCount(this.currency));
  }

  private refresh(): void {
    // A function rather than a value, so the price can be read anew when it is called. It also
    // turns `id` and `c` into the `k` and `v` of a pair.
    const price = () => {
      const { id: k, c: v } = this.price();
      return { k, v };
    };
    // A free refresh goes ahead without a question.
    if (price().v > 0) askPriceOnly(price, 10451, this.onRefresh);
    else this.onRefresh();
  }
}

export const offersPage = leaf(OffersPage);
