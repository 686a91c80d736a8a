import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { letPass } from '#tests/support/letPass.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import { formation, monsters } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { BattleConfig } from './BattleConfig.ts';
import { BattleConst, firstChapter } from './BattleConst.ts';
import type { GuideChapterView } from './prologue/GuideChapterView.ts';
import type { ChapterVo } from './records/ChapterVo.ts';
import { PostVo } from './records/PostVo.ts';
import { type FightResult, HeroExpVo } from './results/FightResult.ts';

const campaign = () => loadedModel(ControllerConst.Battle);
const postOf = (id: number) => campaign().getPostDataById(id) as PostVo;

/** A chapter of which `passed` posts are passed, and the next one is open. */
function reach(id: number, passed: number): ChapterVo {
  const chapter = campaign().getChapterDataById(id) as ChapterVo;
  for (const [at, post] of chapter.outPosts.entries()) {
    const sd = at < passed ? [1, 1, (at + 1) % 2] : [];
    assign(post, { isLocked: at > passed, isPassed: at < passed, sd, star: sd.filter(Boolean).length });
  }
  const starNum = chapter.outPosts.reduce((sum, { star }) => sum + star, 0);
  const starGot = starNum > 18 ? [9] : [];
  return assign(chapter, { isLocked: false, isPassedAll: passed === chapter.outPosts.length, starNum, starGot });
}

const spoils = [ItemIds.WOOD, ItemIds.STONE, ItemIds.JUNIOREXP].map((k, at) => ({ k, v: at < 2 ? 4200 : 3 }));

function victory(): FightResult {
  const { lv, exp } = lordRecord();
  const heroes = [20005, 20006, 20007, 20021, 20029, 20042].flatMap(
    (id) => loadedModel(ControllerConst.Hero).getHeroById(id) ?? [],
  );
  return {
    s: 2,
    ps: [
      { k: ItemIds.EXPERIENCE, v: 900 },
      ...spoils,
      { k: 40_001, v: 1, eq: { u: 'won', bav: { id: 1, attr: AttrIds.PHYATK, type: 1, value: 120 } } },
    ],
    preAvatarInfo: { lv, exp },
    heroExp: heroes.map(({ id, level, exp: a }) => new HeroExpVo({ i: id, e: 240, b: a, a, z: level, y: level })),
  };
}

/** The first chapter with `taken` posts taken, and what happens on it then. */
const prologue = (taken: number, act?: (view: GuideChapterView) => void) => ({
  args(): [] {
    reach(firstChapter.id, taken);
    return [];
  },
  after() {
    const view = App.ViewManager.getOpenView(ViewConst.GuideChapter);
    if (view) act?.(view);
  },
});

function gathered(view: GuideChapterView, time: number): void {
  view.playActionBeforeGuide();
  letPass(time);
}

const fall = (taken: number) => () => {
  reach(firstChapter.id, taken);
  campaign().saveLatestFightData({}, firstChapter.posts[taken - 1]);
  campaign().notify(BattleConst.GUIDECHAPTER_REF);
};

export const samplePost = (more: Partial<PostVo> = {}): PostVo =>
  assign(new PostVo(BattleConfig.base[104]), { isPassed: true, monsters, sd: [1, 0, 1] }, more);

export const openings: Openings = {
  'Embattle.DRAGON': formation('DRAGON', () => ({ postData: samplePost() })),
  Battle: [ChapterKind.NORMAL],
  'Battle.elite': [ChapterKind.ELITE],
  'Battle.newElite'() {
    assign(reach(201, 0), { newOpened: 1 });
    return [ChapterKind.NORMAL];
  },
  'ChapterPost.one': () => [reach(101, 0).id],
  'ChapterPost.five': () => [reach(102, 4).id],
  'ChapterPost.nine': () => [reach(103, 9).id],
  'ChapterPost.elite': () => [reach(201, 3).id],
  PostDetail: () => [reach(102, 4).outPosts[4]],
  'PostDetail.elite': () => [reach(201, 3).outPosts[1]],
  SweepPost: () => [reach(201, 3).outPosts[0], { id: ItemIds.JUNIOREXP, num: 80 }],
  'SweepPost.swept': {
    args: () => [reach(102, 4).outPosts[0]],
    after() {
      const run = { sweepTimes: 3, oid: 201, avatarExp: 120, awards: spoils };
      campaign().sweepGotList = [1, 2, 3].map((index) => ({ ...run, index }));
      campaign().notify(ProtoType.DRAGON_SWEEP_RES);
    },
  },
  BuyChallengeTimes: () => [postOf(20101)],
  BoxDetail() {
    const chapter = reach(103, 9);
    return [chapter.starReward[1], chapter.id, chapter];
  },
  BattleSuccess: () => [victory(), EmbattleType.DRAGON],
  BattleFail: [{}, EmbattleType.DRAGON],

  GuideAnimationView: { after: () => letPass(7000) },
  'GuideAnimationView.second': { after: () => letPass(14_500) },
  'GuideChapter.start': prologue(0),
  'GuideChapter.march': prologue(0, (view) => view.scenes.attack(0, () => undefined)),
  'GuideChapter.fall': prologue(0, fall(1)),
  'GuideChapter.second': prologue(1, (view) => view.scenes.attack(1, () => undefined)),
  'GuideChapter.gather': prologue(2, (view) => view.playActionBeforeGuide()),
  'GuideChapter.boast': prologue(2, (view) => gathered(view, 2200)),
  'GuideChapter.charge': prologue(2, (view) => {
    gathered(view, 3700);
    view.scenes.attack(2, () => undefined);
  }),
  'GuideChapter.finale': prologue(2, fall(3)),
  'GuideChapter.city': prologue(3),
};
