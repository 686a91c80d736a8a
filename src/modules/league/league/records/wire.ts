import type { Pair } from '#common/cells/pairs.ts';
import type { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';

/** Alliances as the server writes them. Flags are 1 or 0, times seconds unless they say otherwise. */

/** A part of the emblem that is unlocked. */
interface UnlockRecord {
  k: number;
  /** -1: for good. Else it is locked again in `cd` seconds. */
  v: number;
  cd?: number;
}

/** How often a task of the day was done. */
export interface TaskCount {
  id: number;
  /** How often. */
  ti: number;
}

/** A building in the world. A construction that is not told keeps its progress; all else that is left out is cleared. */
export interface BuildingRecord {
  id: number;
  /** `LeagueBuildType`, and its row. */
  type: number;
  tid: number;
  /** Its tile. */
  p: Point;
  progress?: number;
  complete?: number;
  /** Until it is pulled down; until it falls to ruin. */
  delCd?: number;
  extCd?: number;
}

/** An alliance. What is left out of an update stays as it was. */
export interface LeagueRecord {
  id?: number;
  /** Name. */
  nm?: string;
  /** Below 1 it has no rank. */
  rk?: number;
  /** The leader and his name. */
  ma?: { k: number; v: string };
  /** Members, and how many there may be. */
  mb?: number;
  mmb?: number;
  /** Power. */
  s?: number;
  isOpenLimit?: boolean;
  /** Who may join: 1 by approval, 2 anybody; from this level and this power on. */
  aw?: number;
  lv?: number;
  sc?: number;
  /** The notice for members, and the declaration for others. */
  nt?: string;
  ww?: string;
  /** Stage of its science. */
  ts?: number;
  /** Applications that wait. */
  apn?: number;
  /** Emblem: totem, flag, and what of both is unlocked. */
  tt?: number;
  fg?: number;
  uft?: UnlockRecord[];
  /** Until the leader can be deposed. */
  it?: number;
  /** Activity: points, level, and 1 cold, 2 active or 3 hot. */
  ac?: number;
  alv?: number;
  he?: number;
  /** Seats of deputies and of elites. */
  vn?: number;
  en?: number;
  builds?: BuildingRecord[];

  /** The player's job; 1 if he has applied. */
  of?: LeagueJobId;
  ap?: number;
  /** Entries of the log that he has not seen; mails to all that were sent today. */
  ln?: number;
  dm?: number;
  /** His contribution: what he can spend, and that of the week; his activity of the week. */
  ct?: number;
  wd?: number;
  jc?: number;
  /** For how long he has been a member. */
  jt?: number;
  /** The alliance's tasks of the day. */
  ms?: TaskCount[];
  /** The shared resources, and what he has had of them. */
  rs?: Reward[];
  gr?: Reward[];
}

export interface MemberRecord {
  aid: number;
  /** Name. */
  nm?: string;
  lv?: number;
  vipLv?: number;
  /** His job. */
  of?: LeagueJobId;
  /** Power. */
  sc?: number;
  gender?: number;
  /** Contribution: what he can spend, of the week, of all time; activity of the week. */
  ct?: number;
  wd?: number;
  td?: number;
  jc?: number;
  /** When he was last online, in milliseconds; 1 if he is now. */
  t?: number;
  on?: number;
  /** Head and frame. */
  ic?: number;
  wi?: number;
}

/** A lord who wants to join, or who can be invited. */
export interface ApplicantRecord {
  aid: number;
  /** Name. */
  nm?: string;
  lv?: number;
  /** Power, head and frame. */
  sc?: number;
  ic?: number;
  wi?: number;
  vipLv?: number;
  /** He has been invited. */
  iv?: number;
}

export interface NewsRecord {
  pid?: number;
  newsModelId?: number;
  params?: string[];
  time?: number;
}

/** A row of `league_notice`, and the values for it. The time is in milliseconds. */
export interface LogRecord {
  /** When, the row, and the values. */
  t: number;
  ty: number;
  f?: (number | string)[];
}

/** A hero of an army, or of the victims of a watchtower, by position. */
export interface HeroAtRecord {
  pos: number;
  hid: number;
  star: number;
  /** Of an army: quality, level, troops left. */
  qt?: number;
  lv?: number;
  lt?: number;
  /** Of a victim: quality, troops lost. */
  quality?: number;
  harm?: number;
}

interface ArmyOwner {
  aid: number;
  name: string;
  lv: number;
  vipLv?: number;
  /** Head and frame. */
  ic?: number;
  wid?: number;
  /** Heroes, and the troops that they set out with. */
  htrps?: Pair[];
}

/** An army at a building, or on its way there. */
export interface TroopsRecord extends ArmyOwner {
  /** Power. */
  sc?: number;
  /** The id of the army, and its alliance. */
  u?: number;
  lid?: number;
  his?: HeroAtRecord[];
  /** What it has gathered. */
  cs?: number;
  /** Until it arrives. */
  cd?: number;
}

/** An attacker whom a watchtower has hit. */
export interface TowerVictimRecord extends ArmyOwner {
  totalHarm: number;
  /** His heroes, and what each has lost. */
  is?: HeroAtRecord[];
}

// ---- science, help and arena ----

export interface ScienceRecord {
  /** The science, its level, its section there, experience in that; `r` 1: the leader recommends it. */
  i: number;
  l?: number;
  s?: number;
  e?: number;
  r?: number;
}

export interface HelpCallRecord {
  id: number;
  isNpc?: number;
  /** Who asks: id, name, head, level. */
  aid: number;
  n?: string;
  icon?: number;
  lv?: number;
  /** Who has helped, and how many may. */
  hn?: number[];
  cns?: number;
  /** 1 or 3 a building, 2 a research; its queue, and its row. */
  type: number;
  qid?: number;
  name?: number;
}

/** A defender of the alliance's arena. */
export interface CastRecord {
  aid: number;
  isNpc?: number;
  /** Head, frame and name. */
  ic?: number | string;
  wi?: number;
  nm?: string;
  lv?: number;
  /** Power of his team. */
  sc?: number;
  myself?: number;
}

/** A hero of his team. `fea` are the wings. */
export interface CastHeroRecord {
  pos: number;
  hid: number;
  lv: number;
  /** Stars, troops, power. */
  st: number;
  so: number;
  sc: number;
  addon?: { fea?: number };
}

/** One side of a fight in the arena. `troops` is the share that is left. */
export interface ArenaSideRecord {
  id: number;
  /** Name, and job in the alliance. */
  n?: string;
  of?: LeagueJobId;
  isNpc?: number;
  lv?: number;
  vipLv?: number;
  /** Head and frame. */
  ic?: number | string;
  wig?: number;
  troops: number;
}

/** A fight in the arena. The time is in milliseconds; `win` is 1 if the attacker has won. */
export interface ArenaFightRecord {
  uid: number;
  t: number;
  win: number;
  atk: ArenaSideRecord;
  def: ArenaSideRecord;
}
