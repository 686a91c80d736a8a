import type { DeedName } from '../../core/Deeds.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Situation } from '../../core/situations.ts';
import { type AnyEvent, doneSince, type EventModule } from './events.ts';

/** Turns with which a game begins: who has ruled for longer can play at once. */
const atFirst: Readonly<Record<Situation, number>> = { new: 1, poor: 0, mid: 12, rich: 200 };

export const firstTurns = ({ situation }: Lord): number => atFirst[situation];

/** Turns that daily quests have brought since the start; `quests` of them are needed for one. */
export const turnsEarned = (lord: Lord, event: AnyEvent, quests = 1): number =>
  Math.floor(doneSince(lord, event, 'quests') / quests);

/** Turns of a lottery that spending or topping up brings. */
export interface Turns {
  /** Those with which he began. */
  readonly given: number;
  used: number;
}

export const turnsFor = (lord: Lord): Turns => ({ given: firstTurns(lord), used: 0 });

/** So much of a deed brings a turn. */
export function turnsLeft(lord: Lord, event: EventModule<Turns>, deed: DeedName, each: number): number {
  const { given, used } = lord.of(event);
  return given + Math.floor(doneSince(lord, event, deed) / each) - used;
}

/** Lotteries are played once or ten times. */
export function checkTimes(times: number): void {
  if (times !== 1 && times !== 10) refuse(Reason.unknown);
}

export function useTurns(lord: Lord, event: EventModule<Turns>, times: number, deed: DeedName, each: number): void {
  checkTimes(times);
  if (turnsLeft(lord, event, deed, each) < times) refuse(Reason.noTriesLeft);
  lord.of(event).used += times;
}
