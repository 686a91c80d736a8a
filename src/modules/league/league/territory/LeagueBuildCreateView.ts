import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { LeagueConst } from '../LeagueConst.ts';
import { showBuildBoost } from './boost.ts';
import { LeagueFortGrassionItem } from './LeagueFortGrassionItem.ts';
import { getArmyNum, troopsView } from './troopsView.ts';

/** A building of the alliance that is being built: by whom, and how far it is. */
export class LeagueBuildCreateView extends troopsView(LeagueFortGrassionItem) {
  private armyNum = 0;

  override open(dot: ViewDotMsg): void {
    this.armyNum = getArmyNum();
    super.open(dot);
    this.joinBtn.label = App.tr(5210);
    showBuildBoost(this.boostLb);
  }

  protected load(dot: ViewDotMsg): void {
    this.applyFunc(LeagueConst.LEAGUE_BUILD_LOOK_TROOP_REQ, dot.getAllianceId() ?? 0, dot.getLeagueBuildId() ?? 0);
  }

  private get armies() {
    return this.troops?.grassionTaskList ?? [];
  }

  protected updateItemList(): void {
    const { armies, armyNum } = this;
    const free = Array.from({ length: Math.max(0, armyNum - armies.length) }, () => ({ nullStr: App.tr(5203) }));
    this.armyLb.text = App.tr(5186, armies.length, armyNum);
    this.showRows([...armies.map((army) => ({ army })), ...free]);
  }

  protected override join(dot: ViewDotMsg): void {
    if (this.armies.length >= this.armyNum) say(5214);
    else this.openFormation(EmbattleType.LEAGUE_BUILD_CREATE, dot);
  }

  override updateByModel(model: BaseModel, notice?: Notice, ...details: unknown[]): void {
    super.updateByModel(model, notice, ...details);
    showBuildBoost(this.boostLb);
    const { dot } = this;
    if (notice === ProtoType.VIEWDOT_PUSH && dot?.getIsDotPosIn(Number(details[0])) && dot.getIsComplete())
      App.ViewManager.closeView(this);
  }
}
