import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import type { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import type { MissionVo } from '#modules/mission/mission/MissionVo.ts';
import { fightDirectly, isDirectFight } from '../directFight.ts';
import type { PostVo } from '../records/PostVo.ts';
import { PostItemSkin } from './PostItemSkin.ts';
import { placesOf } from './places.ts';

const [swords, pedestal] = ['plix_qjtx_xa_s_001', 'plix_dizuotex_001'];
/** Ms in which a second tap counts for nothing. */
const tapPause = 2000;
/** The `mode` of tasks that ask for a post to be won. */
const winPost = 3;
/** Where the tip of the pin rests. */
const restY = 114;

/** The marker of a post on its chapter's map. */
export class PostItemView extends withSkin(Component, PostItemSkin) {
  private tappedAt = Number.NEGATIVE_INFINITY;

  constructor(
    private post: PostVo,
    kind: ChapterKind,
    index: number,
  ) {
    super();
    this.make();
    assign<PostItemView>(this, placesOf(kind).posts[index], { anchorX: 68, anchorY: 84 });
    this.iconGp.scale = post.canRepeat === 1 ? 0.8 : 0.6;
    this.postNumBL.text = String(index + 1);
    this.postNameLb.text = post.name;
    assign(this.headImg, { face: true, source: post.icon });
    this.headGp.on('tap', this.onClickPost, this);
    fingerWaitsAt(this.headGp, this.finger);
  }

  private get finger(): Finger {
    return `embattle_select_${this.post.id % 10}` as Finger;
  }

  refresh(post: PostVo): void {
    this.post = post;
    if (post.isPassed) this.removeEffect();
    const isGone = post.isBeatAndCannotRepeat();
    for (const part of [this.headImg, this.shadowImg, this.headIconImg, this.infoGp]) part.visible = !isGone;
    this.starGp.visible = post.closeStar === 1 && !isGone;
    for (const [at, star] of [this.star1, this.star2, this.star3].entries()) {
      star.source = post.star > at ? 'v1_img_jsstar_liang_png' : 'v1_img_jsstar_hei_png';
    }
  }

  /** Marks it as the post to be won next. */
  addEffect(): void {
    if (this.effectImg.visible) return;
    App.SkeletonUtils?.addUIEffect(this, swords, 68, this.post.canRepeat === 1 ? -18 : 5, 0);
    App.SkeletonUtils?.addUIEffect(this.effectGp, pedestal, 50, 88, 0);
    assign(this.headIconImg, { source: 'plix_daohang_xz_fal_001_png', y: -11 });
    assign(this.faceGp, { y: 14, anchorX: '50%', scale: 1.25 });
    this.iconGp.y = restY - 5;
    tweenOf(this.iconGp, { loop: true })
      .to({ y: restY }, 600)
      .to({ y: restY - 5 }, 600);
    assign(this.effectImg, { visible: true, alpha: 0 });
    tweenOf(this.effectImg, { loop: true }).wait(200).to({ alpha: 1 }, 400).to({ alpha: 0 }, 600);
  }

  private removeEffect(): void {
    App.SkeletonUtils?.removeEffect(this, swords);
    App.SkeletonUtils?.removeEffect(this.effectGp, pedestal);
    for (const part of [this.iconGp, this.effectImg]) Tween.remove(part);
    this.effectImg.visible = false;
    this.iconGp.y = restY;
    assign(this.headIconImg, { source: 'zy_img_daohang_xz_png', y: 0 });
    assign(this.faceGp, { y: 20, scale: 1 });
  }

  /** Lets a post that has just opened pop in. */
  popIn(): void {
    tweenOf(assign<PostItemView>(this, { scale: 0.8, alpha: 0 }))
      .to({ scale: 1.05, alpha: 1 }, 80)
      .to({ scale: 0.98 }, 90)
      .to({ scale: 1 }, 80);
  }

  showForceGuide(): void {
    App.NewGuideManager?.showNewGuideByPostOpened(this.post.step, true);
  }

  onClickPost(): void {
    const { post } = this;
    const quest = taughtElsewhere();
    if (clock.now() - this.tappedAt < tapPause) return;
    this.tappedAt = clock.now();
    fingerTapped(this.finger);
    if (post.isLocked) Toast.showTipsDownToUp(post.getLockedTip());
    else if (post.isBeatAndCannotRepeat()) say(1558);
    else if (post.isPassed && !modelOf(ControllerConst.Plot)?.isOpenChatper(1)) say(1559);
    else if (quest) {
      say(1560, quest.desc);
      leadTo(quest);
    } else if (isDirectFight(post)) fightDirectly(post);
    else controllerOf(ControllerConst.Battle)?.openPostDetailView(post);
  }
}

/** The main task that the tutorial follows, if it has nothing to do with the campaign. */
function taughtElsewhere(): MissionVo | undefined {
  const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
  return App.NewGuideManager?.getCurrTaskId() && task?.mode !== winPost ? task : undefined;
}

/** Mostly the line of quests shows the story instead, which doesn't help him on. */
function leadTo(quest: MissionVo): void {
  const isOnLine =
    !modelOf(ControllerConst.Plot)?.getHomeShowPlotTag() &&
    modelOf(ControllerConst.Mission)?.getHomeTaskData() === quest;
  if (isOnLine) App.ViewManager.getOpenView(ViewConst.HomeHead)?.onTaskHandler();
  else App.ViewManager.open(ViewConst.MissionMain);
}
