import { FlowMenu } from '#common/menus/FlowMenu.ts';
import { assign } from '#engine/assign.ts';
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
  { text: 3290, word: 3279, icon: 'icon/attack', sortType: HeroSortType.combat },
  { text: 3289, word: 3280, icon: 'icon/bag', sortType: HeroSortType.carry },
  { text: 3288, word: 21042, icon: 'icon/upgrade', sortType: HeroSortType.lv },
] as const;

/** Rows of the table of gains that help an army. */
const gains = [1, 2, 3, 4, 5];

/** What stands round the field of both formation screens: the boosts, the natures, the menu of orders. */
export abstract class FormationFrame extends viewOf(EmbattleSingleViewSkin)<EmbattleController> {
  protected override _resGroup = 'release_embattle';
  protected bestBtnType: HeroSortType = HeroSortType.combat;
  private flowMenu: FlowMenu | undefined;

  protected override childrenCreated(): void {
    this.fullDlg.setBackHandler(this.closeSelf, this);
    this.gainGroup.on('tap', () => this.applyFunc(EmbattleConst.openGainView));
    this.bestBtn.on('tap', this.clickBestBtn, this);
    this.flowGroup.on('tap', () => {
      this.flowGroup.visible = false;
    });
    for (const ring of natureRings()) this.natureGroup.add(ring);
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

  // ---- boosts ----

  protected watchGains(): void {
    App.TimerManager.doTimer(1000, 0, this.updateBuff, this);
    this.updateBuff();
  }

  private updateBuff(): void {
    const running = gains.filter((gain) => modelOf(ControllerConst.Buff)?.getBuffItemRemainCd(gain)).length;
    this.gainLb.text = running;
    this.gainImg.grey = running === 0;
    if (running === 0) App.TimerManager.remove(this.updateBuff, this);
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
    const order = orders[index];
    if (!order) return;
    const { icon, word, sortType } = order;
    this.bestBtnType = sortType;
    assign(this.bestBtn, { icon, order: App.tr(word) });
  }

  private dropMenu(): void {
    this.flowMenu?.close();
    this.flowMenu?.destroy();
    this.flowMenu = undefined;
  }
}
