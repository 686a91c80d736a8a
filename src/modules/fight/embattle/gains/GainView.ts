import { toNumbers } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { BuffItemRow } from '#common/items/ItemRow.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { useHeld } from '#common/items/useItem.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GainTabType } from '../EmbattleConst.ts';
import { GainViewSkin } from './GainViewSkin.ts';

/** Rows of `item_buffitem` that no item gives. */
const [ofPrison, ofCrossWar] = [6, 13];

function use(item: number, isBought: boolean): void {
  if (isBought) ItemUtils.buyAndUseItem(item, 1);
  else useHeld(item);
}

/** The boosts for battle and for the city, each with the way to it. */
export class GainView extends viewOf(GainViewSkin) {
  protected override _resGroup = 'release_gain';

  protected override childrenCreated(): void {
    this.tabs.onSelectHandler = (tab) => this.showTab(tab);
    this.list.onSelect = (gain) => this.tapped(gain);
  }

  override open(): void {
    super.open();
    this.showTab(GainTabType.FIGHT);
  }

  override updateByModel(): void {
    this.showTab(this.tabs.getCurView());
  }

  showTab(tab: number): void {
    this.tabs.openSeclect(tab);
    const isInTab = ({ type }: BuffItemRow) => (type === GainTabType.FIGHT) === (tab === GainTabType.FIGHT);
    this.list.refreshList(Object.values(ItemConfig.buffItem).filter(isInTab));
  }

  private tapped({ id, itemid }: BuffItemRow): void {
    const { ViewManager } = App;
    if (itemid) ViewManager.open(ViewConst.ItemListUse, toNumbers(itemid, ';').filter(Boolean), use);
    else if (id === ofPrison && !modelOf(ControllerConst.Build)?.getBuildNowLv(BuildId.PRISON)) say(20217);
    else if (id === ofPrison || id === ofCrossWar) {
      if (id === ofPrison) ViewManager.open(ViewConst.PrisonMain);
      else ShowUtils.jumpToDlg(ViewMapingIndex.CrossLeagueHegemonyLegReward);
      ViewManager.closeView(this);
    }
  }
}
