import { addIdleConditions, TaskFreeGuide } from '#modules/mission/guide/idleHints.ts';
import { ProductionConfig } from './ProductionConfig.ts';

addIdleConditions({
  [TaskFreeGuide.production_free]: () => (ProductionConfig.getWorkshop()?.getFreeProduceTeamNum() ?? 0) > 0,
});
