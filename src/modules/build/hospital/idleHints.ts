/*
 * Adds two conditions for idle hints, both read from the infirmary's current record whenever they
 * are asked.
 */
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addIdleConditions, TaskFreeGuide } from '#modules/mission/guide/idleHints.ts';

const hospital = () => modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.HOSPITAL);

addIdleConditions({
  // One count other than 0 is enough; without an infirmary the answer is false.
  [TaskFreeGuide.hospital_have]: () => (['hc', 'hi', 'har', 'had'] as const).some((kind) => hospital()?.[kind]),
  // Holds without an infirmary too, since nothing is being healed then.
  [TaskFreeGuide.hospital_free]: () => !hospital()?.isHH(),
});
