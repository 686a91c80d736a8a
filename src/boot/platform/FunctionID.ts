/**
 * Features that a channel can switch. Every one is on unless the adapter's disable list holds it; what "on" means is not
 * always what the name says.
 */
export const FunctionID = {
  /** On: the settings offer the battle test, and replayed battles write their log to the console. */
  DISABLE_FIGHT_TEST: 10000,
  LOGIN_LOADING: 10001,
  LOGIN_RANDOM_IMG: 10002,
  RANKING: 10003,
  RECHARGE: 10004,
  VIP: 10005,
  SHARE: 10006,
  SCROLLING_NOTICE: 10007,
  HOME_UP_RIGHT_ACT_ICON: 10008,
  HOME_UP_RIGHT_ICON: 10009,
  FANG_RONG: 10010,
  BUILD_HAMMER: 10011,
  TUTORIAL_GUIDE: 10012,
  TEN_SMOKE: 10013,
  TASK_IN_LEFT: 10014,
  FREE_WELFARE: 10015,
  VASP_ATTENTION: 10016,
  VASP_AUTONYM: 10017,
  VASP_BINDPHONE: 10018,
  VASP_SHARE: 10019,
  QQ_TOP: 10020,
  QQ_SHARE: 10021,
  REPORT: 10022,
  /** Off: what players write goes through the channel's word check, and the channel logs the player out. */
  SPECIAL6837: 10023,
  ANDROIDPLATFORMQX: 10024,
  /** Off: the gifts for members of the QQ space exist. The number is exact; 10024 is another switch. */
  QQKJ: 10024.5,
  /** Off: the login screen shows its hero. */
  SHOW_OPEN_ANIM_GUANYU: 10025,
  HIDE_OPEN_STORY_TEXT: 10026,
  /** Off: a month card can be bought while one runs. */
  CAN_BUY_MONTH_CARD_AGAIN: 10027,
  IS_FULL_SCREEN: 10028,
  /** On: prices, which the tables hold in cents, are shown divided by 100. */
  RECHARGE_CENT_TO_DOLLAR: 10029,
  /** On: the first chapter begins with its animation. */
  PLAY_NEW_GUILD_ANIM: 10030,
  ATTENTION_ACT: 10031,
  COLLECTGIFT: 10032,
  AUTHORIZATION: 10033,
  PHONEGIFT: 10034,
  RECHARGE_ACT_RMB_TO_DOLLAR: 10035,
  /** On: heroes take their art from the table columns that begin with "h5". */
  H5_HERO_MODEL: 10036,
  /** On: the screens for top-ups and VIP can't be opened. */
  UNREGIST_RECHARGE_VIEW: 10037,
  WEIXIN_SUBSCRIBE: 10038,
  WXKEFUICON: 10039,
  /** On: the client asks for a rating in the store. */
  WXHAOPING: 10040,
  FB_BTN: 11041,
  CALLCENTER: 11042,
  /** On: prices are shown as the store labels them. */
  FERRO_RECHARGE_CENT: 11043,
} as const;

export type FunctionID = (typeof FunctionID)[keyof typeof FunctionID];

/** What a channel has only if its adapter switches it on. */
export const offByDefault: readonly FunctionID[] = [
  FunctionID.DISABLE_FIGHT_TEST,
  FunctionID.VASP_ATTENTION,
  FunctionID.VASP_SHARE,
  FunctionID.VASP_AUTONYM,
  FunctionID.VASP_BINDPHONE,
  FunctionID.QQ_TOP,
  FunctionID.QQ_SHARE,
  FunctionID.REPORT,
  FunctionID.UNREGIST_RECHARGE_VIEW,
  FunctionID.SHARE,
  FunctionID.ATTENTION_ACT,
  FunctionID.COLLECTGIFT,
  FunctionID.AUTHORIZATION,
  FunctionID.PHONEGIFT,
  FunctionID.RECHARGE_CENT_TO_DOLLAR,
  FunctionID.RECHARGE_ACT_RMB_TO_DOLLAR,
  FunctionID.WEIXIN_SUBSCRIBE,
  FunctionID.WXKEFUICON,
  FunctionID.WXHAOPING,
  FunctionID.FB_BTN,
  FunctionID.CALLCENTER,
  FunctionID.FERRO_RECHARGE_CENT,
];
