import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addIdleConditions, TaskFreeGuide } from '#modules/mission/guide/idleHints.ts';

addIdleConditions({
  [TaskFreeGuide.buyhero_free]: () => modelOf(ControllerConst.Hero)?.recruitVo?.canFreeRecruit(),
});
