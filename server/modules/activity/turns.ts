import type { Reward } from '#framework/net/Messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { DeedName } from '../../core/Deeds.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Situation } from '../../core/situations.ts';
import { type AnyEvent, doneSince, type EventModule, isFirstRun } from './events.ts';
import { amountsOf } from './stages.ts';

/** Turns in the games that he finds when he first comes: who has ruled for longer can play at once. */
const atFirst: Readonly<Record<Situation, number>> = { new: 1, poor: 0, mid: 12, rich: 200 };

/** Turns of a game that spending, topping up or daily quests bring. */
export interface Turns {
  /** Turns with which he began. */
  readonly given: number;
  used: number;
}

export const turnsFor = (lord: Lord, event: AnyEvent): Turns => ({
  given: isFirstRun(lord, event) ? atFirst[lord.situation] : 0,
  used: 0,
});

/** Turns that the lord has left: each time that he has done `each` of a deed brings one. */
export function turnsLeft(lord: Lord, event: EventModule<Turns>, deed: DeedName, each: number): number {
  const { given, used } = lord.of(event);
  return given + Math.floor(doneSince(lord, event, deed) / each) - used;
}

/** Turns left of those that daily quests bring. They can be used until the event leaves. */
export const questTurns = (lord: Lord, event: EventModule<Turns>, quests = 1): number =>
  turnsLeft(lord, event, 'quests', quests);

/** Lotteries are played once or ten times. */
export function checkTimes(times: number): void {
  if (times !== 1 && times !== 10) refuse(Reason.unknown);
}

/** What uses up turns that he has paid for: the `claims` of their game. */
export const lastTurns = (left: number): (1 | 10)[] => [
  ...Array<10>(Math.floor(left / 10)).fill(10),
  ...Array<1>(left % 10).fill(1),
];

export function useTurns(lord: Lord, event: EventModule<Turns>, times: number, deed: DeedName, each: number): void {
  checkTimes(times);
  if (turnsLeft(lord, event, deed, each) < times) refuse(Reason.noTriesLeft);
  lord.of(event).used += times;
}

/** What playing often brings, by the count that it takes. */
export const rewardsByCount = (counts: readonly number[], thing: number, each: number): Record<string, Reward[]> =>
  Object.fromEntries(
    counts.map((count, at) => [
      count,
      [
        { k: Resources.coin, v: 30 * (at + 1) },
        { k: at < 3 ? Items.recruitToken : Items.grandRecruitToken, v: 1 + (at % 3) },
        { k: thing, v: each * (at + 1) },
      ],
    ]),
  );

/** A chest that is there for everybody once a day. */
export interface DailyBox {
  hasOpenedBox: boolean;
}

export function openBox(lord: Lord, state: DailyBox, rewards: readonly Reward[]): Reward[] {
  if (state.hasOpenedBox) refuse(Reason.alreadyClaimed);
  state.hasOpenedBox = true;
  return lord.gain(amountsOf(rewards));
}
