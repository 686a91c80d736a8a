import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Embattle`, as far as others call them. */
export const EmbattleConst = {
  /** Shows what makes the lord's troops and works stronger. */
  openGainView: 15 as FunctionId<() => void>,
} as const;
