import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueApplyVo } from '../records/LeagueApplyVo.ts';
import { LeagueApplyItemSkin, showApplicant } from './applicantRow.ts';

/** A lord without an alliance. */
export class LeagueInvitationItem extends rowOf(LeagueApplyItemSkin)<LeagueApplyVo> {
  protected override childrenCreated(): void {
    this.actionBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_INVITE_REQ, this.data.aid),
    );
  }

  protected override dataChanged(): void {
    const isInvited = this.data.iv === 1;
    showApplicant(this, this.data);
    assign(this.actionBtn, { enabled: !isInvited, label: App.tr(isInvited ? 5012 : 5013) });
  }
}
