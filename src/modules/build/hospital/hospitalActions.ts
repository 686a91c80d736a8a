/*
 * Chooses the buttons in the ring of the infirmary from its record. The lock is asked first, then
 * the building state, and the two helpers then look at healing, because a running cure swaps
 * HOSPITAL for HOSPITALSPEED. The order within each list is part of the result.
 */
import { BuildActionType } from '../build/BuildActionType.ts';
import { BuildState } from '../build/BuildState.ts';
import { withReform } from '../build/records/actions.ts';
import type { HospitalVo } from './HospitalVo.ts';

const { INFO, CREATE, LVUP, LVUPSPEED, HOSPITAL, HOSPITALSPEED, HEROREVIVAL } = BuildActionType;

function ofFree(hospital: HospitalVo): BuildActionType[] {
  if (hospital.isHH()) return [INFO, LVUP, HOSPITALSPEED, HEROREVIVAL];
  if (hospital.isReachMaxLevel()) return [INFO, HOSPITAL, HEROREVIVAL];
  // Level 0 with `showEmpty` 1 is a site where nothing stands yet, so it can only be created.
  return hospital.showEmpty === 1 && hospital.level === 0 ? [INFO, CREATE] : [INFO, LVUP, HOSPITAL, HEROREVIVAL];
}

function ofUpgrading(hospital: HospitalVo): BuildActionType[] {
  if (hospital.isHH()) return [INFO, LVUPSPEED, HOSPITALSPEED, HEROREVIVAL];
  // At level 0 the first upgrade is still running, so healing and revival are not offered.
  return hospital.level === 0 ? [INFO, LVUPSPEED] : [INFO, LVUPSPEED, HOSPITAL, HEROREVIVAL];
}

/** What the ring of the infirmary offers. */
export function hospitalActions(hospital: HospitalVo): BuildActionType[] {
  if (hospital.isLock) return [INFO];
  // Lists pass through `withReform` from here on; a locked infirmary has returned before that.
  if (hospital.state === BuildState.CREATING) return withReform(hospital, [INFO, LVUPSPEED]);
  return withReform(hospital, hospital.state === BuildState.UPING ? ofUpgrading(hospital) : ofFree(hospital));
}
