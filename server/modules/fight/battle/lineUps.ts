import { AttrIds } from '#framework/ids/AttrIds.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import { heroPower } from '#resource/tables/src/economy.ts';
import { heroAsEnemy } from '#resource/tables/src/ids/monsters.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { pairs, type Tables } from '../../../core/Tables.ts';
import type { Army, Combatant } from './Army.ts';
import { monster } from './monsters.ts';

/** `position:hero;position:hero`. Refuses one that is empty, or names a position or a hero that can't be. */
export function readLineUp(hids: string): Map<number, number> {
  const named = pairs(hids);
  const lineUp = new Map(named);
  const isPosition = (pos: number) => Number.isInteger(pos) && pos >= 1 && pos <= FightConfig.matrixMax;
  if (named.length === 0 || lineUp.size < named.length || ![...lineUp.keys()].every(isPosition)) refuse(Reason.unknown);
  return lineUp;
}

/** The same for heroes who stand in an army. */
export const formationOf = ({ units }: Pick<Army, 'units'>): string =>
  units.map(({ pos, hid }) => `${pos}:${hid}`).join(';');

/** A hero who belongs to no lord, as strong as a well-kept one of that level; or a monster. */
function outOfTables(tables: Tables, hid: number, pos: number, level: number): Combatant {
  if (tables.row('hero_base', hid)) return { ...monster(tables, heroAsEnemy(hid), pos, level), hid, npc: 0 };
  return tables.row('npc_base', hid) ? monster(tables, hid, pos, level) : refuse(Reason.unknown);
}

/** The part of its power that a unit has with its soldiers, as it strikes in a fight (`vigour`): with a quarter of them half. */
export const mannedPower = (power: number, { trp, attributes }: Combatant): number =>
  power * Math.sqrt(Math.min(1, trp / Math.max(1, Math.floor(attributes[AttrIds.TROOPS] ?? trp))));

/** What the client is told of the power of a made-up army: by the levels of its heroes, with the soldiers that it has. */
export const powerOfMadeUp = ({ units }: Army): number =>
  Math.round(units.reduce((sum, unit) => sum + mannedPower(heroPower(unit.lvl ?? 1), unit), 0));

/** The army of a lord whom the server makes up: an opponent in the arena, a neighbour on the map. */
export function madeUpArmy(tables: Tables, hids: string, level: number, lord?: Partial<Omit<Army, 'units'>>): Army {
  const units = [...readLineUp(hids)].map(([pos, hid]) => outOfTables(tables, hid, pos, level));
  const [{ hid, npc }] = units;
  const table = npc ? 'npc_base' : 'hero_info';
  return { name: tables.text(table, hid, 'name'), head: tables.text(table, hid, 'icon'), level, ...lord, units };
}
