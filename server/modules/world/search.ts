import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { highestRebel, SearchKind } from '#resource/tables/src/ids/world.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { rebelsNear, takenBy } from './finding.ts';
import { camp, distance } from './land/Place.ts';
import { terrainOf } from './land/terrain.ts';
import { addPlace } from './places.ts';
import { worldOf } from './surroundings.ts';

/** How many levels of rebels the search proposes. */
const span = 5;

/**
 * The levels that he chose for each tab; for resource sites first those round his city. Rebels whom he has long left behind
 * make room for those whom he can beat now.
 */
export function levelsOf(lord: Lord): Record<string, Reward> {
  const [k, v] = terrainOf(lord.tables).levelsAt(worldOf(lord).home, 'sites');
  const levels: Record<string, Reward> = { [SearchKind.mind]: { k, v }, ...lord.of(search).levels };
  const highest = Math.min(highestRebel, Math.max(span, worldOf(lord).beaten + 1));
  const isPassed = (levels[SearchKind.rebel]?.v ?? 0) <= highest - span;
  return isPassed ? { ...levels, [SearchKind.rebel]: { k: highest - span + 1, v: highest } } : levels;
}

/** Places that a search finds at once. */
const batch = 5;
/** Within how many rows and columns it looks. */
const reach = 30;

const tablesOfTab: Readonly<Record<number, Partial<Record<ViewDotType, TableWith<'level'>>> | undefined>> = {
  [SearchKind.rebel]: { [ViewDotType.rebel]: 'world_rebel', [ViewDotType.camp]: 'world_camp' },
  [SearchKind.mind]: { [ViewDotType.mine]: 'world_mine' },
  [SearchKind.activityRebel]: {
    [ViewDotType.dz_rebel]: 'dongzhuo_npc',
    [ViewDotType.zj_rebel]: 'zhangjiao_npc',
    [ViewDotType.nm_rebel]: 'tribes_npc',
    [ViewDotType.threeCamp]: 'camp_npc',
  },
};

/** The strongest camp that he can burn, if none within reach is for him: whoever moves his city may have left them all behind. */
function missingCamp(lord: Lord, { x, y }: Point, min: number, max: number, found: readonly DotRecord[]): DotRecord[] {
  const row = lord.tables.rows('world_camp').findLast(({ level }) => level >= min && level <= max);
  if (!row || found.some(({ t, tid = 0 }) => t === ViewDotType.camp && tid <= row.id)) return [];
  const start = worldOf(lord).land.freeNear({ x: x + 8, y: y + 8 }, 2);
  return [addPlace(lord, camp(start, row.id)).dot];
}

/** The search by levels. It remembers the levels of each tab, and how many the lord has been shown. */
export const search: GameModule<{ shown: number; levels: Record<string, Reward> }> = {
  state: () => ({ shown: 0, levels: {} }),

  requests: handlers({
    WORLD_FIND_REQ(lord, { x, y, min, max, type, r }) {
      const [{ land }, state] = [worldOf(lord), lord.of(search)];
      const tables = tablesOfTab[type] ?? refuse(Reason.unknown);
      if (!land.terrain.grid.isTile(x, y)) refuse(Reason.unknown);
      const isWanted = ({ t, tid = 0, oid, pi = 1 }: DotRecord) => {
        const level = Number(lord.tables.row(tables[t] ?? '', tid)?.level);
        // One place stands for its whole site.
        return level >= min && level <= max && !oid && pi === 1;
      };
      const taken = takenBy(lord);
      // The foes of events stand round his city, wherever he looks.
      const near = type === SearchKind.activityRebel ? [...land.places] : land.around({ x, y }, reach);
      const all = near
        .filter((place) => !taken.has(place))
        .map(({ dot }) => dot)
        .filter(isWanted)
        .sort((a, b) => distance(a, { x, y }) - distance(b, { x, y }));
      const highest = Math.min(max, worldOf(lord).beaten + 1);
      if (type === SearchKind.rebel) all.unshift(...missingCamp(lord, { x, y }, min, highest, all));
      const hasBeatable = all.slice(0, batch).some(({ t, tid = 0 }) => t === ViewDotType.rebel && tid <= highest);
      // Rebels whom he may beat are found wherever he lives, beside any others: a quest may ask for weak ones.
      if (type === SearchKind.rebel && !hasBeatable && min <= highest)
        all.unshift(rebelsNear(lord, { x, y }, highest, 0).dot);
      const from = r === 1 || state.shown >= all.length ? 0 : state.shown;
      state.shown = from + batch;
      state.levels[type] = { k: min, v: max };
      return { vos: all.slice(from, state.shown).map(({ t, tid = 0, x, y }) => ({ t, id: tid, x, y, tab: type })) };
    },
  }),
};
