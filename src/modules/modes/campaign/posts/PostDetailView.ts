import { fingerAt } from '#common/guide.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { PackItemTab } from '#framework/ids/PackItemTab.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { buffSum } from '#modules/build/build/tables/tables.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { BattleController } from '../BattleController.ts';
import type { PostVo } from '../records/PostVo.ts';
import { PostDetailSkin } from './PostDetailSkin.ts';
import { showPost } from './showPost.ts';
import { affordableRuns, checkStamina } from './stamina.ts';

/** The experience that comes, as the server reckons it. */
const withStudies = (exp: number, effect: number): string => `+${formatCount(Math.round(exp * (1 + buffSum(effect))))}`;

/** One post: what its stars ask, what it costs and what it brings. */
export class PostDetailView extends viewOf(PostDetailSkin)<BattleController> {
  private post!: PostVo;

  protected override childrenCreated(): void {
    this.sweepBtn.on('tap', this.clickSweepBtn, this);
    this.addBtn.on('tap', () => this.controller.openBuyChallengeTimesView(this.post));
    this.challengeBtn.on('tap', this.clickChallengeBtn, this);
    fingerAt(this.challengeBtn, 'embattle_detail_btn');
  }

  override open(post: PostVo): void {
    super.open();
    this.post = post;
    this.dlg.title = App.tr('第{0}关', post.numStr);
    showPost(this, post);
    this.tiliLb.text = post.isFree ? 0 : post.cost;
    this.roleExpLb.text = withStudies(post.leadExp, EffectTypeIds.LordExp);
    this.heroExpLb.text = withStudies(post.heroExp, EffectTypeIds.HeroExp);
    assign(this.sweepBtn, { visible: post.canSweep === 1, grey: !post.isPassed });
    this.dropLb.text = App.tr(post.isPassed ? 1533 : 1532);
    this.dropGp.refreshList(
      post.getDropItems().map((item) => ({ item, showNum: false, showName: false, tabType: PackItemTab.normal })),
    );
    this.dropGp.scrollToLeft();
    this.drawGoals();
    this.drawTries();
  }

  override updateByModel(): void {
    this.post = this.controller.model.getPostDataById(this.post.id) ?? this.post;
    this.drawTries();
  }

  private drawGoals(): void {
    const { closeStar, desc, sd } = this.post;
    const hasStars = closeStar === 1;
    const goals = hasStars ? desc.split(';') : [desc];
    for (const place of [1, 2, 3] as const) {
      const [goal, isMet] = [goals[place - 1], hasStars && sd[place - 1] === 1];
      const source = isMet ? 'js_img_stardc_png' : 'js_img_starwdc_png';
      assign(this[`star${place}`], { visible: hasStars, source });
      this[`gou${place}`].visible = isMet;
      this[`descLb${place}`].look = isMet || !hasStars ? '' : 'muted';
      this[`descLb${place}`].markup = goal ? App.tr(isMet ? 1556 : 1534, goal) : '';
    }
  }

  private drawTries(): void {
    const { type, triesLeft, freeTime } = this.post;
    for (const part of [this.chanProLb, this.addBtn]) part.visible = type !== ChapterKind.NORMAL;
    this.chanProLb.text = App.tr(1536, triesLeft, freeTime);
  }

  private clickSweepBtn(): void {
    if (!this.post.isPassed) {
      say(1569);
      return;
    }
    this.controller.openSweepPostView(this.post);
    this.controller.closePostDetailView();
  }

  clickChallengeBtn(): void {
    const { post } = this;
    if (!post.isFree && !checkStamina(post)) return;
    if (post.type === ChapterKind.ELITE && affordableRuns(post) < 1) {
      this.controller.openBuyChallengeTimesView(post);
      return;
    }
    const record = { battleType: EmbattleType.DRAGON, postData: post };
    this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
    this.controller.closePostDetailView();
  }
}
