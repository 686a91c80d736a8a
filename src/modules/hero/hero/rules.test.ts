/*
 * Tests the growth, scores, sorting, troops and offices of heroes, and the placing and strength of
 * monsters, against a started client. A test either builds a bare record with `fresh` and feeds it
 * server data or figures by hand, or loads records into the shared `model`. Expected values are
 * mostly written as sums of their parts, so a failure shows which part moved. Several tests write
 * to the lord's record, since his level and troops limit what heroes can reach.
 */
import { beforeEach, expect, test } from 'vitest';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { OfficialEffect } from '#framework/ids/OfficialEffect.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { WorldConfig } from '#modules/world/world/WorldConfig.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import { NpcConfig } from '../monsters/NpcConfig.ts';
import { placed } from '../monsters/NpcRules.ts';
import { HeroConfig } from './HeroConfig.ts';
import { HeroSortType } from './HeroConst.ts';
import type { HeroModel } from './HeroModel.ts';
import { HeroUtils } from './HeroUtils.ts';
import type { HeroData } from './records/HeroData.ts';
import { SkillConfig } from './skills/SkillConfig.ts';

const { CAPTAIN, MANAGE, TROOPS, PARRY } = AttrIds;
const [liuBei, guanYu, zhangFei] = [20001, 20005, 20006];
/**
 * The cast hides the `undefined` that an id without a row gives. The record has no attributes
 * until `initDataByServer`, `initHeroData` or an update fills them.
 */
const fresh = (id = liuBei) => HeroUtils.getHeroDataByDB(id) as HeroData;
/**
 * The match is lazy, so each tag goes by itself and the text between two tags stays.
 */
const plain = (markup: string) => markup.replace(/<.*?>/g, '');

let model: HeroModel;
beforeEach(async () => {
  await startClient({
    account: 'mid',
    tables: {
      skill_artifact: {
        1: { desc: '{0}|{0}|{1}', descvalue: '0.1234,30;0,30', form: '2;1' },
      },
    },
  });
  // Fetched only once the client has started, and again for each test, so that no test holds the
  // model of an earlier start.
  model = loadedModel(ControllerConst.Hero);
});

test('0 leaves level, quality and star as they were, and resets all else', () => {
  const hero = fresh();
  hero.initDataByServer({ id: liuBei, level: 9, quality: 2, star: 4, exp: 70, soulStar: 3, w: 1, exes: [1021] });
  expect(hero.getExercises().map(({ isActivited }) => isActivited)).toEqual([true, false, false, false]);
  // Quality stays 2 in spite of the 0, so the same exercises are listed again, now with none done.
  hero.initDataByServer({ id: liuBei, level: 0, quality: 0, star: 0, exp: 0, soulStar: 0, w: 0, exes: [] });
  expect(hero).toMatchObject({ level: 9, quality: 2, star: 4, exp: 0, soulStar: 0, w: 0, isOwn: true });
  expect(hero.getExercises().some(({ isActivited }) => isActivited)).toBe(false);
});

test('an awakened skill takes the place of the old one with the record that opens its meridian, and not before', () => {
  const hero = fresh();
  // Index 3 is the fourth meridian: a count of 3 leaves it closed, and 4 opens it.
  const { oldskill = 0, newskill = 0 } = HeroConfig.getMeridians(hero.meridians[3] ?? 0) ?? {};
  const levels = (meridiansNum: number) => {
    // The level of the new skill is sent in both cases, so only the count of meridians can decide
    // which skill he has.
    hero.initDataByServer({ id: liuBei, meridiansNum, skills: [{ id: newskill, level: 3 }] });
    return [oldskill, newskill].map((id) => hero.getSkillById(id)?.level);
  };
  expect(levels(3)).toEqual([1, undefined]);
  expect(levels(4)).toEqual([undefined, 3]);
  expect(hero.getSkillsLv()).toBe(2);
});

test("the hero's own part of an attribute stays apart from the sum of all others", () => {
  const hero = fresh();
  const part = (k: number, v: number) => ({
    k,
    v: {
      atbs: [
        { k: TROOPS, v },
        { k: 999, v },
      ],
    },
  });
  hero.initDataByServer({ id: liuBei, attrs: [part(1, 100), part(2, 20), part(7, 3)] });
  // Source 1 is his own part, 100; sources 2 and 7 add up to 23. The unknown attribute 999 reads 0
  // although a value came for it.
  expect([hero.getBaseAttrVal(TROOPS), hero.getExtraAttrVal(TROOPS), hero.getBaseAttrVal(999)]).toEqual([100, 23, 0]);
});

test('a hero of the tables has the bonuses of the qualities and stars behind him, and grows by his main attributes', () => {
  const hero = Object.assign(fresh(), { level: 11, quality: 2, star: 2 });
  // Level, quality and star were assigned directly, which leaves the attributes untouched until
  // they are reckoned here.
  HeroUtils.initHeroData(hero);
  const exercises = HeroConfig.rules.exerciseBonuses([1011, 1012, 1013, 1014]).filter(({ k }) => k === TROOPS);
  const ofExercises = exercises.reduce((sum, { v }) => sum + v, 0);
  // One star and ten levels of two stars' rise, a tenth of that times 12.5 for command and 5 for wits.
  const growth = ((6.6 + 10 * 13.2) * 12.5 + (6.1 + 10 * 12.2) * 5) / 10;
  expect(hero.getAttrValById(CAPTAIN)).toBeCloseTo(66 + 2 * 6.6);
  // The growth is (138.6 * 12.5 + 128.1 * 5) / 10 = 237.3. It comes on top of the starting figure
  // and the fixed bonuses.
  expect(hero.getAttrValById(TROOPS)).toBeCloseTo(581 + 12 + ofExercises + 3 * 4 + growth);
  expect(hero.getAttrValById(PARRY)).toBe(2);
});

test('the preview of a level promises what the shown figure really gains', async () => {
  // A lord without buffs, which the hero's own figures leave out.
  await startClient({ account: 'new' });
  const hero = Object.assign(fresh(), { level: 11, quality: 2, star: 2 });
  HeroUtils.initHeroData(hero);
  const shown = () => Math.floor(hero.getAttrValById(TROOPS));
  for (let level = 11; level < 31; level++) {
    // Both are read before the level changes, because `calcAttrChange` measures the gain from the
    // level that the hero still has.
    const [before, promised] = [shown(), HeroUtils.calcAttrChange(hero, level + 1, TROOPS)];
    hero.level = level + 1;
    HeroUtils.initHeroData(hero);
    // A level brings about 22.6 troops at two stars, so the shown whole number rises by 22 or 23,
    // depending on the fraction already there. Rounding the gain alone would miss this.
    expect(shown() - before).toBe(promised);
  }
});

test('the score weighs the better attack and defence higher, and counts open skills', () => {
  const hero = fresh();
  const { PHYATK, TACTATK, PHYDEF, TACTDEF, VIOLENTTRA, ATKSPEED } = AttrIds;
  const values = { [PHYATK]: 40, [TACTATK]: 100, [PHYDEF]: 20, [TACTDEF]: 8, [VIOLENTTRA]: 0.5, [ATKSPEED]: 102 };
  // Object keys are strings, so the attribute ids have to be turned back into numbers.
  hero.updateAttachAttr(Object.entries(values).map(([k, v]) => ({ k: Number(k), v })));
  hero.quality = 4;
  // Only the score is reckoned: `initHeroData` would replace the figures set by hand.
  HeroUtils.calculatHeroBaseSc(hero);
  // The attacks give 240 and the defences 36; with the last two products the score is 336.
  expect(hero.sc).toBeCloseTo(100 * 2 + 40 + 20 * 1.5 + 8 * 0.75 + 2 * 25 + 2 * 5);
});

test('experience ends with a full bar at the cap, which the highest level of heroes sets too', () => {
  const need = HeroUtils.getNextLvExp;
  expect(HeroUtils.getLvUpTotal(1, 30, need(1) - 31)).toEqual({ level: 1, exp: need(1) - 1 });
  // The added experience fills both bars exactly. A full bar below the cap passes to the next
  // level, so he ends at 3 with 0.
  expect(HeroUtils.getLvUpTotal(1, 30, need(1) - 30 + need(2))).toEqual({ level: 3, exp: 0 });
  lordRecord().lv = 5;
  expect(HeroUtils.getLvUpTotal(1, 0, 1e9)).toEqual({ level: 5, exp: need(5) });
  // With the cap at 5, level 4 still has two bars to fill and level 5 one. Level 6 is above the
  // cap and needs nothing.
  expect([4, 5, 6].map((level) => HeroUtils.getHNeedHeroExpTpMaxLv(level, 7))).toEqual([
    need(4) + need(5) - 7,
    need(5) - 7,
    0,
  ]);
  lordRecord().lv = 120;
  expect(HeroUtils.getLvUpTotal(99, 0, 1e12)).toEqual({ level: 100, exp: need(100) });
});

test('troops are shared out by carry, and a hero who gets none comes last whatever he led before', () => {
  const leading = (id: number, manage: number, most: number, leapTrp = 0) => ({
    id,
    leapTrp,
    attrBase: [{ k: MANAGE, v: manage }],
    attrAttach: { atbs: [{ k: TROOPS, v: most }] },
  });
  model.loadHerosData({
    hs: [leading(liuBei, 70, 3000, 9000), leading(guanYu, 80, 4000), leading(zhangFei, 90, 4000)],
  });
  // Of these 5000 troops the best carrier takes his full 4000 and the second the remaining 1000.
  // Nothing is left for the third, whose 9000 from before must not count.
  lordRecord().inf = 5000;
  const order = model.getHerosByOrders(HeroSortType.carry2, [HeroKind.Infantry]);
  expect(order.map(({ id }) => id)).toEqual([zhangFei, guanYu, liuBei]);
  // The three counts make 6500, more than the lord's 5000.
  expect(model.getAllCityDefendTrps({ [zhangFei]: 3000, [guanYu]: 3000, 20025: 500 })).toBe(5000);
});

test('a saved line-up replaces the old one whole', () => {
  // Places are counted from 1 by the commas, so empty entries matter: the heroes land on 2 and 4.
  // An entry without a colon means 0 troops.
  model.updateBattleArray([{ id: 0, name: '', hids: `,${guanYu}:2000,,${liuBei},,` }]);
  expect(model.getCommonBattleArray()?.getHidsDict()).toEqual({ 2: guanYu, 4: liuBei });
  expect(model.getCommonBattleArray()?.getTroopsDict()).toEqual({ [guanYu]: 2000, [liuBei]: 0 });
});

test('only offices that are held add their effect, and they mark their holders', () => {
  const [office] = BuildConfig.getOfficial(OfficialEffect.TNOLY);
  const id = office?.id ?? 0;
  model.loadOfficialEffect([{ k: id, v: 0.25 }]);
  // The effect is loaded, but nobody holds the office yet, so it adds nothing.
  expect(model.getOfficialAddById(OfficialEffect.TNOLY)).toBe(0);
  model.loadHeroOfficial([{ k: id, v: liuBei }]);
  expect([model.getOfficialAddById(OfficialEffect.TNOLY), model.getHeroById(liuBei)?.ifc]).toEqual([0.25, 1]);
  expect(model.getHerosOfficialDetailView().at(-1)?.id).toBe(liuBei);
});

// In the first case places 1, 3 and 4 are marked, but two monsters fill only 1 and 3. In the
// second the empty id uses up place 2. Without positions nobody stands.
test.each([
  ['7;8', '1,1;2,0;3,1;4,1', { 1: 7, 3: 8 }],
  ['7;;9', '1,1;2,1;3,1', { 1: 7, 3: 9 }],
  ['7', undefined, {}],
])('the monsters %s stand at the marked ones of %s', (ids, positions, places) => {
  expect(placed(ids, positions)).toEqual(places);
});

test("a monster is scaled by his army's level, and the army's score is the sum of those who stand", () => {
  const monster = NpcConfig.getMonsterIds(1)[1] ?? 0;
  const troop =
    10_000_000 + Number(NpcConfig.getMonster(monster)?.troop) * Number(NpcConfig.getRatioInfoByLevel(60)?.troop);
  expect(NpcConfig.getNpcVo(monster, 1)).toMatchObject({ level: 60, star: 6, troop });
  expect(NpcConfig.calcNpcSocre(1, monster)).toBeGreaterThan(troop * 0.1);
  // The sum is rounded up once at the end, not for each monster.
  expect(NpcConfig.getGroupScore(1, [monster, monster])).toBe(Math.ceil(2 * NpcConfig.calcNpcSocre(1, monster)));
  expect([NpcConfig.getGroupScore(-1), NpcConfig.getFeatherIds(1)]).toEqual([0, {}]);
});

test('no level of the rebels, who are met one after the other, has more power than the next one', () => {
  const powers = Object.values(WorldConfig.rebel).map(({ group }) => NpcConfig.getGroupScore(group));
  // Without this an empty list would pass the check of the order.
  expect(powers).toHaveLength(40);
  // `toSorted` gives a copy; sorting in place would compare the list with itself. Equal neighbours
  // are allowed.
  expect(powers).toEqual(powers.toSorted((a, b) => a - b));
});

test("a relic's skill cuts its shares, leaves out what is 0, and reads like its last level beyond that", () => {
  // Level 1 turns 0.1234 into 12.3%. Level 5 reads the second and last level, "0,30": the 0 drops
  // out, 30 moves into the first place, and `{1}` has no value left to replace it.
  expect([1, 5].map((level) => plain(SkillConfig.getArtifactSkillDesc(1, level)))).toEqual([
    '12.3%|12.3%|30',
    '30|30|{1}',
  ]);
});
