import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { showBuildBoost } from './boost.ts';
import { garrisonView } from './garrisonView.ts';

const { LEAGUE_BUILD_CREATE: battleType } = EmbattleType;

/** A building of the alliance that is being built: by whom, and how far it is. */
export class LeagueBuildCreateView extends garrisonView({ battleType, send: 5210, free: 5203 }) {
  override open(dot: ViewDotMsg): void {
    super.open(dot);
    showBuildBoost(this.boostLb);
  }

  override updateByModel(model: BaseModel, notice?: Notice, ...details: unknown[]): void {
    super.updateByModel(model, notice, ...details);
    showBuildBoost(this.boostLb);
    const { dot } = this;
    if (notice === ProtoType.VIEWDOT_PUSH && dot?.getIsDotPosIn(Number(details[0])) && dot.getIsComplete())
      App.ViewManager.closeView(this);
  }
}
