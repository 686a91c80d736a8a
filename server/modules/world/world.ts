import { assign } from '#engine/assign.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { levelOf } from '../build/city.ts';
import { placeAt } from './finding.ts';
import { keepBusy } from './neighbours.ts';
import { areaRound, dotOf, ownCity, tellPlaces } from './places.ts';
import { levelsOf } from './search.ts';
import { worldOf } from './surroundings.ts';
import { awaitFoes, visitorsOf, visits } from './visitors.ts';

/** Seconds from the first look at the map until a neighbour sets out against the lord. */
const peace = 120;

/** What the client loads of the world: the lord's place in it, the objects round a tile, the marches of blocks. */
export const world: GameModule<{ hasLooked: boolean; names: string; city: string }> = {
  state: () => ({ hasLooked: false, names: '', city: '' }),

  /** The map shows his city as it is, and what he and his alliance are called by now. */
  settle(lord) {
    const [state, { alliance, marches }] = [lord.of(world), worldOf(lord)];
    const { qq: id, n, lv, plv, pro, pl, did, sign, pt = 0 } = ownCity(lord);
    const names = [n, alliance?.id, alliance?.name].join();
    const city = [lv, plv, pro, pl, did, sign, pt && lord.now + pt].join();
    const isRenamed = state.names !== names;
    if (!isRenamed && state.city === city) return;
    assign(state, { names, city });
    tellPlaces(lord, (place) => place === worldOf(lord).city || place.governor === lord || !!place.dot.ie);
    if (isRenamed) for (const march of marches.values()) if (march.marchers.i === id) march.tell();
  },

  requests: handlers({
    CITY_LOAD_REQ(lord) {
      const { home, beaten, firstKills, storyRebels, armies } = worldOf(lord);
      return {
        ...home,
        lv: levelOf(lord, Buildings.palace),
        ml: beaten,
        ifks: firstKills,
        rbs: storyRebels,
        t: [...armies.values()].map(({ record }) => record),
        sLv: levelsOf(lord),
        ...visitorsOf(lord),
      };
    },

    /** Whether he sees the map. It also comes at the end of each load, which has reached him by then. */
    WORLD_WINUPDATE_REQ(lord, { st }) {
      lord.absence.noteRead();
      worldOf(lord).isWatching = st === 1;
      keepBusy(lord, true);
    },

    WORLD_ARROUNDDOT_REQ(lord, { x, y }) {
      if (!Number.isInteger(x) || !Number.isInteger(y)) refuse(Reason.unknown);
      worldOf(lord).looksAt = { x, y };
      keepBusy(lord, true);
      if (!lord.of(world).hasLooked) welcome(lord);
      return areaRound(lord, { x, y });
    },

    WORLD_LOADDOT_REQ: (lord, tile) => ({ dot: dotOf(lord, placeAt(lord, tile)) }),

    WORLD_LOADMARCHBLOCK_REQ(lord, { bids }) {
      const blocks = new Set(bids.split(',').map(Number));
      const marches = [...worldOf(lord).marches.values()].filter((march) => march.touches(blocks));
      return { tp: marches.map(({ record }) => record), bids };
    },

    WORLD_LOADMARCH_REQ: (lord, { mid }) => ({ m: (worldOf(lord).marches.get(mid) ?? refuse(Reason.armyHome)).record }),
  }),
};

/** A friendly line and soon a hostile one for every lord but a new one, whom all leave in peace for a while. */
function welcome(lord: Lord): void {
  lord.of(world).hasLooked = true;
  const isNew = lord.situation === 'new';
  if (!isNew) visits.relief(lord, 90);
  awaitFoes(lord, isNew ? undefined : peace);
}
