import { addIdleConditions, TaskFreeGuide } from '#modules/mission/guide/idleHints.ts';
import { modelOfResearch } from './modelOfResearch.ts';

addIdleConditions({
  [TaskFreeGuide.tnoly_research]: () => modelOfResearch().getRecommendTnoly(),
  [TaskFreeGuide.tnoly_free]: () => !modelOfResearch().isResearching(),
});
