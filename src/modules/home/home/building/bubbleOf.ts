import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType as Kind } from '#modules/build/build/BuildBubbleType.ts';
import { BuildState } from '#modules/build/build/BuildState.ts';
import { featureOf } from '#modules/build/build/features.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';

/** What the sign over a roof announces, and what its picture needs to know besides. */
export type Bubble = readonly [kind: Kind, param?: number | undefined];

const isWorkedOn = ({ state }: BuildVo): boolean => state !== BuildState.FREE;

/** Whether the running study can be shortened for free. */
export function hasFreeStudy(): boolean {
  const study = modelOf(ControllerConst.Tnoly);
  return !!study?.isResearching() && study.isHaveFreeSpeed();
}

/** Whose work the alliance can be asked to help with. */
export function helpFor(building: BuildVo): 'building' | 'study' | undefined {
  if (isWorkedOn(building) && building.reqHelp === 0) return 'building';
  const study = building.id === BuildId.TECHNOLOGY ? modelOf(ControllerConst.Tnoly) : undefined;
  return study?.isResearching() && !study.isTnolyFinished() && study.reqHelp === 0 ? 'study' : undefined;
}

/** A building has one sign at most. What saves time comes first, then what its module has to announce. */
export function bubbleOf(building: BuildVo): Bubble | undefined {
  if (building.isLock) return undefined;
  if (building.getHasFreeSpeedUpBubble()) return [Kind.FREESPEEDUP];
  if (building.id === BuildId.TECHNOLOGY && hasFreeStudy()) return [Kind.TNOLYFREESPEED];
  if (helpFor(building) && LeagueUtil.isHave()) return [Kind.ASKHELP];
  const sign = building.isCreated ? featureOf(building)?.signs?.find(({ isDue }) => isDue(building)) : undefined;
  if (!sign) return undefined;
  return sign.param ? [sign.kind, sign.param(building)] : [sign.kind];
}
