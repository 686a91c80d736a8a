import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { letRest } from '#engine/input/rest.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueInvitationItem } from './LeagueInvitationItem.ts';

/** The list's height, and that of the note in its place. */
const [full, none] = [674, 104];

const LeagueInvitationViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5251), dlgHeight: 862 },
    commonList('list', { row: LeagueInvitationItem, gap: 8, at: [34, 62, 524, full] }),
    emptyNote('noneGp', {
      icon: 'icon/letter',
      title: tr(5376),
      line: tr(5377),
      at: [34, 62, 524, none],
      visible: false,
    }),
    windowButtons(
      button('refreshBtn', { colour: 'blue', label: tr(5252) }),
      button('inviteAllBtn', { colour: 'gold', label: tr(5253) }),
    ),
  ),
);

const { LEAGUE_LOAD_MATCH_AVA_RES, LEAGUE_INVITE_RES, LEAGUE_INVITE_ALL_RES } = ProtoType;
const changes: readonly (Notice | undefined)[] = [LEAGUE_LOAD_MATCH_AVA_RES, LEAGUE_INVITE_RES, LEAGUE_INVITE_ALL_RES];

/** Lords who can be invited into the alliance. */
export class LeagueInvitationView extends viewOf(LeagueInvitationViewSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.refreshBtn.on('tap', this.dataReloaded, this);
    this.inviteAllBtn.on('tap', () => {
      const open = this.controller.model.getLeagueInviteList().filter(({ iv }) => iv === 0);
      if (open.length === 0) say(5115);
      else this.applyFunc(LeagueConst.LEAGUE_INVITE_ALL_REQ, open.map(({ aid }) => aid).join(','));
    });
  }

  override open(): void {
    super.open();
    this.list.refreshList([]);
    this.showNone(false);
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.applyFunc(LeagueConst.LEAGUE_LOAD_MATCH_AVA_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (!changes.includes(notice)) return;
    const lords = this.controller.model.getLeagueInviteList();
    this.list.refreshList(lords);
    this.showNone(lords.length === 0);
  }

  private showNone(isNone: boolean): void {
    if (this.noneGp.visible === isNone) return;
    // The buttons move, and a finger may be on its way to one of them.
    letRest(this);
    this.noneGp.visible = isNone;
    this.list.height = isNone ? none : full;
    fitWindow(this.dlg, this.list);
  }
}
