import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { CityWarType } from '../WorldConst.ts';
import type { CpCategory, TaskMovePushMt, TaskState } from '../WorldEnums.ts';

/** The world's records as the server writes them. Times are seconds. */

/** Seconds left of a way, and its whole length. */
export interface Timed {
  cd?: number;
  tcd?: number;
}

/** An object on the map. */
export interface DotRecord {
  /** Kind of object. */
  t: ViewDotType;
  /** One of its tiles, and which one that is, from 1. */
  x: number;
  y: number;
  pi?: number;
  /** Its row in the table of its kind; `s` for a system city. */
  tid?: number;
  s?: number;
  /** The lord of a city, or the one who gathers at a site; `ie` is 1 if that is the player. */
  qq?: number;
  oid?: number;
  ie?: number;
  /** His name, level, score and signature. */
  n?: string;
  al?: number;
  sc?: number;
  sign?: string;
  /** The holder's alliance and its name. */
  lid?: number;
  ln?: string;
  /** Level and decoration of a city; 100 is the plain one. */
  lv?: number;
  did?: number;
  /** Prosperity, its level and its most. */
  pro?: number;
  plv?: number;
  pl?: number;
  /** Protection left. */
  pt?: number;
  /** 1 while there is a battle. */
  iw?: number;
  /** Of a system city: wall, garrison, governor; `fc` is 1 until it is first taken, `cf` while it is fought over. */
  d?: number;
  nps?: number;
  orn?: string;
  fc?: number;
  cf?: number;
  /** Of an alliance's building: its id, progress, progress a second; `cpl` is 1 when it is complete. */
  lbid?: number;
  pg?: number;
  sp?: number;
  cpl?: number;
  /** Until it is pulled down; until it leaves the map. */
  delCd?: number;
  extCd?: number;
  /** Troops that an event's boss has left, and had. */
  trp?: number;
  ztrp?: number;
  /** The monsters that still stand. */
  ns?: number[];
}

/** A tile of an alliance's land, and the building to which it is owed. */
export interface LandRecord extends Point {
  leagueId: number;
  buildId: number;
}

/** The card of a lord. */
export interface CardRecord extends Point {
  /** Kind of object: a city. */
  t?: ViewDotType;
  /** Id, name, level, score, VIP level, military rank, title, head and its frame. */
  qq: number;
  n: string;
  al: number;
  sc: number;
  vlv?: number;
  mlv?: number;
  tit?: number;
  ic: number;
  wig?: number;
  /** Level of his city; its prosperity with level and most. */
  lv: number;
  pro?: number;
  plv?: number;
  pl?: number;
  /** His alliance's name, his likes, his rank at the channel, his server. */
  ln?: string;
  zed?: number;
  yel?: number;
  sn?: string;
}

/** An army of the player. */
export interface TaskRecord extends Timed {
  /** Its id, what it was sent for, and what it does now. */
  u: number;
  t: WorldTaskType;
  s: TaskState;
  /** When it was sent. */
  ct: number;
  /** Its target: tile, kind, row, name and level. */
  tx: number;
  ty: number;
  tt?: ViewDotType;
  tid?: number;
  tn?: string;
  lv?: number;
  /** Positions and heroes, "1:20001;4:20008"; heroes and their troops; its score. */
  a?: string;
  ttrp?: Reward[];
  sc?: number;
  /** Its march. */
  mid?: number;
  /** The war for which the army was sent, and the kind of war. */
  wu?: number;
  wt?: CityWarType;
  /** What it has gathered, and how fast: at a resource site in an hour, elsewhere in a second. */
  mob?: number;
  mc?: number;
  /** Progress of the building that it works on, and progress a second. */
  pg?: number;
  spd?: number;
  /** What it brings. */
  ob?: Reward[];
  /** Kept, but read by nobody. */
  sp?: number;
}

/** A line between two objects. */
export interface LineRecord {
  id: number;
  /** Who sent it; for invaders their base. */
  i: number;
  /** Tile and kind of its start and of its end. On the way home they stay as they were. */
  sx: number;
  sy: number;
  st?: ViewDotType;
  ex: number;
  ey: number;
  et?: ViewDotType;
  /** What marches there, if no lord has sent it. */
  mt?: TaskMovePushMt;
  /** The alliance of its target. */
  tlid?: number;
}

/** Anybody's march. */
export interface MarchRecord extends LineRecord, Timed {
  /** What it does now. */
  s: TaskState;
  /** Its lords and their armies, with the formation and the head of each. */
  u?: Reward[];
  hids?: string[];
  ics?: (number | string)[];
  /** The sender's name, level, VIP level, head and its frame; his alliance and its name. */
  n?: string;
  lv?: number;
  vipLv?: number;
  ic?: number;
  wid?: number;
  lid?: number;
  ln?: string;
  /** Its score. */
  sc?: number;
  /** Others see it only during the last `sur` seconds of its way. */
  sur?: number;
  /** Kept, but read by nobody. */
  ms?: number;
}

/** One army of a war. */
export interface WarArmyRecord {
  /** Its lord with level, head and frame. */
  aid: number;
  name: string;
  lv: number;
  ic?: number;
  wid?: number;
  taskId: number;
  /** Its score. */
  tsc?: number;
  /** What it does now; absent if it only waits. */
  state?: TaskState;
  /** Its group of monsters. */
  npcId?: number;
  /** Seconds left of its way. */
  cd?: number;
}

/** An attack on a city, or a rally. */
export interface WarRecord extends Timed {
  wid: number;
  /** Kind of war, and what its armies were sent for. */
  t: CityWarType;
  tt: WorldTaskType;
  /** 1 while a rally gathers, 0 once it marches as `mid`. */
  ws?: number;
  mid?: number;
  /** The attacker: id, name, level, head, frame, alliance with its short name, tile; `snpc` for a group of monsters. */
  sid?: number;
  sn?: string;
  slv?: number;
  sa?: number | string;
  sat?: number;
  sl?: number;
  sC?: string;
  sx: number;
  sy: number;
  snpc?: number;
  /** The same of the defender. */
  did?: number;
  dn?: string;
  dlv?: number;
  da?: number;
  dat?: number;
  dl?: number;
  dC?: string;
  tx: number;
  ty: number;
  /** The target: its row, its prosperity level, its record. */
  tid?: number;
  plv?: number;
  dot?: DotRecord;
  /** Armies of both sides, and how many each may have. */
  swms?: WarArmyRecord[];
  dwms?: WarArmyRecord[];
  sgn?: number;
  dgn?: number;
  /** Seconds for which the attackers see the defenders. */
  et?: number;
  /** The defender sees the war only during the last `sur` seconds of `cd`. */
  sur?: number;
  /** Kept, but read by nobody. */
  at?: number;
  dt?: number;
  spl?: number;
}

/** An ally's army in the player's city, or on its way there. */
export interface HelpRecord extends Timed {
  /** Its id, under which its march is loaded too. */
  tid: number;
  /** It marches, or stands guard. */
  st: TaskState;
  /** Name, level and tile of its lord. */
  n: string;
  lv: number;
  p: Point;
  /** Heroes and their troops, "20001:300;20008:500". */
  htrps?: string;
  /** Its heroes, with the troops `tr` that each has now. */
  hv?: { hs: { pos: number; hid: number; tr: number }[] };
}

/** Goods or rebels on their way from `point` to the player's city, as the march `mid`. */
export interface ConvoyRecord extends Timed {
  tid: number;
  mid: number;
  point: Point;
  ob?: Reward[];
  /** The rebels' group of monsters. */
  npcId?: number;
}

/** A wave of the invasion, which comes as the march `mid`. */
export interface InvasionRecord {
  /** Its row of invaders. */
  npc: number;
  /** Its target's tile. */
  tx: number;
  ty: number;
  /** Until it arrives, and its whole way. */
  wcd?: number;
  tt?: number;
  mid?: number;
  /** Kept, but read by nobody. */
  gid?: number;
  seq?: number;
}

/** The fight for one system city. */
export interface BattlegroundRecord {
  cid: number;
  /** What is left of its garrison and of its wall. */
  nps?: number;
  d?: number;
  /** Until the war ends. */
  cd?: number;
  /** Troops of all armies. */
  ztrps?: number;
  armys?: BattlegroundArmy[];
}

export interface BattlegroundArmy {
  /** Its lord with head and frame. */
  aid: number;
  name: string;
  ic: number;
  wig?: number;
  taskUUID: number;
  atrps: number;
  hs?: BattlegroundHero[];
}

export interface BattlegroundHero {
  id: number;
  lv: number;
  /** Troops left, and at full strength. */
  hp: number;
  hpMax: number;
}

/** Who holds a system city. */
export interface CityHolding extends Point {
  id: number;
  /** 0 protected, 1 open to attack, 2 fought over. */
  st: number;
  /** Names of the alliance and of the governor. */
  ln?: string;
  pn?: string;
}

/** A report of the war for the system cities. */
export type WarReportRecord = ReportRecord;

export interface Bookmark extends Point {
  uuid: number;
  lv: number;
  name: string;
  ctype: CpCategory;
  createTime: number;
}
