/** The small enumerations of the world. Those that other folders need too stand in `framework/ids/`. */

type Member<Enumeration> = Enumeration[keyof Enumeration];

// ---- agreed with the server ----

/** What an army does. `assault` is `go` in all but its name; `waitbattle` waits for its rally to set out. */
export const TaskState = { go: 0, assault: 1, back: 2, collection: 3, garrison: 4, waitbattle: 5 } as const;
export type TaskState = Member<typeof TaskState>;

export const isOutward = (state: TaskState | undefined): boolean =>
  state === TaskState.go || state === TaskState.assault;

/** Marches that no lord has sent: invaders, compensation, goods from the alliance's depot, striking rebels. */
export const TaskMovePushMt = { nanman: 1, compensta: 2, ldepot: 3, rebel: 4 } as const;
export type TaskMovePushMt = Member<typeof TaskMovePushMt>;

/** The war for the system cities is announced, or runs. */
export const SysCityWarState = { preview: 1, open: 2 } as const;
export type SysCityWarState = Member<typeof SysCityWarState>;

/** Lists of reports of the war for the system cities. */
export const SysCityWarReportType = { ALL: 1, ALLIANCE: 2, PERSONAL: 3 } as const;
export type SysCityWarReportType = Member<typeof SysCityWarReportType>;

/** Kinds of bookmarks; `tab` is a plain mark, `all` only a filter. */
export const CpCategory = { all: 0, tab: 1, friend: 2, enemy: 3 } as const;
export type CpCategory = Member<typeof CpCategory>;

/** What an army that is out can be told. */
export const ArmyOrderKind = { recall: 2, speedUp: 3 } as const;
export type ArmyOrderKind = Member<typeof ArmyOrderKind>;

// ---- the client's own ----

/** Who holds an object, seen from the player. */
export const OwnerType = { Me: 1, Alliance: 2, OtherAlliance: 3, Npc: 4 } as const;
export type OwnerType = Member<typeof OwnerType>;

/** The colour of a march: own, friendly, hostile, none of these. */
export const LineType = { Green: 1, BLUE: 2, RED: 3, GRAY: 4 } as const;
export type LineType = Member<typeof LineType>;

/** The classes of the objects' sprites; each has a pool of that name. */
export const WorldUI = {
  DotCity: 'DotCity',
  DotSysCity: 'DotSysCity',
  DotMine: 'DotMine',
  DotMineShow: 'DotMineShow',
  DotRebel: 'DotRebel',
  DotRebelBoss: 'DotRebelBoss',
  DotFort: 'DotFort',
  DotLeagueMine: 'DotLeagueMine',
  DotBartizan: 'DotBartizan',
  DotDepot: 'DotDepot',
  DotDongZhuo: 'DotDongZhuo',
  DotDZRebel: 'DotDZRebel',
  DotZhangJiao: 'DotZhangJiao',
  DotZJRebel: 'DotZJRebel',
  DotNanman: 'DotNanman',
  DotNMRebel: 'DotNMRebel',
  DotCamp: 'DotCamp',
  ThreeCountry: 'ThreeCountry',
  ThreeCountryBoss: 'ThreeCountryBoss',
  ImperialCourtRebel: 'ImperialCourtRebel',
  SnowmanRebel: 'SnowmanRebel',
} as const;
export type WorldUI = Member<typeof WorldUI>;

/** The groups into which the map draws. `jiaoshoujia` holds scaffolds, `dotUp` what stands above objects. */
export const WorldGpId = {
  bg: 1,
  dark: 2,
  decoration: 3,
  mineBg: 4,
  unit: 5,
  jiaoshoujia: 6,
  flag: 7,
  leagueLine: 8,
  fortRaido: 9,
  dotUp: 10,
  protect: 11,
  arrow: 12,
  top: 13,
} as const;
export type WorldGpId = Member<typeof WorldGpId>;

/** The buttons round an object or a march. `loar` opens the lord's card. */
export const WorldActionType = {
  attack: 1,
  goAttack: 2,
  teamAtk: 3,
  occupy: 4,
  collect: 5,
  garrison: 6,
  detect: 7,
  detail: 8,
  check: 9,
  target: 10,
  build: 11,
  BuildDecorate: 12,
  gain: 13,
  getRes: 14,
  saveRes: 15,
  signName: 16,
  protect: 17,
  backCity: 18,
  goBack: 19,
  retreat: 20,
  dissolve: 21,
  addSpeedPer25: 22,
  addSpeedPer50: 23,
  loar: 24,
  battleGround: 25,
  migration: 26,
  migrationRandom: 27,
  dongZhuoCall: 28,
} as const;
export type WorldActionType = Member<typeof WorldActionType>;

/** The two buttons of a row in the list of armies: one looks, the other acts. */
export const WorldQueueItemBtnType = {
  checkArmyTaskMsg: 1,
  checkHelpMsg: 2,
  checkLeagueDepotMsg: 3,
  checkLeagueDepotTaskMsg: 4,
  checkTeamWarTaskMsg: 5,
  checkWallDefCityWar: 6,
  doAskHelpCityWar: 7,
  doAskHelpRStrikesMsg: 8,
  doAskHelpTaskMsg: 9,
  doBackHelpMsg: 10,
  doBackLBuildAttackTaskMsg: 11,
  doBackTaskMsg: 12,
  doGiveUpInvideWar: 13,
  doSpeedTaskMsg: 14,
} as const;
export type WorldQueueItemBtnType = Member<typeof WorldQueueItemBtnType>;
