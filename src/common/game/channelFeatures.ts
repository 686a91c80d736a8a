import { LoginUtil } from '#boot/LoginUtil.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { App } from '#framework/App.ts';
import { formatCount } from '../text/numbers.ts';

const has = (feature: FunctionID): boolean => platform.enableFunc(feature);

/** What depends on the channel through which the player came. */
export const channelFeatures = {
  /** A page on a desktop. */
  isFullScreen: (): boolean => LoginUtil.isFullScreen(),
  isShowLoginHeroSkeleton: (): boolean => !has(FunctionID.SHOW_OPEN_ANIM_GUANYU),
  isShowOpFontImgs: (): boolean => has(FunctionID.HIDE_OPEN_STORY_TEXT),
  /** A month card can be bought while one runs. */
  isMonthCardNoLimit: (): boolean => !has(FunctionID.CAN_BUY_MONTH_CARD_AGAIN),

  /** Some channels have prices in cents. */
  getPrice: (price: number): number => (has(FunctionID.RECHARGE_CENT_TO_DOLLAR) ? price / 100 : price),

  getPriceText: (price: number, textId = 5078): string =>
    has(FunctionID.RECHARGE_CENT_TO_DOLLAR)
      ? App.tr(5078, formatCount(price / 100))
      : App.tr(textId, formatCount(price)),
};
