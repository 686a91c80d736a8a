import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { MarchOrder } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { DeedName } from '../../../core/Deeds.ts';
import { drawDrop } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { sumOf } from '../../../core/Tables.ts';
import { bonus } from '../../avatar/buff.ts';
import { News, newsForMember } from '../../chat/news.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { raised } from '../../fight/battle/raised.ts';
import { secondsUntil } from '../Agenda.ts';
import type { Neighbour } from '../land/Place.ts';
import { armyOf, isNeighbourCity } from '../neighbours.ts';
import { driveAway } from '../places.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import type { PreyTable } from './hunt.ts';

/** So many allies join a rally, one every few seconds. */
const [members, joinsAfter] = [2, 8];

/** Refuses a rally that the lord can't call. `joinRally` joins those of others. */
export function checkRally(lord: Lord, { acker, ctime }: MarchOrder): void {
  if (!worldOf(lord).alliance) refuse(Reason.noAlliance);
  if (acker !== 1) refuse(Reason.notOpen);
  if (!lord.tables.text('world_init', 'encircleTime', 'value').split(',').includes(String(ctime)))
    refuse(Reason.unknown);
}

/** The army waits at home while allies join it, and then they all set out. */
export function gatherRally(army: FieldArmy, arrived: () => void): void {
  const { lord, order, march } = army;
  const { agenda, land, home, alliance } = worldOf(lord);
  const seconds = order.ctime ?? 0;
  newsForMember(lord, News.rally, lord.record.n, army.record.tn ?? '');
  const neighbours = land.around(home, 20).flatMap((place) => (isNeighbourCity(place) && place.neighbour) || []);
  const isAlly = (neighbour: Neighbour) => Number(neighbour.alliance?.id === alliance?.id);
  const allies = neighbours
    .filter((neighbour) => neighbour !== army.target.neighbour && (isAlly(neighbour) || !neighbour.alliance))
    .sort((a, b) => isAlly(b) - isAlly(a) || b.level - a.level);
  const joins = allies.slice(0, members).map((ally, at) =>
    agenda.after(joinsAfter * (at + 1), () => {
      army.allies.push(raised(armyOf(lord, ally), 'attack', bonus(lord, Effects.rallyAttack)));
      march.marchers.u?.push({ k: ally.id, v: ally.id });
      march.marchers.hids?.push(ally.hids);
      march.marchers.ics?.push(ally.head);
      worldOf(lord).warsChanged();
    }),
  );
  const start = agenda.after(seconds, () => {
    army.setOut(arrived);
    worldOf(lord).warsChanged();
  });
  army.muster({
    state: TaskState.waitbattle,
    told: () => ({ wu: march.id, cd: secondsUntil(start.at), tcd: seconds }),
    leave() {
      for (const appointment of [start, ...joins]) agenda.cancel(appointment);
      // Nobody has left the city yet.
      army.callOff();
    },
  });
}

/** A rally against foes who are beaten at once: chiefs of rebels, stockades, hosts. */
export const stormOf = (
  target: ViewDotType,
  table: PreyTable,
  { check, won, deed }: Pick<Errand, 'check'> & { won?(army: FieldArmy): void; deed?: DeedName } = {},
): Errand => ({
  target,
  table,
  cost: 'encircleMonsterCost',
  ...(check && { check }),

  arrive(army, place = army.target) {
    const { lord } = army;
    const { tid = 0 } = place.dot;
    const foe = monsterArmy(lord.tables, lord.tables.number(table, tid, 'group'));
    const { won: hasWon, told } = army.assault(foe);
    army.marchShown.showFight(place.dot);
    if (hasWon) {
      if (deed) lord.did(deed);
      army.spoils.push(...drawDrop(lord.tables, lord.tables.number(table, tid, 'dropid'), lord.realm.chance));
      if (won) won(army);
      else driveAway(lord, place);
    }
    const gained = sumOf(army.spoils).map(([k, v]) => ({ k, v }));
    fileReport(lord, { kind: 'attack', dot: place.dot, foe, ...told, gained });
    army.goHome();
  },
});

export const stormChief = stormOf(ViewDotType.rebelBoss, 'world_head', { deed: 'chiefs' });
export const stormStockade = stormOf(ViewDotType.camp, 'world_camp');
