/*
 * Turns a request's body into fields of the types that its message declares. A table gives, for
 * each request that needs it, the fields that hold no numbers and a function to read each.
 * `readBody` finds the request there by name and sends its fields through those functions, or
 * through `Number` where the table has none. The types above the table derive from the messages
 * which entries it must hold, so a message that gains a text field fails to compile until its
 * reader is added.
 */
import type { MessageBody, RequestName } from '#framework/net/Messages.ts';
import { Reason, refuse } from './refuse.ts';

/** How the fields of a body are read that hold no numbers. */
type Readers<Body> = {
  /**
   * Optional fields count as well: `NonNullable` strips undefined before the test for a number,
   * and `-?` makes each remaining key required, so a forgotten reader is an error. Flags stay in
   * the map too, since `Number` would turn true into 1.
   */
  readonly [Key in keyof Body as NonNullable<Body[Key]> extends number ? never : Key]-?: (
    value: unknown,
  ) => NonNullable<Body[Key]>;
};
/**
 * `ACCOUNT_LOGIN_REQ` is exempt from the table, so the compiler asks for no readers for it.
 */
type AllReaders = {
  /**
   * With numbers alone in a message, `Readers` has no keys, `keyof` gives never, and the request
   * drops out: it needs no entry.
   */
  readonly [Name in Exclude<RequestName, 'ACCOUNT_LOGIN_REQ'> as keyof Readers<MessageBody<Name>> extends never
    ? never
    : Name]: Readers<MessageBody<Name>>;
};

/**
 * Whatever is no array reads as an empty one, so that callers can loop over the result. The
 * elements stay as they came: ['3'] is not turned into [3].
 */
const list = (value: unknown) => (Array.isArray(value) ? value : []);
/** A name that a player gives or looks for. Phones put a blank behind each word that they suggest: it is no part of it. */
export const nameIn = (value: unknown): string => String(value).trim();

/** The compiler names what is missing here. */
const readers: AllReaders = {
  ALTAR_FIGHT_REQ: { hids: String },
  ARENA_FIGHT_REQ: { hids: String },
  ARENA_RECORD_READ_REQ: { reportId: String },
  ARENA_REPORT_SHARE_REQ: { rid: String },
  ARENA_SET_BATTLEARRAY_REQ: { hids: String },
  ARMOR_INTENSIFY_REQ: { uid: String, iparam: String, aparam: String },
  ARMOR_PUT_ON_REQ: { uid: String },
  ARMOR_SHARE_REQ: { uid: String },
  ARTIFACT_INTENSIFY_REQ: { uid: String, iparam: String, aparam: String },
  ARTIFACT_LOCK_REQ: { uid: String },
  ARTIFACT_PUT_ON_REQ: { uid: String },
  ARTIFACT_SHARE_REQ: { uid: String },
  ARTIFACT_TAKE_OFF_REQ: { uid: String },
  AVATAR_LOAD_REQ: { gc: String },
  AVATAR_RENAMEMISSION_REQ: { name: nameIn },
  AVATAR_RENAME_REQ: { name: nameIn },
  AVATAR_SETTINGUPDATE_REQ: { v: String },
  AVATAR_SIGN_CHANGE_REQ: { sign: String },
  AVATAR_TALENT_USE_REQ: { param: String },
  BOOK_EQUIP_REQ: { uid: String },
  BOOK_REMOULD_REQ: { uid: String },
  BOOK_SHARE_REQ: { uid: String },
  BOOK_STRENGTH_REQ: { uid: String },
  BOOK_UNLOAD_REQ: { uid: String },
  BOSS_FIGHT_BOSS_REQ: { hids: String },
  BOSS_FIGHT_CD_REQ: { hids: String },
  BOSS_FIGHT_MULTI_REQ: { hids: String },
  BUILD_DEF_ORDER_REQ: { or: String },
  BUILD_HEAL_REQ: { hos: String },
  BUILD_SET_DEFENDER_REQ: { hids: String, trps: String },
  CAKE_GIVE_REQ: { i: String },
  CAKE_MAKE_REQ: { i: String },
  CAKE_PURCHASE_REQ: { i: String },
  CDKEY_GETAWARD_REQ: { cdkey: String },
  CHALLENGE_FIGHT_REQ: { hids: String },
  CHAT_HORN_REQ: { content: String },
  CHAT_MSG_REQ: { content: String },
  CHAT_REPORT_AVATAR_CHECK_REQ: { n: nameIn },
  CHAT_REPORT_AVATAR_REQ: { rc: String },
  CHAT_TEXT_SHARE_REQ: { fill: list, svo: String },
  CITY_CREATETASK_REQ: { warId: String, hids: String, htrp: String },
  COSSUPREMACY_SETARMY_REQ: { hids: String, trps: String },
  DEVICES_ON_REQ: { uuid: String },
  DEVICES_SHARE_REQ: { uuid: String },
  DEVICES_STAR_REQ: { uuid: String },
  DEVICES_STRENGTH_REQ: { uuid: String },
  DRAGON_FIGHT_REQ: { hids: String, isPassed: Boolean },
  DRILL_CHALLENGE_REQ: { hids: String },
  ELIMINATE_REQ: { pos: String },
  ENVELOPE_SEND_FRIEND_REQ: { item: String },
  ENVELOPE_SEND_REQ: { item: String },
  EQUIP_INTENSIFY_REQ: { eid: String, itemParam: String, equipParam: String },
  EQUIP_LOCK_REQ: { eid: String },
  EQUIP_PUT_ON_REQ: { euids: String },
  EQUIP_SHARE_REQ: { eid: String },
  EQUIP_TAKE_OFF_REQ: { euids: String },
  EXPEDITE_CHALLENGE_REQ: { hids: String },
  FEATHER_BUY_REQ: { type: Boolean },
  FEATHER_IDENTIFY_REQ: { type: Boolean },
  FEATHER_RESLOVED_REQ: { uid: String },
  FEATHER_SHARE_REQ: { uid: String },
  FEATHER_SOUL_UPGRADE_REQ: { uid: String, items: String, sids: String },
  FEATHER_WEAR_REQ: { uid: String, fuid: String },
  GET_RPT_REQ: { as: String, ds: String },
  GODSUIT_BUILD_REQ: { uids: String },
  GODSUIT_PUTON_REQ: { guid: String },
  GODSUIT_SHARE_REQ: { uid: String },
  GODSUIT_STAR_REQ: { uid: String },
  GODSUIT_STRENG_REQ: { uid: String },
  GODSUIT_SUCC_REQ: { lock: String },
  GODSUIT_TAKEOFF_REQ: { guid: String },
  HEGEMONY_SET_ARMY_REQ: { hids: String, param: String },
  HERO_BEEFED_UP_REQ: { param: String },
  HERO_LOOK_INFO_REQ: { heros: String },
  HERO_SAVE_BATTLE_ARRAY_REQ: { name: String, hids: String },
  ITEM_BACKPACK_BUY_REQ: { items: String },
  ITEM_BACKPACK_ONE_KEY_USE_REQ: { useItem: String },
  ITEM_BACKPACK_USE_REQ: { useItem: String },
  JAIL_HEROREVIVE_REQ: { hids: String },
  KINGBATTLE_EMBATTLE_REQ: { hids: String },
  LEAGUE_EMAIL_SEND_REQ: { title: String, content: String },
  LEAGUE_FOUND_REQ: { nm: nameIn, ww: String },
  LEAGUE_INVITE_ALL_REQ: { aids: String },
  LEAGUE_OPTION_REQ: { ww: String },
  LEAGUE_RENAME_REQ: { nm: nameIn },
  LEAGUE_REWARD_ALLOC_REQ: { tid: String },
  LEAGUE_SET_NOTICE_REQ: { nt: String },
  LEAGUE_SHARE_REPORT_REQ: { uid: String },
  MAIL_REPORT_RECALL_REQ: { rptId: String },
  NEWDRAW_REQ: { isTen: Boolean },
  PHONE_GIFT_REQ: { phoneNum: String },
  PLAINS_REWARD_REQ: { i: String },
  PLAINS_SET_ARMY_REQ: { p: String },
  PRODUCTION_DECOMPOSE_QUALITY_REQ: { qualitys: String },
  PRODUCTION_DECOMPOSE_REQ: { ids: String, ids2: String },
  REDPACKET_REWARD_REQ: { target: String },
  REPORT_MAIL_REQ: { cause: String },
  SHARE_INVITE_SUC_REWARD_REQ: { acc: String },
  SHOOT_COUNT_REQ: { count: String },
  SOCIAL_FRIEND_ALL_REQ: { tids: String },
  SOCIAL_FRIEND_NAME_REQ: { tid: nameIn },
  SUBSCRIBE_RESET_REQ: { tovUid: String, pkgCode: String, subIds: String },
  TASK_INPUTORDER_REQ: { toastStr: String },
  TEAMWAR_ARRANGE_REQ: { hids: String },
  TEAMWAR_REPORT_DETAIL_REQ: { cuid: String },
  TRAVEL_TARGET_REQ: { id: String },
  WISH_GIFT_REQ: { id: String, cont: String },
  WORLD_COLLETPOINT_REQ: { name: String },
  WORLD_LEAGUE_DEPOT_REQ: { param: String },
  WORLD_LOADMARCHBLOCK_REQ: { bids: String },
  YELLOWAVAUP_USER_REQ: { yuv: String },
  YELLOWDAYLV_USER_REQ: { yuv: String },
  YELLOW_USER_REQ: { yuv: String },
};
/**
 * The wider type lets `readBody` ask with any string, which the exact type of the table would not
 * allow. A name without an entry gives undefined, and then its fields are read as numbers.
 */
const readersOf = new Map<string, Readonly<Record<string, (value: unknown) => unknown>>>(Object.entries(readers));

/**
 * A request's body with each field as its message describes it. Who makes one by hand may write 3 as "3" or [3]: a reward
 * that is claimed by its number would come once for each.
 */
export function readBody(name: string, body: unknown): Record<string, unknown> {
  const known = readersOf.get(name);
  // `Number` makes 3 of 3, "3" and [3] alike, so a handler that compares or stores the value meets
  // one form of it. An empty text reads as 0.
  const read = (key: string, value: unknown) => {
    // Null has to pass before any reader sees it: `Number` would make it 0 and `String` the text
    // "null". Handlers can therefore still meet null in any field.
    const result = value === null ? value : (known?.[key] ?? Number)(value);
    // `Number.isNaN` does not convert its argument, so texts and lists pass; the global `isNaN`
    // would refuse a name such as "abc". For `SHOP_BUY_REQ` a pid of "a" becomes NaN, and `refuse`
    // throws, which ends the whole request. Negative numbers and fractions come through: ranges
    // are for the handlers to check.
    return Number.isNaN(result) ? refuse(Reason.unknown) : result;
  };
  // A missing body becomes an empty one, as `Object.entries` throws on null and undefined. Fields
  // that were not sent are not added, and fields that the message does not know are kept, read as
  // numbers.
  return Object.fromEntries(Object.entries(body ?? {}).map(([key, value]) => [key, read(key, value)]));
}
