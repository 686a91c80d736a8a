/*
 * Checks the rules of a fight on small pieces, without opening the scene: how an act names its
 * targets, borders between numbers, where units walk, and when keyframes and shakes happen. The
 * tables are loaded once before the first test, with a skill 1 that has the parts 11 and 12. The
 * walking tests place units by hand and compare angles and distances; those on time pass
 * milliseconds to `update` themselves, so no real clock is involved.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { Fill } from '#engine/display/Fill.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import { tablesWith } from '#tests/support/tables.ts';
import { FightAction } from './effects/FightAction.ts';
import { FightConfig } from './FightConfig.ts';
import { FightAct, FightDir, FightInfluence } from './FightConst.ts';
import { FightUtils } from './FightUtils.ts';
import { Armies } from './field/Armies.ts';
import type { Walker } from './field/FightRelate.ts';
import { directionTo, distance, pointAt } from './field/geometry.ts';
import { RptAct } from './report/RptAct.ts';
import { Shake } from './scene/Shake.ts';

const { LD, RU } = FightInfluence;
const { T, M, D } = FightDir;

beforeAll(async () => {
  const tables = await tablesWith({ skill_base: { 1: { id: 1, skillid: '11;12' } } });
  FightConfig.initConfig(tables);
  SkillConfig.initConfig(tables);
});

test('an act lists each target once, by the skill’s parts, and changes sides for a defender', () => {
  // Key 10 is no part of skill 1, so slot 1 must not turn up, and slot 8 stands in both parts but
  // counts once.
  const act = new RptAct({ t: 0, a: FightAct.SKILL, p: 6, s: 1, st: { 10: [1], 12: [8, 9], 11: [7, 8] } });
  expect(act.getSkillTargets()).toEqual([7, 8, 9]);
  expect([act.getIsSender(LD, 6), act.getSkillSeats()[0]]).toEqual([true, { influence: RU, pos: 1 }]);
  act.changeToDefer();
  // Slots 1 to 6 are one army and 7 to 12 the other. After the change slot 6 is RU 6, and the
  // third target, slot 9, is LD 3.
  expect([act.getIsSender(RU, 6), act.getSkillSeats()[2]]).toEqual([true, { influence: LD, pos: 3 }]);
});

test('regions of power, soldiers by troops, facings', () => {
  // The same share of 0.96 is a match at 14,999 and 'stronger' from 15,000 on, so the verdict
  // depends on the size of the power as well as on the ratio.
  const matches = [1, 14_999, 15_000, 1e9].map((power) => FightConfig.matchOf(0.96 * power, power));
  expect(matches).toEqual(['match', 'match', 'stronger', 'stronger']);
  // Both sides of a border are tried: 86 still gives six soldiers and 85 five, 11 gives one and 10
  // none.
  expect([100, 86, 85, 11, 10, 0].map(FightUtils.getSoldierNumByHpPer)).toEqual([6, 6, 5, 1, 0, 0]);
  const facing = (side: FightInfluence) => (angle: number) => {
    const { x, y } = pointAt({ x: 0, y: 0 }, angle, 9);
    return FightUtils.getMcMoveDir(side, 0, 0, x, y);
  };
  expect([270, 315, 10].map(facing(LD))).toEqual([T, M, D]);
  // These are the angles from above turned by 180 degrees, and the facings come out in reverse:
  // what is T for one side is D for the other.
  expect([90, 135, 190].map(facing(RU))).toEqual([D, M, T]);
});

describe('walking', () => {
  /** Everybody far from everybody else. */
  function armiesOf(left: number[], right: number[]) {
    // The armies stand 1000 apart and the rows 200, with a range of 80, so nobody begins within
    // reach. Relations are updated after both loops because they depend on everybody who was
    // added.
    const armies = new Armies<Walker>();
    for (const pos of left) armies.add({ influence: LD, pos, x: -500, y: pos * 200, alive: true, atkRange: 80 });
    for (const pos of right) armies.add({ influence: RU, pos, x: 500, y: pos * 200, alive: true, atkRange: 80 });
    armies.updateFRelate();
    return armies;
  }

  // Each list holds one angle per unit, the left army first, measured from the unit's target to
  // the spot it heads for. Two who fight each other get angles 180 apart, such as 135 and 315, and
  // so meet on one line. Several on one target spread out: 170 and 100 for two, 206, 135 and 67
  // for three.
  test.each([
    ['pairs', [1, 2], [1, 2], [135, 135, 315, 315]],
    ['two on one', [1, 2], [2], [170, 100, 280]],
    ['one against two', [1], [1, 3], [100, 280, 350]],
    ['three on one', [1, 2, 3], [5], [206, 135, 67, 315]],
    ['back rows, by their columns', [4, 6], [5], [165, 105, 345]],
  ])('%s', (_what, left, right, angles) => {
    const armies = armiesOf(left, right);
    const found = armies.all.map((unit) => {
      const [target, point] = [armies.findTarget(unit.influence, unit.pos), armies.destinationOf(unit, 3)];
      return target && point && [Math.round(directionTo(target, point)), Math.round(distance(target, point))];
    });
    expect(found).toEqual(angles.map((angle) => [angle, 80]));
  });

  test('within range the back row stays, the front row takes its place; nobody heads for a spot that is taken', () => {
    const armies = armiesOf([2, 5, 6], [4]);
    const [front, back, other, target] = armies.all;
    // Both are moved to within the range of 80 of the target, at 75 and 79, and about 53 from each
    // other. Relations are not updated again, so the targets stay as they were.
    Object.assign(front, pointAt(target, 180, 75));
    Object.assign(back, pointAt(target, 140, 79));
    expect(armies.destinationOf(back, 3)).toBeUndefined();
    // No destination means staying, so the unit's own place is measured in that case.
    const aside = armies.destinationOf(front, 3) ?? front;
    expect(distance(aside, target)).toBeCloseTo(75);
    expect(distance(aside, back)).toBeGreaterThan(40);
    expect(armies.getAfterMutexPos(pointAt(front, 270, 60), other, target)).toBeUndefined();
  });
});

describe('keyframes', () => {
  test('time counts from the start of the list, and a long frame stops at the next keyframe', () => {
    const [tweener, part] = [new FightAction(), Object.assign(new Fill(), { y: 100 })];
    let ends = 0;
    tweener.createAct(part, FightConfig.flyImgActions, () => ends++);
    // The frames of 999 show the stop: one ends at 64, the next at 57, and the last changes
    // nothing because the list is over. The callback has then run just once.
    const heights = [500, 60, 60, 999, 999, 999].map((elapsed) => {
      tweener.update(elapsed);
      return part.y;
    });
    expect(heights).toEqual([78, 75.5, 73, 64, 57, 57]);
    expect([ends, part.alpha]).toEqual([1, 0]);
  });

  test.each([
    ['2,0,300', [0, 300]],
    ['1,500', [500]],
    ['3,100,0,900', [100]],
  ])('the shake "%s" starts at %j', (order, times) => {
    const tweener = new FightAction();
    const shake = new Shake(tweener, new Fill());
    const started: number[] = [];
    let now = 0;
    // Replaces the real keyframes by a note of the time, so only the start of each shake is
    // recorded. An order that starts at once does so inside `createShake`, while `now` is still 0;
    // later starts are noted at the end of the 50 ms step that sets them off.
    tweener.createAct = () => started.push(now);
    shake.createShake(order);
    for (now = 50; now < 2000; now += 50) shake.update(50);
    expect(started).toEqual(times);
  });
});
