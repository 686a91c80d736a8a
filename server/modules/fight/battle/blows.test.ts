/*
 * Checks the rules of blows against the real tables. Some tests strike directly in a bare `Field`,
 * either a thousand times with seeded luck or with luck that is set draw by draw; others compare
 * might or run whole fights. Those that set the draws depend on the order in which `strike` asks
 * for them.
 */
import { expect, test } from 'vitest';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { FightInfluence } from '#modules/fight/fight/FightConst.ts';
import type { ReportAct } from '#modules/fight/fight/messages.ts';
import { loadTables } from '#resource/tables/load.ts';
import { heroId, skillOf } from '#resource/tables/src/ids/index.ts';
import { chanceFrom } from '../../../core/drops.ts';
import { Tables } from '../../../core/Tables.ts';
import { newHero } from '../../hero/Hero.ts';
import { bareSheet } from '../../hero/sheet.ts';
import type { Combatant } from './Army.ts';
import { mightOf, strike } from './blows.ts';
import { Field } from './Field.ts';
import { Fighter } from './Fighter.ts';
import { fight } from './fight.ts';
import { madeUpArmy } from './lineUps.ts';
import { monster } from './monsters.ts';

const tables = new Tables(await loadTables());

/** How many of a thousand blows among equals are marked so, if gear adds these shares. */
function marked(mark: keyof ReportAct, ofCaster: Record<number, number>, ofTarget: Record<number, number>): number {
  const [unit] = madeUpArmy(tables, `1:${heroId('liuBei')}`, 40).units;
  const field = new Field(tables, chanceFrom(1));
  const caster = new Fighter(tables, { ...unit, lifts: ofCaster }, FightInfluence.LD);
  const target = new Fighter(tables, { ...unit, lifts: ofTarget }, FightInfluence.RU);
  const [plain] = caster.skills[0].parts;
  for (let blow = 0; blow < 1000; blow++) {
    // Full troops before each blow, or the target would fall long before the thousandth.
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
    // A critical blow is the caster's doing, but dodging and blocking are the target's, so for
    // those two the sides change places.
    return isOfCaster ? marked(mark, ours, theirs) : marked(mark, theirs, ours);
  };
  const usual = times(0, 0);
  // Blocks and critical blows are drawn only for what was not dodged, and blocks only for what is
  // not critical. So 0.15 gives about 143 more critical blows and 135 more blocks, not 150; the
  // margin covers this as well as luck.
  expect(Math.abs(times(0.15, 0) - usual - 150)).toBeLessThan(35);
  expect(Math.abs(times(0.3, 0.15) - usual - 150)).toBeLessThan(35);
});

/** The chances that a blow misses, is critical and is blocked if the other side has so many points against each. */
function chances(points: number): number[] {
  const [unit] = madeUpArmy(tables, `1:${heroId('liuBei')}`, 40).units;
  const fighter = (side: FightInfluence, ...counters: number[]) => {
    const added = Object.fromEntries(counters.map((id) => [id, points]));
    return new Fighter(tables, { ...unit, attributes: { ...unit.attributes, ...added } }, side);
  };
  // Aim counters dodging and break block counters blocking, so the caster has them; tenacity
  // counters critical blows, so it goes to the target.
  const caster = fighter(FightInfluence.LD, AttrIds.HITRATE, AttrIds.SUNDER);
  const target = fighter(FightInfluence.RU, AttrIds.TENACITY);
  // The marks stand in the order in which `strike` draws for them, so `turn` is the number of the
  // draw to test. The others get 0.99, which keeps an earlier mark from ending the blow or ruling
  // out a later one.
  return (['dod', 'crt', 'bok'] as const).map((mark, turn) => {
    const isMarked = (luck: number) => {
      let draws = 0;
      const field = new Field(tables, () => (draws++ === turn ? luck : 0.99));
      target.hp = unit.trp;
      strike(field, caster, target, caster.skills[0].parts[0]);
      return field.acts.some((act) => act[mark]);
    };
    // Measures the chance by trying luck from 0 to 0.0599 in steps of 0.0001. A blow is marked
    // while luck is below the chance, so 0.05 marks the 500 values up to 0.0499. The scan could
    // not show a chance above 0.06.
    return Array.from({ length: 600 }, (_, place) => place / 10_000).filter(isMarked).length / 10_000;
  });
}

test('each point of aim, tenacity and break block counts: the first ones whole, later ones less and less', () => {
  const steps = [0, 5, 30, 60, 120, 240].map(chances);
  // Turns the table round: from one row for each number of points to one for each mark.
  for (const [none, few, ...more] of [0, 1, 2].map((mark) => steps.map((step) => step[mark]))) {
    // Five points take away about 0.0099, which leaves 0.0401. That is still above half of the
    // usual 0.05, so they count whole.
    expect([none, few]).toEqual([0.05, expect.closeTo(0.05 - 5 / 505, 3)]);
    // The 0 at the end, with the check for duplicates, demands that even 240 points leave some
    // chance. In `chanceBy`, points worth the whole 0.05 still leave 0.0025 / 0.2 = 0.0125.
    const rarer = [few, ...more, 0];
    expect(rarer.toSorted((a, b) => b - a)).toEqual(rarer);
    expect(new Set(rarer).size).toBe(rarer.length);
  }
});

test('the lower attack counts half as much as the higher one; without gear all strike as hard as the higher one says', () => {
  const [liuBei] = madeUpArmy(tables, `1:${heroId('liuBei')}`, 40).units;
  const might = (id: number, more: number) => {
    const attributes = { ...liuBei.attributes, [id]: liuBei.attributes[id] + more };
    return mightOf(new Fighter(tables, { ...liuBei, attributes }, FightInfluence.LD));
  };
  const gain = (id: number) => might(id, 100) - might(id, 0);
  // Both gains are divided by the same number and have the same vigour, so exactly the half
  // remains. This needs a hero whose physical attack stays the higher one even with 100 more
  // points of the other.
  expect(gain(AttrIds.TACTATK)).toBeCloseTo(gain(AttrIds.PHYATK) / 2);

  const beside = (bare: Combatant) => {
    const fighter = new Fighter(tables, bare, FightInfluence.LD);
    return mightOf(fighter) / Math.max(fighter.own(AttrIds.PHYATK), fighter.own(AttrIds.TACTATK));
  };
  // Monsters bring the ratio of their attacks along as `otherAttack`, so the two cancel out almost
  // exactly.
  for (const { id } of tables.rows('npc_base')) expect(beside(monster(tables, id, 1, 50))).toBeCloseTo(1, 2);
  for (const { id } of tables.rows('hero_base')) {
    const hero = { ...newHero(tables, id), level: 40, quality: 8, star: 4 };
    const attributes = Object.fromEntries(bareSheet(tables, hero).own);
    const unit: Combatant = { pos: 1, hid: hero.id, trp: attributes[AttrIds.TROOPS] ?? 0, attributes, skills: {} };
    // For heroes the ratio is only assumed, 0.4 or 0.6 by kind, hence the wider margin. With
    // attacks of 100 and 50 where 0.6 is assumed, the result is 125 / 1.3, about 96.
    expect(Math.abs(beside(unit) - 1)).toBeLessThan(0.1);
  }
});

test('nobody dodges every blow by many small shares, only by a whole one', () => {
  const misses = (dodge: number) => marked('dod', {}, { [AttrIds.DUCK]: dodge });
  // A share below 1 is held to 0.8, although 0.05 + 0.99 would be more than certain. A share of 1
  // escapes that limit.
  expect(Math.abs(misses(0.99) - 800)).toBeLessThan(35);
  expect(misses(1)).toBe(1000);
});

test('rage of a skill that always holds is there from the beginning', () => {
  const army = madeUpArmy(tables, `1:${heroId('liuBei')};4:${heroId('zhugeLiang')};5:${heroId('caiYan')}`, 40);
  const { acts = [] } = fight({ tables, chance: chanceFrom(1) }, army, army).report;
  // The clock moves before anybody acts, so what is recorded at 0 comes from the preparation.
  const atFirst = new Map(acts.filter(({ t, n }) => t === 0 && n).map(({ p, n }) => [p, n]));
  // The same army stands on both sides; the defender's slots are the attacker's plus 6.
  expect([...atFirst]).toEqual([1, 4, 5, 7, 10, 11].map((slot) => [slot, 10]));
});

test('each level of the skill with which Cao Cao gives rage changes some battles', () => {
  const plums = skillOf(heroId('caoCao'), 3);
  const line = (['caoCao', 'zhangLiao', 'zhangFei', 'simaYi', 'caiYan', 'huangZhong'] as const).map(heroId);
  const foe = madeUpArmy(tables, line.map((hid, at) => `${at + 1}:${hid}`).join(';'), 40);
  const endOf = (level: number, seed: number) => {
    // Only the attacker's Cao Cao gets the level under test, so that the two sides differ in
    // nothing else.
    const units = foe.units.map((unit) =>
      plums in unit.skills ? { ...unit, skills: { ...unit.skills, [plums]: level } } : unit,
    );
    const { attacker, defender } = fight({ tables, chance: chanceFrom(1) }, { ...foe, units }, foe, { seed });
    return attacker.left - defender.left;
  };
  // One seed of fifty with another difference in troops left is enough, since a small change of
  // rage need not alter each battle.
  const changes = (level: number) =>
    Array.from({ length: 50 }, (_, seed) => seed).some((seed) => endOf(level, seed) !== endOf(level - 1, seed));
  expect([2, 3, 4, 5, 6, 7, 8, 9, 10].filter(changes)).toHaveLength(9);
});
