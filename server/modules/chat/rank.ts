import { RankIds } from '#framework/ids/RankIds.ts';
import type { RankPage, RankVo } from '#modules/chat/rank/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import type { League } from '../league/League.ts';
import { leaguesOf } from '../league/leagues.ts';
import { worldOf } from '../world/surroundings.ts';
import { fortuneOf, killsFor, mayScore, scoreByPower } from './crowd.ts';
import type { Person } from './people.ts';
import { everybodyOf } from './people.ts';

/** A player's score by the type of ranking. The module that keeps one puts itself in; without it he has no place. */
export const rankScores: Record<number, ((lord: Lord) => number) | undefined> = {
  [RankIds.STRENGTH]: (lord) => lord.record.s,
  [RankIds.MILITARYEXPLOIT]: (lord) => lord.record.mExpl,
};

/** Whole rankings that a module keeps by itself. Whoever has no place in them has place 0 in his own row. */
export const rankTables: Record<number, ((lord: Lord, page: number, size: number) => RankPage) | undefined> = {};
/** The same for citizens, where it does not follow from their power. */
export const crowdScores: Record<number, ((realm: Realm, person: Person) => number) | undefined> = {};
/** What an alliance has where that is not the sum of what its members have. */
export const allianceScores: Record<number, ((lord: Lord, league: League) => number) | undefined> = {
  [RankIds.LEAGUE]: (_lord, league) => league.power,
};
/** What else a player's row says, by the type: put in like the scores. */
export const rankMore: Record<number, ((lord: Lord) => Partial<RankVo>) | undefined> = {};

/** The time of a ranking that begins anew, in seconds like `lord.now`. */
export interface Term {
  readonly start: number;
  readonly end: number;
  /** Until it starts, the ranking before it is shown as it has ended. */
  readonly before?: readonly RankVo[] | undefined;
  /**
   * The first ranking of a contest, or the event. Whoever is made up does better in one term and worse in another, but alike in
   * all rankings with the same number: an alliance has what its members have.
   */
  readonly variesBy?: number;
  /** What tells the term from others, if not its start. */
  readonly round?: number;
}
/** The score without which nobody has a place in a ranking, by its type, if it is more than 1. */
export const leastScores: Record<number, number | undefined> = {};
/** When a ranking began and ends, by its type: `Contest` puts in those of the realm, `rankIn` those of events. Without one it goes on for ever. */
export const rankTerms: Record<number, ((lord: Lord) => Term) | undefined> = {};

/**
 * Rankings of events that are over, as they ended. By their type, or by the event where that shows a ranking of the game,
 * which goes on.
 */
export const endedRankings: Record<number, ((lord: Lord) => Ranking | undefined) | undefined> = {};

export const rank: GameModule = {
  goals: {
    /** He has none before he has come. */
    meritPlace(lord, lowest) {
      const { mExpl } = lord.record;
      const type = RankIds.MILITARYEXPLOIT;
      // Asked for at each request: a whole ranking would take too long.
      const ahead = everybodyOf(lord.realm).filter(
        (person) => (person.lord ? person.lord.record.mExpl : scoreOfCitizen(lord, person, type)) > mExpl,
      );
      return Number(mExpl > 0 && ahead.length < lowest);
    },
  },

  requests: handlers({
    RANK_LOOK_REQ(lord, { type, currPage, size, act = type }) {
      checkCount(currPage);
      checkCount(size);
      const ended = endedRankings[act]?.(lord);
      if (ended) return pageOf(ended, type, currPage, size);
      return rankTables[type]?.(lord, currPage, size) ?? pageOf(rankingOf(lord, type), type, currPage, size);
    },
  }),
};

export interface Ranking {
  /** All who have a place, from the first on. */
  readonly placed: readonly RankVo[];
  /** The lord's own row, or that of his alliance. */
  readonly me?: RankVo | undefined;
}

const columnsOf = ({ tables }: Lord, type: number): string[] =>
  (tables.row('rank_rank', type) ?? refuse(Reason.unknown)).sort.split(',');

/** A whole ranking. `ofPlayer` and `ofCitizen`: what those have, if the type alone does not say so. */
export function rankingOf(
  lord: Lord,
  type: number,
  ofPlayer = rankScores[type],
  ofCitizen = crowdScores[type],
): Ranking {
  const columns = columnsOf(lord, type);
  const key = columns.at(-1) ?? '';
  const isOfAlliances = type === RankIds.LEAGUE || !columns.includes('n');
  const ownId = isOfAlliances ? worldOf(lord).alliance?.id : lord.record.id;
  const term = rankTerms[type]?.(lord);
  if (term?.before && lord.now < term.start)
    return { placed: term.before, me: term.before.find(({ i }) => i === ownId) };

  const scoreOf = (person: Person): number => {
    const { lord: player, power } = person;
    if (type === RankIds.LEAGUE || (key === 'p' && !player)) return power;
    if (player) return !term || player === lord || isIn(player, type, term) ? (ofPlayer?.(player) ?? 0) : 0;
    return scoreOfCitizen(lord, person, type, ofCitizen);
  };
  const lords = everybodyOf(lord.realm).map((person) => rowOf(lord.realm, person, type, key, scoreOf(person)));
  const rows = isOfAlliances ? allianceRows(lord, lords, type, key) : lords;
  const placed = rows
    .filter((row) => Number(row[key]) >= (leastScores[type] ?? 1))
    .sort((a, b) => Number(b[key]) - Number(a[key]));
  for (const [at, row] of placed.entries()) row.r = at + 1;
  return { placed, me: rows.find(({ i }) => i === ownId) };
}

/** What somebody has by now whom the server has made up. */
export function scoreOfCitizen(lord: Lord, person: Person, type: number, ofCitizen = crowdScores[type]): number {
  if (!mayScore(lord.realm, person, type)) return 0;
  const term = rankTerms[type]?.(lord);
  const atLast = ofCitizen?.(lord.realm, person) ?? scoreByPower(person.power, type, columnsOf(lord, type).at(-1));
  return term ? scoredIn(term, person, atLast, lord.now) : Math.floor(atLast);
}

/** What a made-up lord has by now who can have so much at the end of a term. */
export const scoredIn = (term: Term, { id }: Person, atLast: number, now: number): number =>
  Math.floor(atLast * fortuneOf(id, term) * passedOf(term, now));

/** The share of a term that has passed. A made-up lord has by now the same share of his score at its end. */
export const passedOf = ({ start, end }: Term, now: number): number =>
  now >= end ? 1 : Math.max(0, (now - start) / (end - start));

/** Whether a player was there before a term ended. */
export const hasCome = ({ record }: Lord, { end }: Pick<Term, 'end'>): boolean => Math.floor(record.ct / 1000) <= end;

/** Events run for each lord at a time of his own: what another one did in a run before or after this one counts for nothing. */
function isIn(player: Lord, type: number, term: Term): boolean {
  const own = rankTerms[type]?.(player) ?? term;
  return hasCome(player, term) && own.start < term.end && own.end > term.start;
}

export function pageOf({ placed, me }: Ranking, tp: number, currPage: number, size: number): RankPage {
  checkCount(currPage);
  checkCount(size);
  const as = placed.slice((currPage - 1) * size, currPage * size);
  return { as, ...(me && { me }), tp, currPage, allPage: Math.max(1, Math.ceil(placed.length / size)) };
}

/** The reward for a place by a cell such as "1-1,2:100|2-10,2:50". */
export function rewardOfPlace(cell: string, place = 0): readonly Amount[] | undefined {
  const [, reward] =
    cell
      .split('|')
      .map((band) => band.split(','))
      .find(([places = '']) => {
        const [from = 0, to = from] = places.split('-').map(Number);
        return from <= place && place <= to;
      }) ?? [];
  return reward === undefined ? undefined : pairs(reward);
}

/** The lord's place in a ranking, or that of his alliance; 0 for none. */
export const placeIn = (lord: Lord, type: number): number => look(lord, type)?.me?.r ?? 0;
/** Who leads a ranking. */
export const leaderIn = (lord: Lord, type: number): string => look(lord, type)?.as?.[0]?.n ?? '';
const look = (lord: Lord, type: number) => rank.requests?.RANK_LOOK_REQ?.(lord, { type, currPage: 1, size: 1 });

function rowOf({ sign }: Realm, person: Person, type: number, key: string, score: number): RankVo {
  const { id, name, level, head, vip, power, alliance, lord } = person;
  return {
    r: 0,
    i: id,
    n: name,
    l: level,
    icon: head,
    vipLv: vip,
    p: power,
    zzl: power,
    srv: sign,
    // As it is called now, also where the ranking is over.
    get tn() {
      return alliance?.name;
    },
    ...(alliance && type === RankIds.ZhangJiao && { tnn: `[${alliance.name}] ${name}` }),
    ...(type === RankIds.ImperialCourtWeekRank || type === RankIds.ImperialCourtAllRank ? { js: killsFor(score) } : {}),
    // The camp that he joins on the battlefield.
    ca: id % 2 === 1 ? 1 : 2,
    ...(lord && rankMore[type]?.(lord)),
    [key]: score,
  };
}

/** An alliance scores what its members do, and in its own ranking their power. */
function allianceRows(lord: Lord, lords: readonly RankVo[], type: number, key: string): RankVo[] {
  return [...leaguesOf(lord.realm).values()].map((league) => {
    const { alliance } = league;
    const members = lords.filter(({ tn }) => tn === alliance.name);
    const score = allianceScores[type]?.(lord, league) ?? members.reduce((total, row) => total + Number(row[key]), 0);
    const emblem = { fg: league.flag, tt: league.totem };
    const leader = league.leader?.person().name ?? '';
    return {
      r: 0,
      i: alliance.id,
      get tn() {
        return alliance.name;
      },
      // In contests of alliances the alliance itself holds the place.
      get n() {
        return type === RankIds.LEAGUE ? leader : alliance.name;
      },
      srv: lord.realm.sign,
      ...emblem,
      tp: league.power,
      [key]: score,
    };
  });
}
