/** Steps of a start, in their order: the account server counts how far players come. */
export const RecordConst = {
  ERROR: -2,
  PAGE_START: 0,
  MAIN_START: 10,
  DEFAULT_RES_LOAD_START: 20,
  VERSION_LOAD_START: 30,
  THEME_LOAD_START: 40,
  PRE_RESOURCE_LOAD_START: 50,
  SDK_LOGIN_START: 60,
  SDK_LOGIN_RES: 70,
  ACCOUNT_LOGIN_START: 80,
  ACCOUNT_LOGIN_RES: 90,
  SERVER_VIEW_OPEN: 100,
  START_GAME_BUTTON: 110,
  START_CONNECT_SERVER: 120,
  CONNECT_SERVER_SUCCESS: 130,
  CONNECT_SERVER_FAIL: 140,
  PROTOCOL_102_START: 150,
  PROTOCOL_102_RES: 160,
  PROTOCOL_102_ERROR: 170,
  AVATARL_LOAD_REQ: 180,
  PROTOCOL_PRE_LOAD_START: 190,
  PROTOCOL_PRE_LOAD_FINISH: 200,
  PROTOCOL_PRE_LOAD_ERROR: 210,
  START_REPORT_PLAY: 220,
  ENTER_HOME: 230,
} as const;

/**
 * The union of the numbers, not of the names: -2, 0, 10 and so on. It rests on `as const`, without
 * which it would be plain `number` and `channelActions` would accept any number as a key. A step
 * added above joins the union by itself, but the table below is partial and doesn't ask for it:
 * `SDK_LOGIN_RES`, 70, gives 30001, whereas `VERSION_LOAD_START`, 30, has no entry and gives
 * `undefined`.
 */
export type RecordConst = (typeof RecordConst)[keyof typeof RecordConst];

/** What channels call some of these steps. */
export const channelActions: Readonly<Partial<Record<RecordConst, number>>> = {
  [RecordConst.PAGE_START]: 10000,
  [RecordConst.MAIN_START]: 20000,
  [RecordConst.THEME_LOAD_START]: 25000,
  [RecordConst.SDK_LOGIN_START]: 30000,
  [RecordConst.SDK_LOGIN_RES]: 30001,
  [RecordConst.ACCOUNT_LOGIN_START]: 50000,
  [RecordConst.ACCOUNT_LOGIN_RES]: 60000,
  [RecordConst.SERVER_VIEW_OPEN]: 75000,
  [RecordConst.START_GAME_BUTTON]: 80000,
  [RecordConst.START_CONNECT_SERVER]: 90100,
  [RecordConst.AVATARL_LOAD_REQ]: 90300,
  [RecordConst.PROTOCOL_PRE_LOAD_START]: 90400,
  [RecordConst.ENTER_HOME]: 90500,
};
