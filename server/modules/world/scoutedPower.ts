import { kindsAt, type Positions, pairsText, placeOf, positions } from '#modules/fight/embattle/data/lineUps.ts';
import { powerOfBeaten } from '#modules/fight/fight/MatchRules.ts';
import { BattleArrayType } from '#modules/hero/hero/HeroConst.ts';
import type { Lord } from '../../core/Lord.ts';
import { openPlaces } from '../avatar/unlocks.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { scaled } from '../fight/battle/raised.ts';
import { heroes, heroOf, sheetOf, strongest } from '../hero/heroes.ts';
import { soldiersOf } from './armies/troops.ts';

/** Fights by which the power of another lord's army is found. */
const trials = 8;
/** By how much a greater share of his soldiers is left to the reader than to the foe, where he wins nearly every time. */
const sure = 0.5;
/** By how much that changes with each per cent of power, about. */
const steepness = 3;
/** In powers of the foe: with how much the reader begins, and the limits of what is named. */
const [usual, least, most] = [1.35, 1, 2];

/** Whom the lord would send, wherever they are now: his saved line-up, and the strongest on the places that it leaves. */
function lineUpOf(lord: Lord): Positions {
  const saved = lord.of(heroes).lineUps.get(BattleArrayType.common)?.hids.split(',') ?? [];
  const open = openPlaces(lord);
  const line: Record<number, number> = {};
  for (const place of positions) {
    const hero = Number.parseInt(saved[place - 1] ?? '', 10);
    if (open.includes(place) && lord.count(hero) > 0) line[place] = hero;
  }
  for (const { id } of strongest(lord)) {
    const kind = lord.tables.number('hero_info', id, 'kind');
    const free = open.find((place) => !line[place] && kindsAt(place).some((fitting) => fitting === kind));
    if (free && !placeOf(line, id)) line[free] = id;
  }
  return line;
}

/**
 * The power that a scout names of another lord's army whose heroes add up to `own`: with it, what the reader's formation says of
 * both is true. His heroes fight the army, made as strong as they have to be to beat it nearly every time. The seeds are always
 * the same, and so is what two scouts say.
 */
export function scoutedPower(lord: Lord, foe: Army, own: number): number {
  const line = lineUpOf(lord);
  const heroes = Object.values(line);
  if (heroes.length === 0 || soldiersOf(foe) === 0) return own;
  const army = lordArmy(lord, pairsText(line));
  const power = heroes.reduce((sum, id) => sum + sheetOf(lord, heroOf(lord, id)).score, 0);
  let needed = usual * own;
  for (let seed = 1; seed <= trials; seed++) {
    const { attacker, defender } = fight(lord.realm, scaled(army, needed / power), foe, { seed });
    const margin = attacker.left / attacker.troops - defender.left / defender.troops;
    needed *= Math.exp((sure - margin) / (steepness * seed));
  }
  const named = powerOfBeaten(lord.tables.rows('fight_scoreregion'), needed);
  return Math.min(most * own, Math.max(least * own, named));
}
