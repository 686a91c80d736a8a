import { WxUtils } from '#common/notifications/WxUtils.ts';
import { say } from '#common/tips/say.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { LeagueConst } from '../LeagueConst.ts';
import { LeagueFortGrassionItem } from './LeagueFortGrassionItem.ts';
import { getArmyNum, troopsView } from './troopsView.ts';

/** The garrison of a fort, and who marches there, friend or foe. */
export class LeagueFortGrassionView extends troopsView(LeagueFortGrassionItem, true) {
  private armyNum = 0;
  private readonly wxNoticeGp = new Group();

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.wxNoticeGp, { left: 60, bottom: 62, height: 40 });
    this.fullDlg.add(this.wxNoticeGp);
  }

  override open(dot: ViewDotMsg): void {
    this.armyNum = getArmyNum();
    super.open(dot);
    this.joinBtn.label = App.tr(5213);
    WxUtils.createWxSubscribe(this.wxNoticeGp, 16);
  }

  override close(): void {
    super.close();
    WxUtils.removeWxSubscribe(this.wxNoticeGp);
  }

  protected load(dot: ViewDotMsg): void {
    this.applyFunc(LeagueConst.LEAGUE_BUILD_LOOK_TROOP_REQ, dot.getAllianceId() ?? 0, dot.getLeagueBuildId() ?? 0);
  }

  private get currArmyNum(): number {
    return this.troops?.grassionTaskList.filter((army) => army.getIsMyLeague()).length ?? 0;
  }

  protected updateItemList(): void {
    const { currArmyNum, armyNum } = this;
    const free = Array.from({ length: Math.max(0, armyNum - currArmyNum) }, () => ({ nullStr: App.tr(5187) }));
    this.armyLb.text = App.tr(5186, currArmyNum, armyNum);
    this.showRows([...(this.troops?.grassionTaskList ?? []).map((army) => ({ army })), ...free]);
  }

  protected override join(dot: ViewDotMsg): void {
    if (this.currArmyNum >= this.armyNum) say(5214);
    else this.openFormation(EmbattleType.LEAGUE_BUILD_GRASSION, dot);
  }
}
