/** What a lord does for a task that no finger leads through. He pays rather than waits, and looks for no button. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { OfficialConst, OfficialType } from '#modules/city/offices/OfficialConst.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import type { Row } from '#resource/tables/load.ts';
import { type GoalName, Mode } from '#resource/tables/src/ids/goals.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { allHeroes } from '#server/modules/hero/heroes.ts';
import type { Client } from './client.ts';
import { fight, rise } from './lord/campaign.ts';
import { build, heal, makeTraps, study, train } from './lord/city.ts';
import { awakenBond, giveRelic, giveWings } from './lord/gear.ts';
import { careForHeroes, recruitTen, teachHeroes } from './lord/heroes.ts';
import { challenge, enterMaze, expedite, strikeBoss, warOfBlood } from './lord/modes.ts';
import { ask } from './lord/purse.ts';
import { gather, hunt, plunder } from './lord/world.ts';

const { League, Official } = ControllerConst;
const { infantry, cavalry, archers, strategists } = Resources;

async function donate(client: Client): Promise<void> {
  await ask(client, League, LeagueConst.LEAGUE_SCIENCE_LOAD_REQ);
  const next = LeagueConfig.technology.find((each) => !each.getIsMaxLevel());
  if (next) await ask(client, League, LeagueConst.LEAGUE_SCIENCE_DONATE_REQ, next.id, 0);
}

/** Members call for help every minute and a half. */
async function help(client: Client): Promise<void> {
  await ask(client, League, LeagueConst.LEAGUE_GIVE_ASSISTANCE_REQ, 2, 1);
  await client.wait(90_001);
}

async function raiseHeroes(client: Client, level: number, count: number): Promise<void> {
  await rise(client, level);
  if (allHeroes(client.server.lord).length < count) await recruitTen(client);
  await teachHeroes(client);
}

/** One step towards each goal. Those that he has to be shown are absent. */
const works: Partial<Record<GoalName, (client: Client, goal: number, num: number) => Promise<void>>> = {
  alliance: (client) => ask(client, League, LeagueConst.LEAGUE_QUICK_JOIN_REQ),
  arena: challenge,
  bloodWar: warOfBlood,
  bond: awakenBond,
  boss: strikeBoss,
  building: build,
  donate,
  expedition: expedite,
  gather,
  heal,
  help,
  heroLevel: raiseHeroes,
  lordLevel: (client, _goal, level) => rise(client, level),
  maze: enterMaze,
  office: (client) =>
    ask(client, Official, OfficialConst.BUILD_OFFICER_ONEKEY_REQ, { type: OfficialType.Interior, opt: 1 }),
  plunder,
  power: careForHeroes,
  rebels: hunt,
  recruit: recruitTen,
  relic: giveRelic,
  stage: fight,
  study,
  train: (client, kind, count) => train(client, [infantry, cavalry, archers, strategists][kind - 1] ?? infantry, count),
  trap: (client, _goal, count) => makeTraps(client, count),
  wings: giveWings,
};
const byMode = new Map(Object.entries(works).map(([name, work]) => [Mode[name as GoalName], work]));

/** What he does by himself even where a finger would lead him a part of the way. */
const alone: readonly unknown[] = [Mode.stage, Mode.heroLevel, Mode.arena, Mode.alliance, Mode.donate];

/** One step towards the goal of a row of tasks. False for the goals that he has to be shown. */
export async function doByHimself(
  client: Client,
  { mode, goal, num, guide }: Partial<Row<'mode' | 'goal' | 'num' | 'guide'>>,
): Promise<boolean> {
  const work = byMode.get(mode as (typeof Mode)[GoalName]);
  if (!work || (guide && !alone.includes(mode))) return false;
  await work(client, Number(goal), Number(num));
  return true;
}
