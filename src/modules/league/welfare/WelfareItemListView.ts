import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { PackItemFrom } from '#framework/ids/PackItemFrom.ts';
import { PackItemTab } from '#framework/ids/PackItemTab.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { PackItemDetaiView } from '#modules/items/shelves/PackItemDetaiView.ts';
import { type ListedItem, PackItemListView } from '#modules/items/shelves/PackItemListView.ts';
import { LeagueUtil } from '../league/LeagueUtil.ts';

/** The details of a thing in stock, which officers can share out. */
class WelfareItemDetailView extends PackItemDetaiView {
  /** Told when the player goes on to share it out. */
  onAllot: (() => unknown) | undefined;

  override onUseItem(): void {
    if (!this.itemVo) return;
    const { id, c } = this.itemVo;
    App.ViewManager.open(ViewConst.WelfareAllotView, id, c);
    this.onAllot?.();
  }

  showUseBtn(): void {
    this.useBtn.label = App.tr(20113);
    this.useBtn.visible = true;
  }

  hideUseBtn(): void {
    this.useBtn.visible = false;
  }
}

/** The alliance's stock, in rows like the bag. */
export class WelfareItemListView extends PackItemListView {
  static entryOf = ({ id, num: c }: { id: number; num: number }): ListedItem => ({
    item: { id, c },
    showNum: true,
    tabType: PackItemTab.pack,
    fromType: PackItemFrom.welfare,
  });

  /** Leader and deputy. */
  canAllot = (): boolean => LeagueUtil.isLeagueMaster2();

  protected override newDetail(): PackItemDetaiView {
    return assign(new WelfareItemDetailView(), { onAllot: () => this.bag.setDefatultItemId() });
  }

  override showItemDetail(...place: Parameters<PackItemListView['showItemDetail']>): void {
    super.showItemDetail(...place);
    const detail = this.itemDetail as WelfareItemDetailView;
    if (this.canAllot()) detail.showUseBtn();
    else detail.hideUseBtn();
  }
}
