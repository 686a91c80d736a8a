import { CityKind } from '#framework/ids/CityKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { isLeagueBuilding } from '../../world/mapObjects.ts';
import type { TaskMsg } from '../../world/records/TaskMsg.ts';
import type { ViewDotMsg } from '../../world/records/ViewDotMsg.ts';
import { getDotOwnerType } from '../../world/rules/owners.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { OwnerType, TaskState, WorldActionType } from '../../world/WorldEnums.ts';

const { attack, goAttack, teamAtk, occupy, collect, garrison, detect, detail, check, build, gain } = WorldActionType;
const { getRes, saveRes, signName, protect, backCity, goBack, retreat, loar, battleGround } = WorldActionType;

/** The player's army that is at this very tile, or on its way there, in that state. */
export const armyAt = ({ x, y }: Point, state: TaskState): TaskMsg | undefined =>
  modelOf(ControllerConst.World)?.getTaskMsgHeroDo(x, y, state);

export const isCityWarOn = (): boolean => !!modelOf(ControllerConst.World)?.getIsCityWarOpen();

const only = (action: WorldActionType, holds: unknown) => (holds ? [action] : []);

/** What the player can do with an object, in the order of its ring. */
export function actionsOf(dot: ViewDotMsg): WorldActionType[] {
  const owner = getDotOwnerType(dot);
  if (dot.t === ViewDotType.playerCity) return ofCity(owner);
  if (dot.t === ViewDotType.systemCity) return ofSystemCity(dot, owner);
  if (dot.t === ViewDotType.mine) return [detect, armyAt(dot, TaskState.collection) ? retreat : occupy];
  if (!isLeagueBuilding(dot.t)) return [];
  if (owner === OwnerType.Alliance) return dot.getIsComplete() ? ofOwnBuilding(dot) : [build];
  return dot.t === ViewDotType.fort ? [detect, teamAtk, attack] : [check];
}

function ofCity(owner: OwnerType | undefined): WorldActionType[] {
  if (owner === OwnerType.Alliance) return [loar, detect, garrison];
  if (owner !== OwnerType.Me) return [loar, detect, teamAtk, attack];
  const decorate = only(WorldActionType.BuildDecorate, AvatarUtil.getIsSysOpen(SystemId.decorations, false));
  return [loar, protect, ...decorate, signName, backCity];
}

function ofSystemCity(dot: ViewDotMsg, owner: OwnerType | undefined): WorldActionType[] {
  if (WorldConfig.getCity(dot.getSid())?.kind === CityKind.di) return [];
  if (!isCityWarOn()) return [detail];
  if (owner === OwnerType.Npc) return [detail, goAttack];
  const isBesieged = !dot.getNpcDef() && (dot.getWallDef() ?? 0) > 0;
  return isBesieged ? [detail, battleGround, owner === OwnerType.Alliance ? garrison : goAttack] : [detail];
}

function ofOwnBuilding(dot: ViewDotMsg): WorldActionType[] {
  switch (dot.t) {
    case ViewDotType.fort:
      return [gain, ...only(retreat, armyAt(dot, TaskState.garrison)), garrison];
    case ViewDotType.leagueMine:
      return [check, ...only(goBack, armyAt(dot, TaskState.collection)), collect];
    case ViewDotType.depot:
      return [check, getRes, saveRes];
    default:
      return [check];
  }
}
