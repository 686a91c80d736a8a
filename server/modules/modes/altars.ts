/*
 * Runs daily battles at altars that open by weekday. The set of battles won today is the only
 * state kept here: what is open, what is passed and the replies are worked out from it and the
 * tables on each request. A fight checks day, order and stamina first, then settles the battle,
 * and only a win changes the set. A new day empties it.
 */
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { AltarUpdate } from '#modules/modes/altar/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { startOfDay, weekdayOf } from '../../core/days.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { resultReport, sideOfArmy } from '../mail/fights.ts';
import { teachHeroes } from './campaign/battles.ts';

const altarsOf = (lord: Lord) => lord.tables.rows('altar_chapter').map(({ id }) => id);
const battlesOf = (lord: Lord, altar: number) =>
  lord.tables.rows('altar_base').flatMap(({ id, chapterid }) => (chapterid === altar ? id : []));

/** One altar each weekday from Monday on, all of them at the end of the week. */
function isOpen(lord: Lord, altar: number, day = lord.day): boolean {
  const weekday = weekdayOf(day);
  // The order of the table's rows decides the weekday: the first altar has Monday, the fifth
  // Friday.
  return weekday > 4 || altarsOf(lord)[weekday] === altar;
}

/** Seconds until an open altar closes: it may be open on the next days, too. */
function closesIn(lord: Lord, altar: number): number {
  let last = lord.day;
  // For the first altar on a Saturday this passes Sunday and Monday, so it closes as Tuesday
  // starts.
  while (isOpen(lord, altar, last + 1)) last += 1;
  return startOfDay(last + 1) - lord.now;
}

export const altars: GameModule<Set<number>> = {
  /** The battles that were won today. */
  state: () => new Set(),

  requests: handlers({
    ALTAR_LOAD_REQ: (lord) => stateOf(lord),

    ALTAR_FIGHT_REQ(lord, { oid, hids }) {
      const row = lord.tables.row('altar_base', oid) ?? refuse(Reason.unknown);
      // Both checks are needed, since the list of open battles covers altars that are closed
      // today.
      if (!isOpen(lord, row.chapterid) || !stateOf(lord).open.includes(oid)) refuse(Reason.notOpen);
      const cost = row.cost;
      if (lord.count(Resources.stamina) < cost) refuse(Reason.stamina);
      const army = lordArmy(lord, hids);
      const foe = monsterArmy(lord.tables, row.monsters);
      const outcome = fight(lord.realm, army, foe);
      const rpm = resultReport(lord, RpTargetType.BATTLEFIGHT, outcome, sideOfArmy(foe));
      const reply = { rpt: outcome.report, rpm };
      // A lost fight leaves here, before stamina is paid or the win is noted.
      if (!outcome.won) return { ...reply, w: 0 };
      lord.pay([[Resources.stamina, cost]]);
      lord.of(altars).add(oid);
      const ps = lord.open(row.drop);
      // Read after the win is added, so that the reply already holds the battle behind it.
      const { open, pass } = stateOf(lord);
      return { ...reply, w: 1, s: 3, ps, hes: teachHeroes(lord, army, 0), open, pass };
    },
  }),

  newDay(lord) {
    // Cleared before the push, which thus tells of no wins and only each altar's first battle.
    lord.of(altars).clear();
    lord.push('ALTAR_PUSH', stateOf(lord));
  },
};

function stateOf(lord: Lord): Required<AltarUpdate> {
  const won = lord.of(altars);
  // The first battle, and each one behind a battle that is won.
  const open = altarsOf(lord).flatMap((altar) =>
    battlesOf(lord, altar).filter((_id, at, all) => at === 0 || won.has(all[at - 1] ?? 0)),
  );
  // Only this part depends on the weekday; a closed altar has no entry.
  const cds = altarsOf(lord).flatMap((k) => (isOpen(lord, k) ? { k, v: closesIn(lord, k) } : []));
  return { open, pass: [...won], cds };
}
