import { expect, test } from 'vitest';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { maze } from '../modules/modes/maze/maze.ts';
import { duel } from '../modules/pvp/duel/duel.ts';
import { readBody } from './bodies.ts';
import type { RequestName } from './GameModule.ts';
import { Reason } from './refuse.ts';

/** What a lord can claim, and the number by which the server knows that he has. */
const claims: [RequestName, number: string, body: Record<string, number>][] = [
  ['ADDRECHARGE_GETREWARD_REQ', 'target', { target: 600 }],
  ['AVATAR_MILITARYGET_REQ', 'lv', { lv: 2 }],
  ['CONSUMERETURNACT_GETAWARD_REQ', 'consume', { consume: 200 }],
  ['DAILYCLOCK_SIGN_REQ', 'day', { day: 3 }],
  ['DAYPAY_REQ', 'id', { id: 1 }],
  ['DRAGON_TAKESTAR_REQ', 'star', { cid: 109, star: 9 }],
  ['GATHER_STAGE_REQ', 'num', { type: 4, num: 200_000 }],
  ['GOLDCOIN_REQ', 'day', { day: 3 }],
  ['GROWTH_FUND_GET_SEVER_AWARD_REQ', 'taskId', { taskId: 2 }],
  ['HERO_GET_LIFEAWARD_REQ', 'star', { hid: 20_001, star: 3 }],
  ['KINGBATTLE_TAKE_SEGMENT_AWARD_REQ', 'segment', { segment: 2 }],
  ['MAZE_STAGE_REWARD_REQ', 'id', { id: 1 }],
  ['MILITARY_STAGE_REQ', 'num', { num: 500 }],
  ['MONTH_CARD_GET_AWARD_REQ', 'targeId', { targeId: 2 }],
  ['PLACARD_DAY_GIFT_REQ', 'd', { d: 1 }],
  ['RECHARGERETURNACT_GETAWARD_REQ', 'targe', { targe: 2 }],
  ['RECHARGESIGN_REWARD_REQ', 'day', { day: 2 }],
  ['SCORERANK_TARGETAWARD_REQ', 'target', { target: 2800 }],
  ['SEVENDAY_BOSS_GET_AWARD_REQ', 'taskId', { taskId: 4110 }],
  ['TRAINHERO_GETREWARD_REQ', 'taskId', { taskId: 3001 }],
  ['WARORDER_REQ', 'lv', { lv: 10, type: 1 }],
];

test('a reward comes once, however its number is written', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  player.ask('ACTIVITY_LOADOPERATE_REQ', {});
  Object.assign(lord.record, { mlv: 9, mlgs: [] });
  Object.assign(lord.of(duel), { hs: 9, aw: [] });
  Object.assign(lord.of(maze), { passed: 1000, stagesTaken: new Set() });
  const states = claims.map(([name, key, body]) =>
    [body[key], String(body[key]), [body[key]]].map(
      (written) => player.ask(name, { ...body, [key]: written } as never).state,
    ),
  );
  const { alreadyClaimed } = Reason;
  expect(states).toEqual(claims.map(() => [200, alreadyClaimed, alreadyClaimed]));
});

test('every request has its numbers read alike', () => {
  for (const name of Object.keys(ProtoType).filter((each) => each.endsWith('_REQ')))
    for (const written of ['3', [3], 3.0]) expect([name, readBody(name, { any: written })]).toEqual([name, { any: 3 }]);
  expect(readBody('HERO_SAVE_BATTLE_ARRAY_REQ', { name: '3', any: null })).toEqual({ name: '3', any: null });
  expect(() => readBody('SHOP_BUY_REQ', { pid: 'a', num: 1 })).toThrow(String(Reason.unknown));
});
