import type { LevelGoal } from './messages.ts';

/** Marks those whose levels are among the claimed ones, if the server tells of them, and puts them last. */
export function levelGoals(goals: readonly LevelGoal[], claimedLevels?: readonly (number | string)[]): LevelGoal[] {
  const claimed = claimedLevels?.map(Number);
  return goals
    .map((goal) => (claimed ? { ...goal, isGet: claimed.includes(Number(goal.t)) ? 1 : 0 } : goal) satisfies LevelGoal)
    .sort((a, b) => a.isGet - b.isGet || a.t - b.t);
}
