import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Camp', Form>;

/** Functions of the module `Camp`. A barracks is named by its place. */
export const CampConst = {
  /** With how many troops, and 1 to train them in their time or 2 to have them at once for coins. */
  BUILD_TRAINING_REQ: 1 as FunctionId<(barracks: number, count: number, kind: 1 | 2) => void>,
  /** With 1 for coins, 2 with items, 3 with items that are bought for it. */
  BUILD_TRAININGSPEED_REQ: 4 as FunctionId<(barracks: number, kind: 1 | 2 | 3, item?: number, count?: number) => void>,
  /** With the team that is collected; without one all that are ready. */
  BUILD_GETTRAINEE_REQ: 6 as FunctionId<(barracks: number, team?: number) => void>,
  BUILD_TRAININGFINISH_REQ: 8 as FunctionId<(barracks: number) => void>,
  /** With a team that waits. */
  BUILD_TRAINING_CANCEL_REQ: 10 as FunctionId<(barracks: number, team: number) => void>,
} as const;
