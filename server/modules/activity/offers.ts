import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { hasToppedUp } from './firstCharge.ts';
import { giftPacks } from './giftPacks.ts';
import { timedOffers } from './timedOffers.ts';

/**
 * The offers that come up by themselves. Each call makes one, and gives whether it has been bought; the page can do that,
 * too: `{ "call": "offer", "name": "tactics" }`.
 */
export const offers = { ...timedOffers, ...giftPacks } as const;

/** Seconds after which he looks by: for an offer after the login, and for the next one when that was bought. */
const pause = 60;
/** Seconds after which an offer that nobody has bought makes room for another. */
const rest = 3 * 3600;

interface Peddler {
  /** Day of the last login. */
  day: number;
  made: number;
  /** When the last one was made, in seconds. */
  at: number;
  isBought: () => boolean;
}

/** Where the server sells by itself, lords of long standing get one offer at a time. */
export const peddler: GameModule<Peddler> = {
  state: () => ({ day: 0, made: 0, at: Number.NEGATIVE_INFINITY, isBought: () => false }),
  loaded(lord) {
    if (!lord.realm.sells || lord.situation === 'new') return;
    const visits = lord.of(peddler);
    const isBought = () => hasToppedUp(lord);
    const comesBack = visits.day === 0 ? lord.hasSlept : visits.day !== lord.day;
    // The first top-up, which is advertised then, is an offer like all others.
    if (comesBack && !isBought()) Object.assign(visits, { at: lord.now, isBought });
    visits.day = lord.day;
    lookBy(lord);
  },
};

function lookBy(lord: Lord): void {
  const visits = lord.of(peddler);
  const make = Object.values(offers)[visits.made];
  if (!make) return;
  lord.laterInLogin(pause * 1000, () => {
    if (lord.now >= visits.at + rest || visits.isBought())
      Object.assign(visits, { made: visits.made + 1, at: lord.now, isBought: make(lord) });
    lookBy(lord);
  });
}
