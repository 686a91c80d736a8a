import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from './Lord.ts';
import { checkCount, Reason, refuse } from './refuse.ts';
import type { Amount } from './Tables.ts';

/** Coins for so many seconds of a work; every minute that has begun counts. */
export function priceOfTime(lord: Lord, seconds: number): Amount[] {
  const minutes = Math.max(0, Math.ceil(seconds / 60));
  return lord.tables.pairs('build_init', 'timeSpeed', 'value').map(([id, price]) => [id, price * minutes]);
}

interface Wish {
  itemId?: number;
  num?: number;
}

/** Takes speed-ups, or the coins to buy them, and gives the seconds that they save. `kind` is the effect that fits the work. */
export function takeSpeedUps(lord: Lord, kind: number, { itemId = 0, num = 0 }: Wish, areBought: boolean): number {
  const item = lord.tables.row('item_base', itemId) ?? refuse(Reason.unknown);
  checkCount(num);
  if (item.effecttype !== kind && item.effecttype !== ItemEffect.speedUp) refuse(Reason.unknown);
  lord.pay([areBought ? [Resources.coin, Number(item.price)] : [itemId, 1]], num);
  const saved = Number(item.param) * num;
  lord.did('speedUp', num);
  lord.did('speedUpMinutes', saved / 60);
  return saved;
}
