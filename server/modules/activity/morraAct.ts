import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MorraResult, type MorraType } from '#modules/activity/morra/MorraConst.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule } from './events.ts';
import { amountsOf } from './stages.ts';
import { firstTurns, turnsEarned } from './turns.ts';

interface Morra {
  readonly first: number;
  games: number;
  points: number;
  claimed: number[];
  hasOpenedBox: boolean;
}

/** Points for a victory, and for anything else. */
const [wp, fp] = [10, 4];
const shapes = 3;
/** Which hand the other one shows, counted from the lord's own. */
const endings = [
  { k: MorraResult.draw, step: 0, gift: [Items.heroBook1, 5] },
  { k: MorraResult.won, step: 1, gift: [Items.recruitToken, 1] },
  { k: MorraResult.lost, step: 2, gift: [speedUp('any', 5), 1] },
] as const;

const daily: Reward[] = [
  { k: Resources.coin, v: 20 },
  { k: Items.orders5, v: 1 },
  { k: Items.woodenChest, v: 1 },
];
const rewards: Readonly<Record<string, Reward[]>> = Object.fromEntries(
  [20, 50, 100, 200, 400].map((points, at) => [
    points,
    [
      { k: Resources.coin, v: 30 * (at + 1) },
      { k: at < 3 ? Items.recruitToken : Items.grandRecruitToken, v: 1 + (at % 3) },
      { k: Items.skillManual, v: 2 * (at + 1) },
    ],
  ]),
);

const gamesLeft = (lord: Lord): number => {
  const { first, games } = lord.of(morraAct);
  return first + turnsEarned(lord, morraAct) - games;
};

export const morraAct: EventModule<Morra> = eventModule({
  event: {
    id: ActivityIds.MORRA_ACT,
    whenOver: ['MORRA_POINT_REQ'],
    conf: () => ({ wp, fp, daily, reward: rewards }),
    live(lord) {
      const { points: p, claimed: t, hasOpenedBox } = lord.of(morraAct);
      return { p, t, g: gamesLeft(lord), n: turnsEarned(lord, morraAct), d: Number(hasOpenedBox) };
    },
  },

  state: (lord) => ({ first: firstTurns(lord), games: 0, points: 0, claimed: [], hasOpenedBox: false }),

  requests: {
    MORRA_GAME_REQ(lord, { g }) {
      const state = lord.of(morraAct);
      if (![0, 1, 2].includes(g)) refuse(Reason.unknown);
      if (gamesLeft(lord) < 1) refuse(Reason.noTriesLeft);
      const { k, step, gift } = endings[Math.floor(lord.realm.chance() * endings.length)] ?? endings[0];
      state.games += 1;
      state.points += k === MorraResult.won ? wp : fp;
      const v = ((g + step) % shapes) as MorraType;
      return answer(lord, morraAct, { w: { k, v }, ob: lord.gain([gift]) });
    },

    MORRA_POINT_REQ(lord, { p }) {
      const { points, claimed } = lord.of(morraAct);
      const reward = rewards[p] ?? refuse(Reason.unknown);
      if (claimed.includes(p)) refuse(Reason.alreadyClaimed);
      if (points < p) refuse(Reason.notReached);
      claimed.push(p);
      return answer(lord, morraAct, { ob: lord.gain(amountsOf(reward)) });
    },

    MORRA_DAILY_REQ(lord) {
      const state = lord.of(morraAct);
      if (state.hasOpenedBox) refuse(Reason.alreadyClaimed);
      state.hasOpenedBox = true;
      return answer(lord, morraAct, { ob: lord.gain(amountsOf(daily)) });
    },
  },

  newDay(lord) {
    lord.of(morraAct).hasOpenedBox = false;
  },
});
