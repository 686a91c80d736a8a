import type { CityUpdate } from '#modules/build/build/messages.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';

interface Decorations {
  /** When each runs out, in seconds; -1 for never. */
  readonly owned: Map<number, number>;
  used: number;
}

/** Everybody's, for ever. */
const plainCity = 100;
const day = 86_400;

export const decorations: GameModule<Decorations> = {
  state: () => ({ owned: new Map([[plainCity, -1]]), used: plainCity }),

  requests: {
    BUILD_USE_DEC_REQ(lord, { did }) {
      const state = lord.of(decorations);
      if (!state.owned.has(did)) refuse(Reason.notOpen);
      state.used = did;
      return decorationsOf(lord);
    },
    BUILD_ACT_USE_DEC_REQ(lord, { did, time }) {
      const state = lord.of(decorations);
      const offers = lord.tables
        .text('build_decorate', did, 'consume')
        .split(';')
        .map((offer) => offer.split(','));
      const [, price] = offers.find(([days]) => Number(days) === time) ?? refuse(Reason.unknown);
      lord.pay(price ?? '');
      state.owned.set(did, time === -1 ? -1 : lord.now + time * day);
      state.used = did;
      return decorationsOf(lord);
    },
    BUILD_DEC_DUE_REQ: (lord) => decorationsOf(lord),
  },

  settle(lord) {
    const state = lord.of(decorations);
    for (const [id, end] of state.owned) if (end !== -1 && end <= lord.now) state.owned.delete(id);
    if (!state.owned.has(state.used)) state.used = plainCity;
  },

  lasting(lord) {
    const { owned, used } = lord.of(decorations);
    const buffOf = (id: number, column: Column<'build_decorate'>) => lord.tables.number('build_decorate', id, column);
    return [...[...owned.keys()].map((id) => buffOf(id, 'ownbuff')), buffOf(used, 'usebuff')].filter(Boolean);
  },
};

export function decorationsOf(lord: Lord): CityUpdate {
  const { owned, used } = lord.of(decorations);
  const bds = [...owned].map(([id, end]) => ({ id, t: end === -1 ? -1 : (end - lord.now) * 1000 }));
  return { bds, uid: used };
}
