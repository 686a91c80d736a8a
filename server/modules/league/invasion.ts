import { assign } from '#engine/assign.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import type { InvadeUpdate } from '#modules/league/invade/messages.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Features } from '#resource/tables/src/ids/features.ts';
import { dayOf } from '../../core/days.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { Contest } from '../chat/Contest.ts';
import { News, newsForAlliance } from '../chat/news.ts';
import { allianceScores, pageOf, rankingOf, rankScores, rankTables, rewardOfPlace } from '../chat/rank.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';
import { postPrize } from '../pvp/seasons.ts';
import { worldOf } from '../world/surroundings.ts';
import { visits } from '../world/visitors.ts';
import { buildingsOf } from './buildings.ts';
import { type League, LogLine } from './League.ts';
import { checkMember, checkRight, leagueOf } from './membership.ts';
import { honour } from './welfare.ts';

const [closed, running, over] = [0, 1, 2];

/** What a lord has earned in his alliance's latest trial. The next one begins with a new one. */
interface Score {
  points: number;
  /** Goals whose rewards he has taken. */
  readonly taken: number[];
  place: number;
  /** The reward for his place: 1 waits, 2 is taken. */
  prize: 0 | 1 | 2;
  /** The waves have begun to march on him. */
  isAttacked: boolean;
  /** The day on which invaders have last marched on him, in any trial. */
  lastDay: number;
}

/** Seconds of the whole trial. */
const length = 600;
/** Seconds between two waves. */
const pause = 60;
/** Seconds that a wave marches. */
const way = 50;
/** Points for a wave that was beaten off. */
const held = 100;
/** Points for one that was not. */
const lost = 30;
/** Points that each made-up member earns with each wave. */
const byMember = 28;

/** An alliance's latest trial, in seconds like `lord.now`. */
interface Trial {
  calledAt: number;
  end: number;
  /** Members who are no players, and what all others have earned. */
  madeUp: number;
  byPlayers: number;
  /** The rankings as they ended, by their type. */
  final?: ReadonlyMap<number, readonly RankVo[]> | undefined;
}
const trialOf = once((_league: League): Trial => ({ calledAt: 0, end: 0, madeUp: 0, byPlayers: 0 }));

/** The invasion trial, which an alliance can call once a day. What it has brought can be claimed until the next one. */
export const invasion: GameModule<Score> = {
  // A lord waits for his first trial for two days (`needsTrial`).
  state: ({ day }) => ({ points: 0, taken: [], place: 0, prize: 0, isAttacked: false, lastDay: day - 5 }),

  requests: handlers({
    INVADE_LOAD_REQ: told,

    INVADE_OPEN_REQ(lord) {
      const { league } = checkRight(lord, 'power13');
      const reason = whyNoTrial(lord, league);
      if (reason) refuse(reason);
      callTrial(lord, league, lord.record.n);
    },

    INVADE_GETAWARD_REQ(lord, { tid }) {
      checkMember(lord);
      const { taken } = lord.of(invasion);
      if (taken.includes(tid)) refuse(Reason.alreadyClaimed);
      if (!reached(lord).includes(tid)) refuse(Reason.notReached);
      const ob = lord.open(lord.tables.number('invade_reward', tid, 'drop'));
      taken.push(tid);
      return { ob, as: reached(lord), hs: taken };
    },

    INVADE_GETRANKAWARD_REQ(lord) {
      const score = lord.of(invasion);
      if (score.prize !== 1) refuse(score.prize === 2 ? Reason.alreadyClaimed : Reason.notReached);
      score.prize = 2;
      return { ob: lord.gain(prizeFor(lord, 'personalRankAwards', score.place) ?? []), rs: score.prize };
    },
  }),

  loaded: takePart,
  joinsAlliance: takePart,
  /** He begins with nothing in the next one. */
  leavesAlliance(lord) {
    beginAnew(lord);
    lord.push('INVADE_PUSH', { ss: closed, itl: 0, lp: 0, as: [], hs: [], rs: 0, ac: 0 });
  },

  /** Another one can be called. */
  newDay: tell,
  /** The trial may be open to him now. */
  newLevel: tell,
};

const isOpenTo = (lord: Lord): boolean => lord.record.lv >= levelToOpen(lord, Features.invasionTrial);

/** Whether a trial is due for the lord: he has had none for a week, though he could have fought in one. */
export const needsTrial = (lord: Lord): boolean => isOpenTo(lord) && lord.day - lord.of(invasion).lastDay >= 7;

/** Why the alliance of a lord can't call one now. */
export function whyNoTrial(lord: Lord, league: League): number | undefined {
  if (stateOf(lord, trialOf(league)) !== closed) return Reason.alreadyDone;
  const hasFort = buildingsOf(lord).some(({ dot }) => dot.t === ViewDotType.fort);
  const isLarge = league.members.size >= lord.tables.setting('invade_init', 'people');
  return hasFort && isLarge ? undefined : Reason.notReached;
}

/** The trial begins for all members of the lord's alliance. */
export function callTrial({ now, realm }: Lord, league: League, caller: string): void {
  for (const player of league.lords()) beginAnew(player);
  const end = now + length;
  const madeUp = league.madeUp().length;
  assign(trialOf(league), { calledAt: now, end, madeUp, byPlayers: 0, final: undefined } satisfies Trial);
  trials.lastUntil(realm, end);
  newsForAlliance(league, News.trialBegins, caller);
  league.write(LogLine.trialOpened, caller);
  for (const player of league.players()) takePart(player);
}

/** What he has not claimed comes by letter. */
function beginAnew(lord: Lord): void {
  const goals = lord.tables.rows('invade_reward').map(({ id }) => ({ tid: id }));
  postUnclaimed(lord, 'Invasion Trial', { INVADE_GETAWARD_REQ: goals, INVADE_GETRANKAWARD_REQ: [{}] });
  const { lastDay } = lord.of(invasion);
  lord.renew(invasion);
  assign(lord.of(invasion), { lastDay });
}

// ---- the ranking ----

const prizeFor = ({ tables }: Lord, key: Setting<'invade_init'>, place: number) =>
  rewardOfPlace(tables.text('invade_init', key, 'value'), place);

const ranks = [RankIds.InvadePersonl, RankIds.InvadeLeague] as const;
/** The letter that tells of the alliance's place. */
const letter = 95;
/** Alliances whose trials run at the same time compete in one ranking. */
export const trials = new Contest({
  ranks,
  termAt: () => ({ start: Number.POSITIVE_INFINITY, end: Number.POSITIVE_INFINITY }),
  ended(lord, place, ofAlliance) {
    const league = leagueOf(lord);
    const trial = league && trialOf(league);
    const prize = prizeFor(lord, 'leagueRankAwards', ofAlliance);
    if (league && trial?.end && !trial.final) {
      trial.final = new Map(ranks.map((type) => [type, trials.lastOf(lord.realm, type)]));
      honour(league, letter, ofAlliance, prize ?? [], lord.now);
      league.write(LogLine.trialOver, pointsOf(lord, trial), ofAlliance);
    }
    if (place > 0) {
      assign(lord.of(invasion), { place, prize: prizeFor(lord, 'personalRankAwards', place) ? 1 : 0 });
      if (prize) postPrize(lord, letter, String(ofAlliance), prize);
    }
    tell(lord);
  },
});

// Until an alliance calls its next one it sees how its own has ended, though others hold theirs since.
for (const type of ranks)
  rankTables[type] = (lord, page, size) => {
    const league = leagueOf(lord);
    const placed = league && trialOf(league).final?.get(type);
    const ownId = type === RankIds.InvadeLeague ? league?.id : lord.record.id;
    const ranking = placed ? { placed, me: placed.find(({ i }) => i === ownId) } : rankingOf(lord, type);
    return pageOf(ranking, type, page, size);
  };

const isRanked = ({ realm }: Lord, { calledAt }: Trial): boolean => calledAt >= trials.termOf(realm).start;

rankScores[RankIds.InvadePersonl] = (lord) => {
  const league = leagueOf(lord);
  return league && isRanked(lord, trialOf(league)) ? lord.of(invasion).points : 0;
};
allianceScores[RankIds.InvadeLeague] = (lord, league) => {
  const [trial, term] = [trialOf(league), trials.termOf(lord.realm)];
  const { size } = league.members;
  if (league.madeUp().length < size) return isRanked(lord, trial) ? pointsOf(lord, trial) : 0;
  // Alliances without players hold their trial when the first others do.
  return pointsOf(lord, { calledAt: term.start, end: term.start + length, madeUp: size, byPlayers: 0 });
};

/** What an alliance has by now. */
function pointsOf({ now }: Lord, { calledAt, end, madeUp, byPlayers }: Trial): number {
  const waves = Math.max(0, Math.floor((Math.min(now, end) - calledAt - way) / pause) + 1);
  return byPlayers + madeUp * byMember * waves;
}

// ---- what is told of it ----

function stateOf(lord: Lord, trial: Trial): number {
  if (lord.now < trial.end) return running;
  return isRanked(lord, trial) || dayOf(trial.calledAt) === dayOf(lord.now) ? over : closed;
}

/** Goals that he has reached and not claimed. */
function reached(lord: Lord): number[] {
  const { points, taken } = lord.of(invasion);
  const ofAlliance = pointsOf(lord, trialOf(checkMember(lord).league));
  return lord.tables
    .rows('invade_reward')
    .filter(({ personal, league }) => points >= personal && ofAlliance >= league)
    .map(({ id }) => id)
    .filter((id) => !taken.includes(id));
}

function told(lord: Lord): InvadeUpdate {
  const league = leagueOf(lord);
  if (!league || !isOpenTo(lord)) return { ss: closed };
  const { points, taken, prize } = lord.of(invasion);
  const trial = trialOf(league);
  return {
    ss: stateOf(lord, trial),
    itl: points,
    lp: pointsOf(lord, trial),
    ilp: -1,
    as: reached(lord),
    hs: taken,
    rs: prize,
    ac: Number(trial.end > 0 && !isRanked(lord, trial)),
  };
}

function tell(lord: Lord): void {
  if (leagueOf(lord)) lord.push('INVADE_PUSH', told(lord));
}

// ---- the waves ----

/** A member who plays hears of the trial. While it runs he is attacked from then on, and hears when it ends. */
function takePart(lord: Lord): void {
  const league = leagueOf(lord);
  if (!league) return;
  const [score, { end }, { agenda }] = [lord.of(invasion), trialOf(league), worldOf(lord)];
  if (lord.now < end && !score.isAttacked) {
    score.isAttacked = true;
    march(lord, league, score);
    agenda.after(end - agenda.now, () => {
      trials.settle(lord.realm);
      tell(lord);
    });
  }
  tell(lord);
}

/** Waves of invaders come until the trial ends or the lord leaves, whatever becomes of each, once the trial is open to him. */
function march(lord: Lord, league: League, score: Score): void {
  const { agenda } = worldOf(lord);
  const { calledAt, end } = trialOf(league);
  const isOver = () => lord.of(invasion) !== score;
  if (isOver() || agenda.now + way > end) return;
  const wave = 1 + Math.floor((agenda.now - calledAt) / pause);
  const fought = (hasHeld: boolean) => {
    if (isOver()) return;
    const points = hasHeld ? held : lost;
    score.points += points;
    trialOf(league).byPlayers += points;
    for (const player of league.players()) tell(player);
  };
  if (isOpenTo(lord)) {
    score.lastDay = lord.day;
    visits.invasion(lord, way, Math.min(wave, lord.tables.rows('invade_npc').length), fought);
  }
  agenda.after(pause, () => march(lord, league, score));
}
