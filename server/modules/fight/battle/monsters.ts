/*
 * Turns rows of the tables into armies of monsters. `monsterArmy` keeps the armies it has read and
 * hands the same object out again, so callers must copy its units to change them. On the first
 * request `readArmy` matches monsters and wings with their places and has `monster` work out each
 * unit.
 */
import { attributeOfFigure, figureNames } from '#modules/hero/monsters/rows.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { once } from '../../../core/once.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import type { Tables } from '../../../core/Tables.ts';
import type { Army, Combatant } from './Army.ts';

/** A monster of a level. A group adds its own figures to the monster's, and gives it stars and skill levels. */
export function monster(tables: Tables, hid: number, pos: number, lvl: number, group = 0): Combatant {
  const ofGroup = (column: Column<'npc_groups'>) => tables.number('npc_groups', group, column);
  // The group's figure is added after the level has multiplied the monster's own: a base of 200, a
  // ratio of 1.5 and 50 from the group make 350.
  const figure = (column: Column<'npc_ratio'>) =>
    ofGroup(column) + tables.number('npc_base', hid, column) * tables.number('npc_ratio', lvl, column);
  const skills = tables.text('npc_base', hid, 'baseskill').split(';');
  return {
    pos,
    hid,
    npc: 1,
    lvl,
    trp: Math.floor(figure('troop')),
    ...(group && { star: ofGroup('npcstar'), qua: ofGroup('npcquality') }),
    otherAttack: 0.6,
    attributes: Object.fromEntries(figureNames.map((column) => [attributeOfFigure[column], figure(column)])),
    skills: Object.fromEntries(skills.map((id) => [id, ofGroup('skilllv') || 1])),
  };
}

const armiesOf = once((_tables: Tables) => new Map<number, Army>());

/** A row of `npc_groups`. For one that has fought before, map its `units` to their `trp` that is left. */
export function monsterArmy(tables: Tables, group: number): Army {
  const known = armiesOf(tables);
  const army = known.get(group) ?? readArmy(tables, group);
  known.set(group, army);
  return army;
}

function readArmy(tables: Tables, group: number): Army {
  // This comes before the army is stored, so an unknown group leaves nothing behind in the map.
  if (!tables.row('npc_groups', group)) refuse(Reason.unknown);
  const cell = (column: Column<'npc_groups'>) => tables.text('npc_groups', group, column);
  // Ids belong to the taken places in order, not to place numbers: if places 1 and 3 are marked 1
  // and place 2 is marked 0, the ids 7 and 8 go to 1 and 3. An id of 0 or a missing one leaves its
  // place empty.
  const placed = (ids: Column<'npc_groups'>, places: Column<'npc_groups'>) => {
    const taken = tables.pairs('npc_groups', group, places).filter(([, isTaken]) => isTaken === 1);
    const given = cell(ids).split(';').map(Number);
    return new Map(taken.flatMap(([pos], at) => (given[at] > 0 ? [[pos, given[at]]] : [])));
  };
  const wings = placed('featherids', 'featherposition');
  const units = [...placed('monsterids', 'position')].map(([pos, hid]) => ({
    ...monster(tables, hid, pos, Number(cell('npclevel')), group),
    ...(wings.has(pos) && { addon: { fea: wings.get(pos) } }),
  }));
  return { group, name: cell('name'), head: cell('icon'), units };
}
