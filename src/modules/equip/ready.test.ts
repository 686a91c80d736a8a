import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { bookId, chartId, GearPart, gearId, regaliaId, relics } from '#resource/tables/src/ids/gear.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { testReady } from '#tests/support/deeds/testReady.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import type { ArmorState } from './armor/messages.ts';
import type { ArtifactVo } from './artifact/ArtifactVo.ts';
import type { ArtifactRecord } from './artifact/messages.ts';
import { BookUtil } from './book/BookUtil.ts';
import type { BookVo } from './book/BookVo.ts';
import { EquipConfig } from './equip/EquipConfig.ts';
import type { EquipRecord } from './equip/messages.ts';
import { GodsuitConfig } from './godsuit/GodsuitConfig.ts';
import { GodsuitUpType } from './godsuit/GodsuitConst.ts';
import type { GodsuitVo } from './godsuit/GodsuitVo.ts';
import type { GodsuitUpdate } from './godsuit/messages.ts';
import type { GodsuitRow } from './godsuit/rows.ts';

const { silver } = Resources;
const [guanYu, zhangFei] = [20005, 20006];
const him = (quality = 6) => {
  const hero = loadedModel(ControllerConst.Hero).getHeroById(guanYu) as HeroData;
  hero.initDataByServer({ id: guanYu, quality });
  return hero;
};
const noItems = (...ids: number[]) => Object.fromEntries(ids.map((id) => [id, 0]));

// ---- what heroes wear ----

const gear = () => loadedModel(ControllerConst.Equip);
const owns =
  (...pieces: EquipRecord[]) =>
  () =>
    gear().loadEquipData({ es: pieces.map((piece, at) => ({ u: `e${at}`, ...piece })) });
const [sabre, necklace] = [gearId(GearPart.weapon, 7), gearId(GearPart.necklace, 1)];
/** A weapon that lacks so much experience for its last level. */
const lacking = (exp: number) => () =>
  owns({ i: sabre, w: guanYu, sl: 14, exp: EquipConfig.getEquipLvUpExp(15, 7) - exp })();
const ram = { i: sabre, w: guanYu, suit: 504 };

const artifacts = () => loadedModel(ControllerConst.Artifact);
const hasRelics =
  (...all: ArtifactRecord[]) =>
  () =>
    artifacts().artifactLoadRes({ as: all.map((relic, at) => ({ u: `r${at}`, i: relics.marchingDrum, ...relic })) });
const relic = () => artifacts().getArtifactVo('r0') as ArtifactVo;

testReady('mid', {
  'raise a worn piece with his whetstones': [
    () => him().getEquipsRedNum(),
    { 32011: 1, ...noItems(32012, 32013) },
    lacking(1000),
    lacking(1001),
    owns({ i: sabre, w: guanYu, sl: 15 }),
  ],
  'fill a slot of gear': [
    () => him(6).getEquipsCanUseRedNum(),
    {},
    owns({ i: necklace }),
    owns({ i: necklace, w: zhangFei }),
    owns({ i: necklace }, { i: necklace, w: guanYu }),
    owns({ i: necklace + 1 }),
  ],
  'put one more piece into the bag': [
    () => !gear().getIsEquipBagFull(),
    {},
    () => gear().equipCapExpand({ cap: gear().getUsedRoom() + 1 }),
    () => gear().equipCapExpand({ cap: gear().getUsedRoom() }),
  ],
  'have a set': [
    () => gear().isActivitedSuit('e0'),
    {},
    owns(ram, ram),
    owns(ram, { ...ram, w: zhangFei }),
    owns(ram, { ...ram, suit: 506 }),
  ],
  'raise a relic with his polish': [
    () => relic().getIsCanLvUp(),
    { 32101: 1, ...noItems(32102, 32103) },
    hasRelics({ sl: 59, qua: 6, exp: 3900 }),
    hasRelics({ sl: 59, qua: 6, exp: 3899 }),
    hasRelics({ sl: 60, qua: 6 }),
    hasRelics({ sl: 50, qua: 5, exp: 99_999 }),
  ],
  'raise a relic’s grade with a core': [
    () => relic().getIsCanQualityUp(),
    { 32104: 1 },
    hasRelics({ w: guanYu, qua: 5 }),
    hasRelics({ w: guanYu, qua: 6 }),
  ],
  'raise a relic’s grade with its like': [
    () => relic().getIsCanQualityUp(),
    { 32104: 0 },
    hasRelics({ w: guanYu }, {}),
    hasRelics({ w: guanYu }, { w: zhangFei }),
    hasRelics({ w: guanYu }, { i: relics.bronzeMirror }),
  ],
  'give a hero a relic': [
    () => him(5).getArtfiactRedNum(),
    {},
    hasRelics({}),
    hasRelics({ w: zhangFei }),
    hasRelics({}, { w: guanYu }),
  ],
  'open the slot of relics': [() => him(5).getArtfiactRedNum() > him(4).getArtfiactRedNum(), {}, hasRelics({})],
});

// ---- charts ----

const charts = () => loadedModel(ControllerConst.Armor);
/** The first lies in the first slot of the first place. */
const lays =
  (...all: readonly (readonly [id: number, level?: number])[]) =>
  () =>
    charts().armorLoadRes({
      as: all.map(([i, sl = 0], at) => ({ i, u: `c${at}`, sl, exp: 0, qua: Math.floor((i % 100) / 10) })),
      onds: [{ pos: 1, locs: [{ k: 1, v: 'c0' }] }],
    } satisfies ArmorState);
const [rare, epic, other] = [chartId(1, 3), chartId(1, 4), chartId(2, 7)];
const ink = noItems(32111, 32112, 32113);
const improves = (lv: number) => {
  lordRecord().lv = lv;
  return charts().getHeroPosRed(charts().getSlotDatas(1));
};

testReady('mid', {
  'put one more chart into the bag': [
    () => !charts().getArmorPackIsFull(),
    ink,
    lays(...Array(1000).fill([rare])),
    lays(...Array(1001).fill([rare])),
  ],
  'raise a chart': [
    () => charts().getIsStrengthen(1),
    ink,
    lays([rare, 38], [other]),
    lays([rare, 39], [other]),
    lays([rare, 38]),
  ],
  'lay a better chart': [() => improves(35), {}, lays([rare], [epic]), lays([rare], [rare]), lays([epic], [rare])],
  'fill an open slot': [() => improves(36) && !improves(35), {}, lays([rare], [other]), lays([rare], [epic - 10])],
});

// ---- regalia ----

const regalia = () => loadedModel(ControllerConst.Godsuit);
type Piece = readonly [id: number, strLv?: number, starLv?: number];
/** The first is worn at the first position. */
const keeps =
  (pieces: readonly Piece[], more: GodsuitUpdate = {}) =>
  () => {
    regalia().gsVoObj = {};
    const gs = pieces.map(([id, strLv = 0, starLv = 0], at) => ({ id, uid: `g${at}`, strLv, starLv }));
    regalia().updateData({ ws: { 1: 'g0' }, sts: {}, nm: {}, num: 0, ...more, gs });
  };
const crown = () => regalia().wornAt(1) as GodsuitVo;
const [plain, fine, robe] = [regaliaId(1, 1), regaliaId(1, 2), regaliaId(2, 1)];
const line = { code: 1, ps: { k: 201, v: 1 }, type: 1 };

testReady('mid', {
  'put one more piece into the chest': [
    () => !regalia().isPackFull(),
    {},
    keeps(Array(100).fill([plain])),
    keeps(Array(101).fill([plain])),
  ],
  'wear better regalia': [
    () => regalia().getReplaceRedDot(crown()),
    {},
    keeps([
      [plain, 1],
      [plain, 2],
    ]),
    keeps([
      [plain, 1],
      [plain, 1],
    ]),
    keeps([[fine], [plain, 2]]),
    keeps([[plain], [regaliaId(2, 2)]]),
  ],
  'raise regalia': [
    () => regalia().getStrengthRedDot(crown(), GodsuitUpType.Strength),
    { [silver]: 2000, 32201: 1 },
    keeps([[plain]]),
    keeps([[plain, 1]]),
  ],
  'refine an open slot': [
    () => regalia().getWashRedDot(crown()),
    { 32203: 2 },
    keeps([[plain]], { nm: { 1: 2 }, sts: { 1: { pos: 1, polishs: [line] } } }),
    keeps([[plain]], { nm: { 1: 2 }, sts: { 1: { pos: 1, polishs: [line, line] } } }),
  ],
  'compose regalia': [
    () => regalia().getSmallBtnReddot(GodsuitConfig.getConfVo(fine) as GodsuitRow),
    { 32201: 5 },
    keeps([[plain], [robe]]),
    keeps([[plain]]),
    keeps([[fine], [robe]]),
  ],
});

// ---- books and wings ----

const books = () => loadedModel(ControllerConst.Book);
const first = () => BookUtil.getEquipBookByArmyAndPos(1, 1) as BookVo;
const reads =
  (tid: number, state: { lv?: number; re?: number; eq?: number; isTop?: boolean } = {}, lordLevel = 39) =>
  () => {
    lordRecord().lv = lordLevel;
    books().removeBook([...books().bookDict.keys()]);
    const figures = { att: [], sc: 1 };
    const { lv = 3, re = 1, eq = 1, isTop = false } = state;
    books().refreshBookList([
      { uid: 'b', tid, lv, re, eq, ...figures, ...(isTop ? {} : { rp: { ...figures, re: re + 1 } }) },
    ]);
  };
const volume = bookId(1, 1, 2);

testReady('mid', {
  'raise a book': [
    () => BookUtil.canStBook(first()),
    { [silver]: 2500 },
    reads(volume),
    reads(volume, {}, 3),
    reads(volume, { lv: 20 }),
  ],
  'reform a book': [() => BookUtil.canRfBook(first()), { 32131: 4 }, reads(volume), reads(volume, { isTop: true })],
  'equip a book': [
    () => books().hasRed(0),
    { [silver]: 0, 32131: 0 },
    reads(volume, { eq: 0 }, 30),
    reads(volume, {}, 30),
    reads(volume, { eq: 0 }, 29),
  ],
});
