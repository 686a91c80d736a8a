import { RecordConst } from '#boot/platform/RecordConst.ts';
import { toNumbers } from '#common/cells/pairs.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import type { Notice } from '#framework/Notice.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { recordData } from '#framework/start/recordData.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { BattleConfig } from '../BattleConfig.ts';
import { BattleConst, firstChapter } from '../BattleConst.ts';
import type { BattleController } from '../BattleController.ts';
import { fightDirectly, isDirectFight } from '../directFight.ts';
import type { PostVo } from '../records/PostVo.ts';
import { playFlickerAction } from './enterButton.ts';
import { GuideChapterSkin } from './GuideChapterSkin.ts';
import type { ProloguePost } from './ProloguePost.ts';
import { lastPost, PrologueStage } from './PrologueStage.ts';
import type { PostIndex } from './places.ts';
import { currentTask, resumeLesson, showFinishTaskDlg } from './tasks.ts';

const postFingers = ['guidechapter_post1_btn', 'guidechapter_post2_btn', 'guidechapter_post3_btn'] as const;

/** The map takes taps only while it waits. An attack lasts from the march until its post has fallen, or has not. */
type Phase = 'waiting' | 'gathering' | 'attacking' | 'falling' | 'ended';

/** The first chapter: three posts that a new lord takes, one for each main task, before he sees his city. */
export class GuideChapterView extends viewOf(GuideChapterSkin)<BattleController> {
  scenes!: PrologueStage;
  private phase: Phase = 'waiting';
  /** The post that was tapped last. */
  private clickIdx: PostIndex = 0;
  private hasGathered = false;
  private canEnter = false;

  protected override childrenCreated(): void {
    this.setResGp('release_gchapter');
    this.scenes = new PrologueStage(this);
    for (const post of this.scenes.posts) post.on('tap', () => this.onClickPost(post.postIndex));
    this.heroBtn.on('tap', this.onHeroBtn, this);
    this.enterBtn.on('tap', this.onEnterCityBtn, this);
  }

  override open(): void {
    // Links of the tasks lead here while it is open.
    if (this.isShow()) return;
    super.open();
    App.ViewManager.fixScreen(this);
    fingerWaitsAt(this.heroBtn, 'guidechapter_hero_enter_btn');
    for (const post of this.scenes.posts.slice(0, lastPost)) fingerWaitsAt(post, postFingers[post.postIndex]);
    App.MCUtils?.addUIEffect(this.smogGp, 'yanwu_mc', 0, 0, 0, { scaleX: this.smogGp.width / 460, scaleY: 1.4 });
    this.updateView();
    App.NewGuideManager?.showNewGuideByTask();
    App.TimerManager.doTimer(3000, 0, () => this.isIdle && resumeLesson(), this);
  }

  override close(): void {
    super.close();
    this.scenes.release();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    const campaign = this.controller.model;
    const isLost = notice === ProtoType.DRAGON_FIGHT_RES && !this.postAt(this.clickIdx)?.isPassed;
    if (model !== campaign) App.NewGuideManager?.showNewGuideByTask();
    else if (notice === BattleConst.GUIDECHAPTER_REF) this.updateView(campaign.getLatestFightOid());
    else if (notice === BattleConst.fightCancelled || isLost) this.withdraw();
    else if (notice === undefined) this.loaded();
  }

  get isCanClick(): boolean {
    return this.phase === 'waiting';
  }

  private get isIdle(): boolean {
    return (this.isCanClick || this.canEnter) && this.myParent.children.at(-1) === this;
  }

  private enter(phase: Phase): void {
    this.phase = phase;
    this.heroBtn.enabled = this.isCanClick;
  }

  private postAt(index: PostIndex): PostVo | undefined {
    return this.controller.model.getPostDataById(firstChapter.posts[index]);
  }

  // ---- what stands there ----

  /** `won`: the post that falls now, before the player's eyes. */
  private updateView(won?: number): void {
    const isPassed = ({ postIndex }: ProloguePost) => !!this.postAt(postIndex)?.isPassed;
    const falling = this.scenes.posts.find((post) => firstChapter.posts[post.postIndex] === won && isPassed(post));
    for (const post of this.scenes.posts) if (post !== falling) post.showTaken(isPassed(post));
    this.showMarker(!falling);
    if (falling) {
      this.playKillAction(falling.postIndex);
      return;
    }
    if (this.postAt(lastPost)?.isPassed && this.phase !== 'ended') this.offerCity();
    // After a lost connection nobody knows any more which post has just been won, and none will fall.
    showFinishTaskDlg();
  }

  /** The start does not wait for the campaign, and a victory may have come without its reply. */
  private loaded(): void {
    if (this.phase === 'attacking' || this.phase === 'falling') return;
    this.updateView();
  }

  private showMarker(isShown: boolean): void {
    const next = this.scenes.posts.find(({ postIndex }) => !this.postAt(postIndex)?.isPassed);
    for (const post of this.scenes.posts) post.showMarker(isShown && post === next);
  }

  // ---- an attack ----

  onClickPost(index: PostIndex): void {
    const post = this.postAt(index);
    if (!this.isCanClick || !post || post.isBeatAndCannotRepeat()) return;
    if (!post.misCondition || currentTask()?.id !== post.misCondition) return;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    // First: the formation looks at the next step as it opens.
    fingerTapped(postFingers[index]);
    if (post.isLocked) Toast.showTipsDownToUp(post.getLockedTip());
    else this.attack(post, index);
  }

  /** The formation screen covers the map, which is locked only once an army marches: he may come back without sending. */
  private attack(post: PostVo, index: PostIndex): void {
    this.clickIdx = index;
    if (isDirectFight(post)) {
      this.march(() => fightDirectly(post, post.getIsForce() ? 1 : 0));
      return;
    }
    const record = { battleType: EmbattleType.DRAGON, postData: post };
    this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
  }

  /** The formation screen has sent these heroes. */
  createArmyGroup(hids: string, isForced: boolean): void {
    const post = firstChapter.posts[this.clickIdx];
    this.march(() => {
      if (isForced) this.applyFunc(BattleConst.DRAGON_FIGHT_REQ, post, undefined, 1);
      else this.applyFunc(BattleConst.DRAGON_FIGHT_REQ, post, hids);
    });
  }

  private march(fight: () => void): void {
    this.enter('attacking');
    // A lesson that looks for its way back must not begin again at the post that is under attack.
    fingerWaitsAt(this.scenes.posts[this.clickIdx]);
    this.scenes.attack(this.clickIdx, fight);
  }

  private withdraw(): void {
    if (this.phase !== 'attacking') return;
    this.scenes.withdraw(this.clickIdx);
    this.enter('waiting');
    fingerWaitsAt(this.scenes.posts[this.clickIdx], postFingers[this.clickIdx]);
  }

  /** The tutorial asks for it again after every popup. */
  playActionBeforeGuide(): void {
    if (this.hasGathered) return;
    this.hasGathered = true;
    this.enter('gathering');
    this.scenes.gather(() => {
      this.enter('waiting');
      fingerWaitsAt(this.scenes.posts[lastPost], postFingers[lastPost]);
    });
  }

  private playKillAction(index: PostIndex): void {
    const { scenes } = this;
    this.enter('falling');
    if (index === lastPost) {
      scenes.playFinale(() =>
        scenes.posts[index].playKilledImgAction(() => {
          scenes.retreat();
          this.offerCity();
          showFinishTaskDlg();
        }),
      );
      return;
    }
    scenes.playKillAction(index, () => {
      this.enter('waiting');
      scenes.posts[index].playKilledImgAction(() => {
        showFinishTaskDlg();
        this.showMarker(true);
      });
    });
  }

  // ---- the buttons ----

  onHeroBtn(): void {
    const tasks = toNumbers(BattleConfig.getInitValue('heroLock'), ';');
    if (!tasks.includes(currentTask()?.id ?? 0)) return;
    this.applyControllerFunc(ControllerConst.Hero, HeroConst.openHeroMainView);
    fingerTapped('guidechapter_hero_enter_btn');
  }

  private offerCity(): void {
    this.enter('ended');
    this.zhoujiaoImg.visible = false;
    playFlickerAction(this, () => {
      this.canEnter = true;
      fingerWaitsAt(this.enterBtn, 'guidechapter_home_enter_btn');
    });
  }

  onEnterCityBtn(): void {
    if (!this.canEnter) return;
    recordData(RecordConst.ENTER_HOME);
    App.SceneManager.runScene(SceneConsts.HOME, () => fingerTapped('guidechapter_home_enter_btn'));
  }
}
