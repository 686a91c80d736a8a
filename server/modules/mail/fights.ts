import { clock } from '#engine/clock.ts';
import type { ReportUnit } from '#modules/fight/fight/messages.ts';
import type { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { FighterRecord, FightRecord, ReportRecord, SideRecord } from '#modules/mail/records/wire.ts';
import { rowForOthers } from '#resource/tables/src/ids/kinds.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Army, ArmyOutcome, Outcome } from '../fight/battle/Army.ts';
import { holding, keepReplay } from './mailbox.ts';

/** Armies and battles as reports tell of them. */

/** What a report is about, from the reader's side: the last figure of its row in `mail_report`. */
const Ending = {
  partly: 0,
  won: 1,
  lost: 2,
  held: 3,
  /** A boss has lost troops, and still stands. */
  weakened: 3,
  taken: 4,
  scouted: 5,
  scoutLost: 6,
  spied: 7,
  spyCaught: 8,
  gathered: 9,
};

/** The city of an ally whom the reader has guarded. To the client it is a city like his own; only the words differ. */
export const guardedCity = 29;
/** The reader's own city, which a guest has held for him. */
export const heldByGuest = 27;
/** The reader's own city, where he has only been put to the test. */
export const trialOfCity = 28;

/** The template of a report, whose content takes the other side as {0}, and what was fought over as {1}. */
export const templateOf = (
  kind: RpTargetType | typeof guardedCity | typeof heldByGuest | typeof trialOfCity,
  ending: keyof typeof Ending,
): number => kind * 10 + Ending[ending];

/** What others read of a report that speaks to its lord: their row names him. A letter has none. */
export const toldToOthers = ({ record }: Lord, report: ReportRecord): ReportRecord =>
  report.imt ? report : { ...report, tid: rowForOthers + (report.tid ?? 0), fill: [record.n, ...(report.fill ?? [])] };

export function sideOfLord({ record }: Lord): SideRecord {
  const { id, n, lv, v, icon, wig, pro, pm } = record;
  return { id, n, lv, vipLv: v, ic: icon, wig, p: pro, pm };
}

/** The city of a lord who is made up has all of its prosperity. */
const cityOf = (level: number) => ({ p: 120 * level, pm: 120 * level });

export const sideOfArmy = ({ id, group, name, level = 0, head }: Army): SideRecord => ({
  ...(id ? { id, lv: level, ...cityOf(level) } : { id: group ?? 0, isNpc: 1 }),
  n: name,
  ic: head,
});

export const fighterOf = ({ pos, hid, npc, trp, lvl, star, qua, merd, addon }: ReportUnit): FighterRecord => ({
  p: pos,
  id: hid,
  isNpc: npc ?? 0,
  tx: trp,
  to: trp,
  lv: lvl ?? 1,
  st: star ?? 0,
  q: qua ?? 1,
  mer: merd ?? 0,
  ...(addon && { addon }),
});

const fightersOf = (units: readonly ReportUnit[] = [], outcome: ArmyOutcome): FighterRecord[] =>
  units.map((unit, at) => {
    const { left, lost, dealt, taken, healed } = outcome.units[at];
    return { ...fighterOf(unit), to: left, tl: lost, d: dealt, s: taken, c: healed };
  });

const fightTold = (battle: Outcome, attacker: SideRecord, defender: SideRecord, t = clock.date()): FightRecord => ({
  off: attacker,
  defe: defender,
  offF: fightersOf(battle.report.ous, battle.attacker),
  defeF: fightersOf(battle.report.dus, battle.defender),
  w: Number(battle.won),
  t,
});

/** One entry of a report's `f`. Its replay is kept: if no player has fought, only as long as something holds this entry. */
export function fightRecord(
  { realm, date }: Pick<Lord, 'realm'> & Partial<Pick<Lord, 'date'>>,
  battle: Outcome,
  attacker: SideRecord,
  defender: SideRecord,
): FightRecord {
  const isOfPlayers = [attacker, defender].some(({ id = 0, isNpc }) => !isNpc && realm.lords.has(id));
  const record = {
    ...fightTold(battle, attacker, defender, date),
    r: keepReplay({ realm }, battle.report, !isOfPlayers),
  };
  return holding(record, battle.report);
}

/** The `rpm` of a reply that ends on a result screen. It lies in no box, and its replay is the reply's own. */
export const resultReport = (lord: Lord, kind: RpTargetType, battle: Outcome, foe: SideRecord): ReportRecord => ({
  id: 0,
  ty: kind,
  tid: templateOf(kind, battle.won ? 'won' : 'lost'),
  fill: [foe.n ?? ''],
  tn: foe.n ?? '',
  st: clock.date(),
  blo: 1,
  isuc: Number(battle.won),
  f: [fightTold(battle, sideOfLord(lord), foe)],
});
