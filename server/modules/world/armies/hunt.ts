import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { drawDrop } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { type Amount, sumOf } from '../../../core/Tables.ts';
import { findsOf } from '../../activity/events.ts';
import type { Outcome } from '../../fight/battle/Army.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import type { Place } from '../land/Place.ts';
import { driveAway } from '../places.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import { type Errand, refund } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import { loseHeroByChance } from './fallen.ts';

export type PreyTable = TableWith<'name' | 'level' | 'group' | 'dropid'>;

/** Rebels, or others whom one army beats. `loot` adds a drop of their row to its spoils. */
interface Prey extends Pick<Errand, 'target' | 'check' | 'isRepeatable'>, Partial<Pick<Errand, 'cost'>> {
  readonly table: PreyTable;
  won(army: FieldArmy, victories: number, loot: (column: 'dropid' | 'firstreward') => void): void;
  beaten?(army: FieldArmy): void;
}

/** One of each thing that the row of a foe promises. */
export const finds = (lord: Lord, table: TableWith<'show'>, { dot }: Place): Amount[] =>
  lord.tables
    .text(table, dot.tid ?? 0, 'show')
    .split(';')
    .map((id) => [Number(id), 1]);

/** Rebels are beaten level by level, also those of events. */
export const byLevel =
  (table: TableWith<'level'>): NonNullable<Errand['check']> =>
  (lord, { dot }) => {
    if (lord.tables.number(table, dot.tid ?? 0, 'level') > worldOf(lord).beaten + 1) refuse(Reason.notReached);
  };

/** Against a kind of foes, once or ten times in a row. */
export const huntOf = ({ won, beaten, cost = 'singleMonsterCost', ...prey }: Prey): Errand => ({
  ...prey,
  cost,

  arrive(army) {
    const { lord, target, order } = army;
    const { tid = 0 } = target.dot;
    const column = (name: 'group' | 'dropid' | 'firstreward') => lord.tables.number(prey.table, tid, name);
    const loot = (drop: 'dropid' | 'firstreward') =>
      army.spoils.push(...drawDrop(lord.tables, column(drop), lord.realm.chance));
    const foe = monsterArmy(lord.tables, column('group'));
    const times = order.kn ?? 1;

    const battles: Outcome[] = [];
    while (battles.length < times && battles.at(-1)?.won !== false) battles.push(army.attack(foe));
    const victories = battles.filter((battle) => battle.won).length;
    for (let left = victories; left > 0; left--) loot('dropid');
    army.marchShown.showFight(target.dot);
    if (victories > 0) won(army, victories, loot);
    // A defeat ends the row, and what its other fights cost was not used.
    if (battles.length < times) lord.gain(refund(lord, army.fee, times - battles.length));
    const gained = sumOf(army.spoils).map(([k, v]) => ({ k, v }));
    fileReport(lord, { kind: 'attack', dot: target.dot, foe, battles, gained });
    if (victories < battles.length) beaten?.(army);
    army.goHome();
  },
});

/** Notes the victory over foes of that row, and tells whether it is the first one. Each kind has ids of its own. */
export function noteVictory(lord: Lord, row: number): boolean {
  const { firstKills } = worldOf(lord);
  if (firstKills.includes(row)) return false;
  firstKills.push(row);
  return true;
}

export function tellVictories(lord: Lord): void {
  const { beaten, firstKills } = worldOf(lord);
  lord.push('MAX_REBELLV_PUSH', { ml: beaten, ifks: firstKills });
}

/** Every victory over rebels lets the lord attack the next level, also one over those of an event. */
export function countRebels({ lord, spoils }: FieldArmy, place: Place, table: TableWith<'level'>, victories = 1): void {
  const world = worldOf(lord);
  const level = lord.tables.number(table, place.dot.tid ?? 0, 'level');
  for (let left = victories; left > 0; left--) spoils.push(...findsOf(lord));
  world.beaten = Math.max(world.beaten, level);
  lord.did('rebels', victories, level);
  driveAway(lord, place);
  tellVictories(lord);
}

export const hunt = huntOf({
  target: ViewDotType.rebel,
  table: 'world_rebel',
  isRepeatable: true,
  check: byLevel('world_rebel'),
  beaten: loseHeroByChance,

  won(army, victories, loot) {
    if (noteVictory(army.lord, army.target.dot.tid ?? 0)) loot('firstreward');
    countRebels(army, army.target, 'world_rebel', victories);
  },
});
