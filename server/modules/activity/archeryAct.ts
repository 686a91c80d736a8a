/*
 * Lets a lord shoot at six targets for rewards. A shot checks the turns left, picks a target
 * within reach of the chosen draw, may double its reward by luck and raises `used`. The same
 * `used` then unlocks the rewards by count of shots, each of which is given once. The daily box
 * has a flag of its own, which is the one thing cleared on a new day.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { Draw } from '#modules/activity/archery/ArcheryActConst.ts';
import type { ArcheryActBody } from '#modules/activity/archery/messages.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { oneOf } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, doneSince, type EventModule, eventModule, isRunning } from './events.ts';
import { amountsOf, claimOnce } from './stages.ts';
import { type DailyBox, openBox, questTurns, rewardsByCount, type Turns, turnsFor } from './turns.ts';

interface Archery extends Turns, DailyBox {
  /** Counts of shots whose rewards were claimed. */
  claimed: string[];
}

/** From the nearest target to the farthest. */
const targets: Readonly<Record<string, Reward[]>> = {
  1: [{ k: Items.heroBook1, v: 5 }],
  2: [{ k: speedUp('any', 15), v: 1 }],
  3: [{ k: Items.recruitToken, v: 1 }],
  4: [{ k: Items.heroBook2, v: 3 }],
  5: [{ k: Resources.coin, v: 50 }],
  6: [
    { k: Items.starStone, v: 1 },
    { k: Items.silverChest, v: 1 },
  ],
};
/** The targets that a shot can reach, and how likely it hits their very middle. */
const reach = {
  [Draw.short]: { from: 1, to: 4, luck: 0.1 },
  [Draw.full]: { from: 3, to: 6, luck: 0.3 },
} as const;

/** Rewards by the count of shots. */
const counts = rewardsByCount([5, 10, 20, 40, 80], Items.promotionSeal, 2);
const box: Reward[] = [
  { k: Resources.coin, v: 20 },
  { k: Items.stamina10, v: 1 },
  { k: Items.woodenChest, v: 1 },
];

/**
 * The state holds no number of shots left: questTurns works it out at each call, so SHOOT_REQ has
 * to ask before it raises `used`.
 */
const shotsLeft = (lord: Lord): number => questTurns(lord, archeryAct);

export const archeryAct: EventModule<Archery> = eventModule({
  event: {
    id: ActivityIds.ARCHERY_ACT,
    needs: SystemId.dailyQuests,
    countsOn: true,
    /** Shots first: they bring the rewards for their count, too. */
    claims: (lord) => ({
      SHOOT_REQ: Array(shotsLeft(lord)).fill({ type: Draw.full }),
      SHOOT_COUNT_REQ: Object.keys(counts).map((count) => ({ count })),
    }),
    lastClaims: () => ({ SHOOT_SIGN_REQ: [{}] }),
    conf: (): ArcheryActBody => ({ awardConf: counts, signConf: box, victoryConf: targets }),
    live(lord): ArcheryActBody {
      const { used: hasShootTime, claimed, hasOpenedBox } = lord.of(archeryAct);
      return {
        timeConf: doneSince(lord, archeryAct, 'quests'),
        sTime: shotsLeft(lord),
        hasShootTime,
        count: Object.fromEntries(claimed.map((shots) => [shots, 1])),
        sign: Number(hasOpenedBox),
      };
    },
  },

  state: (lord) => ({ ...turnsFor(lord, archeryAct), claimed: [], hasOpenedBox: false }),

  requests: handlers({
    SHOOT_REQ(lord, { type }) {
      const { from, to, luck } = reach[type] ?? refuse(Reason.unknown);
      if (shotsLeft(lord) < 1) refuse(Reason.noTriesLeft);
      const { chance } = lord.realm;
      // Object keys are strings, hence the Number. A short draw leaves targets 1 to 4 and a full
      // one 3 to 6, so 3 and 4 can be hit by both.
      const within = Object.keys(targets).filter((target) => Number(target) >= from && Number(target) <= to);
      const sid = Number(oneOf(within, chance));
      // A second draw from the same source, after that of the target. With luck 0.3 a value of
      // 0.29 doubles the reward and 0.3 does not; target 6 then brings two star stones and two
      // silver chests.
      const isCrit = chance() < luck;
      lord.of(archeryAct).used += 1;
      return answer(lord, archeryAct, {
        sid,
        isCrit: Number(isCrit),
        ob: lord.gain(amountsOf(targets[sid] ?? []), isCrit ? 2 : 1),
      });
    },

    SHOOT_COUNT_REQ(lord, { count }) {
      const { used, claimed } = lord.of(archeryAct);
      const reward = counts[count] ?? refuse(Reason.unknown);
      // Claims don't use up shots, so one total serves several rewards: after 12 shots the counts
      // 5 and 10 can be claimed, 20 can't yet. `count` stays a string because it is a key of
      // `counts` and an entry of `claimed`.
      claimOnce(claimed, count, used >= Number(count));
      return answer(lord, archeryAct, { ob: lord.gain(amountsOf(reward)) });
    },

    SHOOT_SIGN_REQ(lord) {
      return answer(lord, archeryAct, { ob: openBox(lord, lord.of(archeryAct), box) });
    },
  }),

  // Shots used and counts claimed stay as they are, for they are not daily.
  newDay(lord) {
    if (isRunning(lord, archeryAct)) lord.of(archeryAct).hasOpenedBox = false;
  },
});
