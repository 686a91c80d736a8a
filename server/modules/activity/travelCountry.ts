/*
 * Plays a board game in which throws move a lord along a road of gifts and signs. A request pays
 * for the throw, draws the dice and the rain, and lets `walk` move him; `walk` asks `ledTo` what a
 * sign does and adds to the counts. Those counts decide the goals he can claim, and the cells
 * walked give his rank. All of it lives in one journey per lord, and the road is computed from
 * `scale` and `first` instead of being stored.
 */
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { TravelBody, TravelCell } from '#modules/activity/travelCountry/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { rankIn } from './contests.ts';
import { answer, type EventModule, eventModule, headStart } from './events.ts';
import { LetterFor, sendPrize } from './hunts/hunting.ts';
import { amountsOf, partsOf } from './stages.ts';

interface Journey {
  /** Free throws that he has had today. */
  free: number;
  /**
   * Between throws this is 0 to 23: reaching the last cell puts him back at 0.
   */
  place: number;
  /** Throws in a row on which it rained. */
  rain: number;
  /** By how much the next throw is multiplied. */
  factor: number;
  /** How generous the road is, and with which thing it begins. */
  scale: number;
  /**
   * Grows without limit; `cellOf` wraps it by the number of gifts.
   */
  first: number;
  /** How far he is with each kind of goal: throws, rounds, cells, signs. */
  counts: Record<string, number>;
  /**
   * By the id of the goal, as a string.
   */
  claimed: Record<string, boolean>;
  /**
   * By the moment of the throw; `keep` limits how many there are.
   */
  records: Record<string, Reward[]>;
}

const last = 24;
/** Signs by their cells: kind and amount. */
const signs: Readonly<Record<number, readonly [id: number, move: number]>> = {
  3: [1, 2],
  7: [2, 1],
  10: [4, 0],
  13: [3, 2],
  16: [1, 1],
  19: [5, 0],
  21: [6, 0],
  22: [2, 2],
};
/**
 * Dealt out in turn along the road. With `first` 3, cell 6 takes entry (6 + 3) % 8 = 1. Cells with
 * signs use up their entry without giving it.
 */
const gifts: readonly Amount[] = [
  [Items.grainSmall, 2],
  [Items.heroBook1, 2],
  [Items.woodSmall, 2],
  [Resources.silver, 2000],
  [Items.stoneSmall, 2],
  [Items.recruitToken, 1],
  [Items.ironSmall, 2],
  [Items.stamina10, 1],
];
const prize: Amount = [Items.goldenChest, 1];
const chanceOfRain = 0.08;
const keptRecords = 20;

const row = (lord: Lord) => lord.tables.row('activity_travel', 1) ?? refuse(Reason.unknown);

/** What lies on a cell. */
function cellOf({ scale, first }: Journey, pos: number): TravelCell {
  // The last cell comes first here because its prize stands outside the cycle of gifts, though
  // `scale` multiplies it too.
  if (pos === last) return { pos, id: 0, reward: [{ k: prize[0], v: prize[1] * scale }] };
  const [id, move] = signs[pos] ?? [0, 0];
  const [k = 0, v = 0] = gifts[(pos + first) % gifts.length] ?? [];
  return id > 0 ? { pos, id, move } : { pos, id, reward: [{ k, v: v * scale }] };
}
const roadOf = (journey: Journey) => Array.from({ length: last + 1 }, (_, pos) => cellOf(journey, pos));

/** Where he comes to from a sign; nowhere if he stays. */
function ledTo(journey: Journey, { pos, id, move = 0 }: TravelCell, start: number): number | undefined {
  // Kinds 1, 2 and 6 lead to another cell. Kinds 3, 4 and 5 change the journey instead and return
  // nothing, so calling this twice for one throw would apply them twice.
  if (id === 1) return pos + move;
  if (id === 2) return pos - move;
  if (id === 3) journey.factor = move;
  if (id === 4) journey.scale = Math.min(3, journey.scale + 1);
  if (id === 5) journey.first += 3;
  return id === 6 ? start : undefined;
}

/** Moves him, and gives the moves as the client plays them. A second one ends on a gift. */
function walk(journey: Journey, cells: number): TravelCell[] {
  const start = journey.place;
  // A throw too far stops at the end: from 22, five cells lead to 24, not 27.
  const first = cellOf(journey, Math.min(last, start + cells));
  const next = first.id > 0 ? ledTo(journey, first, start) : undefined;
  // The second cell gets id 0, so it isn't played as a sign again.
  const moves = [first, ...(next === undefined ? [] : [{ ...cellOf(journey, next), id: 0 }])];
  const end = moves.at(-1)?.pos ?? start;
  // `end` keeps the real cell for the counts below, while the stored place already begins the next
  // round.
  journey.place = end === last ? 0 : end;
  count(journey, 2, Number(end === last));
  // Adds up distances, backwards ones too: from 5, a throw of 2 reaches 7, whose sign leads back
  // to 6, which makes 2 + 1 = 3 cells.
  count(
    journey,
    3,
    moves.reduce((sum, { pos }, at) => sum + Math.abs(pos - (moves[at - 1]?.pos ?? start)), 0),
  );
  count(journey, 4, Number(first.id > 0));
  return moves;
}

function count({ counts }: Journey, kind: number, amount: number): void {
  counts[kind] = (counts[kind] ?? 0) + amount;
}

export const travelCountry: EventModule<Journey> = eventModule({
  event: {
    id: ActivityIds.TRAVEL_COUNTRY,
    remains: () => true,
    // Ids become strings here because the request compares them as strings.
    claims: (lord) => ({
      TRAVEL_TARGET_REQ: partsOf(row(lord).mission).map(({ numbers: [id] }) => ({ id: String(id) })),
    }),
    ended(lord) {
      sendPrize(lord, travelCountry, RankIds.TravelCountryRank, row(lord).reward, LetterFor.lords);
    },
    conf: (lord): TravelBody => ({ nowPos: lord.of(travelCountry).place, records: lord.of(travelCountry).records }),
    live(lord): TravelBody {
      const journey = lord.of(travelCountry);
      const { free: freeTimes, counts: target, claimed: targetClaim } = journey;
      return { freeTimes, target, targetClaim, roadMap: roadOf(journey) };
    },
  },

  state: (lord): Journey => ({
    free: 0,
    place: 0,
    rain: 0,
    factor: 1,
    scale: 1,
    first: 0,
    claimed: {},
    records: {},
    counts: headStart(lord, travelCountry, 1, 1) ? { 1: 12, 2: 1, 3: 44, 4: 4 } : {},
  }),

  requests: handlers({
    TRAVEL_REQ(lord) {
      const journey = lord.of(travelCountry);
      const { freetimes, spend, extra } = row(lord);
      // Free throws go first; the row's price is taken once they are used up.
      if (journey.free < freetimes) journey.free += 1;
      else lord.pay(spend);
      // Given for the throw itself, and counted as one, whether or not it rains.
      const ob = lord.gain(pairs(extra));
      count(journey, 1, 1);
      // A chance from 0 up to but not including 1 gives 1 to 6: 0.5 gives 1 + 3 = 4.
      const dice = 1 + Math.floor(lord.realm.chance() * 6);
      const { place: nowPos } = journey;
      if (lord.realm.chance() < chanceOfRain) {
        journey.rain += 1;
        // The first rain in a row sends 0, the second 1. Returning here leaves `factor` untouched,
        // so a doubled throw waits for dry weather.
        return answer(lord, travelCountry, { dice, result: [], stunTimes: journey.rain - 1, nowPos, ob });
      }
      journey.rain = 0;
      const { factor } = journey;
      // Reset before `walk`, which may set a new factor for the next throw; resetting afterwards
      // would wipe it out. A 3 with factor 2 moves 6 cells.
      journey.factor = 1;
      const result = walk(journey, dice * factor);
      // Cells with signs carry no reward, hence the empty default.
      const won = result.flatMap(({ reward = [] }) => lord.gain(amountsOf(reward)));
      return answer(lord, travelCountry, { dice, result, nowPos: journey.place, ...keep(journey, won), ob });
    },

    TRAVEL_TARGET_REQ(lord, { id }) {
      const { counts, claimed } = lord.of(travelCountry);
      const goal = partsOf(row(lord).mission).find(({ numbers }) => String(numbers[0]) === id);
      if (!goal) return refuse(Reason.unknown);
      // A goal lists its id, the kind of count and the amount needed, in this order.
      const [, kind = 0, value = 0] = goal.numbers;
      if (claimed[id]) refuse(Reason.alreadyClaimed);
      if ((counts[kind] ?? 0) < value) refuse(Reason.notReached);
      claimed[id] = true;
      return answer(lord, travelCountry, { ob: lord.gain(amountsOf(goal.rewards)) });
    },
  }),

  newDay: (lord) => assign(lord.of(travelCountry), { free: 0 }),
});

/** Notes what a throw has won, and gives the note. */
function keep({ records }: Journey, won: Reward[]): Pick<TravelBody, 'records'> {
  if (won.length === 0) return {};
  const moment = String(clock.date());
  records[moment] = won;
  // Relies on the keys standing oldest first: with 21 records the slice holds the first one, with
  // 20 or fewer it is empty.
  for (const old of Object.keys(records).slice(0, -keptRecords)) delete records[old];
  return { records: { [moment]: won } };
}

// Ranks by cells walked, the third kind of count.
rankIn(travelCountry, RankIds.TravelCountryRank, (lord) => lord.of(travelCountry).counts[3] ?? 0);
