import { hearGains } from '#common/costs/hearGains.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { showSweep, sweptHeight } from '../../widgets/SweepPostItemView.ts';
import { BattleConst, mostSweeps } from '../BattleConst.ts';
import type { BattleController, NeededItem } from '../BattleController.ts';
import type { PostVo } from '../records/PostVo.ts';
import { SweepPostSkin } from './SweepPostSkin.ts';
import { showPost } from './showPost.ts';
import { affordableRuns, checkStamina, stamina } from './stamina.ts';

const needsVipHint = 3;
/** Heights of the window before a sweep, and of what stands above and below the runs. */
const heights = { before: 600, around: 280 } as const;
const [enough, lacking] = ['0xffebc6', '0xff9a80'];

const maySweepTen = (): boolean => !!AvatarConfig.getVipInfoByVipLevel()?.canraid;

/** Takes the spoils of a passed post without fighting, once or up to ten times. */
export class SweepPostView extends viewOf(SweepPostSkin)<BattleController> {
  private post!: PostVo;
  private needed: NeededItem | undefined;

  protected override childrenCreated(): void {
    this.sweepOneBtn.on('tap', () => this.sweep(1));
    this.sweepTenBtn.on('tap', () => {
      if (maySweepTen()) this.sweep(mostSweeps);
      else Toast.showTipsDownToUp(TipsConfig.getHintContent(needsVipHint) ?? '');
    });
    hearGains(this.sweepTenBtn, () => this.showTen());
  }

  override open(post: PostVo, needed?: NeededItem): void {
    super.open();
    this.post = post;
    this.needed = needed;
    this.listGp.refresh([]);
    this.emptyGp.visible = true;
    this.dlg.dlgHeight = heights.before;
    showPost(this, post);
    this.cost.show(ItemIds.ENERGY, post.cost);
    this.showTen();
    this.drawNeeded();
  }

  private showTen(): void {
    this.sweepTenBtn.grey = !maySweepTen();
    this.openLb.text = maySweepTen() ? '' : App.tr(1562, AvatarConfig.getVipLvByKey('canraid'));
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (model !== this.controller.model) {
      this.drawNeeded();
      return;
    }
    this.post = this.controller.model.getPostDataById(this.post.id) ?? this.post;
    if (notice === ProtoType.DRAGON_SWEEP_RES) this.drawRuns();
  }

  private drawNeeded(): void {
    this.proGp.visible = !!this.needed;
    if (!this.needed) return;
    const { id, num } = this.needed;
    const [colour, held] = [nameColour(undefined, ItemConfig.getItemData(id)?.quality), getItemCount(id)];
    this.proLb.markup = App.tr(1557, colour, ItemConfig.getItemName(id), held >= num ? enough : lacking, held, num);
  }

  private drawRuns(): void {
    const rounds = this.controller.model.sweepGotList.map(({ index, sweepTimes, avatarExp, awards }) => ({
      awards,
      avatarExp: App.tr(1540, formatCount(avatarExp)),
      heroExp: App.tr(1541, 0),
      left: App.tr(1576, formatCount(stamina() + (sweepTimes - index) * this.post.cost)),
    }));
    this.emptyGp.visible = false;
    this.dlg.dlgHeight = sweptHeight(rounds.length, heights.around);
    showSweep(this.listGp, rounds);
  }

  private sweep(wished: number): void {
    const { post } = this;
    if (!checkStamina(post)) return;
    const runs = affordableRuns(post, wished);
    if (runs < 1 && post.type !== ChapterKind.NORMAL) {
      say(1554);
      this.controller.openBuyChallengeTimesView(post);
    } else this.applyFunc(BattleConst.DRAGON_SWEEP_REQ, post.id, runs);
  }
}
