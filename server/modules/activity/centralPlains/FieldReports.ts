/*
 * Keeps a list of the fights of one battle, each turned into a record for the client at the moment
 * it ends. Every record is seen from the lord's side if he took part, and from the attacker's
 * otherwise. The list is trimmed as it grows, at the expense of fights between others.
 */
import { CentralPlainsCamp as Camp } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type { PlainsReportRecord } from '#modules/activity/centralPlains/messages.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { fight } from '../../fight/battle/fight.ts';
import { fightRecord, sideOfArmy, sideOfLord, templateOf } from '../../mail/fights.ts';
import type { FieldState } from './FieldState.ts';
import { nameOf, type Unit } from './units.ts';

/**
 * The lord's own fights may push the list beyond this.
 */
const listed = 60;

/** The reports of a battle's fights, the latest first. */
export class FieldReports {
  readonly all: { readonly isOwn: boolean; readonly record: PlainsReportRecord }[] = [];

  constructor(private readonly state: FieldState) {}

  add(attacker: Unit, defender: Unit, battle: ReturnType<typeof fight>): void {
    // The check can be taken off the state and passed around, because it is an arrow function
    // bound to its instance.
    const { lord, isOwn: isOfLord } = this.state;
    const isOwn = [attacker, defender].some(isOfLord);
    // The first is 0 when the lord defends and 1 otherwise, also for fights in which he has no
    // part.
    const [blo, isuc] = [Number(!isOfLord(defender)), Number(battle.won)];
    const sides = isOfLord(defender) ? [defender, attacker] : [attacker, defender];
    const fill = sides.map(nameOf);
    // The text says won when the side of the reader has won. If the lord defends and the attacker
    // loses, both values compared are false, so they match and he reads of a victory.
    const rps = {
      id: 0,
      ty: RpTargetType.CentralPlainsReport,
      st: lord.date,
      blo,
      isuc,
      fill,
      tid: templateOf(RpTargetType.CentralPlainsReport, battle.won === !!blo ? 'won' : 'lost'),
      tn: defender.army.name,
      f: [fightRecord(lord, battle, toldOf(attacker), toldOf(defender))],
    };
    const record = { ...sideOf('a', attacker), ...sideOf('d', defender), w: battle.won, rps };
    this.all.unshift({ isOwn, record: record as PlainsReportRecord });
    // The lord's own battles stay.
    const oldest = this.all.findLastIndex((each) => !each.isOwn);
    // One goes for each one added, so the list stays at 60 while it has others' fights to drop.
    if (this.all.length > listed && oldest >= 0) this.all.splice(oldest, 1);
  }
}

/**
 * A real lord is shown from his own data, anyone else from the army that fought.
 */
const toldOf = ({ owner, army }: Unit) => (owner?.lord ? sideOfLord(owner.lord) : sideOfArmy(army));

function sideOf(side: 'a' | 'd', unit: Unit): Record<string, unknown> {
  const { owner, i, camp, army, troops } = unit;
  const told = owner
    ? { si: String(owner.id), idx: i, i: owner.head, v: owner.vip, l: camp === Camp.red ? 'Red' : 'Blue' }
    : { si: '', i: army.group, l: '' };
  // What is left after the fight, since the counts are updated before the report is made.
  const t = [...troops.values()].reduce((sum, left) => sum + left, 0);
  // The letter keeps the two sides apart in one flat record: a name becomes an for the attacker
  // and dn for the defender.
  return Object.fromEntries(Object.entries({ ...told, n: nameOf(unit), t }).map(([key, value]) => [side + key, value]));
}
