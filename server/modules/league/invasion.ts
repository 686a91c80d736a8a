import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { InvadeUpdate } from '#modules/league/invade/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { Contest } from '../chat/Contest.ts';
import { rankScores, rewardOfPlace } from '../chat/rank.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';
import { worldOf } from '../world/surroundings.ts';
import { visits } from '../world/visitors.ts';
import { checkMember, checkRight, leagueOf } from './membership.ts';
import { perLeague } from './perLeague.ts';
import { buildingsOf } from './territory.ts';

const [closed, running, over] = [0, 1, 2];

/** What a lord has earned in the trial of the day. */
interface Score {
  points: number;
  /** Those that still count for a place: none once the ranking has ended. */
  ranked: number;
  /** Goals whose rewards he has taken. */
  readonly taken: number[];
  place: number;
  /** The reward for his place: 1 waits, 2 is taken. */
  prize: 0 | 1 | 2;
}

/** Seconds: of the whole trial, between two waves, and that a wave marches. */
const [length, pause, way] = [600, 60, 50];
/** Points for a wave that was beaten off, for one that was not, and those that each made-up member earns meanwhile. */
const [held, lost, byMember] = [100, 30, 28];

const trialOf = perLeague(() => ({ state: closed, points: 0 }));

const newScore = (): Score => ({ points: 0, ranked: 0, taken: [], place: 0, prize: 0 });

/** The invasion trial, which an alliance can call once a day. */
export const invasion: GameModule<Score> = {
  state: newScore,

  requests: {
    INVADE_LOAD_REQ: (lord) => (leagueOf(lord) ? told(lord) : { ss: closed }),

    INVADE_OPEN_REQ(lord) {
      const { league } = checkRight(lord, 'power13');
      const trial = trialOf(lord);
      if (trial.state !== closed) refuse(Reason.alreadyDone);
      const hasFort = buildingsOf(lord).some(({ dot }) => dot.t === ViewDotType.fort);
      if (!hasFort || league.members.size < lord.tables.setting('invade_init', 'people')) refuse(Reason.notReached);
      Object.assign(trial, { state: running, points: 0 });
      for (const player of league.players()) {
        tell(player);
        march(player, 1);
      }
      trials.lastUntil(lord.realm, lord.now + length);
      worldOf(lord).agenda.after(length, () => {
        trial.state = over;
        trials.settle(lord.realm);
        for (const player of league.players()) tell(player);
      });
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
      return { ob: lord.gain(prizeFor(lord, score.place) ?? []), rs: score.prize };
    },
  },

  joinsAlliance: (lord) => tell(lord),
  /** He begins with nothing in the next one. */
  leavesAlliance(lord) {
    const goals = lord.tables.rows('invade_reward').map(({ id }) => ({ tid: Number(id) }));
    postUnclaimed(lord, 'Invasion Trial', { INVADE_GETAWARD_REQ: goals, INVADE_GETRANKAWARD_REQ: [{}] });
    Object.assign(lord.of(invasion), newScore());
    lord.push('INVADE_PUSH', { ss: closed, itl: 0, lp: 0, as: [], hs: [], rs: 0, ac: 0 });
  },

  newDay(lord) {
    trials.settle(lord.realm);
    if (!leagueOf(lord) || trialOf(lord).state !== over) return;
    Object.assign(trialOf(lord), { state: closed, points: 0 });
    Object.assign(lord.of(invasion), newScore());
    tell(lord);
  },
};

const prizeFor = ({ tables }: Lord, place: number) =>
  rewardOfPlace(tables.text('invade_init', 'personalRankAwards', 'value'), place);

const ranks = [RankIds.InvadePersonl, RankIds.InvadeLeague] as const;
for (const type of ranks) rankScores[type] = (lord) => lord.of(invasion).ranked;
/** Alliances whose trials run at the same time compete in one ranking. */
export const trials = new Contest({
  ranks,
  termAt: () => ({ start: Number.POSITIVE_INFINITY, end: Number.POSITIVE_INFINITY }),
  ended(lord, place) {
    const score = lord.of(invasion);
    if (score.ranked === 0) return;
    Object.assign(score, { ranked: 0, place, prize: prizeFor(lord, place) ? 1 : 0 });
    if (leagueOf(lord)) tell(lord);
  },
});

/** Goals that he has reached and not claimed. */
function reached(lord: Lord): number[] {
  const { points, taken } = lord.of(invasion);
  const trial = trialOf(lord);
  return lord.tables
    .rows('invade_reward')
    .filter(({ personal, league }) => points >= Number(personal) && trial.points >= Number(league))
    .map(({ id }) => Number(id))
    .filter((id) => !taken.includes(id));
}

function told(lord: Lord): InvadeUpdate {
  const { points, ranked, taken, prize } = lord.of(invasion);
  const trial = trialOf(lord);
  return {
    ss: trial.state,
    itl: points,
    lp: trial.points,
    ilp: -1,
    as: reached(lord),
    hs: taken,
    rs: prize,
    ac: Number(trial.state === over && ranked === 0),
  };
}

const tell = (lord: Lord) => lord.push('INVADE_PUSH', told(lord));

/** The waves come one after the other while the trial lasts, whatever becomes of each. */
function march(lord: Lord, wave: number): void {
  if (!leagueOf(lord) || trialOf(lord).state !== running) return;
  const last = lord.tables.rows('invade_npc').length;
  visits.invasion(lord, way, Math.min(wave, last), (hasHeld) => {
    if (leagueOf(lord) && trialOf(lord).state === running) score(lord, hasHeld ? held : lost);
  });
  worldOf(lord).agenda.after(pause, () => march(lord, wave + 1));
}

function score(lord: Lord, points: number): void {
  const { league } = checkMember(lord);
  lord.of(invasion).points += points;
  lord.of(invasion).ranked += points;
  trialOf(lord).points += points + byMember * league.members.size;
  for (const player of league.players()) tell(player);
}
