import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { LeagueBuildActBody } from '#modules/activity/leagueBuildAct/messages.ts';
import type { LeagueHornourBody } from '#modules/activity/leagueHornour/messages.ts';
import type { LeagueStrengthBody } from '#modules/activity/leagueStrength/messages.ts';
import type { UnionBody, UnionTarget } from '#modules/activity/unionAct/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { EmblemUnlock } from '#resource/tables/src/ids/kinds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { Screens } from '#resource/tables/src/ids/screens.ts';
import type { DeedName } from '../../core/Deeds.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { rankingOf } from '../chat/rank.ts';
import { winEmblems } from '../league/emblems.ts';
import { leagueOf } from '../league/membership.ts';
import { checkOver, claimPrize, hasJoinedLate, keepRanking, noPrize, type Prize, rankIn, tiersIn } from './contests.ts';
import { answer, doneSince, type EventModule, eventModule, headStart } from './events.ts';
import { amountsOf, claimOnce } from './stages.ts';

/** What all alliances get for their places, whatever the contest. */
const tiersOf = (lord: Lord) => tiersIn(lord.tables.text('camp_init', 'pointRankAwards', 'value'));

/** The prize is for those who belong to the alliance when the contest ends, wherever they go then. */
function settle(lord: Lord, event: EventModule<Prize>, type: RankIds): void {
  const ranking = rankingOf(lord, type);
  const isLate = hasJoinedLate(lord, event);
  const end = { place: ranking.me?.r ?? 0, score: ranking.me?.tp ?? 0, ranking, isLate };
  assign(lord.of(event), { end } satisfies Partial<Prize>);
}

function prizeTold(lord: Lord, event: EventModule<Prize>) {
  const { hasPrize, end } = lord.of(event);
  return { r: hasPrize ? 1 : end?.isLate ? 2 : 0, rank: end?.place ?? 0 };
}

function claim(lord: Lord, event: EventModule<Prize>) {
  const prize = lord.of(event);
  if (checkOver(prize.end).isLate) refuse(Reason.tooLate);
  return answer(lord, event, { ob: claimPrize(lord, prize, tiersOf(lord)) });
}

// ---- honour ----

/** How much of each deed brings how much honour. */
const worth = {
  collect: { k: 10_000, v: 10 },
  rob: { k: 10_000, v: 20 },
  m: { k: 100, v: 5 },
} as const;

const deedsFor = { collect: 'gathered', rob: 'plundered', m: 'merit' } as const satisfies Record<string, DeedName>;

const earned = (lord: Lord, way: keyof typeof worth): Reward => {
  const amount = doneSince(lord, leagueHornour, deedsFor[way]) + headStart(lord, leagueHornour, 40, 400) * worth[way].k;
  return { k: amount, v: Math.floor(amount / worth[way].k) * worth[way].v };
};

/** What an alliance needs for a place. A lord can earn it alone: in many alliances nobody else earns any. */
const leastHonour = 100;

/** Gathering, plunder and merit bring an alliance honour. */
export const leagueHornour: EventModule<Prize> = eventModule({
  event: {
    id: ActivityIds.LEAGUE_HORNOUR,
    needs: SystemId.alliance,
    remains: () => true,
    announced: 86_400,
    claims: () => ({ UNIONGLORY_REQ: [{}] }),
    conf: (lord): LeagueHornourBody => ({
      rankReward: tiersOf(lord),
      condition: leastHonour,
      collectConf: worth.collect,
      robConf: worth.rob,
      mConf: worth.m,
    }),
    live: (lord): LeagueHornourBody => ({
      ...prizeTold(lord, leagueHornour),
      collect: earned(lord, 'collect'),
      rob: earned(lord, 'rob'),
      m: earned(lord, 'm'),
    }),
    ended: (lord) => settle(lord, leagueHornour, RankIds.LEAGUEHONOUR),
  },
  state: noPrize,
  requests: handlers({ UNIONGLORY_REQ: (lord) => claim(lord, leagueHornour) }),
});

rankIn(
  leagueHornour,
  RankIds.LEAGUEHONOUR,
  (lord) => (['collect', 'rob', 'm'] as const).reduce((sum, way) => sum + earned(lord, way).v, 0),
  leastHonour,
);

keepRanking(leagueHornour, RankIds.LEAGUEHONOUR);

// ---- power ----

export const leagueStrength: EventModule<Prize> = eventModule({
  event: {
    id: ActivityIds.LEAGUE_STRENGTH,
    needs: SystemId.alliance,
    remains: () => true,
    claims: () => ({ UNIONSTRENGTH_REQ: [{}] }),
    conf: (lord): LeagueStrengthBody => ({ rankReward: tiersOf(lord) }),
    live: (lord): LeagueStrengthBody => ({
      ...prizeTold(lord, leagueStrength),
      score: lord.of(leagueStrength).end?.score ?? 0,
    }),
    ended: (lord) => settle(lord, leagueStrength, RankIds.LEAGUE),
  },
  state: noPrize,
  requests: handlers({ UNIONSTRENGTH_REQ: (lord) => claim(lord, leagueStrength) }),
});

keepRanking(leagueStrength, ActivityIds.LEAGUE_STRENGTH);

// ---- contribution ----

interface Goal {
  readonly desc: string;
  readonly target: number;
  readonly now: (lord: Lord) => number;
  readonly window?: number;
}

const counted =
  (deed: DeedName) =>
  (lord: Lord): number =>
    doneSince(lord, unionAct, deed);

const minute = 60;
/** The first one is told in seconds, and counts whole minutes that the lord spends in the game. */
const goals: readonly Goal[] = [
  {
    desc: 'Stay online for {0} minutes',
    target: 30 * minute,
    now: (lord) =>
      headStart(lord, unionAct, 29 * minute, 30 * minute) +
      minute * Math.floor(((lord.of(unionAct).until ?? lord.played) - lord.of(unionAct).since) / minute),
  },
  { desc: 'Help members of your alliance: {0}', target: 10, now: counted('help'), window: Screens.LeagueMain },
  { desc: 'Donate to alliance studies: {0}', target: 5, now: counted('donate'), window: Screens.LeagueTnoly },
  { desc: 'Dig for treasures: {0}', target: 2, now: counted('treasure'), window: Screens.LeagueTreasure },
  { desc: 'Defeat rebels in the world: {0}', target: 5, now: counted('rebels'), window: Screens.WorldBase },
];

const rewards: readonly Reward[] = [
  { k: Resources.coin, v: 30 },
  { k: Items.recruitToken, v: 2 },
  { k: Items.stamina10, v: 2 },
];

const targetsOf = (lord: Lord): UnionTarget[] =>
  goals.map(({ desc, target, now, window }, at) => ({
    type: at + 1,
    taskId: at + 1,
    desc,
    target,
    reward: rewards,
    now: Math.min(target, now(lord)),
    claimed: lord.of(unionAct).claimed.includes(at + 1),
    ...(window && { window }),
  }));

interface Effort extends Prize {
  claimed: number[];
  /** What he had `played` when it began, and when it ended. */
  since: number;
  until?: number;
}

const leastEffort = 500;

/** Members of an alliance work on goals, and all they do counts for its place. */
export const unionAct: EventModule<Effort> = eventModule({
  event: {
    id: ActivityIds.UNION_ACT,
    needs: SystemId.alliance,
    remains: () => true,
    claims: () => ({ UNION_ACT_REQ: goals.map((_, at) => ({ id: at + 1 })), UNION_ACT_RANK_REQ: [{}] }),
    conf: (lord): UnionBody => ({ rankReward: tiersOf(lord), condition: leastEffort }),
    live: (lord): UnionBody => ({ ...prizeTold(lord, unionAct), target: targetsOf(lord) }),
    ended(lord) {
      settle(lord, unionAct, RankIds.UNIONACT);
      const effort = assign(lord.of(unionAct), { until: lord.played });
      if (effort.end?.place === 1) winEmblems(lord.tables, leagueOf(lord), EmblemUnlock.event);
    },
  },

  state: ({ played }) => ({ ...noPrize(), claimed: [], since: played }),

  requests: handlers({
    UNION_ACT_REQ(lord, { id }) {
      const { claimed } = lord.of(unionAct);
      const goal = targetsOf(lord).find(({ type }) => type === id) ?? refuse(Reason.unknown);
      claimOnce(claimed, id, goal.now >= goal.target);
      return answer(lord, unionAct, { ob: lord.gain(amountsOf(rewards)) });
    },
    UNION_ACT_RANK_REQ: (lord) => claim(lord, unionAct),
  }),
});

rankIn(
  unionAct,
  RankIds.UNIONACT,
  (lord) =>
    10 * (['help', 'donate', 'treasure', 'rebels'] as const).reduce((sum, deed) => sum + counted(deed)(lord), 0) +
    100 * lord.of(unionAct).claimed.length,
  leastEffort,
);

keepRanking(unionAct, RankIds.UNIONACT);

// ---- building ----

/** Alliance buildings are built faster. */
export const leagueBuildAct: EventModule<undefined> = eventModule({
  event: {
    id: ActivityIds.LEAGUEBUILD_ACT,
    needs: SystemId.alliance,
    conf: (): LeagueBuildActBody => ({ ratio: buildersBoost }),
  },
});
/** What it adds to the speed, as a share of 1. */
export const buildersBoost = 0.5;
