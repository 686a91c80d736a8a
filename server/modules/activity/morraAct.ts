import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MorraResult, type MorraType } from '#modules/activity/morra/MorraConst.ts';
import type { MorraBody } from '#modules/activity/morra/messages.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, doneSince, type EventModule, eventModule, isRunning } from './events.ts';
import { amountsOf, claimOnce } from './stages.ts';
import { type DailyBox, openBox, questTurns, rewardsByCount, type Turns, turnsFor } from './turns.ts';

interface Morra extends Turns, DailyBox {
  points: number;
  claimed: number[];
}

/** Points for a victory. */
const wp = 10;
/** Points for anything else. */
const fp = 4;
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
const rewards = rewardsByCount([20, 50, 100, 200, 400], Items.skillManual, 2);

const gamesLeft = (lord: Lord): number => questTurns(lord, morraAct);

export const morraAct: EventModule<Morra> = eventModule({
  event: {
    id: ActivityIds.MORRA_ACT,
    needs: SystemId.dailyQuests,
    countsOn: true,
    /** Games first: their points count for the rewards, too. */
    claims: (lord) => ({
      MORRA_GAME_REQ: Array(gamesLeft(lord)).fill({ g: 0 }),
      MORRA_POINT_REQ: Object.keys(rewards).map((p) => ({ p: Number(p) })),
    }),
    lastClaims: () => ({ MORRA_DAILY_REQ: [{}] }),
    conf: (): MorraBody => ({ wp, fp, daily, reward: rewards }),
    live(lord): MorraBody {
      const { points: p, claimed: t, hasOpenedBox } = lord.of(morraAct);
      return { p, t, g: gamesLeft(lord), n: doneSince(lord, morraAct, 'quests'), d: Number(hasOpenedBox) };
    },
  },

  state: (lord) => ({ ...turnsFor(lord, morraAct), points: 0, claimed: [], hasOpenedBox: false }),

  requests: handlers({
    MORRA_GAME_REQ(lord, { g }) {
      const state = lord.of(morraAct);
      if (![0, 1, 2].includes(g)) refuse(Reason.unknown);
      if (gamesLeft(lord) < 1) refuse(Reason.noTriesLeft);
      const { k, step, gift } = endings[Math.floor(lord.realm.chance() * endings.length)] ?? endings[0];
      state.used += 1;
      state.points += k === MorraResult.won ? wp : fp;
      const v = ((g + step) % shapes) as MorraType;
      return answer(lord, morraAct, { w: { k, v }, ob: lord.gain([gift]) });
    },

    MORRA_POINT_REQ(lord, { p }) {
      const { points, claimed } = lord.of(morraAct);
      const reward = rewards[p] ?? refuse(Reason.unknown);
      claimOnce(claimed, p, points >= p);
      return answer(lord, morraAct, { ob: lord.gain(amountsOf(reward)) });
    },

    MORRA_DAILY_REQ(lord) {
      return answer(lord, morraAct, { ob: openBox(lord, lord.of(morraAct), daily) });
    },
  }),

  newDay(lord) {
    if (isRunning(lord, morraAct)) lord.of(morraAct).hasOpenedBox = false;
  },
});
