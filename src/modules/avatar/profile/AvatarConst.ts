import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { Setting } from './messages.ts';
import type { PayOrder } from './payment.ts';
import type { TalentSkillUse } from './TalentSkillUse.ts';

type FunctionId<Form> = FunctionOf<'Avatar', Form>;
type Without = FunctionId<() => void>;
type WithNumber = FunctionId<(value: number) => void>;
// The returned request tells whether the reply is still due.
type Purchase = FunctionId<(value: number) => ServerRequest>;
type WithText = FunctionId<(text: string) => ServerRequest>;

/** Functions of the module `Avatar`. */
export const AvatarConst = {
  /** Gives a promise that resolves when the server has answered. */
  AVATAR_LOAD_REQ: 1 as FunctionId<() => Promise<string>>,
  /** With the number of items to use. */
  AVATAR_PRESTIGE_UP_REQ: 3 as WithNumber,
  AVATAR_RENAME_REQ: 6 as WithText,
  AVATAR_TITLE_CHANGE_REQ: 8 as WithNumber,
  AVATAR_WIDGET_CHANGE_REQ: 10 as FunctionId<(frame: number, takesOff?: boolean) => void>,
  AVATAR_ICON_CHANGE_REQ: 12 as WithNumber,
  AVATAR_LOAD_TALENT_REQ: 14 as Without,
  /** With the page, the talent, and whether all points shall go into it. */
  AVATAR_UPGRADE_TALENT_REQ: 16 as FunctionId<(page: number, talent: number, isFull?: boolean) => void>,
  AVATAR_ACTIVITY_TALENTPAGE_REQ: 18 as WithNumber,
  AVATAR_RESET_TALENTPAGE_REQ: 20 as WithNumber,
  /** With the number of purchases. */
  AVATAR_ENERGYBUY_REQ: 22 as Purchase,
  AVATAR_ENERGY_REFRESH_REQ: 24 as Without,
  AVATAR_SHAS_BUY_REQ: 26 as Purchase,
  AVATAR_SHAS_REFRESH_REQ: 28 as Without,
  /** With the VIP level. */
  AVATAR_VIP_GIFT_BUY_REQ: 30 as WithNumber,
  AVATAR_ACTOR_LOAD_REQ: 33 as Without,
  AVATAR_PROSPERITY_REFRESH_REQ: 35 as Without,
  AVATAR_PROSPERITY_BUY_REQ: 37 as FunctionId<(percent: 10 | 50 | 100) => void>,
  AVATAR_FREE_VIPGIFT_REQ: 40 as WithNumber,
  AVATAR_PLAYSPED_REQ: 43 as WithNumber,
  AVATAR_TALENT_USE_REQ: 45 as FunctionId<(talent: number, use?: TalentSkillUse) => void>,
  AVATAR_GUIDERECORD_REQ: 48 as WithNumber,
  AVATAR_GUIDEFIGHT_REQ: 50 as Without,
  AVATAR_OPEN_TIMER_HANDLER: 53 as Without,
  AVATAR_CLOSE_TIMER_HANDLER: 54 as Without,
  openAvatarCreateView: 55 as Without,
  closeAvatarCreateView: 56 as Without,
  openAvatarMainView: 57 as Without,
  closeAvatarMainView: 58 as Without,
  onTalentItemChange: 59 as WithNumber,
  AVATAR_SETTINGUPDATE_REQ: 60 as FunctionId<(key: Setting['k'], value: Setting['v']) => void>,
  AVATAR_GET_RECHGOLD_REQ: 62 as WithNumber,
  ACCOUNT_ORDER_REQ: 64 as FunctionId<(order: PayOrder) => void>,
  /** Only told to views: the first login of a day. */
  FIRST_LOGIN_UPDATTE: 66 as NoticeId,
  openOfflineView: 67 as Without,
  /** Only told to views: troops at home have changed, with the id of their barracks. */
  REFRESH_CITY_SOLDIER: 69 as NoticeId<[building: number]>,
  AVATAR_SIGN_CHANGE_REQ: 70 as WithText,
  /** With the rank whose reward is taken. */
  AVATAR_MILITARYGET_REQ: 72 as WithNumber,
  AVATAR_RENAMEMISSION_REQ: 74 as WithText,
  SUBSCRIBE_LOAD_REQ: 76 as Without,
  /** With the user's id at the platform, the game's, and the chosen notices with commas. */
  SUBSCRIBE_RESET_REQ: 78 as FunctionId<(tovUid: string, pkgCode: string | number, subIds: string) => void>,
  AVATAR_RATING_REWARD_REQ: 2044 as FunctionId<() => Promise<string>>,
} as const;
