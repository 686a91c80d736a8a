import { LoginUtil } from '#boot/LoginUtil.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import { priceText } from './priceText.ts';

/** Id on this channel of what a table sells for money: "0:31;2:231". 0 if the channel does not have it. */
export const productOf = (cell: string | undefined): number => Number(LoginUtil.getRechargPid(cell ?? '')) || 0;

/** What a product costs; empty for an unknown one. */
export function productPrice(product: number | undefined): string {
  const row = AvatarConfig.getRechargeByPid(product ?? 0);
  return row ? priceText(row) : '';
}

/** The same in words, for the one button of an offer: "Buy for $12". */
export function offerOf(product: number | undefined): string {
  const price = productPrice(product);
  return price && App.tr(20268, price);
}

/** The server tells by itself when it has been paid for. */
export const buyProduct = (product: number): void =>
  void App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_GET_RECHGOLD_REQ, product);
