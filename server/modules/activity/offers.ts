import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { giftPacks } from './giftPacks.ts';
import { timedOffers } from './timedOffers.ts';

/**
 * The offers that come up by themselves. Each call makes one; the page can do that, too:
 * `{ "call": "offer", "name": "tactics" }`.
 */
export const offers = { ...timedOffers, ...giftPacks } as const;

/** Seconds between two of them. */
const pause = 30;

/** Where the server sells by itself, lords of long standing get them one after the other from their login on. */
export const peddler: GameModule<{ made: number }> = {
  state: () => ({ made: 0 }),
  loaded(lord) {
    if (lord.realm.sells && lord.situation !== 'new') next(lord);
  },
};

function next(lord: Lord): void {
  const visits = lord.of(peddler);
  const make = Object.values(offers)[visits.made];
  if (!make) return;
  lord.laterInLogin(pause * 1000, () => {
    visits.made += 1;
    make(lord);
    next(lord);
  });
}
