import type { PageView } from '#common/lists/PageView.ts';
import { product } from '#common/text/decimals.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import type { ProsperityRow } from '../config/rows.ts';
import { player } from '../config/tables.ts';
import { AvatarProsperitySkin } from './AvatarProsperitySkin.ts';

const help = 3;

/** How the city thrives, and what each level of that brings. */
export class AvatarProsperityView extends viewOf(AvatarProsperitySkin)<AvatarController> {
  protected override _resGroup = 'release_prosperity';
  declare readonly pages: PageView<ProsperityRow>;

  protected override childrenCreated(): void {
    this.helpLb.text = TipsConfig.getHelpContent(help);
    this.pages.setPageViewChangeHandler(this.showLevel, this);
    this.addBtn.on('tap', () => void App.ViewManager.open(ViewConst.BuyProsperityView));
  }

  /** Begins with the level of the lord's city. */
  override open(): void {
    super.open();
    this.refresh();
    const level = this.controller.model.avatarInfo?.plv;
    this.pages.pageToIndex(
      this.pages.listData.findIndex((row) => row.level === level),
      false,
    );
    this.showLevel();
  }

  override updateByModel(): void {
    this.refresh();
    this.showLevel();
  }

  private refresh(): void {
    const { pro = 0, pm = 0 } = this.controller.model.avatarInfo ?? {};
    const label = `${formatCount(pro)}/${formatCount(pm)}`;
    assign(this.prosBar, { maximum: pm, value: pro, label });
    this.pages.refreshList(Object.values(player.prosperity).sort((a, b) => a.level - b.level));
  }

  private showLevel(): void {
    const row = this.pages.getCurPageData();
    if (!row) return;
    this.levelLb.text = App.tr(10323, row.level);
    this.valueLb.text = App.tr(10213, formatStock(row.value));
    this.produceLb.text = App.tr(10215, product(row.produce, 100));
    this.troopsLb.text = App.tr(10214, row.troops);
  }
}
