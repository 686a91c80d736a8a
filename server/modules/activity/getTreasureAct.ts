/*
 * Lets a lord spend points from daily quests on challenging one of three guards, with chance
 * deciding between a good and a poor reward. The points he has come from questTurns, and those he
 * spends add up in used. That sum also unlocks the rewards in award, each of which can be claimed
 * once. The same tables of guards and things serve the handlers and are sent to the client as
 * conf.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { GetTreasureActBody } from '#modules/activity/getTreasure/messages.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { sample } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { amountsOf, claimOnce } from './stages.ts';
import { questTurns, rewardsByCount, type Turns, turnsFor } from './turns.ts';

interface Treasure extends Turns {
  claimed: number[];
}

/** Daily quests for one point. */
const quests = 2;

/** The points that each guard asks for, how likely he is beaten, and how many things he guards: text 20190 names them. */
const guards = [
  { points: 1, luck: 0.7, things: 2 },
  { points: 3, luck: 0.6, things: 4 },
  { points: 5, luck: 0.5, things: 6 },
] as const;

/**
 * With six entries, this list has just as many as the last guard's draw asks for, so keep the two
 * in step when either changes.
 */
const victory: Reward[] = [
  { k: Resources.coin, v: 40 },
  { k: Items.recruitToken, v: 1 },
  { k: Items.heroBook2, v: 3 },
  { k: speedUp('any', 60), v: 1 },
  { k: Items.starStone, v: 1 },
  { k: Items.silverChest, v: 1 },
];
const fail: Reward[] = [
  { k: Items.heroBook1, v: 2 },
  { k: speedUp('any', 5), v: 1 },
];

/** Rewards by the points that were used. */
const award = Object.entries(rewardsByCount([5, 10, 20, 40, 60], Items.starStone, 1)).map(([k, v]) => ({
  k: Number(k),
  v,
}));

/**
 * The one source for the points at hand: the check before a challenge, the figure for the client
 * and the number of open challenges in claims all use it.
 */
const pointsOf = (lord: Lord): number => questTurns(lord, getTreasureAct, quests);

export const getTreasureAct: EventModule<Treasure> = eventModule({
  event: {
    id: ActivityIds.GETTREASURE_ACT,
    needs: SystemId.dailyQuests,
    countsOn: true,
    /** Challenges of the first guard come first: their points count for the rewards, too. */
    claims: (lord) => ({
      CHESTACT_MERRO_REQ: Array(pointsOf(lord)).fill({ cost: guards[0].points }),
      CHESTACT_GETAWARD_REQ: award.map(({ k }) => ({ itergral: k })),
    }),
    conf: (): GetTreasureActBody => ({
      conf: { time: quests, cost: guards.map(({ points: k }) => ({ k })), award, victory, fail },
    }),
    live(lord): GetTreasureActBody {
      const { used: uig, claimed: aw } = lord.of(getTreasureAct);
      return { igt: pointsOf(lord), uig, aw };
    },
  },

  state: (lord) => ({ ...turnsFor(lord, getTreasureAct), claimed: [] }),

  requests: handlers({
    CHESTACT_MERRO_REQ(lord, { cost }) {
      // The cost alone tells which guard is meant, so no two guards may ask for the same points. A
      // cost of 2 matches none and is refused.
      const guard = guards.find(({ points }) => points === cost) ?? refuse(Reason.unknown);
      if (pointsOf(lord) < cost) refuse(Reason.noTriesLeft);
      const { chance } = lord.realm;
      const isWon = chance() < guard.luck;
      // Points are spent whether he wins or loses, and a defeat brings him just as far towards the
      // rewards. Beating the second guard gives four things for 3 points, while losing to him
      // gives one thing from fail.
      lord.of(getTreasureAct).used += cost;
      const things = isWon ? sample(victory, guard.things, chance) : sample(fail, 1, chance);
      return answer(lord, getTreasureAct, { win: Number(isWon), ob: lord.gain(amountsOf(things)) });
    },

    CHESTACT_GETAWARD_REQ(lord, { itergral }) {
      const { used, claimed } = lord.of(getTreasureAct);
      const goal = award.find(({ k }) => k === itergral) ?? refuse(Reason.unknown);
      // What counts is the points spent, not the challenges: five against the first guard or one
      // against the third both reach the reward for 5.
      claimOnce(claimed, goal.k, used >= goal.k);
      return answer(lord, getTreasureAct, { ob: lord.gain(amountsOf(goal.v)) });
    },
  }),
});
