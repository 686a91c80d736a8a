import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { Draw } from '#modules/activity/archery/ArcheryActConst.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { oneOf } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { amountsOf } from './stages.ts';
import { firstTurns, turnsEarned } from './turns.ts';

interface Archery {
  readonly first: number;
  shots: number;
  /** Counts of shots whose rewards were claimed. */
  claimed: string[];
  hasOpenedBox: boolean;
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
const counts: Readonly<Record<string, Reward[]>> = Object.fromEntries(
  [5, 10, 20, 40, 80].map((shots, at) => [
    shots,
    [
      { k: Resources.coin, v: 30 * (at + 1) },
      { k: at < 3 ? Items.recruitToken : Items.grandRecruitToken, v: 1 + (at % 3) },
      { k: Items.promotionSeal, v: 2 * (at + 1) },
    ],
  ]),
);
const box: Reward[] = [
  { k: Resources.coin, v: 20 },
  { k: Items.stamina10, v: 1 },
  { k: Items.woodenChest, v: 1 },
];

const shotsLeft = (lord: Lord): number => {
  const { first, shots } = lord.of(archeryAct);
  return first + turnsEarned(lord, archeryAct) - shots;
};

export const archeryAct: EventModule<Archery> = eventModule({
  event: {
    id: ActivityIds.ARCHERY_ACT,
    whenOver: ['SHOOT_COUNT_REQ'],
    conf: () => ({ awardConf: counts, signConf: box, victoryConf: targets }),
    live(lord) {
      const { shots: hasShootTime, claimed, hasOpenedBox } = lord.of(archeryAct);
      return {
        timeConf: turnsEarned(lord, archeryAct),
        sTime: shotsLeft(lord),
        hasShootTime,
        count: Object.fromEntries(claimed.map((shots) => [shots, 1])),
        sign: Number(hasOpenedBox),
      };
    },
  },

  state: (lord) => ({ first: firstTurns(lord), shots: 0, claimed: [], hasOpenedBox: false }),

  requests: {
    SHOOT_REQ(lord, { type }) {
      const { from, to, luck } = reach[type] ?? refuse(Reason.unknown);
      if (shotsLeft(lord) < 1) refuse(Reason.noTriesLeft);
      const { chance } = lord.realm;
      const within = Object.keys(targets).filter((target) => Number(target) >= from && Number(target) <= to);
      const sid = Number(oneOf(within, chance));
      const isCrit = chance() < luck;
      lord.of(archeryAct).shots += 1;
      return answer(lord, archeryAct, {
        sid,
        isCrit: Number(isCrit),
        ob: lord.gain(amountsOf(targets[sid] ?? []), isCrit ? 2 : 1),
      });
    },

    SHOOT_COUNT_REQ(lord, { count }) {
      const { shots, claimed } = lord.of(archeryAct);
      const reward = counts[count] ?? refuse(Reason.unknown);
      if (claimed.includes(count)) refuse(Reason.alreadyClaimed);
      if (shots < Number(count)) refuse(Reason.notReached);
      claimed.push(count);
      return answer(lord, archeryAct, { ob: lord.gain(amountsOf(reward)) });
    },

    SHOOT_SIGN_REQ(lord) {
      const state = lord.of(archeryAct);
      if (state.hasOpenedBox) refuse(Reason.alreadyClaimed);
      state.hasOpenedBox = true;
      return answer(lord, archeryAct, { ob: lord.gain(amountsOf(box)) });
    },
  },

  newDay(lord) {
    lord.of(archeryAct).hasOpenedBox = false;
  },
});
