import { FunctionID } from '#boot/platform/FunctionID.ts';
import { askFirst } from '#common/alerts/askFirst.ts';
import type { TapGroup } from '#common/buttons/TapGroup.ts';
import { commonDlg, tapGroup } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { ChatConst } from '#modules/chat/chat/ChatConst.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueManage, LeaguePower } from '../LeagueEnums.ts';
import { LeagueUtil } from '../LeagueUtil.ts';

const way = <const Name extends string>(name: Name, picture: string, id: LeagueManage) =>
  tapGroup(
    name,
    { at: [34 + ((id - 1) % 3) * 178, 62 + Math.floor((id - 1) / 3) * 150, 168, 142] },
    frame('ui/panel-light'),
    image({ source: picture, centerX: 0, top: 8, width: 166 }),
  );

const LeagueManagerViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5244), dlgHeight: 558 },
    way('applyBtn', 'v1_btn_l_shenqingliebiao_png', LeagueManage.ApplayList),
    way('inviteBtn', 'v1_btn_l_yaoqingwangjia_png', LeagueManage.Invitation),
    way('worldInviteBtn', 'v1_btn_l_shijieyaoqing_png', LeagueManage.InvitationW),
    way('termsBtn', 'v1_btn_l_rumengshezhi_png', LeagueManage.JoinSetting),
    way('mailBtn', 'v1_btn_l_lianmyoujian_png', LeagueManage.Mail),
    way('nameBtn', 'v1_btn_l_lianmneggaiming_png', LeagueManage.Name),
    way('flagBtn', 'v1_btn_l_lianmengqizhi_png', LeagueManage.Flag),
    way('rankBtn', 'v1_btn_l_llianmengliebiao_png', LeagueManage.LeagueList),
    way('quitBtn', 'v1_btn_l_tuichulianmeng_png', LeagueManage.Out),
  ),
);

/** The row of `chat_share` with which an alliance invites everybody. */
const worldInvitation = 54;

/** What has to be done for the alliance, as far as the player's job allows it. */
export class LeagueManagerView extends viewOf(LeagueManagerViewSkin)<LeagueController> {
  protected override childrenCreated(): void {
    const { power1, power2, power6, power7 } = LeaguePower;
    this.bind(this.applyBtn, () => App.ViewManager.open(ViewConst.LeagueApply));
    this.bind(this.inviteBtn, () => App.ViewManager.open(ViewConst.LeagueInvitation));
    this.bind(this.worldInviteBtn, () => this.inviteWorld(), power7);
    this.bind(this.termsBtn, () => App.ViewManager.open(ViewConst.LeagueJoinSetting), power2);
    this.bind(this.mailBtn, () => App.ViewManager.open(ViewConst.LeagueMail), power6);
    this.bind(this.nameBtn, () => App.ViewManager.open(ViewConst.LeagueChangeName), power1);
    this.bind(this.flagBtn, () => {
      const { flag = 0, totem = 0 } = this.controller.model.league ?? {};
      App.ViewManager.open(ViewConst.LeagueFlag, flag, totem, false);
    });
    this.bind(this.rankBtn, () => {
      if (AvatarUtil.getIsSysOpen(SystemId.rankings)) App.ViewManager.open(ViewConst.RankMain, RankIds.LEAGUE);
    });
    this.bind(this.quitBtn, () => this.askToQuit());
    this.rankBtn.visible = platform.enableFunc(FunctionID.RANKING);
  }

  /** Deeds that take a right, pale for whom it is not his. */
  private readonly rights = new Map<TapGroup, LeaguePower>();

  private bind(button: TapGroup, action: () => unknown, power?: LeaguePower): void {
    if (power) this.rights.set(button, power);
    button.on('tap', () => {
      if (power && !LeagueConfig.isHavePower(power)) say(5118);
      else action();
    });
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    this.applyBtn.dot = this.controller.model.getAppleRedNum() > 0;
    for (const [button, power] of this.rights) button.alpha = LeagueConfig.isHavePower(power) ? 1 : 0.45;
  }

  private inviteWorld(): void {
    const { league } = this.controller.model;
    if (!league) return;
    const values = [league.name, league.ww, league.id];
    this.applyControllerFunc(
      ControllerConst.Chat,
      ChatConst.CHAT_TEXT_SHARE_REQ,
      ChatChannel.WORLD,
      worldInvitation,
      values,
    );
  }

  private askToQuit(): void {
    const isAlone = this.controller.model.league?.leaguerNum === 1;
    const ofLeader = isAlone ? 5055 : 5042;
    askFirst(App.tr(LeagueUtil.isLeagueMaster() ? ofLeader : 5043), () => this.applyFunc(LeagueConst.LEAGUE_QUIT_REQ));
  }
}
