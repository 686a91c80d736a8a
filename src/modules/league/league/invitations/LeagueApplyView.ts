import { fitRows } from '#common/dialogs/fitWindow.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, leadButton } from '#common/nodes.ts';
import { letRest } from '#engine/input/rest.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import type { LeagueApplyVo } from '../records/LeagueApplyVo.ts';
import { LeagueApplyItem } from './LeagueApplyItem.ts';

const LeagueApplyViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5247), dlgHeight: 292 },
    commonList('list', { row: LeagueApplyItem, gap: 8, at: [34, 62, 524, 104] }),
    emptyNote(
      'noneGp',
      { icon: 'icon/letter', title: tr(5350), line: tr(5362), at: [34, 62, 524, 104] },
      leadButton('inviteBtn', { colour: 'blue', label: tr(5013), at: [392, 26, 120, 50] }),
    ),
    windowButtons(button('clearBtn', { colour: 'red', label: tr(5248) })),
  ),
);

const idsOf = (lords: readonly LeagueApplyVo[]): string => lords.map(({ aid }) => aid).join();

/** Lords who have asked to join the alliance. */
export class LeagueApplyView extends viewOf(LeagueApplyViewSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.inviteBtn.on('tap', () => {
      App.ViewManager.closeView(this);
      App.ViewManager.open(ViewConst.LeagueInvitation);
    });
    this.clearBtn.on('tap', () => this.applyFunc(LeagueConst.LEAGUE_CLEAR_APPLIES_REQ));
  }

  override open(): void {
    super.open();
    this.list.refreshList([]);
    this.noneGp.visible = false;
    this.dataReloaded();
  }

  override dataReloaded(): void {
    const { league } = this.controller.model;
    if (league) this.applyFunc(LeagueConst.LEAGUE_APPLIES_LOAD_REQ, league.id);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice !== ProtoType.LEAGUE_APPLIES_LOAD_RES) return;
    const lords = this.controller.model.getLeagueApplyList();
    const shown = idsOf(this.list.listDataSource);
    // Rows and buttons have moved, and a finger may be on its way to one of them.
    if (shown && shown !== idsOf(lords)) letRest(this);
    this.list.refreshList(lords);
    this.noneGp.visible = lords.length === 0;
    fitRows(this.dlg, this.list, { count: lords.length, step: 100, hasButtons: true });
  }
}
