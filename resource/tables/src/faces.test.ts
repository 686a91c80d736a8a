import { expect, test } from 'vitest';
import { loadTables } from '../load.ts';
import { heroes } from './ids/index.ts';

const { npc_groups: armies = {}, npc_base: enemies = {}, arena_npc: arena = {} } = await loadTables();
/** Lords send their heroes, and don’t fight themselves. */
const ofLords = new Set(Object.values(arena).flatMap(({ monsters }) => String(monsters).split(';')));
/** Under these numbers heroes stand at the lord’s side. */
const friends = new Set(heroes.map(({ id }) => String(id)));

test('an army has the face of somebody who fights in it', () => {
  const strange = Object.values(armies).filter(({ id, icon, monsterids }) => {
    const men = String(monsterids).split(';');
    return !ofLords.has(String(id)) && !men.some((man) => friends.has(man) || enemies[man]?.icon === icon);
  });
  expect(strange.map(({ id, name, icon }) => `${id} ${name}: ${icon}`)).toEqual([]);
});
