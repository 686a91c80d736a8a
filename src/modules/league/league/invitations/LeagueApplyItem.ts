import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueApplyVo } from '../records/LeagueApplyVo.ts';
import { LeagueApplyItemSkin, showApplicant } from './applicantRow.ts';

const accept = 1;

/** A lord who wants to join. */
export class LeagueApplyItem extends rowOf(LeagueApplyItemSkin)<LeagueApplyVo> {
  protected override childrenCreated(): void {
    this.actionBtn.label = App.tr(5250);
    this.actionBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_DEAL_APPLY_REQ, this.data.aid, accept),
    );
  }

  protected override dataChanged(): void {
    showApplicant(this, this.data);
  }
}
