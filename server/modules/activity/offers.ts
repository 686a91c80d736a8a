import { assign } from '#engine/assign.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { hasToppedUp } from './firstCharge.ts';
import { giftPacks, packsFor } from './giftPacks.ts';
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
  /** What has been on offer, each pack by its own name. */
  readonly made: Set<string>;
  /** When the last one was made, in seconds. */
  at: number;
  isBought: () => boolean;
  /** The last one was the first top-up. */
  isFirstTopUp: boolean;
}

/** Where the server sells by itself, lords who have been here for a while get one offer at a time. */
export const peddler: GameModule<Peddler> = {
  state: () => ({
    day: 0,
    made: new Set(),
    at: Number.NEGATIVE_INFINITY,
    isBought: () => false,
    isFirstTopUp: false,
  }),
  loaded(lord) {
    if (!lord.realm.sells) return;
    const visits = lord.of(peddler);
    const isBought = () => hasToppedUp(lord);
    const comesBack = visits.day === 0 ? lord.hasSlept : visits.day !== lord.day;
    // The first top-up, which is advertised then, is an offer like all others: a short visit a day must leave room for them.
    if (comesBack && !isBought() && !visits.isFirstTopUp)
      assign(visits, { at: lord.now, isBought, isFirstTopUp: true });
    visits.day = lord.day;
    lookBy(lord);
  },
};

/** The next offer that he has not had. Those for what he has reached are others each time that he reaches more. */
function nextFor(lord: Lord): [name: string, make: (lord: Lord) => () => boolean] | undefined {
  const { made } = lord.of(peddler);
  for (const [offer, make] of Object.entries(offers)) {
    const pack = offer in packsFor ? packsFor[offer as keyof typeof packsFor](lord)?.taskid : '';
    const name = `${offer}${pack}`;
    if (pack !== undefined && !made.has(name)) return [name, make];
  }
  return undefined;
}

function lookBy(lord: Lord): void {
  const visits = lord.of(peddler);
  lord.laterInLogin(pause * 1000, () => {
    const isTime = lord.now >= visits.at + rest || visits.isBought();
    const [name, make] = (isTime && lord.isOfLongStanding && nextFor(lord)) || [];
    if (name && make) {
      visits.made.add(name);
      assign(visits, { at: lord.now, isBought: make(lord), isFirstTopUp: false });
    }
    lookBy(lord);
  });
}
