import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'HeroLimitBuyAct', Form>;

/** Functions of the module `HeroLimitBuyAct`, and what its model tells. */
export const HeroLimitBuyActConst = {
  FRAGMENTACT_BUY_REQ: 1 as FunctionId<(pack: number) => void>,

  /** The player has closed the screen, or a pack is back: the sign beside the city looks which is the first to end now. */
  closeHeroLimitBuyActView: 'closeHeroLimitBuyActView' as NoticeId,
  /** A pack was bought, or could not be. */
  packChanged: 'packChanged' as NoticeId,
} as const;
