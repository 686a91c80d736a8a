import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { LeagueUtil } from '../league/LeagueUtil.ts';
import { LeagueHegemonyBattleContView } from '../wars/battles/LeagueHegemonyBattleContView.ts';
import { LeagueHegemonyBattleView } from '../wars/battles/LeagueHegemonyBattleView.ts';
import { LeagueHegemonyRankContView } from '../wars/ranks/LeagueHegemonyRankContView.ts';
import { LeagueHegemonyRankView } from '../wars/ranks/LeagueHegemonyRankView.ts';
import { LeagueHegemonyRewardContView } from '../wars/rewards/LeagueHegemonyRewardContView.ts';
import { LeagueHegemonyRewardView } from '../wars/rewards/LeagueHegemonyRewardView.ts';
import { LeagueHegemonySignView } from '../wars/sign/LeagueHegemonySignView.ts';
import type { War } from '../wars/war/War.ts';
import { LeagueHConfig } from './LeagueHConfig.ts';
import { LeagueHConst, LeagueHRank, LeagueHState } from './LeagueHConst.ts';

const { SignStart } = LeagueHState;
const model = () => modelOf(ControllerConst.LeagueHegemony);

/** Colours on the dark foot of a page: of a place, and of the word for none. */
const [placed, unplaced] = ['0xfac374', '0xff5858'];
/** On the picture of the war: signed up, or not yet. */
const [signed, unsigned] = ['0x96e3ae', '0xff9a80'];

const openFormation = () =>
  App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
    battleType: EmbattleType.LEAGUEHEGEMONY,
  });

/** The war within a server: each lord signs up one army. */
export const hegemonyWar: War = {
  screen: ViewConst.LeagueHegemony,
  title: 5401,
  help: ViewMapingIndex.LeagueHegemonySign,
  pages: [
    [ViewConst.LeagueHegemonySign, { LeagueHegemonySignView }],
    [ViewConst.LeagueHegemonyBattle, { LeagueHegemonyBattleView }],
    [ViewConst.LeagueHegemonyRank, { LeagueHegemonyRankView }],
    [ViewConst.LeagueHegemonyReward, { LeagueHegemonyRewardView }],
  ],
  lists: [
    [ViewConst.LeagueHegemonySerRp, { LeagueHegemonyBattleContView }],
    [ViewConst.LeagueHegemonyLgRp, { LeagueHegemonyBattleContView }],
    [ViewConst.LeagueHegemonyPerRp, { LeagueHegemonyBattleContView }],
  ],
  ranks: [
    [ViewConst.LeagueHegemonyWinRank, { LeagueHegemonyRankContView }],
    [ViewConst.LeagueHegemonyLegRank, { LeagueHegemonyRankContView }],
  ],
  rewards: [
    [ViewConst.LeagueHegemonyWinReward, { LeagueHegemonyRewardContView }],
    [ViewConst.LeagueHegemonyLegReward, { LeagueHegemonyRewardContView }],
  ],
  rankings: { [LeagueHRank.Win]: RankIds.LeagueHWin, [LeagueHRank.League]: RankIds.LeagueHRank },
  isOfServer: true,
  roster: ViewConst.LeagueHegemonyJoin,
  loadNews: ProtoType.HEGEMONY_LOAD_RES,
  news: [ProtoType.HEGEMONY_REPORT_RES, ProtoType.HEGEMONY_FIGHT_PUSH, ProtoType.HEGEMONY_UPDATE_PUSH],
  ask: {
    load: LeagueHConst.HEGEMONY_LOAD_REQ,
    window: LeagueHConst.HEGEMONY_WINDOW_REQ,
    reports: LeagueHConst.HEGEMONY_REPORT_REQ,
    reportWindow: LeagueHConst.HEGEMONY_RPTWINDOW_REQ,
    roster: LeagueHConst.HEGEMONY_LOADLEG_REQ,
    award: LeagueHConst.HEGEMONY_TAKE_AWARD_REQ,
  },

  days: () => LeagueHConfig.getWeedOpenTime(),
  countText: (count) => App.tr(5459, count, LeagueHConfig.getApplyNum()),
  signText(left) {
    const isSigned = model()?.isSign();
    const [colour, word] = isSigned ? [signed, 5439] : [unsigned, 5438];
    return App.tr(model()?.s === SignStart ? 5402 : 5437, left, colour, App.tr(word));
  },
  placeText: (isOfAlliance, place) =>
    App.tr(isOfAlliance ? 5477 : 5486, place > 0 ? placed : unplaced, place > 0 ? place : App.tr(5441)),
  dots: () => [model()?.getIsWinRwCanGet() ?? 0, 0],

  join() {
    if (!LeagueUtil.isHave()) say(5435);
    else if (model()?.s === SignStart || model()?.isSign()) openFormation();
    else say(5452);
  },
  canShowArmies: () => model()?.s === SignStart,
  showArmies() {
    if ((model()?.s ?? 0) < SignStart) say(5452);
    else openFormation();
  },
};
