import { ItemConfig } from '#common/items/ItemConfig.ts';
import { FlowMenu } from '#common/menus/FlowMenu.ts';
import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { EmbattleConst } from '../EmbattleConst.ts';
import type { EmbattleController } from '../EmbattleController.ts';
import { EmbattleSingleViewSkin } from './EmbattleSingleViewSkin.ts';
import { natureRings } from './natureRings.ts';

/** The orders of auto-fill, as the menu lists them from its lowest entry on. */
const orders = [
  { text: 3290, icon: 'v1_img_zlyx_png', sortType: HeroSortType.combat },
  { text: 3289, icon: 'v1_img_fzyx_png', sortType: HeroSortType.carry },
  { text: 3288, icon: 'v1_img_djyx_png', sortType: HeroSortType.lv },
] as const;

const counterPanel = 165;

/** What stands round the field of both formation screens: the boosts, the table of natures, the menu of orders. */
export abstract class FormationFrame extends viewOf(EmbattleSingleViewSkin)<EmbattleController> {
  protected override _resGroup = 'release_embattle';
  protected bestBtnType: HeroSortType = HeroSortType.combat;
  private flowMenu: FlowMenu | undefined;

  protected override childrenCreated(): void {
    this.fullDlg.setBackHandler(this.closeSelf, this);
    this.gainGroup.on('tap', () => this.applyFunc(EmbattleConst.openGainView));
    this.kezhiBtn.on('tap', () => this.showCounters(!this.kezhiImg1.visible));
    this.bestBtn.on('tap', this.clickBestBtn, this);
    this.flowGroup.on('tap', () => {
      this.flowGroup.visible = false;
    });
    for (const [at, icon] of this.gainIcons.entries()) icon.source = ItemConfig.buffItem[at + 1]?.icon ?? '';
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.flowGroup.visible = false;
    this.dropMenu();
    this.chooseOrder(0);
    this.watchGains();
  }

  override close(): void {
    super.close();
    this.dropMenu();
    App.TimerManager.removeAll(this);
  }

  closeSelf(): void {
    App.ViewManager.closeView(this);
  }

  /** Replaces the formation by the best one in the chosen order. */
  protected abstract setHerosBySort(): void;

  protected showCounters(isOpen: boolean): void {
    this.kezhiGroup.x = isOpen ? 0 : -counterPanel;
    this.kezhiImg1.visible = this.kezhiImg2.visible = isOpen;
    if (isOpen && this.kezhiImg2.children.length === 0) for (const ring of natureRings()) this.kezhiImg2.add(ring);
  }

  // ---- boosts ----

  private get gainIcons(): readonly Image[] {
    return [this.gpZy1, this.gpZy2, this.gpZy3, this.gpZy4, this.gpZy5];
  }

  protected watchGains(): void {
    App.TimerManager.doTimer(1000, 0, this.updateBuff, this);
    this.updateBuff();
  }

  private updateBuff(): void {
    for (const [at, icon] of this.gainIcons.entries()) {
      const works = !!modelOf(ControllerConst.Buff)?.getBuffItemRemainCd(at + 1);
      assign(icon, { grey: !works, alpha: works ? 1 : 0.5 });
    }
    if (this.gainIcons.every(({ grey }) => grey)) App.TimerManager.remove(this.updateBuff, this);
  }

  // ---- the menu of orders ----

  private clickBestBtn(): void {
    const { width, height } = this.flowMenuGroup;
    const dataList = orders.map(({ text }) => App.tr(text));
    const clickCallBack = (index: number) => this.selectBestBtn(index);
    this.flowMenu ??= this.flowMenuGroup.add(
      new FlowMenu({ menuType: 1, dataList, width, height, dafaultSelect: 0, clickCallBack }),
    );
    this.flowGroup.visible = true;
  }

  private selectBestBtn(index: number): void {
    this.flowGroup.visible = false;
    this.chooseOrder(index);
    this.setHerosBySort();
  }

  private chooseOrder(index: number): void {
    const { text, icon, sortType } = orders[index];
    this.bestBtnType = sortType;
    assign(this.bestBtn, { label: App.tr(text), icon });
  }

  private dropMenu(): void {
    this.flowMenu?.close();
    this.flowMenu?.destroy();
    this.flowMenu = undefined;
  }
}
