import { fitRows } from '#common/dialogs/fitWindow.ts';
import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueActMineItem, type MineEntry } from './LeagueActMineItem.ts';

const LeagueActMineSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20555), dlgHeight: 216 },
    commonList('list', { row: LeagueActMineItem, gap: 8, at: [34, 62, 524, 104] }),
    emptyNote('barredGp', { icon: 'icon/lock', title: tr(20553), line: '', at: [34, 62, 524, 104] }),
    emptyNote('noneGp', { icon: 'icon/gather', title: tr(5368), line: tr(5369), at: [34, 62, 524, 104] }),
  ),
);

/** Where members gather in the world, the nearest site first. Only the upper ranks are told. */
export class LeagueActMineView extends viewOf(LeagueActMineSkin)<LeagueController> {
  override open(): void {
    super.open();
    this.showSites([]);
    this.noneGp.visible = false;
    this.dataReloaded();
  }

  override dataReloaded(): void {
    const job = this.controller.model.league?.mj;
    const isTold = !!job && job <= LeagueJobId.level2;
    this.barredGp.visible = !isTold;
    if (isTold) this.applyFunc(LeagueConst.LEAGUE_MINE_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice !== ProtoType.LEAGUE_MINE_RES) return;
    const sites = this.controller.model.leagueActiveMineList.map((vo) => ({
      vo,
      time: vo.point ? WorldUtils.getMoveTime(vo.point.x, vo.point.y, [EffectTypeIds.MoveSpeed]) : 0,
    }));
    this.showSites(sites.sort((a, b) => a.time - b.time));
    this.noneGp.visible = sites.length === 0;
  }

  private showSites(sites: readonly MineEntry[]): void {
    this.list.refreshList(sites);
    fitRows(this.dlg, this.list, { count: sites.length, step: 112 });
  }
}
