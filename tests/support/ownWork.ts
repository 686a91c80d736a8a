/** What a lord does for a task that no finger leads through. He pays and waits for it, but looks for no button. */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { HospitalConst } from '#modules/build/hospital/HospitalConst.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { MissionUtil } from '#modules/mission/mission/MissionUtil.ts';
import { BattleConst } from '#modules/modes/campaign/BattleConst.ts';
import { ArenaConst } from '#modules/pvp/arena/ArenaConst.ts';
import type { Row } from '#resource/tables/load.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Mode } from '#resource/tables/src/ids/goals.ts';
import { city, levelOf } from '#server/modules/build/city.ts';
import { hospital } from '#server/modules/build/hospital.ts';
import { timeOf } from '#server/modules/build/upgrades.ts';
import { allHeroes } from '#server/modules/hero/heroes.ts';
import { campaign } from '#server/modules/modes/campaign/campaign.ts';
import type { Client } from './client.ts';

const modules = () => App.ControllerManager;

/** One level of the building, or of another that must grow first. */
async function build(client: Client, tid: number): Promise<void> {
  const { lord } = client.server;
  const level = levelOf(lord, tid) + 1;
  const before =
    tid === Buildings.palace ? lord.tables.pairs('build_data', level, 'buildlimit') : [[Buildings.palace, level]];
  const [first] = before.find(([other, needed]) => levelOf(lord, other) < needed) ?? [];
  if (first) return build(client, first);
  const { buildings, open } = lord.of(city);
  const standing = [...buildings.values()].find((each) => each.tid === tid && each.lv === level - 1);
  const isFreePlot = ({ location, typeid }: Row) =>
    open.has(Number(location)) && !buildings.has(Number(location)) && String(typeid).split(';').includes(String(tid));
  const place =
    lord.tables.number('build_base', tid, 'location') ||
    Number(lord.tables.rows('build_location').find(isFreePlot)?.location);
  if (standing) modules().applyFunc(ControllerConst.Build, BuildConst.BUILD_UPGRADEBEGIN_REQ, standing.loc, 1);
  else modules().applyFunc(ControllerConst.Build, BuildConst.BUILD_BUILDBEGIN_REQ, tid, place, 1);
  await client.wait(Math.max(61, timeOf(lord, tid, level) + 2) * 1000);
}

/** A book for each hero who has not reached the lord's level. */
async function teachHeroes(client: Client): Promise<void> {
  const { lord } = client.server;
  for (const { id, level } of allHeroes(lord)) {
    if (level >= lord.record.lv || lord.count(ItemIds.JUNIOREXP) === 0) continue;
    modules().applyFunc(ControllerConst.Hero, HeroConst.HERO_USE_ITEM_UPGRADE_REQ, ItemIds.JUNIOREXP, 1, id);
    await client.wait(0);
  }
}

/** His most experienced heroes, at the positions that are open to him. */
function lineUp({ server: { lord } }: Client): string {
  const places = [1, 2, 3, 4, 5, 6].filter((at) => AvatarUtil.getEmbattlePosUnlock(at, lord.record.lv).isUnlock);
  const heroes = allHeroes(lord).toSorted((a, b) => b.level - a.level);
  return places.flatMap((at, index) => (heroes[index] ? `${at}:${heroes[index].id}` : [])).join(';');
}

/** The next stage on the way to that one. */
async function fight(client: Client, goal: number): Promise<void> {
  const { lord } = client.server;
  const { passed } = lord.of(campaign);
  // The post map takes no taps while the main task teaches something else.
  if (App.NewGuideManager?.getCurrTaskId() && MissionUtil.getCurAgencyTask()?.mode !== Mode.stage) return;
  await teachHeroes(client);
  const next = lord.tables.rows('dragon_base').find(({ id }) => Number(id) <= goal && !passed.has(Number(id)));
  modules().applyFunc(ControllerConst.Battle, BattleConst.DRAGON_FIGHT_REQ, Number(next?.id), lineUp(client));
}

/** The weakest of those whom he can challenge. His heroes also defend his place. */
async function challenge(client: Client): Promise<void> {
  const arena = controllerOf(ControllerConst.Arena);
  if (!arena) return;
  const hids = lineUp(client);
  if (!arena.model.isHadSetUpArray()) arena.applyFunc(ArenaConst.ARENA_SET_BATTLEARRAY_REQ, hids);
  await client.wait(0);
  arena.applyFunc(ArenaConst.ARENA_LOAD_ARENAVIEW_REQ);
  await client.wait(0);
  const rival = arena.model.shows.at(-1);
  if (rival) arena.applyFunc(ArenaConst.ARENA_FIGHT_REQ, rival.rank, rival.aid, hids);
}

async function donate(client: Client): Promise<void> {
  modules().applyFunc(ControllerConst.League, LeagueConst.LEAGUE_SCIENCE_LOAD_REQ);
  await client.wait(0);
  const study = LeagueConfig.technology.find((each) => !each.getIsMaxLevel());
  if (study) modules().applyFunc(ControllerConst.League, LeagueConst.LEAGUE_SCIENCE_DONATE_REQ, study.id, 0);
}

function heal({ server }: Client): void {
  const wounded = [...server.lord.of(hospital).wounded].flatMap(([kind, count]) => (count ? `${kind}:${count}` : []));
  if (wounded[0]) modules().applyFunc(ControllerConst.Hospital, HospitalConst.BUILD_HEAL_REQ, wounded.join(';'), 1);
}

/** One step towards the goal of a row of tasks. False for the goals that he has to be shown. */
export async function doByHimself(client: Client, { mode, goal, guide }: Row): Promise<boolean> {
  if (mode === Mode.stage) await fight(client, Number(goal));
  else if (mode === Mode.building && !guide) await build(client, Number(goal));
  else if (mode === Mode.heroLevel) await teachHeroes(client);
  else if (mode === Mode.heal) heal(client);
  else if (mode === Mode.arena) await challenge(client);
  else if (mode === Mode.alliance) modules().applyFunc(ControllerConst.League, LeagueConst.LEAGUE_QUICK_JOIN_REQ);
  else if (mode === Mode.donate) await donate(client);
  else return false;
  return true;
}
