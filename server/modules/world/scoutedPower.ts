import { kindsAt, type Positions, pairsText, placeOf } from '#modules/fight/embattle/data/lineUps.ts';
import { powerOfBeaten } from '#modules/fight/fight/MatchRules.ts';
import { BattleArrayType } from '#modules/hero/hero/HeroConst.ts';
import type { Lord } from '../../core/Lord.ts';
import { openPlaces } from '../avatar/unlocks.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { scaled } from '../fight/battle/raised.ts';
import type { Hero } from '../hero/Hero.ts';
import { heroes, heroOf, sheetOf, strongest } from '../hero/heroes.ts';
import { soldiersOf } from './armies/troops.ts';

/** Fights by which is found how strong an army of the reader has to be. */
const trials = 8;
/** By how much a greater share of his soldiers is left to the reader than to the foe, where he wins nearly every time. */
const sure = 0.475;
/** By how much that changes with each per cent of power, about. */
const steepness = 3;
/** In powers of the foe: with how much the reader begins, and the limits of what is named. */
const [usual, least, most] = [1.2, 1, 2];

/** Puts the strongest `among` his heroes on the places that the line-up leaves; they are sorted. */
function filled(lord: Lord, line: Positions, among: readonly Hero[]): Positions {
  const all: Record<number, number> = { ...line };
  for (const { id } of among) {
    const kind = lord.tables.number('hero_info', id, 'kind');
    const free = openPlaces(lord).find((place) => !all[place] && kindsAt(place).some((fitting) => fitting === kind));
    if (free && !placeOf(all, id)) all[free] = id;
  }
  return all;
}

/** Whom the lord would send, wherever they are now: his saved line-up without gaps. */
function firstArmy(lord: Lord): Positions {
  const saved = lord.of(heroes).lineUps.get(BattleArrayType.common)?.hids.split(',') ?? [];
  const heroAt = (place: number) => Number.parseInt(saved[place - 1] ?? '', 10);
  const kept = openPlaces(lord).filter((place) => lord.count(heroAt(place)) > 0);
  return filled(lord, Object.fromEntries(kept.map((place) => [place, heroAt(place)])), strongest(lord));
}

/** In whole points of each hero, as the formation adds them up. */
const powerOf = (lord: Lord, line: Positions): number =>
  Object.values(line).reduce((sum, id) => sum + Math.floor(sheetOf(lord, heroOf(lord, id)).score), 0);

/** About the weakest of his armies that has this power: of heroes who follow each other in strength. */
function weakestArmy(lord: Lord, power: number): Positions | undefined {
  const all = strongest(lord);
  for (let from = all.length - openPlaces(lord).length; from > 0; from--) {
    const line = filled(lord, {}, all.slice(from));
    if (powerOf(lord, line) >= power) return line;
  }
  return undefined;
}

/**
 * With how much power these heroes would beat the foe nearly every time: they fight him, made as strong as it takes. The search
 * begins at `needed`. The seeds are always the same, and so is what two scouts say.
 */
function powerToBeat(lord: Lord, foe: Army, line: Positions, needed: number): number {
  const army = lordArmy(lord, pairsText(line));
  const power = powerOf(lord, line);
  let found = needed;
  // Two whole steps lead near it. The later ones are ever smaller, so that the luck of a single fight counts less and less.
  for (let seed = 1; seed <= trials; seed++) {
    const { attacker, defender } = fight(lord.realm, scaled(army, found / power), foe, { seed });
    const margin = attacker.left / attacker.troops - defender.left / defender.troops;
    found *= Math.exp((sure - margin) / (steepness * Math.max(1, seed - 1)));
  }
  return found;
}

/**
 * The power that a scout names of another lord's army whose heroes add up to `own`: with it, what the reader's formation says of
 * both is true.
 */
export function scoutedPower(lord: Lord, foe: Army, own: number): number {
  const first = firstArmy(lord);
  const power = powerOf(lord, first);
  if (power === 0 || soldiersOf(foe) === 0) return own;
  let needed = powerToBeat(lord, foe, first, usual * own);
  // Whoever would just be called stronger may need more power. The first army stays the stronger one.
  const weakest = power > needed && weakestArmy(lord, needed);
  if (weakest) needed = Math.max(needed, Math.min(power, powerToBeat(lord, foe, weakest, needed)));
  const named = powerOfBeaten(lord.tables.rows('fight_scoreregion'), needed);
  return Math.min(most * own, Math.max(least * own, named));
}
