import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Social`, as far as others call them. */
export const SocialConst = {
  openSocialMainView: 28 as FunctionId<() => void>,
} as const;
