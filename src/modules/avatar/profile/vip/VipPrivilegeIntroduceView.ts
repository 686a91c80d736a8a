import type { PageView } from '#common/lists/PageView.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import type { VipRow } from '../config/rows.ts';
import { VipPrivilegeIntroduceSkin } from './VipPrivilegeIntroduceSkin.ts';

/** What each VIP level allows: one page a level. */
export class VipPrivilegeIntroduceView extends viewOf(VipPrivilegeIntroduceSkin)<AvatarController> {
  declare readonly pages: PageView<VipRow>;

  protected override childrenCreated(): void {
    this.backBtn.on('tap', this.pages.changeToPrePage, this.pages);
    this.nextBtn.on('tap', this.pages.changeToNextPage, this.pages);
    this.pages.setPageViewChangeHandler(this.showLevel, this);
  }

  /** Begins with the lord's own level. */
  override open(): void {
    super.open();
    const levels = AvatarConfig.getVipPrivilegeDatas();
    const own = levels.findIndex(({ lv }) => lv === this.controller.model.avatarInfo?.v);
    this.pages.refreshList(levels);
    this.pages.pageToIndex(own, false);
    this.showLevel(own);
  }

  private showLevel(page: number): void {
    const { listData } = this.pages;
    this.titleLb.text = App.tr(10390, listData[page]?.lv ?? 0);
    this.backBtn.visible = page > 0;
    this.nextBtn.visible = page < listData.length - 1;
  }
}
