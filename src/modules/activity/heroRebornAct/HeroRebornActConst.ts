import type { FunctionOf } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'HeroRebornAct', Form>;

/** Functions of the module `HeroRebornAct`. */
export const HeroRebornActConst = {
  HERORESET_REQ: 1 as FunctionId<(hero: number) => void>,
  /** The lord has chosen a hero. */
  chosen: ViewConst.HeroRebornActSelectView as number as NoticeId<[hero: number]>,
} as const;

/** Whether a hero can be reset. Lists are sorted by it. */
export const HeroRebornSelectState = { canReborn: 1, canNotReborn: 2, noHave: 3 } as const;
export type HeroRebornSelectState = (typeof HeroRebornSelectState)[keyof typeof HeroRebornSelectState];
