import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { RecruitPoolType } from '#framework/ids/RecruitPoolType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { press } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { HeroConfig } from './hero/HeroConfig.ts';
import type { HeroModel } from './hero/HeroModel.ts';
import { HeroUtils } from './hero/HeroUtils.ts';
import type { HeroRecord } from './hero/messages.ts';
import { modelOfHeroes } from './hero/neighbours.ts';
import type { HeroData } from './hero/records/HeroData.ts';
import type { MeridianRow } from './hero/rows.ts';
import { RecruitPool, RecruitType, RecruitTypes } from './recruit/RecruitConst.ts';

const [guanYu, zhaoYun, xuChu, luBu, liuBei] = [20005, 20007, 20008, 20025, 20001];
const model = () => modelOfHeroes() as HeroModel;

/** Selects a hero, or the first whom a lord has that lacks him, and changes him if need be. */
function select(wanted: number, changes: Partial<HeroRecord> = {}): HeroData {
  const id = (model().getHeroById(wanted) ?? model().getRecruitedHeros()[0])?.id ?? wanted;
  model().updateHeroList([{ id, ...changes }]);
  model().setHeroId(id);
  return model().getHeroById(id) as HeroData;
}

const tab =
  (view: number, id = guanYu, changes: Partial<HeroRecord> = {}) =>
  (): [number] => {
    select(id, changes);
    return [view];
  };

const point = (place: number) => (): [MeridianRow] => [
  HeroConfig.getMeridians(select(guanYu).meridians[place - 1] ?? 0) as MeridianRow,
];

function before(changes: Partial<Pick<HeroData, 'quality' | 'star'>>): HeroData {
  const hero = assign(
    HeroUtils.getHeroDataByDB(guanYu) as HeroData,
    { isOwn: true, level: select(guanYu).level },
    changes,
  );
  HeroUtils.initHeroData(hero);
  return hero;
}

const ten = [luBu, 31402, 31501, xuChu, 31012, 31503, 31502, 20012, 31403, 31504].map((k) => ({
  k,
  v: k < 30000 ? 1 : 5,
}));
const items = ten.filter(({ k }) => k > 30000).map((ob) => ({ ob }));
/** Each hero of a draw is looked at before the next card turns over. */
function seeHeroes(): void {
  for (let passed = 0; passed < 12_000; passed += 50) {
    clock.advance(50);
    if (App.ViewManager.isOpen(ViewConst.RecruitShowHeroView)) press('closeCover');
  }
}
/** Until the celebration of an advance stands still. */
const celebrate = () => clock.advance(2000);
/** Late enough not to be undone by the state that the screen asks for. */
const showTrial = (tfc: number) => () => {
  const show = () => {
    model().updateRecruitVo({ of: 1, tfc, show: ten, ccd: 545 });
    model().notify(ProtoType.STORE_UPDATE_PUSH);
  };
  App.TimerManager.doTimer(400, 1, show, model());
};

export const openings: Openings = {
  HeroMain: [],
  'HeroMain.all': {
    args: [],
    after() {
      App.ViewManager.getOpenView(ViewConst.HeroMain)?.swapFilter();
    },
  },
  'HeroMain.sort': { args: [], after: () => App.ViewManager.getOpenView(ViewConst.HeroMain)?.showSortMenu(true) },
  HeroDetail: tab(ViewConst.HeroAttr),
  'HeroDetail.exercise': tab(ViewConst.HeroExercise, zhaoYun),
  'HeroDetail.advance': tab(ViewConst.HeroExercise),
  'HeroDetail.souls': tab(ViewConst.HeroStarSoul),
  'HeroDetail.starBreak': tab(ViewConst.HeroStarSoul, zhaoYun, { soulStar: 10 }),
  'HeroDetail.top': tab(ViewConst.HeroStarSoul, 20006, { star: 10, soulStar: 10, quality: 16, meridiansNum: 4 }),
  'HeroDetail.skills': tab(ViewConst.HeroSkill, xuChu),
  'HeroDetail.bonds': tab(ViewConst.HeroFetter, liuBei, { fetter: [11] }),
  HeroNotRecruitedDetail() {
    model().setUnHeroId(luBu);
    return [];
  },
  'HeroNotRecruitedDetail.skills': {
    args: [],
    after() {
      model().unHeroId = luBu;
      const page = App.ViewManager.getOpenView(ViewConst.HeroNotRecruitedDetail);
      page?.tabs.openSeclectView(ViewConst.UnRecruitHeroSkillView);
    },
  },
  HeroLvUpView() {
    select(xuChu);
    return [];
  },
  AttributeDetailView: () => [select(guanYu)],
  ExerciseDetailView() {
    const hero = select(zhaoYun);
    return [{ hid: hero.id, exeId: hero.getExercises()[3]?.id ?? 0 }];
  },
  'ExerciseDetailView.advance': () => [{ hid: select(guanYu).id, isAdvance: true }],
  SkillDetailNewView() {
    const hero = select(guanYu);
    return [{ hid: hero.id, skillId: hero.getSkills()[0]?.id ?? 0, idx: 0, recruited: true }];
  },
  'SkillDetailNewView.top'() {
    const skillId = select(guanYu).getSkills()[0]?.id ?? 0;
    const hero = select(guanYu, { skills: [{ id: skillId, level: HeroConfig.getSkillLvMax() }] });
    return [{ hid: hero.id, skillId, idx: 0, recruited: true }];
  },
  FetterDetailView() {
    const hero = select(liuBei);
    return [{ hid: hero.id, fetterId: hero.getFetters()[1]?.fetterid ?? 0 }];
  },
  HeroAdvanceTipView: {
    args() {
      select(guanYu, { quality: 8 });
      return [before({ quality: 7 }), ProtoType.HERO_ADVANCE_RES];
    },
    after: celebrate,
  },
  'HeroAdvanceTipView.star': {
    args: () => [before({ star: 2 }), ProtoType.HERO_STAR_BREAK_RES],
    after: celebrate,
  },
  HeroVeinView() {
    select(20009, { star: 5, meridiansNum: 3 });
    return [];
  },
  HeroVeinAttrView: point(1),
  HeroVeinTactView: point(4),
  'HeroVeinTactView.open'() {
    select(guanYu, { meridiansNum: 4 });
    return point(4)();
  },
  HeroVeinAddTactView: point(8),
  HeroLife: () => [select(guanYu).id],
  'HeroLife.locked': {
    args: [luBu, true],
    after: () => App.ViewManager.getOpenView(ViewConst.HeroLife)?.tabs.onSelectHandler?.(2),
  },
  HeroShareView: () => [select(guanYu)],
  GetItemGuideView: [31501],
  'GetItemGuideView.piece': [31001, { pieceId: 31001, heroId: liuBei }],
  'GetItemGuideView.experience': [ItemIds.EXPERIENCE],
  RecruitHeroView: [],
  'RecruitHeroView.jade': [RecruitType.jade],
  'RecruitHeroView.trial': { args: [], after: showTrial(0) },
  'RecruitHeroView.tried': { args: [], after: showTrial(2) },
  RecruitBuyTokenView: [30001, 3, RecruitTypes.Recruit2],
  RecruitAwardView: {
    args: [RecruitTypes.Recruit4, { lotterOb: [...items, ...items].slice(0, 10) }],
    after: seeHeroes,
  },
  'RecruitAwardView.heroes': {
    args: [
      RecruitTypes.Recruit4,
      { lotterOb: ten.map(({ k, v }) => (k < 30000 ? { hid: k } : { ob: { k, v } })), extraOb: [{ k: 31008, v: 30 }] },
    ],
    after: seeHeroes,
  },
  'RecruitAwardView.trial': {
    args() {
      model().updateRecruitVo({ of: 1, tfc: 2, show: ten });
      return [RecruitTypes.Recruit5, { show: ten }];
    },
    after: seeHeroes,
  },
  RecruitShowHeroView: [luBu],
  'RecruitShowHeroView.common': [xuChu],
  RecruitPoolPreView: [RecruitPool.high],
  RecruitNewPoolPreView: [RecruitPoolType.DEVICES],
};
