import { askFirst } from '#common/alerts/askFirst.ts';
import { say } from '#common/tips/say.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { killsOf } from '#modules/world/world/mapObjects.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import type { MarchOrder } from '#modules/world/world/WorldConst.ts';
import { CityWarType, WorldConst } from '#modules/world/world/WorldConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import { checkTroops } from '../troops/barracks.ts';
import type { BattleKind, Order } from './BattleKind.ts';
import { refuse } from './BattleKind.ts';

const { MoveSpeed } = EffectTypeIds;
const { Single, Combin } = CityWarType;

export const timeTo =
  (...effects: readonly number[]) =>
  ({ viewDotMsg: dot }: EmbattleRecord): number =>
    dot ? WorldUtils.getMoveTime(dot.getX(), dot.getY(), [MoveSpeed, ...effects]) : 0;

export const timeToRally =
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
export const ofSite = named(3293, (dot) => [dot.getMineShowName(), dot.getDotLv()]);
export const ofLord = named(3293, (dot) => [dot.getName(), dot.getPlayerLv()]);
export const ofPlace = named(3294, (dot) => [dot.getDotName()]);

function sendArmy({ record, placed }: Order, march: MarchOrder): void {
  App.NewGuideManager?.armySent(
    record,
    placed.map(({ hero }) => hero.id),
  );
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.CITY_CREATETASK_REQ, march);
}

interface March extends Partial<BattleKind> {
  /** What the request says besides target and army. */
  readonly asks?: (record: EmbattleRecord) => Partial<MarchOrder>;
  /** The target's popup, which closes with the send. */
  readonly popup?: ViewId;
  /** Rebels are beaten level by level. */
  readonly isGated?: boolean;
  /** The kind of an event's chief, if the event limits how many of them a lord may beat. */
  readonly chief?: ViewDotType;
}

function limitIsReached(chief: ViewDotType | undefined): boolean {
  const kills = killsOf(chief);
  const isReached = !!kills && kills.count >= kills.limit;
  if (isReached) say(20202, App.tr(3267));
  return isReached;
}

export function march(type: WorldTaskType, label: number, { asks, popup, isGated, chief, ...kind }: March): BattleKind {
  const clock = kind.clock ?? timeTo();
  const send = (order: Order): boolean => {
    const { record, hids, htrp } = order;
    const dot = record.viewDotMsg;
    if (!checkTroops(order)) return false;
    order.saveCommonBattleArray();
    if (!dot) return true;
    const allowed = (modelOf(ControllerConst.World)?.getKilledRebelLv() ?? 0) + 1;
    if (isGated && dot.getDotLv() > allowed) return refuse(3271, allowed);
    sendArmy(order, { type, x: dot.getX(), y: dot.getY(), hids, htrp, ...asks?.(record) });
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
    refuses: () => limitIsReached(chief),
    send,
    ...kind,
  };
}

/** A rally, whose button shows how long it gathers; the grain is that of the way all the same. */
export const rally = (type: WorldTaskType, label: number, kind: March): BattleKind =>
  march(type, label, {
    clock: ({ teamAtkTime = 0 }) => teamAtkTime,
    getCostFoodMoveTime: timeTo(),
    asks: ({ teamAtkTime }) => ({ acker: 1, warType: Combin, ctime: teamAtkTime }),
    ...kind,
  });

export const hunt = (type: WorldTaskType, kind: March): BattleKind =>
  march(type, 3266, { enemy: 'scouted', asks: ({ rebelAskTime }) => ({ kn: rebelAskTime }), ...kind });

export const alone = (): Partial<MarchOrder> => ({ acker: 1, warType: Single });

export function joinRally(order: Order): boolean {
  const { record, hids, htrp, moveTime } = order;
  const war = record.cityWar;
  if (!checkTroops(order)) return false;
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
  const handler = () => sendArmy(order, asked);
  if (war.getCd() < moveTime * 1000) askFirst(App.tr(3278), handler);
  else handler();
  return true;
}
