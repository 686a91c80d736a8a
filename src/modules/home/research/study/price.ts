import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Toast } from '#common/tips/Toast.ts';
import type { Image } from '#engine/display/Image.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { getVipScienceSpeed } from '#modules/avatar/profile/config/vip.ts';
import type { Cost } from '#modules/build/build/tables/prices.ts';
import { TnolyUtils } from '../TnolyUtils.ts';

interface PriceParts {
  readonly freeLb: Label;
  readonly priceImg: Image;
  readonly priceLb: Label;
}

/** The last seconds of a study are free to a VIP. */
export const priceWithoutFree = (seconds: number): Cost => TnolyUtils.getCostGold(seconds - getVipScienceSpeed());

export const canPay = ({ id, c }: Cost): boolean => ItemUtils.isItemEnough(id, c);

/** What it costs not to wait. */
export function showPrice({ freeLb, priceImg, priceLb }: PriceParts, price: Cost): void {
  freeLb.visible = price.c <= 0;
  priceImg.visible = price.c > 0;
  priceLb.visible = price.c > 0;
  priceImg.source = ItemConfig.getItemIcon(price.id) ?? '';
  priceLb.text = formatCount(price.c);
  priceLb.look = canPay(price) ? 'b' : 'b bad';
}

export const sayTooDear = ({ id }: Cost): void => Toast.showTipsDownToUp(ItemConfig.getItemName(id) + App.tr(11056));
