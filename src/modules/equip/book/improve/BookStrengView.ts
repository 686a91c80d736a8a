import { noteLevel, playGrowth } from '#common/growth/growth.ts';
import { getItemCount } from '#common/items/held.ts';
import { product } from '#common/text/decimals.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { BookConfig } from '../BookConfig.ts';
import { aidItem } from '../BookConst.ts';
import { BookModel } from '../BookModel.ts';
import type { Odds } from '../BookRules.ts';
import { mostAids, oddsOf, percentWith } from '../BookRules.ts';
import { BookUtil } from '../BookUtil.ts';
import type { BookVo } from '../BookVo.ts';
import { BookStContentSkin } from './BookStContentSkin.ts';

const effects = { success: 'plix_qhcg_s1_001', failure: 'plix_tpsb_s2_001' } as const;
/** Percent of its cost that a failed try gives back outside of the discount event. */
const usualRefund = 85;

const vipBonus = () => Number(AvatarConfig.getVipInfoByVipLevel()?.bookprob ?? 0);

/** The next strengthening of a book, and the aid items that raise its chance. */
export class BookStrengView extends viewOf(BookStContentSkin) {
  private book!: BookVo;

  private get odds(): Odds {
    const { lv, quality } = this.book;
    return oddsOf(BookUtil.getStRadioByQuality(lv + 1, quality), vipBonus(), BookConfig.getInitNumber('addRatio'));
  }

  protected override childrenCreated(): void {
    this.minusBtn.on('tap', () => this.choose(BookUtil.useTnum - 1));
    this.plusBtn.on('tap', this.addAid, this);
    this.aidSlider.openListener();
    this.aidSlider.setSliderStartHandler(() => getItemCount(aidItem) === 0 && askForAids());
    this.aidSlider.setSliderChangeHandler(() => this.choose(this.aidSlider.sliderValue));
  }

  override open(book: BookVo): void {
    super.open();
    this.book = book;
    BookUtil.useTnum = 0;
    this.draw();
  }

  override close(): void {
    this.removeEffect();
    super.close();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    this.book = BookUtil.getOneBookByUid(this.book.uid) ?? this.book;
    this.draw();
    if (notice !== ProtoType.BOOK_STRENGTH_RES || !(model instanceof BookModel)) return;
    this.removeEffect();
    App.SkeletonUtils?.addUIEffect(this.preview.effectGp, model.isSuc ? effects.success : effects.failure, 0, 0, 1);
  }

  private removeEffect(): void {
    for (const name of Object.values(effects)) App.SkeletonUtils?.removeEffect(this.preview.effectGp, name);
  }

  private draw(): void {
    const { uid, lv, sp, strBase } = this.book;
    if (noteLevel(this, uid, lv)) playGrowth();
    this.preview.show(this.book, {
      name: 7261,
      count: lv,
      next: sp && { count: sp.lv, score: sp.sc, values: strBase },
    });
    this.aidIcon.update(aidItem, getItemCount(aidItem));
    this.failureLb.text = App.tr(7243, BookUtil.isFosterActOpen() ?? usualRefund);
    this.choose(BookUtil.useTnum);
  }

  private addAid(): void {
    const wanted = BookUtil.useTnum + 1;
    if (wanted > mostAids(this.odds)) say(7235);
    else if (wanted > getItemCount(aidItem)) askForAids();
    this.choose(wanted);
  }

  /** Never more than the player owns, nor more than raises the chance. */
  private choose(aids: number): void {
    const { odds } = this;
    const count = Math.max(0, Math.min(aids, getItemCount(aidItem), mostAids(odds)));
    BookUtil.useTnum = count;
    this.aidSlider.maxiNum = mostAids(odds);
    this.aidSlider.resetSliderValue(count);
    this.aidLb.text = count;
    this.minusBtn.enabled = count > 0;
    const vip = `(VIP ${modelOf(ControllerConst.Avatar)?.avatarInfo?.v ?? 0}: +${product(100, vipBonus())}%)`;
    this.chanceLb.text = App.tr(7225, `${percentWith(odds, count)}%`, vip);
  }
}

function askForAids(): void {
  say(7241);
  App.ViewManager.open(ViewConst.GetItemGuideView, aidItem);
}
