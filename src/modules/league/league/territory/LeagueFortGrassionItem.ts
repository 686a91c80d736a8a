import { IconViewType } from '#common/heads/IconViewType.ts';
import { formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { confirmRecall } from '#modules/world/world/armyOrders.ts';
import { TroopsInfo } from '../records/TroopsInfo.ts';
import { LeagueFortGrassionItemSkin, showFree } from './LeagueFortGrassionItemSkin.ts';
import { isOwnArmy, type SiteArmy } from './TroopList.ts';

/** An army, or how many more have room, with the words for that. */
export type ArmyPlace = { readonly army: SiteArmy } | { readonly free: number; readonly words: string };

/** An army at a building of the alliance, or on its way there. */
export class LeagueFortGrassionItem extends rowOf(LeagueFortGrassionItemSkin)<ArmyPlace> {
  private readonly tick = new SecondTick(this, () => this.updateCd());

  protected get army(): SiteArmy | undefined {
    return 'army' in this.data ? this.data.army : undefined;
  }

  protected override childrenCreated(): void {
    this.doBtn.on('tap', this.clickDoBtn, this);
    this.touchGroup.on('tap', () => this.army && App.ViewManager.open(ViewConst.ArmyDetail, this.army));
  }

  protected override dataChanged(): void {
    const { army } = this;
    this.tick.stop();
    this.playerGp.visible = !!army;
    this.emptyGp.visible = !army;
    if (!army) {
      if ('free' in this.data) showFree(this, this.data.words, this.data.free);
      return;
    }
    this.name = `army${army.getTaskUuid()}`;
    this.head.update(army.ic, army.wid, IconViewType.ROLE, false, army.vipLv);
    this.nameLb.text = App.tr(5202, army instanceof TroopsInfo ? army.name : (army.n ?? ''), army.lv ?? 0);
    this.scoreLb.text = this.lineOf(army);
    this.tick.start();
  }

  protected lineOf(army: SiteArmy): string {
    return App.tr(5196, formatStock(Math.floor(army.sc ?? 0)));
  }

  /** Milliseconds until it arrives. */
  protected timeOf = (army: SiteArmy): number => army.getCd();

  private updateCd(): void {
    const { army } = this;
    if (!army) return;
    const [left, isOwn] = [this.timeOf(army), isOwnArmy(army)];
    this.cdLb.visible = left > 0;
    this.cdLb.text = left > 0 ? App.tr(5191, DateUtils.formatByType(left, 1)) : '';
    this.cdLb.centerY = isOwn ? -30 : 0;
    this.doBtn.visible = isOwn;
    this.doBtn.label = App.tr(left > 0 ? 5190 : 5189);
    this.doBtn.centerY = left > 0 ? 11 : 0;
    const isFoe = army instanceof TroopsInfo && !army.getIsMyLeague();
    this.standbyLb.visible = !isOwn && left <= 0;
    assign(this.standbyLb, { text: App.tr(isFoe ? 5225 : 5188), look: isFoe ? 'c s b bad' : 'c s b good' });
    if (left <= 0) this.tick.stop();
  }

  private clickDoBtn(): void {
    const { army } = this;
    const uuid = army?.getTaskUuid();
    if (!army || uuid === undefined) return;
    // The dialog follows a march: of an army that the server has listed, that is the player's own task.
    const march = army instanceof TroopsInfo ? modelOf(ControllerConst.World)?.getTaskMsg(uuid) : army;
    if (this.timeOf(army) <= 0) confirmRecall(3837, uuid);
    else if (march) App.ViewManager.open(ViewConst.ArmyAddSpeed, march);
  }
}
