import type { DotRecord } from '#modules/world/world/records/wire.ts';
import { drawDrop } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import { sumOf, type Tables } from '../../../core/Tables.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import type { Place } from '../land/Place.ts';
import { removePlace, tellPlace } from '../places.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';

/**
 * Bosses of events have more troops than one lord can beat. He fights their guard, and once he has struck, others go on until
 * the boss falls.
 */
interface Boss extends Omit<Errand, 'arrive'> {
  /** Seconds after which other lords have beaten the boss. */
  readonly lasts: number;
  /** Its row of `npc_groups`. */
  group(lord: Lord, place: Place): number;
  struck?(army: FieldArmy): void;
  /** It has lost troops, and still stands. */
  changed?(lord: Lord, place: Place): void;
  fell(lord: Lord, place: Place): void;
}

/** Seconds between the blows of others. */
const rest = 6;

const troopsOf = ({ units }: Army): number => units.reduce((sum, { trp }) => sum + trp, 0);
export const troopsOfGroup = (tables: Tables, group: number): number => troopsOf(monsterArmy(tables, group));

/** A boss's army without the soldiers that only bosses have, and with no more than are left of it. */
function guardOf(tables: Tables, group: number, left: number): Army {
  const army = monsterArmy(tables, group);
  const more = tables.number('npc_groups', group, 'troop');
  const units = army.units.map((unit) => ({ ...unit, trp: Math.max(1, unit.trp - more) }));
  return remnant({ ...army, units }, left);
}

/** An army of which at most so many troops are left, exactly as many as the map shows. */
function remnant(army: Army, left: number): Army {
  const share = Math.min(1, left / troopsOf(army));
  let [whole, given] = [0, 0];
  const units = army.units.map((unit) => {
    whole += unit.trp;
    const trp = Math.round(whole * share) - given;
    given += trp;
    return { ...unit, trp };
  });
  return { ...army, units };
}

/** All whom a scout sees. */
export const bossArmy = (tables: Tables, group: number, { trp }: DotRecord): Army =>
  trp === undefined ? monsterArmy(tables, group) : remnant(monsterArmy(tables, group), trp);

export function bossOf({ lasts, group, struck, changed, fell, ...errand }: Boss): Errand {
  const isStruck = new WeakSet<Place>();

  function lose(lord: Lord, place: Place, troops: number): void {
    const { dot } = place;
    dot.trp = Math.max(0, Math.ceil((dot.trp ?? 0) - troops));
    if (dot.trp > 0) {
      tellPlace(lord, place);
      changed?.(lord, place);
    } else {
      removePlace(lord, place);
      fell(lord, place);
    }
  }

  const othersStrike = (lord: Lord, place: Place): void =>
    void worldOf(lord).agenda.after(rest, () => {
      if (!worldOf(lord).land.places.has(place)) return;
      lose(lord, place, ((place.dot.ztrp ?? 0) * rest) / lasts);
      othersStrike(lord, place);
    });

  return {
    ...errand,
    arrive(army, place = army.target) {
      const { lord } = army;
      const { tid = 0, trp = 0 } = place.dot;
      const foe = guardOf(lord.tables, group(lord, place), trp);
      const { won, left, told } = army.assault(foe);
      army.marchShown.showFight(place.dot);
      const drop = errand.table ? lord.tables.number(errand.table, tid, 'dropid') : 0;
      if (won) army.spoils.push(...drawDrop(lord.tables, drop, lord.realm.chance));
      struck?.(army);
      const gained = sumOf(army.spoils).map(([k, v]) => ({ k, v }));
      const reserve = Math.max(0, trp - troopsOf(foe));
      fileReport(lord, { kind: 'attack', dot: place.dot, foe, ...told, reserve, gained });
      lose(lord, place, troopsOf(foe) - troopsOf(left));
      if (!isStruck.has(place)) othersStrike(lord, place);
      isStruck.add(place);
      army.goHome();
    },
  };
}
