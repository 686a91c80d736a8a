/*
 * Chooses the ring's buttons by the state of the barracks: locked, being created, being upgraded,
 * or free.
 */
import { BuildActionType } from '../build/BuildActionType.ts';
import { BuildState } from '../build/BuildState.ts';
import { withReform } from '../build/records/actions.ts';
import type { CampVo } from './CampVo.ts';

const { INFO, CREATE, LVUP, LVUPSPEED, TRAIN, TRAINSPEED } = BuildActionType;

function ofFree(camp: CampVo): BuildActionType[] {
  if (camp.isProducing) return [INFO, LVUP, TRAIN, TRAINSPEED];
  if (camp.isReachMaxLevel()) return [INFO, TRAIN];
  // Reached only when nobody trains and the top level is not reached.
  return camp.showEmpty === 1 && camp.level === 0 ? [INFO, CREATE] : [INFO, LVUP, TRAIN];
}

function ofUpgrading(camp: CampVo): BuildActionType[] {
  if (camp.isProducing) return [INFO, LVUPSPEED, TRAIN, TRAINSPEED];
  // During an upgrade from level 0, TRAIN is left out; from level 1 on it stays.
  return camp.level === 0 ? [INFO, LVUPSPEED] : [INFO, LVUPSPEED, TRAIN];
}

/** What the ring of a barracks offers. */
export function campActions(camp: CampVo): BuildActionType[] {
  // Returns before `withReform`, so nothing can be added to the ring of a locked barracks.
  if (camp.isLock) return [INFO];
  if (camp.state === BuildState.CREATING) return withReform(camp, [INFO, LVUPSPEED]);
  return withReform(camp, camp.state === BuildState.UPING ? ofUpgrading(camp) : ofFree(camp));
}
