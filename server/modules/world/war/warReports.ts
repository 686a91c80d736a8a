/*
 * Turns a fought battle of the city war into a report, and a citizen into an army that can fight
 * in one. `reportWarBattle` takes the attacker first and the defender second, stores the record in
 * the lord's war state and then pushes the new counts and the record itself. `partyOf` builds the
 * `Party` of a made-up opponent, whose id later appears among the fighters of the report.
 */
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import { chanceFrom, sample } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Person } from '../../chat/people.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { madeUpArmy } from '../../fight/battle/lineUps.ts';
import { fightRecord, sideOfArmy, sideOfLord, templateOf } from '../../mail/fights.ts';
import type { Alliance } from '../land/Place.ts';
import { ofAlliance } from '../land/Place.ts';
import { meritTold } from '../reports.ts';
import { warOf, warUpdateOf } from './warState.ts';

/** A lord of an alliance, or without one the guards of the city. */
export interface Party {
  /**
   * Its id decides how a report treats the party: the lord's own id brings his full details, and
   * an id of 0 is left out of the fighters.
   */
  readonly army: Army;
  readonly alliance?: Alliance | undefined;
  /** Troops with which it came, if it may have fought since. */
  readonly came?: number;
}

export function reportWarBattle(
  lord: Lord,
  city: Point & { name: string; s?: number },
  parties: readonly [Party, Party],
  battle: Outcome,
  /** What it has brought the lord. */
  merit = 0,
): void {
  // The order of the parties gives the roles: the first becomes `off`, the second `defe`, and
  // `battle.won` is told from the first one's side.
  const [off, defe] = parties.map(({ army, alliance }) => ({
    ...(army.id === lord.record.id ? sideOfLord(lord) : sideOfArmy(army)),
    ...ofAlliance(alliance),
    cn: city.name,
  }));
  const record: ReportRecord = {
    id: lord.realm.newId(),
    st: lord.date,
    ty: RpTargetType.SYSCITYWAR,
    tp: { x: city.x, y: city.y },
    tid: templateOf(ViewDotType.systemCity, battle.won ? 'won' : 'lost'),
    fill: [off.n ?? '', city.name],
    sn: off.n ?? '',
    tn: defe.n ?? '',
    isuc: Number(battle.won),
    blo: 1,
    ir: 1,
    f: [{ ...fightRecord(lord, battle, off, defe), ob: meritTold(merit) }],
    ...(parties[0].came && { ackT: parties[0].came }),
    ...(parties[1].came && { defT: parties[1].came }),
  };
  // An empty array vanishes in `flatMap`, so parties without an alliance add nothing here, nor do
  // armies without an id below.
  const lids = parties.flatMap(({ alliance }) => alliance?.id ?? []);
  const aids = parties.flatMap(({ army }) => army.id || []);
  const { reports, ownFights } = warOf(lord);
  // Stored before the pushes, so that the counts from `warUpdateOf` include this battle. The
  // lord's own list gets an entry of its own, because `until` is later set on it.
  reports.push({ record, lids, aids });
  if (aids.includes(lord.record.id)) ownFights.push({ record, lids, aids });
  lord.push('WORLD_CITYWARACT_PUSH', { ...warUpdateOf(lord), ...(city.s && { cid: city.s }) });
  lord.push('WORLDCITY_REPLAY_PUSH', { vo: record, lids, aids });
}

/** A citizen of the realm with six heroes of his level. */
export function partyOf({ tables }: Lord, { id, name, head, level, alliance }: Person): Party {
  const known = tables.rows('hero_info').filter(({ show }) => show === 1);
  // Drawn with `chanceFrom(id)`, so the choice hangs on the citizen and not on the realm's chance.
  // Positions count from 1, as in `1:12;2:7`.
  const hids = sample(known, 6, chanceFrom(id)).map((hero, at) => `${at + 1}:${hero.id}`);
  return { army: madeUpArmy(tables, hids.join(';'), level, { id, name, head }), alliance };
}
