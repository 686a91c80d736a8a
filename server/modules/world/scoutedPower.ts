import { type Positions, pairsText, placeOf } from '#modules/fight/embattle/data/lineUps.ts';
import { powerOfBeaten } from '#modules/fight/fight/MatchRules.ts';
import { BattleArrayType } from '#modules/hero/hero/HeroConst.ts';
import type { Lord } from '../../core/Lord.ts';
import { openPlaces, placesFor } from '../avatar/unlocks.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { scaled } from '../fight/battle/raised.ts';
import type { Hero } from '../hero/Hero.ts';
import { heroes, heroOf, sheetOf, strongest } from '../hero/heroes.ts';
import { soldiersOf } from './armies/troops.ts';

/** Fights by which is found how strong an army of the reader has to be. */
const trials = 16;
/** In these fights, the share of his soldiers that is left to the reader is greater than the foe's by so much, on average. */
const ahead = 0.25;
/** How many per cent of the soldiers that difference grows with each per cent of power, about. */
const steepness = 3;
/** With so many times less power than it takes, heroes lose nearly every time. */
const hopeless = 1.2;
/** In powers of the foe: with how much the reader begins, and the limits of what is named. */
const [usual, least, most] = [1.2, 1, 2];

const mean = (all: readonly number[]): number => all.reduce((sum, each) => sum + each, 0) / all.length;

/** Puts heroes on the places that the line-up leaves: the first `among` them that fit. */
function filled(lord: Lord, line: Positions, among: readonly Hero[]): Positions {
  const all: Record<number, number> = { ...line };
  for (const { id } of among) {
    const free = placesFor(lord, id).find((place) => !all[place]);
    if (free && !placeOf(all, id)) all[free] = id;
  }
  return all;
}

/** In whole points of each hero, as the formation adds them up. */
const powerOf = (lord: Lord, line: Positions): number =>
  Object.values(line).reduce((sum, id) => sum + Math.floor(sheetOf(lord, heroOf(lord, id)).score), 0);

/** Whom the lord would send, wherever they are now: his saved line-up without gaps, or stronger heroes if it was for a mine. */
function firstArmy(lord: Lord): Positions {
  const saved = lord.of(heroes).lineUps.get(BattleArrayType.common)?.hids.split(',') ?? [];
  const heroAt = (place: number) => Number.parseInt(saved[place - 1] ?? '', 10);
  const kept = openPlaces(lord).filter((place) => lord.count(heroAt(place)) > 0);
  const line = filled(lord, Object.fromEntries(kept.map((place) => [place, heroAt(place)])), strongest(lord));
  const best = filled(lord, {}, strongest(lord));
  return powerOf(lord, line) < powerOf(lord, best) ? best : line;
}

/** One of his last heroes, then those that he would send after the first one, the weakest first. None leaves a place empty. */
function otherArmies(lord: Lord, first: Positions): Positions[] {
  const isFull = (line: Positions) => Object.keys(line).length === openPlaces(lord).length;
  const all = strongest(lord);
  const armies = [first];
  while (isFull(armies[0])) {
    const left = all.filter(({ id }) => !armies.some((army) => placeOf(army, id)));
    armies.unshift(filled(lord, {}, left));
  }
  return [filled(lord, {}, all.toReversed()), ...armies.slice(0, -1)].filter(isFull);
}

/**
 * With how much power these heroes would beat the foe nearly every time: they fight him, made as strong as it takes. The search
 * begins at `expected`. The seeds are always the same, and so is what two scouts say.
 */
function powerToBeat(lord: Lord, foe: Army, line: Positions, expected: number): number {
  const army = lordArmy(lord, pairsText(line));
  const power = powerOf(lord, line);
  const found: number[] = [];
  let tried = expected;
  for (let seed = 1; seed <= trials; seed++) {
    const { attacker, defender } = fight(lord.realm, scaled(army, tried / power), foe, { seed });
    const margin = attacker.left / attacker.troops - defender.left / defender.troops;
    const enough = tried * Math.exp((ahead - margin) / steepness);
    // The first fight only leads near it.
    if (seed > 1) found.push(enough);
    tried = found.length > 0 ? mean(found) : enough;
  }
  // The more the luck of a single fight decides, the more power it takes to win in spite of it.
  return tried + Math.sqrt(mean(found.map((enough) => (enough - tried) ** 2)));
}

/**
 * With how much power the reader's armies beat the foe nearly every time: as much as the first one needs, or more, where others
 * that have as much would lose. Then it is no more than the weakest army has that beats him.
 */
function powerNeeded(lord: Lord, foe: Army, first: Positions, expected: number): number {
  const power = powerOf(lord, first);
  const usually = powerToBeat(lord, foe, first, expected);
  if (power <= usually) return usually;

  let needed = usually;
  for (const line of otherArmies(lord, first)) {
    const his = powerOf(lord, line);
    if (his * hopeless < needed) continue;
    const enough = powerToBeat(lord, foe, line, needed);
    needed = Math.max(needed, enough);
    if (enough <= his) return Math.max(usually, Math.min(needed, his));
  }
  return Math.min(needed, power);
}

/**
 * The power that a scout names of another lord's army whose heroes add up to `own`: with it, what the reader's formation says of
 * both is true.
 */
export function scoutedPower(lord: Lord, foe: Army, own: number): number {
  const first = firstArmy(lord);
  if (Object.keys(first).length === 0 || soldiersOf(foe) === 0) return own;
  const needed = powerNeeded(lord, foe, first, usual * own);
  const named = powerOfBeaten(lord.tables.rows('fight_scoreregion'), needed);
  return Math.min(most * own, Math.max(least * own, named));
}
