import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { LeagueBuildType } from '#modules/league/league/LeagueEnums.ts';
import type { BuildingRecord } from '#modules/league/league/records/wire.ts';
import { dotKeyOf } from '#modules/world/world/rules/WorldGrid.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { distance, ofAlliance, type Place } from '../world/land/Place.ts';
import { addPlace, tellPlace } from '../world/places.ts';
import { worldOf } from '../world/surroundings.ts';
import { checkRight, leagueOf } from './membership.ts';

const tables: Readonly<Record<number, string>> = {
  [LeagueBuildType.fort]: 'league_fort',
  [LeagueBuildType.bartizan]: 'league_bartizan',
  [LeagueBuildType.mine]: 'league_mine',
  [LeagueBuildType.depot]: 'league_depot',
};

/** Seconds between two steps of the members who build, and how many steps they need. */
const [pause, steps] = [15, 8];

const recordOf = ({ dot: { t, x, y, tid = 0, lbid = 0, cpl, pg = 0 } }: Place): BuildingRecord => ({
  ...{ id: lbid, type: t, tid, p: { x, y }, complete: cpl === 1 ? 1 : 0, progress: pg },
});

/** The buildings of the lord's alliance round his city: of each kind and row the nearest, as an alliance has no second one. */
export function buildingsOf(lord: Lord): Place[] {
  const league = leagueOf(lord);
  if (!league) return [];
  const { land, home } = worldOf(lord);
  const own = land.around(home, 20).filter(({ dot }) => tables[dot.t] && dot.lid === league.id);
  const nearest = own.sort((a, b) => distance(a.dot, home) - distance(b.dot, home));
  return nearest.filter(({ dot }, at) => nearest.findIndex((each) => isSame(each, dot.t, dot.tid)) === at);
}

const isSame = ({ dot }: Place, type: number, tid?: number) => dot.t === type && dot.tid === tid;

/** The alliance on whose border the lord's city stands. */
export const neighbourOf = (lord: Lord): number | undefined => {
  const { land, home } = worldOf(lord);
  return land.nearest(home, ({ dot }) => dot.t === ViewDotType.fort)?.dot.lid;
};

/** The alliance's buildings in the lord's world. */
export const territory: GameModule = {
  requests: {
    LEAGUE_LOAD_BUILD_REQ: (lord) => ({ builds: buildingsOf(lord).map(recordOf) }),

    LEAGUE_PLACE_BUILD_REQ(lord, { x, y, tid, type }) {
      const { league } = checkRight(lord, 'power5');
      const row = lord.tables.row(tables[type] ?? '', tid) ?? refuse(Reason.unknown);
      const { land } = worldOf(lord);
      const size = Number(row.grid);
      const places = buildingsOf(lord);
      const start = { x, y };
      const isFort = type === LeagueBuildType.fort;
      const ground = land.territory.get(dotKeyOf(x, y));
      land.settle(start, size);
      if (places.some((place) => isSame(place, type, tid))) refuse(Reason.alreadyDone);
      if (isFort && (league.members.size < Number(row.people) || league.power < Number(row.strength)))
        refuse(Reason.notReached);
      if (!land.isFree(start, size) || (isFort ? !!ground : ground?.leagueId !== league.id)) refuse(Reason.placeTaken);

      const lbid = dotKeyOf(x, y);
      const dot = { t: type as ViewDotType, ...start, tid, lbid, cpl: 0, pg: 0, sp: 0, ...ofAlliance(league.alliance) };
      const place = addPlace(lord, { dot, size });
      league.push('LEAGUE_BUILD_UPDATE_PUSH', { builds: [recordOf(place)] });
      raise(lord, place, Number(row.buildvalue), 1);
    },
  },
};

/** The members build by themselves. */
function raise(lord: Lord, place: Place, needed: number, step: number): void {
  worldOf(lord).agenda.after(pause, () => {
    Object.assign(place.dot, { pg: (needed * step) / steps, cpl: step === steps ? 1 : 0 });
    tellPlace(lord, place);
    leagueOf(lord)?.push('LEAGUE_BUILD_UPDATE_PUSH', { builds: [recordOf(place)] });
    if (step < steps) raise(lord, place, needed, step + 1);
    else if (place.dot.t === ViewDotType.fort) claimLand(lord, place);
  });
}

/** The tiles round a fort on which the other buildings may stand. */
function claimLand(lord: Lord, { dot: { x, y, tid = 0, lid: leagueId = 0, lbid: buildId = 0 } }: Place): void {
  const cover = lord.tables.number('league_fort', tid, 'cover');
  const { territory: tiles } = worldOf(lord).land;
  for (let row = x - cover; row < x + cover; row++)
    for (let col = y - cover; col < y + cover; col++) {
      const key = dotKeyOf(row, col);
      if (!tiles.has(key)) tiles.set(key, { x: row, y: col, leagueId, buildId });
    }
}
