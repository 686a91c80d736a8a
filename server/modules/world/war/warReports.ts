import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import { chanceFrom, sample } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Person } from '../../chat/people.ts';
import { citizensOf } from '../../chat/people.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { madeUpArmy } from '../../fight/battle/lineUps.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { fightRecord, sideOfArmy, sideOfLord, templateOf } from '../../mail/fights.ts';
import type { Alliance } from '../land/Place.ts';
import { ofAlliance } from '../land/Place.ts';
import { terrainOf } from '../land/terrain.ts';
import { worldOf } from '../surroundings.ts';
import { othersBattles, warOf, warUpdateOf } from './warState.ts';

/** A lord of an alliance, or without one the guards of the city. */
export interface Party {
  readonly army: Army;
  readonly alliance?: Alliance | undefined;
}

function keepReport(
  lord: Lord,
  city: Point & { name: string; s?: number },
  parties: readonly [Party, Party],
  battle: Outcome,
) {
  const [off, defe] = parties.map(({ army, alliance }) => ({
    ...(army.id === lord.record.id ? sideOfLord(lord) : sideOfArmy(army)),
    ...ofAlliance(alliance),
    cn: city.name,
  }));
  const record: ReportRecord = {
    id: worldOf(lord).newId(),
    st: clock.date(),
    ty: RpTargetType.SYSCITYWAR,
    tp: { x: city.x, y: city.y },
    tid: templateOf(ViewDotType.systemCity, battle.won ? 'won' : 'lost'),
    fill: [off.n ?? '', city.name],
    sn: off.n ?? '',
    tn: defe.n ?? '',
    isuc: Number(battle.won),
    blo: 1,
    ir: 1,
    f: [fightRecord(lord, battle, off, defe)],
  };
  const report = {
    record,
    lids: parties.flatMap(({ alliance }) => alliance?.id ?? []),
    aids: parties.flatMap(({ army }) => army.id || []),
  };
  warOf(lord).reports.push(report);
  return report;
}

export function reportWarBattle(...battle: Parameters<typeof keepReport>): void {
  const [lord, { s: cid }] = battle;
  const { record: vo, lids, aids } = keepReport(...battle);
  lord.push('WORLD_CITYWARACT_PUSH', { ...warUpdateOf(lord), ...(cid && { cid }) });
  if (warOf(lord).readsReports) lord.push('WORLDCITY_REPLAY_PUSH', { vo, lids, aids });
}

/** A citizen of the realm with six heroes of his level. */
export function partyOf({ tables }: Lord, { id, name, head, level, alliance }: Person): Party {
  const known = tables.rows('hero_info').filter(({ show }) => Number(show) === 1);
  const hids = sample(known, 6, chanceFrom(id)).map((hero, at) => `${at + 1}:${hero.id}`);
  return { army: madeUpArmy(tables, hids.join(';'), level, { id, name, head }), alliance };
}

/** Battles take time to fight, so those of others are fought only for a lord who reads of them. */
export function addOthersReports(lord: Lord): void {
  const war = warOf(lord);
  if (war.hasOthersReports) return;
  war.hasOthersReports = true;
  const first = war.reports[0]?.record.st ?? clock.date();
  const citizens = citizensOf(lord.realm).filter(({ alliance }) => alliance);
  for (const [at, { x, y, row }] of terrainOf(lord.tables).cities.slice(-othersBattles).entries()) {
    const parties = [partyOf(lord, citizens[15 * at]), { army: monsterArmy(lord.tables, Number(row.group)) }] as const;
    const battle = fight(lord.realm, parties[0].army, parties[1].army);
    // They were fought before he came to read them, a few minutes apart.
    keepReport(lord, { x, y, name: String(row.name) }, parties, battle).record.st =
      first - (othersBattles - at) * 170_000;
  }
  war.reports.sort((a, b) => (a.record.st ?? 0) - (b.record.st ?? 0));
}
