import { CentralPlainsCamp as Camp } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import { chanceFrom } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import { citizensOf, type Person } from '../../chat/people.ts';

export type Side = typeof Camp.red | typeof Camp.blue;

/** What a lord has done: battles, break-outs, victories, points taken, merit. */
export interface Deeds {
  bats: number;
  bos: number;
  k: number;
  cop: number;
  m: number;
}

/** Victories and merit of those who have fought, by their ids. */
export type Tally = Map<number, Pick<Deeds, 'k' | 'm'>>;

export const meritOfVictory = 600;
/** For each battle, won or lost, and for each time that a point brings its camp a score. */
export const meritOfBattle = 150;
/** Lords of each camp, besides the one who plays. */
const crowd = 8;

/** Lords stand on the side that their id gives them, always the same. */
export const campOf = (id: number): Side => (id % 2 === 1 ? Camp.red : Camp.blue);

/** The made-up lords of a camp: about as strong as the lord who plays. */
export const peersOf = ({ realm, record }: Lord, camp: Side): Person[] =>
  citizensOf(realm)
    .filter(({ id }) => campOf(id) === camp)
    .sort((a, b) => Math.abs(a.level - record.lv) - Math.abs(b.level - record.lv))
    .slice(0, crowd);

/** What came of a battle in which the lord did not fight. */
export function tallyWithout(lord: Lord): Tally {
  const luck = chanceFrom(lord.now);
  const peers = [...peersOf(lord, Camp.red), ...peersOf(lord, Camp.blue)];
  return new Map(
    peers.map(({ id }) => {
      const [k, lost] = [Math.floor(12 * luck()), Math.floor(6 * luck())];
      return [id, { k, m: k * meritOfVictory + (k + lost) * meritOfBattle }];
    }),
  );
}
