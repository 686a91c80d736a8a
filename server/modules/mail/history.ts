import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { MailReportType } from '#modules/mail/mail/MailConst.ts';
import type { ReportRecord } from '#modules/mail/mail/records/wire.ts';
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
import { armyOf, isNeighbourCity } from '../world/neighbours.ts';
import { reportOf, type WorldReport } from '../world/reports.ts';
import { worldOf } from '../world/surroundings.ts';
import { templateOf } from './fights.ts';

type Report = Omit<ReportRecord, 'id'>;

export const hasHistory = ({ situation }: Lord): boolean => situation !== 'new';

const goods = (each: number) => loot.map((k, at) => ({ k, v: each + 730 * at }));

/** What a lord who is not new did in the hours before he came, among what really lies round his city. It changes nothing. */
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
  const battle = (attacker: Army, defender: Army) => fight(lord.realm, attacker, defender);
  const [raid, siege] = [battle(own, foe), battle(foe, own)];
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
    { kind: 'scouting', dot: rival.dot, foe },
    { kind: 'attack', dot: band, foe: rebels, battles: hunts, gained: bounty },
    { kind: 'scouting', dot: band, foe: rebels },
    { kind: 'gathering', dot: site, gained: [{ k: crop, v: 48_200 }] },
  ];
  const told = events.map((event) => reportOf(lord, event));
  const spied: Report = { ...told[1], rc: MailReportType.DETECT, tid: templateOf(ViewDotType.playerCity, 'spied') };
  return [...told, { ...spied, co: 1, isuc: 1, f: [], lo: [] }].map((report, at) => {
    const st = clock.date() - (at + 1) * 47 * 60_000;
    return { ...report, st, ir: Number(at > 3), f: report.f?.map((one) => ({ ...one, t: st })) ?? [] };
  });
}
