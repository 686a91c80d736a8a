import type { Lord } from '../../core/Lord.ts';
import type { Situation } from '../../core/situations.ts';
import { type AnyEvent, doneSince } from './events.ts';

/** Turns with which a game begins: who has ruled for longer can play at once. */
const atFirst: Readonly<Record<Situation, number>> = { new: 1, poor: 0, mid: 12, rich: 200 };

export const firstTurns = ({ situation }: Lord): number => atFirst[situation];

/** Turns that daily quests have brought since the start; `quests` of them are needed for one. */
export const turnsEarned = (lord: Lord, event: AnyEvent, quests = 1): number =>
  Math.floor(doneSince(lord, event, 'quests') / quests);
