import { FunctionID } from '#boot/platform/FunctionID.ts';
import { channelFeatures } from '#common/game/channelFeatures.ts';
import type { RechargeRow } from '../config/rows.ts';

/** What a product costs, as the channel's store writes it if the store tells. */
export function priceText({ pid, price }: Pick<RechargeRow, 'pid' | 'price'>): string {
  const written = platform.enableFunc(FunctionID.FERRO_RECHARGE_CENT) ? globalThis.sdkuser?.[pid] : undefined;
  return written === undefined ? channelFeatures.getPriceText(price) : String(written);
}
