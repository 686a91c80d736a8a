/** A lord in his city: he builds, trains, studies, heals and makes traps at once, for coins. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { CampConst } from '#modules/build/camp/CampConst.ts';
import { HospitalConst } from '#modules/build/hospital/HospitalConst.ts';
import { CityWallConst, TrapType } from '#modules/city/wall/CityWallConst.ts';
import { TnolyConst } from '#modules/home/research/TnolyConst.ts';
import type { Row } from '#resource/tables/load.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { pairs } from '#server/core/Tables.ts';
import { city, levelOf } from '#server/modules/build/city.ts';
import { hospital } from '#server/modules/build/hospital.ts';
import { costOfTroops } from '#server/modules/build/troops.ts';
import { costOf } from '#server/modules/build/upgrades.ts';
import { research } from '#server/modules/home/research.ts';
import type { Client } from '../client.ts';
import { rise } from './campaign.ts';
import { afford, ask, hurry } from './purse.ts';

const { wood, stone, iron, grain, silver, infantry, cavalry, archers, strategists } = Resources;
/**
 * Goes last in each request of this file, so that the work is finished at once instead of taking
 * its time.
 */
const atOnce = 2;

/** One level of the building, or of another that must grow first. */
export async function build(client: Client, tid: number): Promise<void> {
  // One call raises one building by one level, which may be a building that was not asked for.
  // Callers repeat it until the wanted one has grown.
  const { lord } = client.server;
  const level = levelOf(lord, tid) + 1;
  // The palace has its own list of needed buildings for each level. Any other building needs the
  // palace at the level it is to reach: going from 4 to 5 takes a palace of level 5.
  const before =
    tid === Buildings.palace ? lord.tables.pairs('build_data', level, 'buildlimit') : [[Buildings.palace, level]];
  const [first] = before.find(([other, needed]) => levelOf(lord, other) < needed) ?? [];
  // The first building that is too low is built in place of the wanted one, and its own needs are
  // checked in the same way.
  if (first) return build(client, first);
  if (tid === Buildings.palace) await rise(client, lord.tables.number('build_data', level, 'playlv'));
  const { buildings, open } = lord.of(city);
  // Several buildings of one kind may stand, so the one at the level just counted is raised. For a
  // kind not yet built, level is 1, none is found, and a new one is begun below.
  const standing = [...buildings.values()].find((each) => each.tid === tid && each.lv === level - 1);
  // The plot must be opened, empty and meant for this kind. The list is split before the search,
  // so kind 1 does not match an entry 12.
  const isFreePlot = ({ location, typeid }: Row<'location' | 'typeid'>) =>
    open.has(Number(location)) && !buildings.has(Number(location)) && String(typeid).split(';').includes(String(tid));
  // A fixed location from the table comes first; 0 there means that the first free plot is taken.
  const place =
    lord.tables.number('build_base', tid, 'location') ||
    Number(lord.tables.rows('build_location').find(isFreePlot)?.location);
  await afford(client, costOf(lord, tid, level), hurry);
  const { Build } = ControllerConst;
  if (standing) await ask(client, Build, BuildConst.BUILD_UPGRADEBEGIN_REQ, standing.loc, atOnce);
  else await ask(client, Build, BuildConst.BUILD_BUILDBEGIN_REQ, tid, place, atOnce);
}

/** Where each kind of troops is trained. */
const barracksOf = new Map<number, number>([
  [infantry, Buildings.barracks],
  [cavalry, Buildings.stables],
  [archers, Buildings.archeryRange],
  [strategists, Buildings.strategyHall],
]);

/** As many as fit in; full barracks grow first. */
export async function train(client: Client, troops: number, wanted: number): Promise<void> {
  const { lord } = client.server;
  // A kind of troops that the map does not know is trained in the barracks.
  const tid = barracksOf.get(troops) ?? Buildings.barracks;
  const barracks = [...lord.of(city).buildings.values()].find((building) => building.tid === tid);
  const room = lord.tables.number('build_data', barracks?.lv ?? 0, 'barracks');
  // A missing or full building is built or raised instead, and no troops are trained in this call;
  // the next call can train.
  if (!barracks || lord.count(troops) >= room) return build(client, tid);
  // The table limits one training: with a trainlimit of 500, a wish for 800 trains 500.
  const count = Math.min(wanted, lord.tables.number('build_data', barracks.lv, 'trainlimit'));
  await afford(client, costOfTroops(lord, tid, count), hurry);
  await ask(client, ControllerConst.Camp, CampConst.BUILD_TRAINING_REQ, barracks.loc, count, atOnce);
}

/**
 * Heals all the wounded in one request, and asks nothing when there are none.
 */
export async function heal(client: Client): Promise<void> {
  const { lord } = client.server;
  // Kinds without wounded are left out: 5 of kind 11 and 0 of kind 12 become "11:5".
  const wounded = [...lord.of(hospital).wounded].flatMap(([kind, count]) => (count ? `${kind}:${count}` : []));
  if (!wounded[0]) return;
  await afford(client, [[grain, 100_000]], hurry);
  await ask(client, ControllerConst.Hospital, HospitalConst.BUILD_HEAL_REQ, wounded.join(';'), atOnce);
}

/** Whatever he can study next. */
export async function study(client: Client): Promise<void> {
  const { lord } = client.server;
  const has = (id: number) => lord.of(research).levels.get(id) ?? 0;
  // The limits come as one text in the order lord, palace, academy: "20,10,8" needs lord level 20,
  // palace 10 and academy 8. A part left out counts as 0.
  const isOpen = ({ scienceid, sciencelv, limitlv, unlock }: RowOf<'science_college'>) => {
    const [level = 0, palace = 0, academy = 0] = limitlv.split(',').map(Number);
    // Only the level right after the one he has will do; a science not yet studied counts as 0, so
    // its level 1 is next.
    const isNext = sciencelv === has(scienceid) + 1 && level <= lord.record.lv;
    const hasRoom = palace <= levelOf(lord, Buildings.palace) && academy <= levelOf(lord, Buildings.academy);
    return isNext && hasRoom && pairs(unlock).every(([id, needed]) => has(id) >= needed);
  };
  const row = lord.tables.rows('science_college').find(isOpen);
  // When nothing is open to him the academy gets the call instead, since its level is one of the
  // limits, and nothing is studied this time.
  if (!row) return build(client, Buildings.academy);
  const { woodcost, stonecost, ironcost, farmcost, gemcost } = row;
  // The ids become text as keys of this object, so they are turned back into numbers below, and a
  // cost left out counts as 0.
  const price = { [wood]: woodcost, [stone]: stonecost, [iron]: ironcost, [grain]: farmcost, [silver]: gemcost };
  await afford(
    client,
    Object.entries(price).map(([id, amount]) => [Number(id), amount ?? 0]),
    hurry,
  );
  await ask(client, ControllerConst.Tnoly, TnolyConst.SCIENCE_UP_REQ, row.id, atOnce);
}

/**
 * The wall's level limits how many traps one request may make, so fewer than wanted may come of
 * it.
 */
export async function makeTraps(client: Client, wanted: number): Promise<void> {
  const { lord } = client.server;
  const count = Math.min(wanted, lord.tables.number('build_wall', levelOf(lord, Buildings.cityWall), 'produce'));
  // A flat amount of each material is provided, whatever the count.
  await afford(
    client,
    [wood, stone, iron].map((id) => [id, 500_000]),
    hurry,
  );
  await ask(client, ControllerConst.CityWall, CityWallConst.BUILD_PRODUCE_TRAP_REQ, TrapType.WOOD, count, atOnce);
}
