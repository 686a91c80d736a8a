import { expect, test } from 'vitest';
import { ItemEffect } from '../ids/kinds.ts';
import { Screens } from '../ids/screens.ts';
import { join } from './collect.ts';
import { costs, drop, item, optional, table, whole, words } from './index.ts';
import { tellPlaces } from './places.ts';

const things = table('item_base', { id: whole, name: words, get: optional(words) });
const rewards = table('drop_base', { id: whole, id1: item });
const stages = table('challenge_base', { id: whole, drop });
const chapters = table('dragon_chapter', { id: whole, starreward: drop });
const wares = table('production_shop', { id: whole, shopnum: costs, cost: costs });

test('a thing names the places that give it, those last that give it but once, and a price that no place gives is refused', () => {
  const [ink, brush, ring] = [32_131, 32_132, 32_133];
  const { tables } = join([
    {
      file: 'tables/src/tables/a.ts',
      rows: things([
        { id: ink, name: 'Ink' },
        { id: brush, name: 'Brush' },
        { id: ring, name: 'Ring', get: 'A wedding' },
      ]),
    },
    { file: 'tables/src/tables/a.ts', rows: rewards([{ id: 1, id1: ink }]) },
    { file: 'tables/src/tables/a.ts', rows: stages([{ id: 1, drop: 1 }]) },
    { file: 'tables/src/tables/a.ts', rows: chapters([{ id: 1, starreward: 1 }]) },
    {
      file: 'tables/src/tables/b.ts',
      rows: wares([
        { id: 1, shopnum: [[ink, 1]], cost: [[brush, 1]] },
        { id: 2, shopnum: [[ring, 1]], cost: [[ink, 1]] },
      ]),
    },
  ]);
  expect(tellPlaces(tables)).toEqual([
    { file: 'tables/src/tables/b.ts', fault: `b production_shop 1 cost: ${brush} is found nowhere` },
  ]);
  expect([...(tables.get('item_base')?.values() ?? [])].map(({ cells }) => [cells.get, cells.linked])).toEqual([
    ['The Workshop, the Blood War, the campaign', '2:41;2:49;2:7'],
    [undefined, undefined],
    ['A wedding', '2:41'],
  ]);
});

test('shards of a hero also name the shops that sell them, behind their stages', () => {
  const shardsOf = table('item_base', { id: whole, name: words, effecttype: whole, linked: words });
  const guanYu = 31_005;
  const shop = table('league_shop', { id: whole, item });
  const expedition = table('expedite_outpost', { id: whole, drop: item });
  const shards = { id: guanYu, name: 'Guan Yu Shards', effecttype: ItemEffect.shard, linked: '1:30102;2:38' };
  const file = 'tables/src/tables/a.ts';
  const { tables } = join([
    { file, rows: shardsOf([shards]) },
    { file, rows: shop([{ id: 1, item: guanYu }]) },
    { file, rows: expedition([{ id: 1, drop: guanYu }]) },
  ]);
  tellPlaces(tables);
  expect(tables.get('item_base')?.get(String(guanYu))?.cells.linked).toBe(`1:30102;2:38;2:${Screens.LeagueShop}`);
});
