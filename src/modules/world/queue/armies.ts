import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { TaskMsg } from '../world/records/TaskMsg.ts';
import type { QueueRecord } from './progressOf.ts';

/** What is on its way that concerns the player, each kind in the order of its tab in the list of armies. */
interface Armies {
  readonly enemies: readonly QueueRecord[];
  readonly friends: readonly QueueRecord[];
  readonly own: readonly TaskMsg[];
}

export function armiesOnTheWay(): Armies {
  const world = modelOf(ControllerConst.World);
  if (!world) return { enemies: [], friends: [], own: [] };
  const wave = world.getInvadeWarVo();
  return {
    enemies: [...world.getEnemyToMeList(), ...(wave ? [wave] : []), ...world.getRsbMsgs()],
    friends: [...world.getHelpMsgList(), ...world.getLeagueDepotMsgs(), ...world.getCompenstateMsgs()],
    own: world.getTaskMsgList(true),
  };
}

/** News of the world after which other armies may be on their way. It tells far more than that. */
const marches: readonly unknown[] = [
  ProtoType.CITY_LOAD_RES,
  ProtoType.WORLD_CASTLE_PUSH,
  ProtoType.SWICHSTATE_PUSH,
  ProtoType.CASTLEWAR_PUSH,
  ProtoType.REMOVETASK_PUSH,
  ProtoType.GARRISON_REFRESH_PUSH,
  ProtoType.INVADEWAR_PUSH,
  ProtoType.INVADE_GIVEUP_RES,
  ProtoType.WORLD_LEAGUE_DEPOT_PUSH,
  ProtoType.WORLD_COMPENSATE_PUSH,
  ProtoType.WORLD_REBELSRIBES_PUSH,
];

export const changesArmies = (notice: unknown): boolean => marches.includes(notice);
