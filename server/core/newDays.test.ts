import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import { Expedition } from '#modules/activity/armyExplore/ArmyExploreActConst.ts';
import { groupFrom, posOf } from '#modules/activity/eliminateGame/board.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import type { Player } from '#tests/support/Player.ts';
import { seeNewDay } from '#tests/support/seeNewDay.ts';
import { eliminateGame } from '../modules/activity/eliminateGame.ts';
import { deliver } from '../modules/avatar/recharge.ts';
import { citizensOf } from '../modules/chat/people.ts';
import { tavern } from '../modules/hero/tavern.ts';
import type { RequestName } from './GameModule.ts';
import { Reason } from './refuse.ts';

const { alreadyClaimed, alreadyDone, noTriesLeft, notReached, skillRests, soldOut } = Reason;
const [minute, hour] = [60_000, 3_600_000];
const [callToArms, dailyPack, eliteStage, study] = [1041, 57, 20101, 401];
const member = { yuv: JSON.stringify({ lv: 3, yv: 1, yyv: 1 }) };

let player: Player;

/** What it costs, or why it is refused. */
function ask<Name extends RequestName>(name: Name, body?: MessageBody<Name>): number {
  const prices = vi.spyOn(server.lord, 'checkPrice');
  const { state } = player.ask(name, body);
  const paid = prices.mock.results.flatMap(({ type, value }) => (type === 'return' ? value : []));
  prices.mockRestore();
  return state === 200 ? paid.reduce((sum, [, amount]) => sum + amount, 0) : state;
}

function buyDailyPack(): number {
  const state = ask('AVATAR_GET_RECHGOLD_REQ', { pid: dailyPack });
  deliver(server.lord, dailyPack);
  return state;
}

function playTiles(): number {
  const { board } = server.lord.of(eliminateGame);
  return ask('ELIMINATE_REQ', { pos: posOf(board.slice(0, 1).flatMap((piece) => groupFrom(piece, board))) });
}

/** How the reward for a share stands before he shares the game and takes it. */
function shareGame(): number {
  const claim = () => ask('SHARE_GETEVERYDAYREWARD_REQ', { tar: 1 });
  const before = claim();
  ask('SHARE_FIRSTSHARE_REQ');
  claim();
  return before;
}

/** Without the rest between free draws. */
function drawHero(): number {
  server.lord.of(tavern).normalAt = 0;
  return ask('STORE_LOTTER_REQ', { type: 1 });
}

function dig(): string {
  const [found] = player.ask('TREASURE_LOAD_LIST_REQ').body.list ?? [];
  const price = ask('TREASURE_DIG_REQ', { type: 1, tsid: found?.tsid ?? 0 });
  return `${price} coins, ${player.ask('TREASURE_LOAD_LIST_REQ').body.d} left`;
}

/** How often he can still help others to dig. */
function helpToDig(): number | undefined {
  const { askhelp: [call] = [] } = player.ask('TREASURE_LOAD_HELP_REQ').body;
  return player.ask('TREASURE_HELP_REQ', { tsid: call?.tsid ?? 0, size: 1 }).body.h;
}

/** How many battles of the day's altar are won after the next one. */
function fightAtAltar(): number | undefined {
  const { open = [], cds: [today] = [] } = player.ask('ALTAR_LOAD_REQ').body;
  const oid = open.findLast((battle) => Math.floor(battle / 100) === today?.k) ?? 0;
  return player.ask('ALTAR_FIGHT_REQ', { oid, hids: '1:20005;2:20007;3:20006' }).body.pass?.length;
}

function buyDrill(): string {
  const price = ask('DRILL_PURCHASE_REQ', { ts: 1 });
  return `${price} coins, ${player.ask('DRILL_LOAD_REQ').body.rts} left`;
}

function buyArenaFight(): string {
  const price = ask('ARENA_BUY_CHALLENGE_REQ', { ten: 1 });
  return `${price} coins, ${player.ask('ARENA_LOAD_REQ').body.c} left`;
}

/** The amounts that a duel brings. */
function fightDuel(): string {
  ask('KINGBATTLE_MATE_REQ');
  clock.advance(5 * minute);
  const [{ ob = [] } = {}] = player.pushes('KINGBATTLE_FIGHT_REPORT_PUSH');
  return ob.map(({ v }) => v).join();
}

/** By module: the answer on a new day, the answer once it is used up, and what uses it up. */
const uses: Readonly<Record<string, readonly [fresh: unknown, usedUp: unknown, use: () => unknown]>> = {
  archeryAct: [0, alreadyClaimed, () => ask('SHOOT_SIGN_REQ')],
  armyExploreAct: [0, noTriesLeft, () => ask('EXPLOREACT_LOTTER_REQ', { type: Expedition.free })],
  centralPlains: [0, 20, () => ask('PLAINS_REFRESH_STORE_REQ')],
  dailyDiscountAct: [0, soldOut, buyDailyPack],
  eliminateGame: [0, 20, playTiles],
  memberGift: [0, alreadyClaimed, () => ask('YELLOW_USER_REQ', member) || ask('YELLOW_REWARD_REQ', { type: 2 })],
  memberDailyGift: [0, alreadyClaimed, () => ask('YELLOWDAYLV_REWARD_REQ')],
  morraAct: [0, alreadyClaimed, () => ask('MORRA_DAILY_REQ')],
  shareAct: [notReached, alreadyClaimed, shareGame],
  superSlot: [0, 40, () => ask('SUPERSLOT_REQ', { type: 1 })],
  timeLimitRec: [0, 150, () => ask('LIMIT_STORE_REQ', { type: 1 })],
  timeLimitRec3: [0, 200, () => ask('NEWDRAW_REQ', { isTen: false })],
  travelCountry: [0, 6, () => ask('TRAVEL_REQ')],
  turnTable: [0, 50, () => ask('TURN_TABLE_LOTTERY_REQ', { times: 1 })],

  'refills, orders': [20, 40, () => ask('AVATAR_SHAS_BUY_REQ', { times: 1 })],
  talents: [0, skillRests, () => ask('AVATAR_TALENT_USE_REQ', { tid: callToArms })],
  'tavern, normal': [0, 1, drawHero],
  'tavern, grand': [0, 1, () => ask('STORE_LOTTER_REQ', { type: 3 })],
  'featherHall, plain': [0, 10, () => ask('FEATHER_BUY_REQ', { type: true, num: 1 })],
  // Two, because a single one would be the free one that he has left.
  'featherHall, grand': [180, 270, () => ask('FEATHER_BUY_REQ', { type: false, num: 2 })],
  cards: [0, alreadyDone, () => ask('WORLD_ZAN_REQ', { zid: citizensOf(server.realm)[0]?.id ?? 0 })],

  depot: [300_000, noTriesLeft, () => ask('WORLD_LEAGUE_DEPOT_REQ', { param: `${Resources.grain}:300000`, type: 16 })],
  invasion: [0, alreadyDone, () => ask('INVADE_OPEN_REQ')],
  membership: [0, noTriesLeft, () => ask('LEAGUE_EMAIL_SEND_REQ', { title: 'Tonight', content: 'We march.' })],
  science: [10, 20, () => ask('LEAGUE_SCIENCE_DONATE_REQ', { sid: study, type: 1 })],
  'treasure, free refresh': [0, noTriesLeft, () => ask('TREASURE_REFRESH_REQ', { type: 0 })],
  'treasure, paid refresh': [10, 20, () => ask('TREASURE_REFRESH_REQ', { type: 1 })],
  'treasure, digs': ['20 coins, 10 left', '40 coins, 9 left', dig],
  'treasure, help': [9, 8, helpToDig],

  altars: [1, 2, fightAtAltar],
  campaign: [20, 40, () => ask('DRAGON_BUYFIG_REQ', { oid: eliteStage, buy: 1 })],
  drill: ['25 coins, 6 left', '50 coins, 7 left', buyDrill],
  'expedition, resets': [0, noTriesLeft, () => ask('EXPEDITE_REBEGIN_REQ')],
  'expedition, wares': [0, 30, () => ask('EXPEDITE_REFRESH_REQ')],
  teamWar: [50, 100, () => ask('TEAMWAR_BUY_REQ', { count: 1 })],
  'arena, fights': ['20 coins, 6 left', '30 coins, 7 left', buyArenaFight],
  'arena, opponents': [0, 10, () => ask('ARENA_RESET_SHOWINFO_REQ')],
  'arena, wares': [0, 20, () => ask('ARENA_REFRESH_SHOP_REQ')],
  'duel, rewards': ['20,10', '', fightDuel],
  'duel, wares': [0, 30, () => ask('KINGBATTLE_SHOP_REFRESH_REQ')],
};

/** The first answer, and the next one that differs. */
function useUp(use: () => unknown): [first: unknown, last: unknown] {
  const first = use();
  let last = first;
  for (let times = 1; times < 20 && last === first; times += 1) last = use();
  return [first, last];
}

test('what a day has used up is there again after midnight', async () => {
  // So late that until midnight nothing comes back with time.
  clock.advance(19 * hour);
  ({ player } = await leader());
  const today = Object.entries(uses).map(([module, [, , use]]) => [module, useUp(use)] as const);
  player = await seeNewDay(server, player);
  // Who plays hears that his alliance can call another trial.
  expect(player.pushes('INVADE_PUSH').map(({ ss }) => ss)).toEqual([0]);
  const seen = today.map(([module, answers]) => [module, [...answers, uses[module]?.[2]()]]);
  const due = Object.entries(uses).map(([module, [fresh, usedUp]]) => [module, [fresh, usedUp, fresh]]);
  expect(Object.fromEntries(seen)).toEqual(Object.fromEntries(due));
});
