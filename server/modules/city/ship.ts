/*
 * Runs a lord's wharf as a loop of timed phases: docked for 900 seconds, gone for 30, coming for
 * 45, then docked again with the other type of ship. dock and sail set the phases through enter,
 * which keeps a single pending appointment in next. The requests read the same state, refuse
 * unless the right type is docked, and call sail early once the cargo is taken or the last crew is
 * beaten. settle starts the loop.
 */
import { assign } from '#engine/assign.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { PirateRecord, ShipRecord } from '#modules/city/ship/messages.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { sample } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { resultReport, sideOfArmy } from '../mail/fights.ts';
import { teachHeroes } from '../modes/campaign/battles.ts';
import type { Appointment } from '../world/Agenda.ts';
import { worldOf } from '../world/surroundings.ts';

/**
 * type, cargo and crews outlive the ship: sail changes only the phase at first, and dock replaces
 * the goods and crews. A check of the phase must therefore come before any use of them.
 */
interface Harbour {
  /** 0 coming, 1 docked, 2 gone; 1 merchants, 2 pirates. */
  phase: number;
  type: number;
  /** When the phase ends, in milliseconds. */
  until: number;
  cargo: readonly Amount[];
  crews: PirateRecord[];
  next: Appointment | undefined;
}

const [coming, docked, gone] = [0, 1, 2];
const [merchants, pirates] = [1, 2];
/** Seconds that the ship is on its way. */
const way = 45;
/** Seconds that it stays. */
const stay = 900;
/** Seconds until the next one sets sail. */
const pause = 30;
/**
 * Multiplied by the crew's rk, so a win over rk 3 teaches 1200.
 */
const heroExp = 400;

/** Merchants and pirates call at the lord's wharf, in turns. */
export const harbour: GameModule<Harbour> = {
  // With next undefined no loop is running yet, which is what settle looks for.
  state: () => ({ phase: gone, type: pirates, until: 0, cargo: [], crews: [], next: undefined }),

  requests: handlers({
    SHIP_LOAD_REQ: (lord) => told(lord),

    SHIP_GET_WARD_REQ(lord) {
      const { phase, type, cargo } = lord.of(harbour);
      if (phase !== docked || type !== merchants) refuse(Reason.tooLate);
      const ob = lord.gain(cargo);
      // Leaving the docked phase is what makes a second request for the same cargo fail, as cargo
      // itself is not emptied.
      sail(lord);
      return { ...told(lord), ob };
    },

    SHIP_ATK_PIRATE_REQ(lord, { id, f1, f2, f3, f4, f5, f6 }) {
      const { phase, type, crews } = lord.of(harbour);
      const crew = crews.find((each) => each.id === id);
      // A lost fight leaves bt at 0, so the same crew can be fought again while the ship is
      // docked.
      if (phase !== docked || type !== pirates || !crew || crew.bt) refuse(Reason.tooLate);
      // Empty places drop out but the others keep their number: f1 = 12 and f3 = 7 give 1:12;3:7.
      const hids = [f1, f2, f3, f4, f5, f6].flatMap((hero, at) => (hero ? `${at + 1}:${hero}` : [])).join(';');
      const army = lordArmy(lord, hids);
      const foe = monsterArmy(lord.tables, crew.mod ?? 0);
      const outcome = fight(lord.realm, army, foe, { ground: Grounds.river });
      const { won } = outcome;
      const rpm = resultReport(lord, RpTargetType.BATTLEFIGHT, outcome, sideOfArmy(foe));
      const ps = won ? lord.gain(spoilsOf(lord, crew)) : [];
      const hes = won ? teachHeroes(lord, army, heroExp * (crew.rk ?? 1)) : [];
      // crew is the object held in the state, so the mark lasts and counts in the check below.
      if (won) crew.bt = 1;
      const all = crews.every(({ bt }) => bt === 1);
      if (all) sail(lord);
      // told runs after sail, so the answer to the last win already shows the ship gone.
      return { ...told(lord), all, rm: id, w: Number(won), s: won ? 3 : 0, rpt: outcome.report, rpm, ps, hes };
    },
  }),

  /** The first ship lies there as soon as the harbour opens. */
  settle(lord) {
    if (lord.of(harbour).next || lord.record.lv < levelToOpen(lord, SystemId.ship)) return;
    dock(lord, lord.situation === 'rich' ? pirates : merchants);
    lord.push('SHIP_UPDATE_PUSH', told(lord));
  },
};

/** A ship lies at the wharf now, and sails again in a while. */
function dock(lord: Lord, type: number): void {
  const cargo: Amount[] = [
    [Resources.wood, 400 * lord.record.lv],
    [Resources.silver, 200 * lord.record.lv],
    [Items.resourceChest, 2],
    [Items.recruitToken, 1],
  ];
  const crews = type === pirates ? crewsFor(lord) : [];
  // Both lists are set for either type, which clears what the ship before left behind.
  enter(lord, { phase: docked, type, cargo: type === merchants ? cargo : [], crews }, stay, () => {
    sail(lord);
    lord.push('SHIP_UPDATE_PUSH', told(lord));
  });
}

/** The wharf is empty for a moment; then the next ship comes in sight. */
function sail(lord: Lord): void {
  // Read now, since type still names the ship that is leaving. No push here: the callers tell the
  // client themselves.
  const next = lord.of(harbour).type === pirates ? merchants : pirates;
  enter(lord, { phase: gone }, pause, () => {
    enter(lord, { phase: coming, type: next }, way, () => {
      dock(lord, next);
      lord.push('SHIP_UPDATE_PUSH', told(lord));
    });
    lord.push('SHIP_UPDATE_PUSH', told(lord));
  });
}

function enter(lord: Lord, changes: Partial<Harbour>, seconds: number, then: () => void): void {
  const state = lord.of(harbour);
  const { agenda } = worldOf(lord);
  // An early departure would otherwise leave the old 900-second appointment to fire in a later
  // phase.
  agenda.cancel(state.next);
  assign(state, changes, {
    until: Math.round((agenda.now + seconds) * 1000),
    next: agenda.after(seconds, then),
  });
}

/** Two plain crews, two captains and a king, as strong as the lord's level allows. */
function crewsFor({ tables, record }: Lord): PirateRecord[] {
  // One row for ten levels, held within 1 to 10: level 7 gives row 1, level 35 row 3, level 120
  // row 10.
  const row = tables.row('build_ship', Math.max(1, Math.min(10, Math.floor(record.lv / 10))));
  return [1, 2, 1, 3, 2].map((rk, at) => {
    const mod = Number(row?.[`group${rk}`]);
    const mst = monsterArmy(tables, mod).units.map(({ pos, hid }) => ({ pos, bid: hid }));
    return { id: at + 1, mod, rk, bt: 0, mst };
  });
}

/** What beaten pirates leave: some of the things that their page names. */
function spoilsOf({ tables, realm }: Lord, { rk = 1, mod }: PirateRecord): Amount[] {
  // Looked up by the crew's own group, so a level gained while the ship is docked does not change
  // the row.
  const hold = tables.rows('build_ship').find((row) => row[`group${rk}`] === mod);
  const items = String(hold?.show).split(';').map(Number);
  // A crew of rk 3 asks for four of the items and gives three of each.
  return sample(items, rk + 1, realm.chance).map((item) => [item, rk]);
}

function told(lord: Lord): ShipRecord {
  const { phase, type, until, cargo, crews } = lord.of(harbour);
  return {
    st: phase,
    ty: type,
    t: until,
    dob: cargo.map(([k, v]) => ({ k, v })),
    pv: crews.map((crew) => ({ ...crew })),
  };
}
