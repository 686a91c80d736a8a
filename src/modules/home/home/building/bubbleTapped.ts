import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType as Kind } from '#modules/build/build/BuildBubbleType.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { featureOf } from '#modules/build/build/features.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { TnolyConst } from '../../research/TnolyConst.ts';
import { helpFor } from './bubbleOf.ts';

export const finishBuilding = ({ queueId = 0 }: BuildVo): unknown =>
  App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_ACCELERATE_REQ, queueId, 1);

export function finishStudy(): void {
  const { ns = 0 } = modelOf(ControllerConst.Tnoly) ?? {};
  App.ControllerManager.applyFunc(ControllerConst.Tnoly, TnolyConst.SCIENCE_OPERATE_REQ, 1, ns);
}

function askHelp(building: BuildVo): void {
  const { ControllerManager } = App;
  const { queueId = 0 } = building;
  const work = helpFor(building);
  if (work === 'building')
    ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_REQUEST_HELP_REQ, queueId);
  else if (work === 'study') ControllerManager.applyFunc(ControllerConst.Tnoly, TnolyConst.SCIENCE_REQUEST_HELP_REQ);
}

/** Signs that save time; the building's module knows the others. */
const taps: { readonly [kind in Kind]?: (building: BuildVo) => unknown } = {
  [Kind.FREESPEEDUP]: finishBuilding,
  [Kind.TNOLYFREESPEED]: finishStudy,
  [Kind.ASKHELP]: askHelp,
};

/** The player has tapped the sign over a roof. */
export function bubbleTapped(kind: Kind, building: BuildVo): void {
  const tapped = taps[kind] ?? featureOf(building)?.signs?.find((sign) => sign.kind === kind)?.tapped;
  tapped?.(building);
}
