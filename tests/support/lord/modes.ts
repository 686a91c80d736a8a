/** A lord in the arena, against the boss, and in the modes that have a number of tries a day. */
import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { BossConst } from '#modules/activity/boss/BossConst.ts';
import { PassGeneralConst } from '#modules/modes/expedition/PassGeneralConst.ts';
import { MazeConst } from '#modules/modes/maze/MazeConst.ts';
import { ArenaConst } from '#modules/pvp/arena/ArenaConst.ts';
import { BloodWarConst, FightKind } from '#modules/pvp/bloodWar/BloodWarConst.ts';
import { expedition } from '#server/modules/modes/expedition.ts';
import { maze } from '#server/modules/modes/maze/maze.ts';
import { bloodWar } from '#server/modules/pvp/bloodWar/bloodWar.ts';
import type { Client } from '../client.ts';
import { careForHeroes, lineUp } from './heroes.ts';
import { afford, ask, hurry } from './purse.ts';

const { Arena, Boss, BloodWar, Maze, PassKillGeneral } = ControllerConst;

/** The weakest of those whom he can challenge. His heroes also defend his place. */
export async function challenge(client: Client): Promise<void> {
  const model = controllerOf(Arena)?.model;
  const hids = lineUp(client);
  if (!model?.isHadSetUpArray()) await ask(client, Arena, ArenaConst.ARENA_SET_BATTLEARRAY_REQ, hids);
  await ask(client, Arena, ArenaConst.ARENA_LOAD_ARENAVIEW_REQ);
  const rival = model?.shows.at(-1);
  if (rival) await ask(client, Arena, ArenaConst.ARENA_FIGHT_REQ, rival.rank, rival.aid, hids);
  await ask(client, Arena, ArenaConst.ARENA_ELIMINATE_CD_REQ);
}

export async function strikeBoss(client: Client): Promise<void> {
  await afford(client, [], hurry);
  await ask(client, Boss, BossConst.BOSS_FIGHT_CD_REQ, lineUp(client));
}

/** The device sleeps, too. */
export async function sleepUntilTomorrow(client: Client): Promise<void> {
  clock.advance(86_400_000);
  await client.wait(1000);
}

export async function warOfBlood(client: Client): Promise<void> {
  const { lord } = client.server;
  const state = lord.of(bloodWar);
  if (!state.run) await ask(client, BloodWar, BloodWarConst.CHALLENGE_CHOOSE_REQ, 1);
  if (!state.run) return sleepUntilTomorrow(client);
  const [bonus] = state.run.shop;
  if (bonus) await ask(client, BloodWar, BloodWarConst.CHALLENGE_SHOP_BUY_REQ, bonus);
  const type = lord.tables.number('challenge_base', state.run.stage, 'boss') ? FightKind.boss : FightKind.easy;
  await ask(client, BloodWar, BloodWarConst.CHALLENGE_FIGHT_REQ, { type, hids: lineUp(client) });
}

/** With the heroes who are still fit. After a defeat he begins anew. */
export async function expedite(client: Client): Promise<void> {
  const state = client.server.lord.of(expedition);
  const { stage, resets } = state;
  await careForHeroes(client);
  const hids = lineUp(client, ({ id }) => (state.shares.get(id) ?? 1) > 0.3);
  await ask(client, PassKillGeneral, PassGeneralConst.EXPEDITE_CHALLENGE_REQ, hids);
  if (state.stage > stage) return;
  await ask(client, PassKillGeneral, PassGeneralConst.EXPEDITE_REBEGIN_REQ);
  if (state.resets === resets) await sleepUntilTomorrow(client);
}

/** Every enemy who falls counts, and the first one is no match for him. */
export async function enterMaze(client: Client): Promise<void> {
  const state = client.server.lord.of(maze);
  await ask(client, Maze, MazeConst.MAZE_START_FIGHT_REQ, 1);
  for (let taps = 0; taps < 100 && state.isFighting; taps++) await ask(client, Maze, MazeConst.MAZE_MASTER_ATK_REQ);
}
