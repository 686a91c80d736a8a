import { askFirst } from '#common/alerts/askFirst.ts';
import { fingerTapped } from '#common/guide.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { PackConst } from '#modules/items/bag/PackConst.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { confirmRecall } from '../../world/armyOrders.ts';
import { askWorld } from '../../world/askWorld.ts';
import { isMyLeague, myLeagueId } from '../../world/neighbours.ts';
import type { TaskMsg } from '../../world/records/TaskMsg.ts';
import type { ViewDotMsg } from '../../world/records/ViewDotMsg.ts';
import { getDotOwnerType } from '../../world/rules/owners.ts';
import { sayScoutIsTooDear, scoutPriceOf, showDetectAlert } from '../../world/rules/scouting.ts';
import { tileOfKey } from '../../world/rules/WorldGrid.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { OwnerType, TaskState, WorldActionType } from '../../world/WorldEnums.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import { armyAt } from './actionsOf.ts';

/** What an action does. The ring closes afterwards, unless it gives 'stays'. */
type Deed = (dot: ViewDotMsg) => unknown;

const Action = WorldActionType;
const stays = 'stays';

const openFormation = (battleType: EmbattleType, viewDotMsg: ViewDotMsg) =>
  App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, { battleType, viewDotMsg });

/** An attack ends the player's peace shield. */
const attack = (battleType: EmbattleType, dot: ViewDotMsg) =>
  WorldUtils.protectStateChange(() => openFormation(battleType, dot));

const inAlliance = (deed: () => unknown) => (myLeagueId() ? deed() : say(3844));

function recall(army: TaskMsg | undefined, question: number, withoutArmy?: () => void): void {
  if (army) confirmRecall(question, army.getUuid());
  else withoutArmy?.();
}

const deeds: Readonly<Partial<Record<WorldActionType, Deed>>> = {
  [Action.loar]: ({ x, y }) => askWorld(WorldConst.DOTMSGTWO_REQ, x, y),
  [Action.protect]: () =>
    App.ViewManager.open(ViewConst.ItemListUse, [ItemIds.AVOID_WAR, ItemIds.HIGH_AVOID_WAR], raiseShield),
  [Action.BuildDecorate]: () => App.ViewManager.open(ViewConst.BuildDecorateView),
  [Action.signName]: sign,
  [Action.backCity]: () => App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.changeCityOrWorld, 0),
  [Action.detect]: scout,
  [Action.teamAtk]: (dot) =>
    myLeagueId()
      ? App.ViewManager.open(ViewConst.TeamAttack, dot)
      : askFirst(App.tr(3838), () => App.ViewManager.open(ViewConst.LeagueJoin)),
  [Action.attack]: (dot) =>
    attack(dot.t === ViewDotType.fort ? EmbattleType.LEAGUE_BUILD_ATTACK : EmbattleType.CITY, dot),
  [Action.garrison]: (dot) =>
    dot.t === ViewDotType.fort
      ? App.ViewManager.open(ViewConst.LeagueFortGrassion, dot)
      : openFormation(dot.t === ViewDotType.systemCity ? EmbattleType.SYS_CITY_GARRISON : EmbattleType.GARRISON, dot),
  [Action.detail]: (dot) => App.ViewManager.open(ViewConst.SysCityDetail, dot),
  [Action.goAttack]: (dot) =>
    AvatarUtil.getIsSysOpen(SystemId.cityWar) ? inAlliance(() => attack(EmbattleType.SYS_CITY, dot)) : stays,
  [Action.battleGround]: (dot) => inAlliance(() => App.ViewManager.open(ViewConst.SysCityWar, dot)),
  [Action.check]: checkBuilding,
  [Action.goBack]: (dot) => recall(armyAt(dot, TaskState.collection), 3847, () => say('不存在相关任务数据')),
  [Action.collect]: (dot) => openFormation(EmbattleType.LEAGUE_MINE, dot),
  [Action.getRes]: (dot) => App.ViewManager.open(ViewConst.LeagueDepotGet, dot),
  [Action.saveRes]: (dot) => App.ViewManager.open(ViewConst.LeagueDepotSave, dot),
  [Action.gain]: () => App.ViewManager.open(ViewConst.LeagueFortGain),
  [Action.retreat]: (dot) =>
    dot.t === ViewDotType.fort
      ? recall(armyAt(dot, TaskState.garrison), 3848, () => say(3134))
      : recall(armyAt(dot, TaskState.collection), 3848),
  [Action.build]: (dot) => App.ViewManager.open(ViewConst.LeagueBuildCreate, dot),
  [Action.occupy]: occupy,
};

/** Does an action of the ring, and tells whether the ring stays open. */
export const perform = (action: WorldActionType, dot: ViewDotMsg): boolean => deeds[action]?.(dot) === stays;

function raiseShield(item: number, isBuy: boolean): void {
  const closeList = () => App.ViewManager.close(ViewConst.ItemListUse);
  if (isBuy) ItemUtils.buyAndUseItem(item, 1, undefined, closeList);
  else {
    App.ControllerManager.applyFunc(ControllerConst.Pack, PackConst.ITEM_BACKPACK_USE_REQ, `${item}:1`, 1);
    closeList();
  }
}

function sign() {
  const needed = Number(AvatarConfig.getInitValue('signOpen'));
  if ((modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.v ?? 0) >= needed)
    return App.ViewManager.open(ViewConst.SignNameView);
  say(20227, needed);
  return stays;
}

/** The button shows the price, so there is no question. The scout's report closes the ring. */
function scout(dot: ViewDotMsg) {
  const { k: item, v: count } = scoutPriceOf(dot);
  if (count === 0 || ItemUtils.isItemEnough(item, count)) showDetectAlert(dot, true, true);
  else sayScoutIsTooDear(item);
  return stays;
}

function checkBuilding(dot: ViewDotMsg): unknown {
  const isMine = dot.t === ViewDotType.leagueMine;
  if (dot.t === ViewDotType.depot) return App.ViewManager.open(ViewConst.LeagueDepot, dot);
  if (isMyLeague(dot.lid)) {
    const complete = isMine ? ViewConst.LeagueMine : ViewConst.LeagueBartizan;
    return App.ViewManager.open(dot.getIsComplete() ? complete : ViewConst.LeagueBuildCreate, dot);
  }
  const { lid = 0 } = dot;
  return App.ViewManager.open(ViewConst.SubmitAlertView, {
    title: App.tr(isMine ? 3859 : 3854),
    content: TipsConfig.getHelpContent(isMine ? 26 : 16),
    btnStr: App.tr(3855),
    handler: () => App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_VIEW_REQ, lid),
  });
}

function occupy(dot: ViewDotMsg): void {
  fingerTapped('worldmenu_occupy');
  if (!AvatarUtil.getIsSysOpen(SystemId.occupySites)) return;
  const owner = getDotOwnerType(dot);
  const site = dot.getMineShowDotKeys().map(tileOfKey);
  if (owner === OwnerType.Alliance) say(3835);
  else if (owner === OwnerType.Me || armyAt(dot, TaskState.go) || armyAt(dot, TaskState.assault)) say(3836);
  else if (site.some(([x, y]) => armyAt({ x, y }, TaskState.collection))) say(3850);
  else if (owner === OwnerType.OtherAlliance) attack(EmbattleType.MINE, dot);
  else openFormation(EmbattleType.MINE, dot);
}
