import { askPrice } from '#common/alerts/askPrice.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { BattleConfig } from '../BattleConfig.ts';
import { BattleConst } from '../BattleConst.ts';
import type { BattleController } from '../BattleController.ts';
import type { PostVo } from '../records/PostVo.ts';
import { priceOfTries } from '../tryPrices.ts';
import { BuyChallengeTimesSkin } from './BuyChallengeTimesSkin.ts';

/** Sells more tries at a post; each costs more than the one before. */
export class BuyChallengeTimesView extends viewOf(BuyChallengeTimesSkin)<BattleController> {
  private post!: PostVo;
  private count = 1;

  protected override childrenCreated(): void {
    this.timeSlider.openListener();
    this.timeSlider.setSliderChangeHandler(() => this.choose(this.timeSlider.sliderValue));
    this.plusBtn.on('tap', () => this.choose(this.count + 1));
    this.subBtn.on('tap', () => (this.count > 1 ? this.choose(this.count - 1) : say(1577)));
    this.buyBtn.on('tap', this.buy, this);
  }

  override open(post: PostVo): void {
    super.open();
    this.post = post;
    this.choose(1);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.DRAGON_BUYFIG_RES) this.controller.closeBuyChallengeTimesView();
    // A new day changes the prices.
    else this.open(this.controller.model.getPostDataById(this.post.id) ?? this.post);
  }

  /** How many the lord's VIP level still lets him buy here. */
  private get allowed(): number {
    const vip = AvatarConfig.getVipInfoByVipLevel();
    const allowance = (this.post.type === ChapterKind.TRIAL ? vip?.buyhard : vip?.buyelite) ?? 0;
    return Math.max(0, allowance - this.post.boughtChallengeNum);
  }

  private get price(): number {
    const { type, boughtChallengeNum } = this.post;
    return priceOfTries((n) => BattleConfig.getChallengeCostByNum(n, type), boughtChallengeNum, this.count);
  }

  private choose(count: number): void {
    const { allowed } = this;
    this.count = Math.max(1, Math.min(allowed, count));
    this.timeSlider.maxiNum = allowed;
    this.timeSlider.resetSliderValue(this.count);
    this.tipLb.text = App.tr(1546, allowed);
    this.timesLb.text = App.tr(1548, this.count, allowed);
    this.costLb.text = App.tr(1551, formatCount(this.price));
  }

  private buy(): void {
    const { post, count, price } = this;
    if (this.allowed < 1) {
      say(1570);
      return;
    }
    const buy = () => this.applyFunc(BattleConst.DRAGON_BUYFIG_REQ, post.id, count);
    askPrice({ k: ItemIds.COIN, v: price }, 1573, buy, count);
  }
}
