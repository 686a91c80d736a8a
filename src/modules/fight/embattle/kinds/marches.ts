import { askFirst } from '#common/alerts/askFirst.ts';
import { say } from '#common/tips/say.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { CampConfig } from '#modules/activity/campBattle/CampConfig.ts';
import { DongZhuoConfig } from '#modules/activity/dongZhuo/DongZhuoConfig.ts';
import { NanmanConfig } from '#modules/activity/nanman/NanmanConfig.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import type { MarchOrder } from '#modules/world/world/WorldConst.ts';
import { CityWarType, WorldConst } from '#modules/world/world/WorldConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { EmbattleType } from '../EmbattleConst.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import type { BattleKind, BattleKinds, Order } from './BattleKind.ts';
import { help, isHasZeroTroops, powerTip, refuse } from './BattleKind.ts';

const { MoveSpeed, GarrisonSpeed, TeamSpeed } = EffectTypeIds;
const { Single, Combin } = CityWarType;

const timeTo =
  (...effects: readonly number[]) =>
  ({ viewDotMsg: dot }: EmbattleRecord): number =>
    dot ? WorldUtils.getMoveTime(dot.getX(), dot.getY(), [MoveSpeed, ...effects]) : 0;

const timeToRally =
  (...effects: readonly number[]) =>
  ({ cityWar: rally }: EmbattleRecord): number =>
    rally ? WorldUtils.getMoveTime(rally.sx, rally.sy, [MoveSpeed, ...effects]) : 0;

/** The line that names a map object: with the level of its row, with that of its lord, or without any. */
const named =
  (text: number, values: (dot: ViewDotMsg) => readonly (string | number)[]) =>
  ({ viewDotMsg: dot }: EmbattleRecord): string =>
    dot ? App.tr(text, ...values(dot).map((value) => escapeMarkup(String(value))), dot.getX(), dot.getY()) : '';
const ofRow = named(3293, (dot) => [dot.getDotName(), dot.getDotLv()]);
/** Without its place in the cluster: the line names the tile. */
const ofSite = named(3293, (dot) => [dot.getMineShowName(), dot.getDotLv()]);
const ofLord = named(3293, (dot) => [dot.getName(), dot.getPlayerLv()]);
const ofPlace = named(3294, (dot) => [dot.getDotName()]);

const sendArmy = (march: MarchOrder): void =>
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.CITY_CREATETASK_REQ, march);

interface March extends Partial<BattleKind> {
  /** What the request says besides target and army. */
  readonly asks?: (record: EmbattleRecord) => Partial<MarchOrder>;
  /** The target's popup, which closes with the send. */
  readonly popup?: ViewId;
  /** Rebels are beaten level by level. */
  readonly isGated?: boolean;
}

function march(type: WorldTaskType, label: number, { asks, popup, isGated, ...kind }: March): BattleKind {
  const clock = kind.clock ?? timeTo();
  const send = (order: Order): boolean => {
    const { record, hids, htrp } = order;
    const dot = record.viewDotMsg;
    if (isHasZeroTroops(order)) return refuse(3268);
    order.saveCommonBattleArray();
    if (!dot) return true;
    const allowed = (modelOf(ControllerConst.World)?.getKilledRebelLv() ?? 0) + 1;
    if (isGated && dot.getDotLv() > allowed) return refuse(3271, allowed);
    sendArmy({ type, x: dot.getX(), y: dot.getY(), hids, htrp, ...asks?.(record) });
    if (popup) App.ViewManager.close(popup);
    return true;
  };
  return {
    isExceptOut: true,
    isCostTroops: true,
    label,
    target: ofRow,
    clock,
    getCostFoodMoveTime: clock,
    send,
    ...kind,
  };
}

/** Its button shows how long it gathers; the grain is that of the way all the same. */
const rally = (type: WorldTaskType, label: number, kind: March): BattleKind =>
  march(type, label, {
    clock: ({ teamAtkTime = 0 }) => teamAtkTime,
    getCostFoodMoveTime: timeTo(),
    asks: ({ teamAtkTime }) => ({ acker: 1, warType: Combin, ctime: teamAtkTime }),
    ...kind,
  });

const hunt = (type: WorldTaskType, kind: March): BattleKind =>
  march(type, 3266, { enemy: 'scouted', asks: ({ rebelAskTime }) => ({ kn: rebelAskTime }), ...kind });

const alone = (): Partial<MarchOrder> => ({ acker: 1, warType: Single });

/** An event lets a lord beat only so many of its chiefs. */
function limitIsReached(kills: number | undefined, limit: string | undefined): boolean {
  const isReached = Number(kills) >= Number.parseInt(limit ?? '', 10);
  if (isReached) say(20202, App.tr(3267));
  return isReached;
}

function joinRally(order: Order): boolean {
  const { record, hids, htrp, moveTime } = order;
  const war = record.cityWar;
  if (isHasZeroTroops(order)) return refuse(3268);
  order.saveCommonBattleArray();
  if (!war) return true;
  const asked: MarchOrder = {
    type: war.tt,
    warId: war.wid,
    x: war.tx,
    y: war.ty,
    hids,
    htrp,
    acker: 0,
    warType: Combin,
  };
  const handler = () => sendArmy(asked);
  if (war.getCd() < moveTime * 1000) askFirst(App.tr(3278), handler);
  else handler();
  return true;
}

const Task = WorldTaskType;

/** Marches on which the player sees no enemy. */
export const singleMarches: BattleKinds = {
  [EmbattleType.REBEL_BOSS]: rally(Task.rebelboss, 3267, { tip: help(44), popup: ViewConst.RebelBossView }),
  [EmbattleType.CAMP]: rally(Task.camp, 3267, { popup: ViewConst.CampView }),
  [EmbattleType.NANMANREBEL]: rally(Task.nm_rebel, 3267, { popup: ViewConst.NMRebelView }),
  [EmbattleType.NANMAN]: rally(Task.nanman, 3267, {
    popup: ViewConst.NanmanBossView,
    refuses: () =>
      limitIsReached(modelOf(ControllerConst.Nanman)?.actData?.kbs, NanmanConfig.getInitValue('killLimit')),
  }),
  [EmbattleType.DONGZHUO]: rally(Task.dongzhuo, 3267, {
    popup: ViewConst.DongZhuoView,
    refuses: () =>
      limitIsReached(modelOf(ControllerConst.DongZhuo)?.actData?.kbn, DongZhuoConfig.getInitValue('killLimit')),
  }),
  [EmbattleType.threeBoss]: rally(Task.threeBoss, 3267, {
    clock: timeTo(),
    popup: ViewConst.ThreeCountryBossView,
    refuses: () =>
      limitIsReached(modelOf(ControllerConst.CampBattle)?.actData?.kbn, CampConfig.getInitValue('killLimit')),
  }),
  [EmbattleType.ZHANGJIAO]: march(Task.zhangjiao, 3266, { popup: ViewConst.ZhangJiaoView }),
  [EmbattleType.Snowman]: march(Task.Snowman, 7500, { popup: ViewConst.SnowmanRebelView }),
  [EmbattleType.TEAM_CITY]: rally(Task.city, 3272, { target: ofLord, tip: help(33) }),
  [EmbattleType.TEAM_CITY_JOIN]: march(Task.city, 3277, {
    clock: timeToRally(TeamSpeed),
    getCostFoodMoveTime: timeToRally(),
    tip: help(37),
    send: joinRally,
  }),
  [EmbattleType.SYS_CITY]: march(Task.theworld, 3273, { target: ofPlace, tip: help(36) }),
  [EmbattleType.SYS_CITY_GARRISON]: march(Task.theworld, 3274, {
    target: ofPlace,
    clock: timeTo(GarrisonSpeed),
    tip: help(36),
  }),
  [EmbattleType.LEAGUE_BUILD_GRASSION]: march(Task.leagueBuildGrassion, 3274, {
    target: ofPlace,
    clock: timeTo(GarrisonSpeed),
    tip: help(34),
  }),
  [EmbattleType.LEAGUE_MINE]: march(Task.leagueMineCollect, 3275, { target: ofPlace, tip: help(38) }),
  [EmbattleType.LEAGUE_BUILD_CREATE]: march(Task.leagueBuildCreate, 3276, { target: ofPlace, tip: help(35) }),
  [EmbattleType.LEAGUE_BUILD_ATTACK]: march(Task.leagueBuildAttack, 3266, {
    target: ofPlace,
    tip: help(33),
    showsCounters: true,
    asks: alone,
  }),
  [EmbattleType.LEAGUE_BUILD_TEAM_ATTACK]: rally(Task.leagueBuildTeamAttack, 3272, {
    target: ofPlace,
    tip: help(33),
    showsCounters: true,
  }),
};

/** Marches on what a scout can see. */
export const versusMarches: BattleKinds = {
  [EmbattleType.REBEL]: hunt(Task.rebel, { tip: powerTip, isGated: true }),
  [EmbattleType.DZREBEL]: hunt(Task.dz_rebel, { tip: powerTip, isGated: true }),
  [EmbattleType.ZJREBEL]: hunt(Task.zj_rebel, { tip: powerTip, isGated: true }),
  [EmbattleType.threeCamp]: hunt(Task.threeCamp, { isGated: true }),
  [EmbattleType.imperialCourt]: hunt(Task.imperialCourt, {}),
  // Gathering costs no grain.
  [EmbattleType.MINE]: march(Task.mine, 3266, {
    enemy: 'scouted',
    target: ofSite,
    tip: powerTip,
    getCostFoodMoveTime: undefined,
  }),
  [EmbattleType.CITY]: march(Task.city, 3266, { enemy: 'scouted', target: ofLord, tip: help(33), asks: alone }),
  [EmbattleType.GARRISON]: march(Task.garrison, 3269, {
    enemy: 'scouted',
    target: ofLord,
    clock: timeTo(GarrisonSpeed),
    tip: help(34),
  }),
};
