import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { NationalDayActBody, PlacardSet } from '#modules/activity/nationalDay/messages.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { JumpTo } from '#resource/tables/src/ids/kinds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { Screens } from '#resource/tables/src/ids/screens.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { addresseeOf } from '../chat/board.ts';
import { social } from '../chat/social.ts';
import { answer, doneSince, type EventModule, eventModule, giftDaysIn, isClosedTo, isRunning } from './events.ts';
import { amountsOf } from './stages.ts';

interface Placards {
  taken: number[];
  given: number;
  /** By the place of the set. */
  exchanged: Record<number, number>;
  /** Sets of which he does not want to be reminded. */
  quiet: number[];
  /** Placards that fights in the arena have brought. */
  fromArena: number;
}

const { spring, luck, joy, longLife } = Festival;
const placards: readonly number[] = [spring, luck, joy, longLife];

const set = (rewardItemId: number, maxExchangeTime: number, ...cost: number[]): PlacardSet => ({
  rewardItemId,
  maxExchangeTime,
  cost: cost.map((k) => ({ k, v: 1 })),
});
const sets = [
  set(Items.grandRecruitToken, 5, spring, luck, joy, longLife),
  set(Items.goldenChest, 5, luck, joy, longLife),
  set(Items.starStone, 10, spring, luck),
  set(Items.heroBook2, 20, joy),
];
const gifts: Readonly<Record<string, Reward[]>> = Object.fromEntries(
  [1, 2, 3, 4, 5, 6, 7].map((day) => [
    day,
    [
      { k: placards[day % placards.length] ?? spring, v: day < 7 ? 1 : 4 },
      { k: Resources.coin, v: 20 * day },
      { k: day % 2 ? Items.recruitToken : speedUp('any', 60), v: 1 },
    ],
  ]),
);
/** Where else the festival has something to give. */
const more = [
  { k: Items.recruitToken, v: Screens.RecruitHero },
  { k: Items.arenaPass, v: Screens.Arena },
  { k: Items.stamina10, v: Screens.MissionDaily },
].map(({ k, v }) => ({ k, v: `${JumpTo.screen}:${v}` }));

const mostGiven = 20;
const fightsForOne = 3;

const hasGift = (lord: Lord): boolean => {
  const { taken } = lord.of(nationalDayAct);
  const days = giftDaysIn(lord, nationalDayAct);
  return Object.keys(gifts).some((day) => Number(day) <= days && !taken.includes(Number(day)));
};

function canExchange(lord: Lord, place: number): boolean {
  const { cost = [], maxExchangeTime = 0 } = sets[place] ?? {};
  const had = lord.of(nationalDayAct).exchanged[place] ?? 0;
  return had < maxExchangeTime && cost.every(({ k, v }) => lord.count(k) >= v);
}

export const nationalDayAct: EventModule<Placards> = eventModule({
  event: {
    id: ActivityIds.NATIONAL_DAY_ACT,
    needs: SystemId.arena,
    remains: (lord) => hasGift(lord) || sets.some((_, place) => canExchange(lord, place)),
    whenOver: ['PLACARD_EXCHANGE_PLATES_REQ', 'PLACARD_EXCHANGE_CAUTION_REQ'],
    claims: () => ({ PLACARD_DAY_GIFT_REQ: Object.keys(gifts).map((d) => ({ d: Number(d) })) }),
    finds: 240_022,
    conf: (): NationalDayActBody => ({ gts: mostGiven, e: sets, r: gifts, bf: more }),
    live(lord): NationalDayActBody {
      const { taken: rrds, given: gpts, exchanged: epts, quiet: ecgis } = lord.of(nationalDayAct);
      return { d: giftDaysIn(lord, nationalDayAct), rrds, gpts, epts, ecgis };
    },
  },

  state: () => ({ taken: [], given: 0, exchanged: {}, quiet: [], fromArena: 0 }),

  requests: handlers({
    PLACARD_DAY_GIFT_REQ(lord, { d }) {
      const { taken } = lord.of(nationalDayAct);
      const gift = gifts[d] ?? refuse(Reason.unknown);
      if (taken.includes(d)) refuse(Reason.alreadyClaimed);
      if (d > giftDaysIn(lord, nationalDayAct)) refuse(Reason.tooEarly);
      taken.push(d);
      return answer(lord, nationalDayAct, { ob: lord.gain(amountsOf(gift)) });
    },

    PLACARD_EXCHANGE_PLATES_REQ(lord, { i }) {
      const { exchanged } = lord.of(nationalDayAct);
      const { cost, rewardItemId, maxExchangeTime } = sets[i] ?? refuse(Reason.unknown);
      if ((exchanged[i] ?? 0) >= maxExchangeTime) refuse(Reason.noTriesLeft);
      lord.pay(amountsOf(cost));
      exchanged[i] = (exchanged[i] ?? 0) + 1;
      return answer(lord, nationalDayAct, { ob: lord.gain([[rewardItemId, 1]]) });
    },

    PLACARD_EXCHANGE_CAUTION_REQ(lord, { i }) {
      const state = lord.of(nationalDayAct);
      if (!sets[i]) refuse(Reason.unknown);
      const others = state.quiet.filter((each) => each !== i);
      state.quiet = others.length < state.quiet.length ? others : [...others, i];
      return answer(lord, nationalDayAct, {});
    },

    PLACARD_GIVE_PLATES_REQ(lord, { r, i, n }) {
      const state = lord.of(nationalDayAct);
      if (!placards.includes(i) || !lord.of(social).friends.has(r)) refuse(Reason.unknown);
      checkCount(n);
      const friend = addresseeOf(lord, r);
      if (friend.lord && isClosedTo(friend.lord, nationalDayAct)) refuse(Reason.noFestivalThere);
      if (state.given + n > mostGiven) refuse(Reason.noTriesLeft);
      lord.pay([[i, n]]);
      state.given += n;
      friend.lord?.gain([[i, n]]);
      friend.lord?.report();
      return answer(lord, nationalDayAct, {});
    },
  }),

  settle(lord) {
    if (!isRunning(lord, nationalDayAct)) return;
    const state = lord.of(nationalDayAct);
    const due = Math.floor(doneSince(lord, nationalDayAct, 'arena') / fightsForOne);
    for (; state.fromArena < due; state.fromArena++)
      lord.gain([[placards[state.fromArena % placards.length] ?? spring, 1]]);
  },
});
