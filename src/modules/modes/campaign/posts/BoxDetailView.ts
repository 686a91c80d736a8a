import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { PackItemTab } from '#framework/ids/PackItemTab.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BattleConst } from '../BattleConst.ts';
import type { BattleController } from '../BattleController.ts';
import type { ChapterVo, StarBox } from '../records/ChapterVo.ts';
import { BoxDetailSkin } from './BoxDetailSkin.ts';

/** What a star box holds, and the button that opens it. */
export class BoxDetailView extends viewOf(BoxDetailSkin)<BattleController> {
  private chapterId = 0;
  private stars = 0;

  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.applyFunc(BattleConst.DRAGON_TAKESTAR_REQ, this.chapterId, this.stars));
  }

  override open([stars, drop = '']: StarBox, chapterId: number, chapter: ChapterVo): void {
    super.open();
    this.chapterId = chapterId;
    this.stars = Number(stars);
    this.tipLb.text = App.tr(1545, stars);
    this.itemList.data = ItemConfig.getDropById(drop).map((item) => ({ item, tabType: PackItemTab.normal }));
    this.showClaim(chapter);
  }

  /** Who has opened it again meanwhile keeps it. */
  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice !== ProtoType.DRAGON_TAKESTAR_RES) return;
    this.controller.closeBoxDetailView();
    this.showClaim(this.controller.model.getChapterDataById(this.chapterId));
  }

  private showClaim(chapter: ChapterVo | undefined): void {
    this.getBtn.enabled = !!chapter?.getBoxIsCanGet(this.stars);
    this.getBtn.label = App.tr(chapter?.getBoxHadGot(this.stars) ? 1568 : 1567);
  }
}
