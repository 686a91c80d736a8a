import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `WelfareBulletin`, as far as others call them. */
export const WelfareBulletinConst = {
  /** Loads the notices anew. */
  BULLETIN_INFO_REQ: 1 as FunctionId<() => void>,
} as const;
