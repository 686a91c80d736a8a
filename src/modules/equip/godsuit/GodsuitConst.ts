import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Godsuit`, as far as others call them. */
export const GodsuitConst = {
  GODSUIT_SHARE_REQ: 8663 as FunctionId<(uid: string, channel: number) => void>,
} as const;
