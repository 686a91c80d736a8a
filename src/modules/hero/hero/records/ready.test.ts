import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { testReady } from '#tests/support/deeds/testReady.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import type { RecruitState } from '../../recruit/messages.ts';
import type { HeroRecord } from '../messages.ts';
import type { HeroData } from './HeroData.ts';
import type { RecruitVo } from './RecruitVo.ts';

const { silver, jade } = Resources;
const [liuBei, guanYu, xuChu, luBu] = [20001, 20005, 20008, 20025];
const heroes = () => loadedModel(ControllerConst.Hero);
const him = () => heroes().getHeroById(guanYu) as HeroData;
/** Guan Yu stands so, and his lord has that level. */
const is =
  (record: Partial<HeroRecord>, lv = 39) =>
  () => {
    lordRecord().lv = lv;
    him().initDataByServer({ ...record, id: guanYu });
  };
const exes = [1061, 1062, 1063, 1064];
const practised = { quality: 6, exes };
const almost = { quality: 6, exes: exes.slice(1) };
const lowest = { quality: 1, level: 3, exes: [1011, 1012, 1013, 1014] };
const bond = (upgrade: number, heroid = `${liuBei};${guanYu}`) => heroes().isCanAdvanceFetter({ heroid, upgrade });
const bothHave = (star: number) => () => {
  for (const id of [liuBei, guanYu]) heroes().getHeroById(id)?.initDataByServer({ id, star });
};

testReady('mid', {
  'feed books to a hero': [
    () => him().isCanLvUp(),
    { 31401: 0, 31402: 1, 31403: 0 },
    is({ level: 38 }),
    is({ level: 39 }),
  ],
  'let him practise': [() => him().getIsCanExercise(), { [silver]: 5050 }, is(almost), is(practised)],
  'promote him': [
    () => him().canAdvanceQuality(),
    { 31501: 10 },
    is({ ...practised, level: 32 }),
    is({ level: 31 }),
    is(almost),
  ],
  'light a soul point': [
    () => him().isCanActiveStarSoul(),
    { 31005: 16 },
    is({ star: 9, soulStar: 9 }),
    is({ soulStar: 10 }),
    is({ star: 10 }),
  ],
  'gain a star': [
    () => him().isCanStarSoulBreak(),
    { 31502: 20 },
    is({ star: 9, soulStar: 10 }),
    is({ soulStar: 9 }),
    is({ star: 10 }),
  ],
  'open a meridian': [
    () => him().isCanOpenMeridians(),
    { [silver]: 100_000, 31603: 4 },
    is({ star: 2, meridiansNum: 1 }),
    is({ star: 1 }),
  ],
  'raise a skill': [
    () => him().getCanvUpSkilNum(),
    { 31503: 2 },
    is({ skills: [{ id: 80052, level: 1 }] }),
    is({ skills: [{ id: 80052, level: 10 }] }),
    is({ skills: [] }),
  ],
  'claim a chapter': [
    () => him().getCanActiviteLifeNum(),
    {},
    is({ star: 3, life: [] }),
    is({ star: 2 }),
    is({ life: [3] }),
  ],
  'strengthen a bond': [() => bond(4), {}, bothHave(4), is({ star: 3 })],
  'see the dot of practice': [() => him().getExeRedNum(), { 31501: 1 }, is(lowest, 3), is(lowest, 2)],
  'see the dot of star souls': [
    () => him().getStarRedNum(),
    { 31502: 1 },
    is({ star: 1, soulStar: 10 }, 15),
    is({}, 14),
  ],
  'see the dot of skills': [
    () => him().getSkillRedNum(),
    { 31503: 2 },
    is({ skills: [{ id: 80052, level: 1 }] }, 5),
    is({}, 4),
  ],
});

const tavern = () => heroes().recruitVo as RecruitVo;
const told = (state: RecruitState) => () => heroes().updateRecruitVo(state);
const nothingFree = { cf: 5, ccd: 0, hcd: 9, of: 0, tf: 0 };

testReady('mid', {
  'draw for nothing': [() => tavern().isNormalFree, {}, told({ cf: 4, ccd: 0 }), told({ cf: 5 }), told({ ccd: 1 })],
  'draw a grand one for nothing': [
    () => tavern().isHighFree,
    {},
    told({ hcd: 0, of: 0, tf: 0 }),
    told({ hcd: 1 }),
    told({ of: 1 }),
  ],
  'try ten once more': [() => tavern().triesLeft > 0, {}, told({ tfc: 4 }), told({ tfc: 5 })],
  'draw with jade': [() => tavern().canFreeRecruit(), { [jade]: 200 }, told(nothingFree)],
  'lose a hero of the highest rarity': [
    () => tavern().getHasHeroSSr(),
    {},
    told({ tfc: 1, show: [{ k: luBu, v: 1 }] }),
    told({ tfc: 0 }),
    told({ show: [{ k: xuChu, v: 1 }] }),
  ],
});
