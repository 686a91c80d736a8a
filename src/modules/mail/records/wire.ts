import type { Point } from '#framework/kit/MathUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { EquipRecord } from '#modules/equip/equip/messages.ts';
import type { InvitationMark, MailReportType, MailSenderType } from '../mail/MailConst.ts';
import type { RpTargetType } from './RpTargetType.ts';

/** Mails and reports as the server writes them. Times are milliseconds, flags 1 or 0. */

/** A lord, or with `isNpc` a group of monsters, on one side of a fight. */
export interface SideRecord {
  id?: number;
  isNpc?: number;
  /** Name, level, VIP level, head and its frame. */
  n?: string;
  lv?: number;
  vipLv?: number;
  ic?: number | string;
  wig?: number;
  /** His alliance and its name. */
  lid?: number;
  ln?: string;
  /** Prosperity, its most, and what the fight has changed. */
  p?: number;
  pm?: number;
  pc?: number;
  /** His tile, the names of his city and of his server. */
  pvo?: Point;
  cn?: string;
  sn?: string;
}

/** A hero, or with `isNpc` a monster. */
export interface FighterRecord {
  id: number;
  isNpc?: number;
  /** Position, level, stars, quality, meridians, score. */
  p?: number;
  lv?: number;
  st?: number;
  q?: number;
  mer?: number;
  sc?: number;
  /** Troops at the start, now, and lost. */
  tx?: number;
  to?: number;
  tl?: number;
  /** Damage dealt, damage taken, healing done. */
  d?: number;
  s?: number;
  c?: number;
  /** `fea` are his wings. */
  addon?: { fea?: number };
}

/** Traps of one kind in a fight: `c` of `n` were sprung, and have killed `k` troops. */
export interface TrapVo {
  id: number;
  c: number;
  n: number;
  k: number;
}

export interface FightRecord {
  /** The attacker, the defender, and the heroes of each. */
  off?: SideRecord;
  defe?: SideRecord;
  offF?: FighterRecord[];
  defeF?: FighterRecord[];
  traps?: TrapVo[];
  /** Heroes who were captured. */
  jail?: FighterRecord[];
  /** The attacker has won. */
  w?: number;
  /** When it was fought. */
  t?: number;
  /** Id of its replay. */
  r?: number | string;
  ob?: Reward[];
}

/** An army that a scout has seen: its lord, its heroes, and what it has gathered. `ig` marks monsters who stand guard. */
export interface ArmyRecord {
  defe?: SideRecord;
  fs?: FighterRecord[];
  har?: Reward[];
  ig?: number;
}

/** What was gained or lost. Equipment brings its record: as `evo` if it is shown with its name. */
export interface Spoil extends Reward {
  eq?: EquipRecord;
  evo?: EquipRecord;
}

/** The sponsor is who attacked or scouted. Other modes add keys of their own. */
export interface ReportRecord {
  id: number;
  /** Its row of `mail_report`, with `imt` of `mail_system`, and the values for the row's content. */
  tid?: number;
  imt?: number;
  fill?: string[];
  /** The box in which it lies. */
  rc?: MailReportType;
  /** The target: kind, row, name, level, head, alliance and tile. */
  ty?: RpTargetType;
  t?: number;
  tn?: string;
  tlv?: number;
  tic?: number | string;
  ln?: string;
  tp?: Point;
  /** The sponsor: name, level, head, alliance with its id, and tile. */
  sn?: string;
  slv?: number;
  sic?: number | string;
  sln?: string;
  slid?: number;
  sp?: Point;
  /** The sponsor has succeeded. */
  isuc?: number;
  /** The player is the sponsor. */
  blo?: number;
  /** It only tells the target what the sponsor did. */
  co?: number;
  /** A rally: its fights are listed. */
  h?: number;
  /** Its fights in their order. */
  f?: FightRecord[];
  /** What the player has gained and lost, his points, and how much he has gathered. */
  ob?: Spoil[];
  lo?: Spoil[];
  itl?: number;
  havp?: number;
  /** Which stars were earned; in a team war `k` is their condition. */
  stars?: { k?: number; v: boolean | number }[];
  /** The chapter of a team war. */
  twTid?: number;
  /** What a scout has seen: armies or only the number of heroes, traps, the bonus (0.1 for a tenth), a fort's strength. */
  armys?: ArmyRecord[];
  heroCount?: number;
  trap?: Reward[];
  buff?: number;
  p?: number;
  /** When it was made, and how long the server keeps it from now on. */
  st?: number;
  ep?: number;
  /** It is read; it is saved. */
  ir?: number;
  is?: number;
  offW?: number;
  /** In the war for the system cities: the troops against which those that are left of each side are measured. */
  ackT?: number;
  defT?: number;
}

/** An alliance, as far as the mail reads it. */
export interface InvitingLeague {
  id?: number;
}

export interface InvitationRecord {
  /** The alliance that invites. */
  vo?: InvitingLeague;
  /** With head and frame. */
  inviter?: { name?: string; ic?: number | string; wi?: number | string };
  mark?: InvitationMark;
  /** Milliseconds for which the invitation can be answered. */
  cd?: number;
}

export interface MailRecord {
  id: number;
  /** Who has sent it. */
  ty: MailSenderType;
  /** Its row of `mail_system` or `mail_activity`; without one its own title, content and sender count. */
  tid?: number;
  t?: string;
  c?: string;
  sn?: string;
  /** Values for the content. */
  fi?: string[];
  /** The sender's level and VIP level. */
  lv?: number;
  v?: number;
  /** When it was sent, and how long it lasts from now on. */
  st?: number;
  ep?: number;
  /** It is read; its attachments are claimed. */
  ir?: number;
  io?: number;
  att?: Reward[];
  liRes?: InvitationRecord;
}
