/*
 * Keeps which city looks a lord owns, until when, and in what order he chose them. Choosing or
 * buying one moves it to the end of `used`, and `lookOf` reads the shown look from there. `settle`
 * drops what has run out from both `owned` and `used`; `lookOf` and `decorationsOf` don't check
 * the ends themselves, so they rely on it having run.
 */
import type { CityUpdate } from '#modules/build/build/messages.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';

interface Decorations {
  /** When each runs out, in seconds; -1 for never. */
  readonly owned: Map<number, number>;
  /** In the order in which he last chose them: the last one is shown. When it runs out, the one before comes back. */
  used: number[];
}

/** Everybody's, for ever. */
const plainCity = 100;
const day = 86_400;

export const decorations: GameModule<Decorations> = {
  state: () => ({ owned: new Map([[plainCity, -1]]), used: [plainCity] }),

  requests: handlers({
    BUILD_USE_DEC_REQ(lord, { did }) {
      if (!lord.of(decorations).owned.has(did)) refuse(Reason.notOpen);
      show(lord, did);
      return decorationsOf(lord);
    },
    BUILD_ACT_USE_DEC_REQ(lord, { did, time }) {
      const offers = lord.tables
        .text('build_decorate', did, 'consume')
        .split(';')
        .map((offer) => offer.split(','));
      // Offers read as `days,price`, split by semicolons. A number of days that is not on offer is
      // refused before anything is paid.
      const [, price] = offers.find(([days]) => Number(days) === time) ?? refuse(Reason.unknown);
      lord.pay(price ?? '');
      lord.of(decorations).owned.set(did, time === -1 ? -1 : lord.now + time * day);
      show(lord, did);
      return decorationsOf(lord);
    },
    BUILD_DEC_DUE_REQ: (lord) => decorationsOf(lord),
  }),

  ends: (lord) => lord.of(decorations).owned.values(),

  settle(lord) {
    const state = lord.of(decorations);
    for (const [id, end] of state.owned) if (end !== -1 && end <= lord.now) state.owned.delete(id);
    // Must follow the deletions above, since it keeps only what is still owned. The plain city
    // never runs out, so it stays in the list.
    state.used = state.used.filter((id) => state.owned.has(id));
  },

  lasting(lord) {
    const { owned } = lord.of(decorations);
    const buffOf = (id: number, column: Column<'build_decorate'>) => lord.tables.number('build_decorate', id, column);
    // Every owned decoration gives its `ownbuff`, but only the shown one its `usebuff`; zeros,
    // meaning no buff, are dropped.
    return [...[...owned.keys()].map((id) => buffOf(id, 'ownbuff')), buffOf(lookOf(lord), 'usebuff')].filter(Boolean);
  },
};

function show(lord: Lord, decoration: number): void {
  const state = lord.of(decorations);
  // Taking it out first keeps each id in the list once: with [100, 3, 5], choosing 3 gives [100,
  // 5, 3], and 5 shows again when 3 runs out.
  state.used = [...state.used.filter((id) => id !== decoration), decoration];
}

export const lookOf = (lord: Lord): number => lord.of(decorations).used.at(-1) ?? plainCity;

export function decorationsOf(lord: Lord): CityUpdate {
  const { owned } = lord.of(decorations);
  // The page gets the time left in milliseconds, not the end: 90 seconds to go become 90000.
  const bds = [...owned].map(([id, end]) => ({ id, t: end === -1 ? -1 : (end - lord.now) * 1000 }));
  return { bds, uid: lookOf(lord) };
}
