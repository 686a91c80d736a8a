/**
 * Functions of modules that the framework itself and `common/` call. A module's own table takes them in:
 * `HomeConst = { ...HomeCalls, openHomeHeadView: 10 }`.
 */
export const HomeCalls = {
  openHomeBaseView: 1,
  openHomeUIView: 3,
  /** With "city" or "world": where the player is. */
  CUT_RES: 5,
  /** With the building's record: the city scrolls to it. */
  MOVE_TO_BUILD: 6,
  /** With 0 for the city, 1 for the world. */
  changeCityOrWorld: 7,
  /** With a function that is called once when the city's view opens next. */
  setOnceOpenHomeBaseViewCB: 8,
} as const;

export const BuildCalls = {
  /** With the building's record: shows what can be done with it. */
  OPEN_ACTION_BUTTON: 1,
  /** Asks for the soul balls that have come back. */
  BUILD_SOUL_REQ: 2,
  /** With 1 for coins, 2 for the item: hires the second builder. */
  BUILD_BUYQUEUE_REQ: 3,
} as const;

export const WorldCalls = {
  /** With 0 for a random place, or 1, whether the item is bought by this, and the place. */
  CITY_MIGRATE_REQ: 13,
  /** With `x`, `y` and the kind of what lies there (`type`, a `ViewDotType`): the map scrolls to it. */
  JUMP_TO_WROLD: 56,
  /** With 1 when the world's window opens, 0 when it closes. */
  WORLD_WINUPDATE_REQ: 88,
  /** With the milliseconds that the app was in the background. */
  WORLD_REQ_NEW_QUEUE: 10001,
} as const;

export const FightCalls = {
  /** With the report of a battle and what follows it. */
  playReport: 3,
} as const;

export const HeroCalls = {
  openHeroMainView: 1,
  /** Shows the hero whom the model names as `heroId`. */
  openHeroDetailView: 3,
  /** Changes pieces of one hero into those of another: with the given pieces, how many are wanted, and the wanted ones. */
  HERO_FRAGMENT_EXCHANGE_REQ: 59,
} as const;

/** With how many batches of points the player buys. */
export const MazeCalls = { MAZE_BUY_POINT_REQ: 1 } as const;

/** What the wish model tells its views: the player has chosen a thing, or no longer wishes for it. */
export const WishCalls = { SHOW_WISH_SELECT: 1003 } as const;

/** Asks for more room for gear in the bag. */
export const EquipCalls = { EQUIP_DILATATION_CAPACITY_REQ: 1 } as const;

/** With an item and how many of it are used. */
export const ArenaCalls = { ARENA_USE_ARENAITEM_REQ: 10 } as const;
export const MoonCakeActCalls = { CAKE_OPEN_REQ: 4 } as const;

export const ChatCalls = {
  openHorningScrollingCheck: 27,
  /** With the name of a player whom somebody wants to report: the form comes if there is such a player. */
  CHAT_REPORT_AVATAR_CHECK_REQ: 28,
} as const;
export const RedPacketCalls = { openRedPacketDropViewCheck: 17 } as const;
export const QQKJGiftCalls = { GET_VIP: 1 } as const;
/** The city's bar and its ship go, because the player leaves the game. */
export const SetCalls = { RESET_STATE: 9 } as const;
export const AuthorizationCalls = { EMPOWERACT_ATT_REQ: 1 } as const;
/** With the flags of the account, which the account server keeps. */
export const BindPhoneCalls = { SHR_VL_GET_MOBILE_AWARD_REQ: 1 } as const;

export const AvatarCalls = {
  /** Gives a promise that resolves when the server has answered. */
  AVATAR_LOAD_REQ: 1,
  openAvatarCreateView: 55,
  openOfflineView: 67,
} as const;

/** The lord's own quiz question: asks for one, and gives one up. */
export const AnswerCalls = { ANSWER_PRINCIPAL_OPEN_REQ: 14, ANSWER_PRINCIPAL_CLOSE_REQ: 18 } as const;
/** Asks for the feathers that have fallen. */
export const FeatherCalls = { FEATHER_GENERATE_REQ: 3 } as const;
export const TnolyCalls = {
  /** With what is done to the running study (2: its time is over), its level, and the item and count that shorten it. */
  SCIENCE_OPERATE_REQ: 5,
  SCIENCE_REQUEST_HELP_REQ: 7,
  openTnolyMainView: 10,
} as const;
export const CityWallCalls = {
  /** Fetches traps that are ready, by the number of their batch. */
  BUILD_TRAP_GET_REQ: 10,
  /** With 1 for coins, 2 with items, 3 with items that are bought for it: makes traps faster. */
  BUILD_TRAP_PROD_ACC_REQ: 12,
} as const;
export const ProductionCalls = {
  /** With a queue, and 1 for coins, 2 with items, 3 with items that are bought for it. */
  PRODUCTION_SPEED_REQ: 9,
  /** Fetches all that the workshop has finished. */
  PRODUCTION_ONEKEY_GETAWARD_REQ: 18,
} as const;
/** Unloads the trade ship. */
export const ShipCalls = { SHIP_GET_WARD_REQ: 4 } as const;
export const RankCalls = { openRankMainView: 1 } as const;

/** Shows what makes the lord's troops and works stronger. */
export const EmbattleCalls = { openGainView: 15 } as const;
export const ActivityCalls = { openWelfareMain: 1 } as const;
/** With what is done (2: help all), for whom (1: everybody), and the one call for help that is meant. */
export const LeagueCalls = { LEAGUE_GIVE_ASSISTANCE_REQ: 41 } as const;
/** Claims a quest. */
export const MissionCalls = { MISSION_FINISH_REQ: 4 } as const;
export const SocialCalls = { openSocialMainView: 28 } as const;
