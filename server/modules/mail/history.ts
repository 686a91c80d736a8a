import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { MailReportType } from '#modules/mail/mail/MailConst.ts';
import type { FightRecord, ReportRecord } from '#modules/mail/records/wire.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Army, Outcome } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { allHeroes } from '../hero/heroes.ts';
import { loot } from '../world/armies/raid.ts';
import { after } from '../world/armies/troops.ts';
import { isNeighbourCity } from '../world/land/Place.ts';
import { armyOf } from '../world/neighbours.ts';
import { reportOf, type WorldReport } from '../world/reports.ts';
import { worldOf } from '../world/surroundings.ts';
import { templateOf } from './fights.ts';

type Report = Omit<ReportRecord, 'id'>;

/** Milliseconds: the last of it lies before the night from which he first came back. */
const night = 9 * 3_600_000;
const apart = 47 * 60_000;

/** A lord who is not new has a past, until the reports of it would have been thrown away. */
export const hasHistory = ({ situation, record, tables, date }: Lord): boolean =>
  situation !== 'new' && date < record.ct - 2 * night + 1000 * tables.setting('mail_init', 'mailTime');

const goods = (each: number) => loot.map((k, at) => ({ k, v: each + 730 * at }));

/** The row of `mail_system` which says that an army found its target gone. */
const cameTooLate = 54;

/** The simplest trap of each type. */
const trapsOfWall = ({ tables }: Lord): number[] =>
  tables.rows('build_trap').flatMap(({ id, level }) => (level === 1 ? [id] : []));

/** The battle generator knows nothing of traps and captives: they are added to the fights afterwards. */
const withFight = (report: Report, more: (fight: FightRecord) => FightRecord): Report => ({
  ...report,
  f: report.f?.map((fight) => ({ ...fight, ...more(fight) })) ?? [],
});

/** What a lord who is not new did in the hours before he first came, among what really lies round his city. It changes nothing. */
export function history(lord: Lord): Report[] {
  const { land, home, city } = worldOf(lord);
  const nearest = (kind: ViewDotType) => land.nearest(home, ({ dot }) => dot.t === kind)?.dot;
  const [rival, band, site] = [
    land.nearest(home, isNeighbourCity),
    nearest(ViewDotType.rebel),
    nearest(ViewDotType.mine),
  ];
  if (!rival?.neighbour || !band || !site) return [];

  const heroes = allHeroes(lord).slice(0, 6);
  const own = lordArmy(lord, heroes.map(({ id }, at) => `${at + 1}:${id}`).join(';'));
  const foe = armyOf(lord, rival.neighbour);
  const rebels = monsterArmy(lord.tables, lord.tables.number('world_rebel', band.tid ?? 0, 'group'));
  const battle = (attacker: Army, defender: Army, ground?: string) => fight(lord.realm, attacker, defender, { ground });
  const [raid, siege] = [battle(own, foe, Grounds.siege), battle(foe, own)];
  const hunts: Outcome[] = [battle(own, rebels)];
  if (hunts[0].won) hunts.push(battle(after(own, hunts[0].attacker), rebels));
  const bounty = hunts[0].won
    ? [
        { k: Items.woodSmall, v: 2 },
        { k: Items.stamina10, v: 1 },
      ]
    : [];
  const crop = lord.tables.number('world_mine', site.tid ?? 0, 'type') || Resources.grain;

  const events: WorldReport[] = [
    { kind: 'attack', dot: rival.dot, foe, battles: [raid], gained: raid.won ? goods(9400) : [] },
    { kind: 'defence', dot: city.dot, from: rival.dot, foe, battles: [siege], lost: siege.won ? goods(3100) : [] },
    { kind: 'scouting', dot: rival.dot, foe, gained: goods(9400) },
    { kind: 'attack', dot: band, foe: rebels, battles: hunts, gained: bounty },
    { kind: 'scouting', dot: band, foe: rebels },
    { kind: 'gathering', dot: site, gained: [{ k: crop, v: 48_200 }] },
  ];
  const [raided, besieged, scouted, ...others] = events.map((event) => reportOf(lord, event));
  const walls = trapsOfWall(lord);
  const spied: Report = { ...besieged, rc: MailReportType.DETECT, tid: templateOf(ViewDotType.playerCity, 'spied') };
  const told: Report[] = [
    raid.won ? withFight(raided, ({ defeF = [] }) => ({ jail: defeF.slice(0, 1) })) : raided,
    withFight(besieged, () => ({ traps: walls.map((id) => ({ id, c: 120, n: 400, k: 90 })) })),
    { ...scouted, trap: walls.map((k) => ({ k, v: 250 })), buff: 0.1 },
    ...others,
    { ...spied, co: 1, isuc: 1, f: [], lo: [] },
    { rc: MailReportType.ATTACK, ty: ViewDotType.rebel, co: 1, imt: 1, tid: cameTooLate, fill: [rebels.name] },
  ];
  return told.map((report, at) => {
    const st = lord.record.ct - night - at * apart;
    return { ...report, st, ir: Number(at > 3), f: report.f?.map((one) => ({ ...one, t: st })) ?? [] };
  });
}
