import { BuildId } from '#framework/ids/BuildId.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BuildActionType } from '../BuildActionType.ts';
import { BuildState } from '../BuildState.ts';
import type { BuildVo } from './BuildVo.ts';

const { INFO, CREATE, LVUP, LVUPSPEED, ENTER, REFORM, BuildDecorate } = BuildActionType;

const isOpen = (system: number) => AvatarUtil.getIsSysOpen(system, false);

function ofStanding(building: BuildVo): BuildActionType[] | undefined {
  if (building.canUp !== 1) return [INFO, ENTER];
  if (building.state === BuildState.UPING) return [INFO, LVUPSPEED, ENTER];
  if (building.state === BuildState.FREE) return building.isReachMaxLevel() ? [INFO, ENTER] : [INFO, LVUP, ENTER];
  return undefined;
}

function ofPalace(actions: readonly BuildActionType[]): BuildActionType[] {
  const left = isOpen(SystemId.offices) ? actions : actions.filter((action) => action !== ENTER);
  return isOpen(SystemId.decorations) ? left.toSpliced(1, 0, BuildDecorate) : [...left];
}

/** Behind all other actions, from the level on at which the building can be rebuilt. */
export const withReform = (building: BuildVo, actions: BuildActionType[]): BuildActionType[] =>
  building.refromLevel > 0 && building.level >= building.refromLevel ? [...actions, REFORM] : actions;

/** What the ring of a building offers; nothing where it has none. */
export function actionsOf(building: BuildVo): BuildActionType[] | undefined {
  const { id, state } = building;
  if (building.isLock) return [INFO];
  if (!building.isCreated) {
    if (state === BuildState.FREE) return [INFO, CREATE];
    return state === BuildState.CREATING ? [INFO, LVUPSPEED] : undefined;
  }
  let actions = ofStanding(building);
  if (!actions) return undefined;
  if (id === BuildId.TOWEL) actions = actions.slice(0, -1);
  if (id === BuildId.PALACE) actions = ofPalace(actions);
  return withReform(building, actions);
}
