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
import { calls } from '../../chat/board.ts';
import { News, newsForMember } from '../../chat/news.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { raised } from '../../fight/battle/raised.ts';
import { membersAtHome } from '../../league/allies.ts';
import { leagueOf } from '../../league/membership.ts';
import { noteDeed } from '../../league/presence.ts';
import { room } from '../../league/rallies/War.ts';
import { secondsUntil } from '../Agenda.ts';
import type { Place } from '../land/Place.ts';
import { marchersOf } from '../neighbours.ts';
import { driveAway } from '../places.ts';
import { marchOut } from '../recovery.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import type { PreyTable } from './hunt.ts';

/** Seconds of gathering after which one more ally joins a rally: the longer it gathers, the more come. */
const joins = [8, 16, 400, 1200, 2400];
/** Seconds until the next try, if nobody can come: somebody may be home by then, or have joined the alliance. */
const retry = 30;

/** Armies for whose rally the lord has called for help. */
const called = new WeakSet<FieldArmy>();

/** "Our rally against {0} gathers." One more ally comes for it, once. */
calls[78] = (lord, about) => {
  const army = [...worldOf(lord).armies.values()].find(({ march }) => march.id === about?.wid);
  if (!army || called.has(army)) return;
  called.add(army);
  worldOf(lord).agenda.after(joins[0], () => welcome(army));
};

/** One more ally joins the lord's rally: of those whom he has not sent home from it, the one with the most soldiers. */
function welcome(army: FieldArmy): void {
  const { lord, march, allies, sentHome, target, record, seconds } = army;
  if (army.state !== TaskState.waitbattle || allies.length + 1 >= room) return;
  const city = membersAtHome(lord).find((city) => city !== target && !sentHome.has(city.neighbour?.id ?? 0));
  const ally = city && marchOut(lord, city, (record.cd ?? 0) + 2 * seconds);
  if (!ally) {
    worldOf(lord).agenda.after(retry, () => welcome(army));
    return;
  }
  const { u = [], hids = [], ics = [] } = marchersOf(ally.lord, ally.army);
  march.marchers.u?.push(...u);
  march.marchers.hids?.push(...hids);
  march.marchers.ics?.push(...ics);
  ally.army = raised(ally.army, 'attack', bonus(lord, Effects.rallyAttack));
  allies.push(ally);
  noteDeed(leagueOf(lord)?.members.get(ally.lord.id)?.person());
  worldOf(lord).warsChanged();
}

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
  const { agenda } = worldOf(lord);
  const seconds = order.ctime ?? 0;
  newsForMember(lord, News.rally, lord.record.n, army.record.tn ?? '');
  for (const after of joins) if (after < seconds) agenda.after(after, () => welcome(army));
  const start = agenda.after(seconds, () => {
    army.setOut(arrived);
    worldOf(lord).warsChanged();
  });
  army.muster({
    state: TaskState.waitbattle,
    told: () => ({ wu: march.id, cd: secondsUntil(start.at), tcd: seconds }),
    leave() {
      agenda.cancel(start);
      // Nobody has left the city yet.
      army.callOff();
    },
  });
}

/** A rally against foes who are beaten at once: chiefs of rebels, stockades, hosts. */
export const stormOf = (
  target: ViewDotType,
  table: PreyTable,
  { check, won, deed }: Pick<Errand, 'check'> & { won?(army: FieldArmy, place: Place): void; deed?: DeedName } = {},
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
      if (won) won(army, place);
      else driveAway(lord, place);
    }
    const gained = sumOf(army.spoils).map(([k, v]) => ({ k, v }));
    fileReport(lord, { kind: 'attack', dot: place.dot, foe, ...told, gained });
    army.goHome();
  },
});

export const stormChief = stormOf(ViewDotType.rebelBoss, 'world_head', { deed: 'chiefs' });
export const stormStockade = stormOf(ViewDotType.camp, 'world_camp');
