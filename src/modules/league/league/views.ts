import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { LeagueActiveView } from './activity/LeagueActiveView.ts';
import { LeagueActMineView } from './activity/LeagueActMineView.ts';
import type { LeagueActResView } from './activity/LeagueActResView.ts';
import type { LeagueActTaskView } from './activity/LeagueActTaskView.ts';
import type { LeagueArenaResultView } from './arena/LeagueArenaResultView.ts';
import type { LeagueArenaTeamView } from './arena/LeagueArenaTeamView.ts';
import { LeagueArenaView } from './arena/LeagueArenaView.ts';
import { LeagueFirstView } from './emblem/LeagueFirstView.ts';
import { LeagueFlagView } from './emblem/LeagueFlagView.ts';
import { LeagueHelpView } from './help/LeagueHelpView.ts';
import { LeagueApplyView } from './invitations/LeagueApplyView.ts';
import { LeagueBeInvitationItemView } from './invitations/LeagueBeInvitationItemView.ts';
import { LeagueBeInvitationView } from './invitations/LeagueBeInvitationView.ts';
import { LeagueInvitationView } from './invitations/LeagueInvitationView.ts';
import { LeagueJoinSettingView } from './invitations/LeagueJoinSettingView.ts';
import { LeagueCreateView } from './joining/LeagueCreateView.ts';
import { LeagueInfoView } from './joining/LeagueInfoView.ts';
import { LeagueJoinView } from './joining/LeagueJoinView.ts';
import { LeagueView } from './main/LeagueView.ts';
import { LeagueChangeNameView } from './managing/LeagueChangeNameView.ts';
import { LeagueChangeNoticeView } from './managing/LeagueChangeNoticeView.ts';
import { LeagueLogView } from './managing/LeagueLogView.ts';
import { LeagueMailView } from './managing/LeagueMailView.ts';
import { LeagueManagerView } from './managing/LeagueManagerView.ts';
import { LeagueAddtionView } from './members/LeagueAddtionView.ts';
import { LeagueChangeView } from './members/LeagueChangeView.ts';
import { LeagueJobPowerView } from './members/LeagueJobPowerView.ts';
import { LeagueMemberView } from './members/LeagueMemberView.ts';
import { LeagueTechMaxLvDetailView } from './science/LeagueTechMaxLvDetailView.ts';
import { LeagueTechnologyDetailView } from './science/LeagueTechnologyDetailView.ts';
import { LeagueTechnologyView } from './science/LeagueTechnologyView.ts';
import { LeagueShopView } from './shop/LeagueShopView.ts';
import { LeagueDepotGetView } from './territory/depot/LeagueDepotGetView.ts';
import { LeagueDepotResView } from './territory/depot/LeagueDepotResView.ts';
import { LeagueDepotSaveView } from './territory/depot/LeagueDepotSaveView.ts';
import { LeagueDepotView } from './territory/depot/LeagueDepotView.ts';
import { LeagueBartizanView } from './territory/LeagueBartizanView.ts';
import { LeagueBuildCreateView } from './territory/LeagueBuildCreateView.ts';
import { LeagueBuildView } from './territory/LeagueBuildView.ts';
import { LeagueFortGainView } from './territory/LeagueFortGainView.ts';
import { LeagueFortGrassionView } from './territory/LeagueFortGrassionView.ts';
import { LeagueMineView } from './territory/LeagueMineView.ts';

import { LeagueWarMoreView } from './wars/LeagueWarMoreView.ts';
import { LeagueWarView } from './wars/LeagueWarView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueView]: LeagueView;
    [ViewConst.LeagueApply]: LeagueApplyView;
    [ViewConst.LeagueChangeName]: LeagueChangeNameView;
    [ViewConst.LeagueChangeNotice]: LeagueChangeNoticeView;
    [ViewConst.LeagueCreate]: LeagueCreateView;
    [ViewConst.LeagueInvitation]: LeagueInvitationView;
    [ViewConst.LeagueChange]: LeagueChangeView;
    [ViewConst.LeagueJobPower]: LeagueJobPowerView;
    [ViewConst.LeagueJoinSetting]: LeagueJoinSettingView;
    [ViewConst.LeagueJoin]: LeagueJoinView;
    [ViewConst.LeagueLog]: LeagueLogView;
    [ViewConst.LeagueManager]: LeagueManagerView;
    [ViewConst.LeagueMember]: LeagueMemberView;
    [ViewConst.LeagueAddtion]: LeagueAddtionView;
    [ViewConst.LeagueFlag]: LeagueFlagView;
    [ViewConst.LeagueMail]: LeagueMailView;
    [ViewConst.LeagueInfo]: LeagueInfoView;
    [ViewConst.LeagueFirst]: LeagueFirstView;
    [ViewConst.LeagueBeInvitationItem]: LeagueBeInvitationItemView;
    [ViewConst.LeagueBeInvitation]: LeagueBeInvitationView;
    [ViewConst.LeagueTechnology]: LeagueTechnologyView;
    [ViewConst.LeagueTechnologyDetail]: LeagueTechnologyDetailView;
    [ViewConst.LeagueTechMaxLvDetail]: LeagueTechMaxLvDetailView;
    [ViewConst.LeagueHelp]: LeagueHelpView;
    [ViewConst.LeagueShop]: LeagueShopView;
    [ViewConst.LeagueActive]: LeagueActiveView;
    [ViewConst.LeagueActMine]: LeagueActMineView;
    [ViewConst.LeagueArena]: LeagueArenaView;
    [ViewConst.LeagueActTask]: LeagueActTaskView;
    [ViewConst.LeagueActRes]: LeagueActResView;
    [ViewConst.LeagueArenaTeam]: LeagueArenaTeamView;
    [ViewConst.LeagueArenaResult]: LeagueArenaResultView;
    [ViewConst.leagueWar]: LeagueWarView;
    [ViewConst.leagueWarMore]: LeagueWarMoreView;
    [ViewConst.LeagueBuild]: LeagueBuildView;
    [ViewConst.LeagueBuildCreate]: LeagueBuildCreateView;
    [ViewConst.LeagueFortGrassion]: LeagueFortGrassionView;
    [ViewConst.LeagueFortGain]: LeagueFortGainView;
    [ViewConst.LeagueMine]: LeagueMineView;
    [ViewConst.LeagueBartizan]: LeagueBartizanView;
    [ViewConst.LeagueDepotSave]: LeagueDepotSaveView;
    [ViewConst.LeagueDepotGet]: LeagueDepotGetView;
    [ViewConst.LeagueDepot]: LeagueDepotView;
    [ViewConst.LeagueDepotResView]: LeagueDepotResView;
  }
}

const { UI_Main, UI_Popup, FIXED_UI } = LayerManager;

export const views: ViewList = [
  [ViewConst.LeagueView, { LeagueView }, UI_Main],
  [ViewConst.LeagueApply, { LeagueApplyView }, UI_Popup],
  [ViewConst.LeagueChangeName, { LeagueChangeNameView }, UI_Popup],
  [ViewConst.LeagueChangeNotice, { LeagueChangeNoticeView }, UI_Popup],
  [ViewConst.LeagueCreate, { LeagueCreateView }, UI_Popup],
  [ViewConst.LeagueInvitation, { LeagueInvitationView }, UI_Popup],
  [ViewConst.LeagueChange, { LeagueChangeView }, UI_Popup],
  [ViewConst.LeagueJobPower, { LeagueJobPowerView }, UI_Popup],
  [ViewConst.LeagueJoinSetting, { LeagueJoinSettingView }, UI_Popup],
  [ViewConst.LeagueJoin, { LeagueJoinView }, UI_Popup],
  [ViewConst.LeagueLog, { LeagueLogView }, UI_Main],
  [ViewConst.LeagueManager, { LeagueManagerView }, UI_Popup],
  [ViewConst.LeagueMember, { LeagueMemberView }, UI_Main],
  [ViewConst.LeagueAddtion, { LeagueAddtionView }, UI_Popup],
  [ViewConst.LeagueFlag, { LeagueFlagView }, UI_Popup],
  [ViewConst.LeagueMail, { LeagueMailView }, UI_Popup],
  [ViewConst.LeagueInfo, { LeagueInfoView }, UI_Popup],
  [ViewConst.LeagueFirst, { LeagueFirstView }, UI_Popup],
  [ViewConst.LeagueBeInvitationItem, { LeagueBeInvitationItemView }, FIXED_UI],
  [ViewConst.LeagueBeInvitation, { LeagueBeInvitationView }, UI_Main],
  [ViewConst.LeagueTechnology, { LeagueTechnologyView }, UI_Main],
  [ViewConst.LeagueTechnologyDetail, { LeagueTechnologyDetailView }, UI_Popup],
  [ViewConst.LeagueTechMaxLvDetail, { LeagueTechMaxLvDetailView }, UI_Popup],
  [ViewConst.LeagueHelp, { LeagueHelpView }, UI_Main],
  [ViewConst.LeagueShop, { LeagueShopView }, UI_Popup],
  [ViewConst.LeagueActive, { LeagueActiveView }, UI_Main],
  [ViewConst.LeagueActMine, { LeagueActMineView }, UI_Popup],
  [ViewConst.LeagueArena, { LeagueArenaView }, UI_Main],
  [ViewConst.leagueWar, { LeagueWarView }, UI_Main],
  [ViewConst.leagueWarMore, { LeagueWarMoreView }, UI_Main],
  [ViewConst.LeagueBuild, { LeagueBuildView }, UI_Popup],
  [ViewConst.LeagueBuildCreate, { LeagueBuildCreateView }, UI_Popup],
  [ViewConst.LeagueFortGrassion, { LeagueFortGrassionView }, UI_Popup],
  [ViewConst.LeagueFortGain, { LeagueFortGainView }, UI_Popup],
  [ViewConst.LeagueMine, { LeagueMineView }, UI_Popup],
  [ViewConst.LeagueBartizan, { LeagueBartizanView }, UI_Popup],
  [ViewConst.LeagueDepotSave, { LeagueDepotSaveView }, UI_Popup],
  [ViewConst.LeagueDepotGet, { LeagueDepotGetView }, UI_Popup],
  [ViewConst.LeagueDepot, { LeagueDepotView }, UI_Popup],
  [ViewConst.LeagueDepotResView, { LeagueDepotResView }, UI_Popup],
];
