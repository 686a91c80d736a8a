import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'WelfareBulletin', Form>;

/** Functions of the module `WelfareBulletin`. */
export const WelfareBulletinConst = {
  /** The player has read a notice. */
  WELFARE_BULLETIN_REQ: 1 as FunctionId<(notice: number) => void>,
  /** Loads the notices anew. */
  BULLETIN_INFO_REQ: 3 as FunctionId<() => void>,
} as const;
