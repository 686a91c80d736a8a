import { expect, test } from 'vitest';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { FightInfluence } from '#modules/fight/fight/FightConst.ts';
import type { ReportAct } from '#modules/fight/fight/messages.ts';
import { loadTables } from '#resource/tables/load.ts';
import { heroId } from '#resource/tables/src/ids/index.ts';
import { chanceFrom } from '../../../core/drops.ts';
import { Tables } from '../../../core/Tables.ts';
import { strike } from './blows.ts';
import { Field } from './Field.ts';
import { Fighter } from './Fighter.ts';
import { fight } from './fight.ts';
import { madeUpArmy } from './lineUps.ts';

const tables = new Tables(await loadTables());

/** How many of a thousand blows among equals are marked so, if gear adds these shares. */
function marked(mark: keyof ReportAct, ofCaster: Record<number, number>, ofTarget: Record<number, number>): number {
  const [unit] = madeUpArmy(tables, `1:${heroId('liuBei')}`, 40).units;
  const field = new Field(tables, chanceFrom(1));
  const caster = new Fighter(tables, { ...unit, lifts: ofCaster }, FightInfluence.LD);
  const target = new Fighter(tables, { ...unit, lifts: ofTarget }, FightInfluence.RU);
  const [plain] = caster.skills[0].parts;
  for (let blow = 0; blow < 1000; blow++) {
    target.hp = unit.trp;
    strike(field, caster, target, plain);
  }
  return field.acts.filter((act) => act[mark]).length;
}

test.each<[mark: keyof ReportAct, more: number, fewer: number, isOfCaster: boolean]>([
  ['crt', AttrIds.VIOLENT, AttrIds.TENACITY, true],
  ['dod', AttrIds.DUCK, AttrIds.HITRATE, false],
  ['bok', AttrIds.PARRY, AttrIds.SUNDER, false],
])('"%s": 0.15 of gear means 15 more in a hundred, of the other’s gear 15 fewer', (mark, more, fewer, isOfCaster) => {
  const times = (own: number, others: number) => {
    const [ours, theirs] = [{ [more]: own }, { [fewer]: others }];
    return isOfCaster ? marked(mark, ours, theirs) : marked(mark, theirs, ours);
  };
  const usual = times(0, 0);
  expect(Math.abs(times(0.15, 0) - usual - 150)).toBeLessThan(35);
  expect(Math.abs(times(0.3, 0.15) - usual - 150)).toBeLessThan(35);
});

test('nobody dodges every blow by many small shares, only by a whole one', () => {
  const misses = (dodge: number) => marked('dod', {}, { [AttrIds.DUCK]: dodge });
  expect(Math.abs(misses(0.99) - 800)).toBeLessThan(35);
  expect(misses(1)).toBe(1000);
});

test('rage of a skill that always holds is there from the beginning', () => {
  const army = madeUpArmy(tables, `1:${heroId('liuBei')};4:${heroId('zhugeLiang')};5:${heroId('caiYan')}`, 40);
  const { acts = [] } = fight({ tables, chance: chanceFrom(1) }, army, army).report;
  const atFirst = new Map(acts.filter(({ t, n }) => t === 0 && n).map(({ p, n }) => [p, n]));
  expect([...atFirst]).toEqual([1, 4, 5, 7, 10, 11].map((slot) => [slot, 9]));
});
