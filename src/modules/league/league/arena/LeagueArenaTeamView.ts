import { commonList } from '#common/lists/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { GUIDE_SWICH_TYPE } from '#framework/ids/GuideConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { numbersOf } from '#modules/mission/guide/GuideVo.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueArenaTeamItemView } from './LeagueArenaTeamItemView.ts';

const LeagueArenaTeamSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', { row: LeagueArenaTeamItemView, gap: 10, ...between(176) }),
  footer(84, label({ at: [24, 0, 520, 84], look: 'c night s', text: tr(5069) })),
);

/** Who defends in the arena: the player first, then those whom he can challenge. */
export class LeagueArenaTeamView extends viewOf(LeagueArenaTeamSkin)<LeagueController> {
  override open(): void {
    super.open();
    this.list.refreshList([]);
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(LeagueConst.LEAGUE_LOAD_CAST_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice !== ProtoType.LEAGUE_CAST_UPDATE_PUSH) return;
    this.guide();
    this.list.refreshList(this.controller.model.arenaData?.getCastList() ?? []);
  }

  /** The tutorial skips the choice of a defence if there is one. */
  private guide(): void {
    const step = App.NewGuideManager?.currStep;
    const [kind, other] = numbersOf(step?.switch);
    if (kind !== GUIDE_SWICH_TYPE.LeagueArena_Defence) return;
    App.NewGuideManager?.showNewGuide(this.controller.model.arenaData?.hasDefence() ? other : step?.nextStep);
  }
}
