import { removeLight, showLight } from '#common/bars/light.ts';
import { channelFeatures } from '#common/game/channelFeatures.ts';
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { CircleList, type CircleSlot } from '#common/lists/CircleList.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { FirstChargeConst } from './FirstChargeConst.ts';
import { FirstChargeItem } from './FirstChargeItem.ts';
import { FirstChargeViewSkin, heights } from './FirstChargeViewSkin.ts';
import type { FirstChargeChapter } from './messages.ts';

const cream = '0xfff0c8';
/** Width of the room for the gifts. */
const most = 500;
/** From one gift to the next. */
const step = 126;
/** Text ids of what is missing for the gifts of each chapter. */
const missing = [7749, 7750, 7751];

/** The page of the event: three chapters, the current one in front. */
export class FirstChargeView extends viewOf(FirstChargeViewSkin) {
  protected override _resGroup = 'release_10020';

  private get model() {
    return modelOf(ControllerConst.FirstCharge);
  }

  private chapters: CircleList | undefined;

  private get chaptersHeight(): number {
    return Math.max(heights.least, Math.min(heights.most, App.StageUtils.getHeight() - heights.others));
  }

  private makeChapters(): void {
    const height = this.chaptersHeight;
    this.headGrp.height = height;
    this.restGrp.top = 228 + height;
    this.chapters?.destroy();
    this.chapters = this.chaptersGrp.add(new CircleList({ width: 564, height }, { width: 564, height }, 66));
    this.chapters.setItemCallback((slot, place) => this.fill(slot, place));
    this.chapters.setMovedCallback(() => this.showChapter());
  }

  private onResize(): void {
    if (this.headGrp.height === this.chaptersHeight) return;
    this.makeChapters();
    this.updateByModel();
  }

  private get sec(): number {
    return this.chapters?.getCurrentIndex() ?? 1;
  }

  protected override childrenCreated(): void {
    this.makeChapters();
    this.on('resize', this.onResize, this);
    this.leftBtn.on('tap', () => this.chapters?.moveToPrev());
    this.rightBtn.on('tap', () => this.chapters?.moveToNext());
    this.boxGrp.on('tap', this.showBox, this);
    this.chargeBtn.on('tap', this.act, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this;
    if (!model?.actData) return;
    this.chapters?.setItemCount(model.banners.length);
    this.chapters?.setDefaultIndex(model.actData.giftIndex);
  }

  private fill(slot: CircleSlot, place: number): void {
    const item = (slot.item as FirstChargeItem | undefined) ?? slot.add(new FirstChargeItem(() => this.sec));
    slot.item = item;
    item.show(place + 1, this.model?.banners[place] ?? '');
  }

  private showChapter(): void {
    const { sec, model } = this;
    const record = model?.actData;
    const chapter = record?.confs[sec];
    this.chapters?.onSelect();
    if (!record || !chapter) return;
    const { banners } = model;
    this.markList.data = banners.map((_banner, place) => place + 1 === sec);
    this.leftBtn.visible = sec > 1;
    this.rightBtn.visible = sec < banners.length;
    const claimable = Object.values(record.confs).filter((each) => record.isClaimable(each.sec));
    this.leftBtn.dot = claimable.some((each) => each.sec < sec);
    this.rightBtn.dot = claimable.some((each) => each.sec > sec);

    const [, first = ''] =
      String(record.otherParam ?? '')
        .split(';')[0]
        ?.split(',') ?? [];
    const left = channelFeatures.getPrice(Math.max(0, chapter.price - record.rc));
    // Nothing is missing for a gift that is reached.
    this.priceLb.visible = sec === 1 || left > 0;
    this.priceLb.text = App.tr(missing[sec - 1] ?? 7751, sec === 1 ? first : left);
    this.rewardList.refreshList(chapter.reward.map(({ k: id, v: num }) => ({ id, num, param: { textColor: cream } })));
    this.rewardList.width = Math.min(most, chapter.reward.length * step);
    this.rewardList.scrollToLeft();

    const isTaken = record.isGetReward(chapter.id);
    const isReached = record.hasBuyGiftByGiftId(sec);
    this.chargeBtn.label = App.tr(isReached ? (isTaken ? 1707 : 1405) : 7748);
    this.chargeBtn.enabled = !(isReached && isTaken);
    this.updateBox(chapter, isTaken);
  }

  /** What comes with the first chapter shines as long as the palace is low enough for it. */
  private updateBox({ sec, award }: FirstChargeChapter, isTaken: boolean): void {
    this.boxGrp.visible = sec === 1 && !!award;
    removeLight(this.lightGrp);
    if (sec !== 1 || !award) return;
    const isLate = (modelOf(ControllerConst.Build)?.getBuildNowLv(BuildId.PALACE) ?? 0) >= award.k;
    this.boxImg.source = isTaken ? 'v1_box2_meiritehui_png' : 'v1_box1_meiritehui_png';
    this.boxImg.grey = !isTaken && isLate;
    if (!isTaken && !isLate) showLight(this.lightGrp, 130);
  }

  private showBox(): void {
    const award = this.model?.actData?.confs[this.sec]?.award;
    if (!award) return;
    App.ViewManager.open(ViewConst.RewardShowView, {
      title: App.tr(20575),
      botLab: App.tr(20576, award.k),
      renderData: award.v.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true })),
    });
  }

  private act(): void {
    if (this.model?.actData?.hasBuyGiftByGiftId(this.sec))
      App.ControllerManager.applyFunc(ControllerConst.FirstCharge, FirstChargeConst.FIRSTPAY_GETAWARD_REQ);
    else checkFirstGift();
  }

  override close(): void {
    super.close();
    removeLight(this.lightGrp);
    const { model } = this;
    if (model) model.preRed = 0;
  }
}
