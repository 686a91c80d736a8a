import type { Reward } from '#framework/net/Messages.ts';

export interface Spot {
  x: number;
  y: number;
}

/** A crew that waits in the lobby. */
export interface CrewRecord {
  /** The player id of its captain. */
  tid: number;
  /** His name. */
  n: string;
  /** Head. */
  ic: number;
  /** How many row in it. */
  s: number;
}

export interface RowerRecord {
  aid: number;
  /** Name. */
  n: string;
  lv: number;
  /** Head. */
  ic: number;
  /** Power. */
  s: number;
}

/** A boat from its present place on: each record begins a new leg. */
export interface BoatRecord {
  tid: number;
  /** Server of its crew, name of its captain, and how many row. */
  sid: number;
  n: string;
  s: number;
  /** Where it is, and where it goes. */
  x: number;
  y: number;
  tx: number;
  ty: number;
  /** Seconds for the way to there. */
  tcd: number;
  /** Where it heads, in degrees: 0 is right, 90 down. */
  ag: number;
  /** The skill that it holds. */
  sk?: number;
  /** Skills that work on it, each with the seconds left. */
  fcds?: Record<number, number>;
}

export interface PlaceOfLord {
  /** The lord, his place and his name. */
  i: number;
  r: number;
  n: string;
  /** Seconds. */
  t: number;
}

export interface PlaceOfServer {
  /** Its place and its name, and the seconds of its best crew. */
  r: number;
  n: string;
  t: number;
}

/** What has changed in the race. What is left out stays as it was. */
export interface BoatUpdate {
  /** -1: there is none. Above 0: it is open; 1 in a push: it has just been opened. */
  st?: number;
  /** Seconds until it opens, until it ends, and until the lord may come back. */
  rcd?: number;
  cd?: number;
  ncd?: number;
  /** All crews, and the lord's own, its captain first. */
  tl?: CrewRecord[];
  mt?: RowerRecord[];
  /** All boats; one that has changed; the crew of one that has left. */
  bl?: BoatRecord[];
  cb?: BoatRecord;
  rb?: number;
  /** Barrels, dumplings, and a dumpling that is gone. */
  brl?: Spot[];
  rl?: Spot[];
  rm?: Spot;
  /** Which pieces make up the river, the upper one first. */
  mn?: number[];
  /** Places of the lord and of his server. */
  pr?: number;
  sr?: number;
  prs?: PlaceOfLord[];
  srs?: PlaceOfServer[];
  ob?: Reward[];
}

/** How the lord's race has ended: whether his crew came home, and after how many seconds. */
export interface RaceEnd {
  f?: boolean;
  t?: number;
  /** Places of the lord and of his server. */
  pr?: number;
  sr?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** `t`: 1 for the race's own screen. */
    BOAT_LOAD_REQ: { t: 0 | 1 };
    BOAT_LOAD_RES: BoatUpdate;
    BOAT_LOAD_TEAM_REQ: Empty;
    BOAT_LOAD_TEAM_RES: BoatUpdate;
    BOAT_CREATE_TEAM_REQ: Empty;
    BOAT_CREATE_TEAM_RES: BoatUpdate;
    /** `t`: the crew, by the id of its captain. */
    BOAT_JOIN_TEAM_REQ: { t: number };
    BOAT_JOIN_TEAM_RES: BoatUpdate;
    BOAT_QUIT_TEAM_REQ: Empty;
    BOAT_QUIT_TEAM_RES: BoatUpdate;
    /** `t`: the rower. */
    BOAT_KICK_OUT_TEAM_REQ: { t: number };
    BOAT_KICK_OUT_TEAM_RES: BoatUpdate;
    BOAT_START_GAME_REQ: Empty;
    BOAT_START_GAME_RES: BoatUpdate;
    BOAT_TURN_REQ: { d: Turn };
    BOAT_TURN_RES: BoatUpdate;
    BOAT_RANDOM_SKILL_REQ: Empty;
    BOAT_RANDOM_SKILL_RES: BoatUpdate;
    /** `t`: the boat that it is aimed at, by the id of its captain. */
    BOAT_USE_SKILL_REQ: { t: number };
    BOAT_USE_SKILL_RES: BoatUpdate;
    BOAT_RAWARD_REQ: Empty;
    BOAT_RAWARD_RES: BoatUpdate;
    BOAT_LOAD_SERVER_RANK_REQ: Empty;
    BOAT_LOAD_SERVER_RANK_RES: BoatUpdate;
    BOAT_LOAD_PERSONAL_RANK_REQ: Empty;
    BOAT_LOAD_PERSONAL_RANK_RES: BoatUpdate;
    BOAT_QUIT_REQ: Empty;
    BOAT_QUIT_RES: BoatUpdate;
    BOAT_PUSH: BoatUpdate & RaceEnd;
  }
}

/** To the left, to the right. */
export type Turn = 1 | 2;
