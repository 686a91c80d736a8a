import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Realm } from '../../../core/Realm.ts';
import { type Amount, sumOf } from '../../../core/Tables.ts';
import type { Army, ArmyOutcome, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { mannedPower } from '../../fight/battle/lineUps.ts';
import { raised } from '../../fight/battle/raised.ts';
import { heroOf, sheetOf } from '../../hero/heroes.ts';

const byKind: readonly number[] = [Resources.infantry, Resources.cavalry, Resources.archers, Resources.strategists];

/** The troops that a hero leads, as an id of the item space. */
export const troopsOfHero = ({ tables }: Lord, hero: number): number =>
  byKind[tables.number('hero_info', hero, 'kind') - 1];

export const troopsIn = (lord: Lord, { units }: Army): Amount[] =>
  sumOf(units.map(({ hid, trp }) => [troopsOfHero(lord, hid), trp]));

export const soldiersOf = ({ units }: Army): number => units.reduce((sum, { trp }) => sum + trp, 0);

/** The power of an army of the lord, with the soldiers that it has. */
export const powerOfOwn = (lord: Lord, { units }: Army): number =>
  Math.floor(units.reduce((sum, unit) => sum + mannedPower(sheetOf(lord, heroOf(lord, unit.hid)).score, unit), 0));

export const lossesIn = (lord: Lord, { units }: ArmyOutcome): Amount[] =>
  sumOf(units.map(({ hid, lost }) => [troopsOfHero(lord, hid), lost]));

/** Points of power. Troops that are away count like those at home: the lord has not lost them. */
export const strengthOf = ({ tables }: Lord, troops: readonly Amount[]): number =>
  troops.reduce((sum, [id, count]) => sum + count * tables.number('fight_arms', byKind.indexOf(id) + 1, 'strength'), 0);

export const troopsAtHome = (lord: Lord): Amount[] => byKind.map((id) => [id, lord.count(id)]);

/** The army as it comes out of a battle. */
export const after = (army: Army, { units }: Pick<ArmyOutcome, 'units'>): Army => ({
  ...army,
  units: army.units.map((unit) => ({ ...unit, trp: units.find(({ pos }) => pos === unit.pos)?.left ?? 0 })),
});

/** With which part of his attack a foe strikes each further army, compared with the one before. */
const tired = 0.6;

/**
 * Armies strike one after the other, each at what the one before has left of the foe, until he is beaten. He tires: else many
 * armies would have to be far stronger together than one alone.
 */
export function strikeInTurn(realm: Realm, armies: readonly Army[], foe: Army, ground?: string) {
  const fights: { readonly battle: Outcome; readonly met: Army }[] = [];
  let left = foe;
  for (const [at, army] of armies.entries()) {
    const battle = fight(realm, army, at > 0 ? raised(left, 'attack', tired ** at - 1) : left, { ground });
    fights.push({ battle, met: left });
    left = after(left, battle.defender);
    if (battle.won) break;
  }
  return { fights, left, won: fights.at(-1)?.battle.won ?? false };
}
