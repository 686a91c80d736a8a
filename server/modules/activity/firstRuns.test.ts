/*
 * Checks when events open for a lord who gains levels. The tests write the level straight into the
 * lord's record and call settle on the realm, then ask as the client would, so they cover both the
 * refusal below a level and the length of a first run.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';

const day = 86_400;

test.each([
  ['WISH_GIFT_REQ', 5, { id: `0:${Items.grandRecruitToken}`, cont: 'Rain' }],
  ['MORRA_GAME_REQ', 7, { g: 0 }],
  ['SHOOT_REQ', 7, { type: 1 }],
  ['CHESTACT_MERRO_REQ', 7, { cost: 1 }],
] as const)('%s: a new lord can play at once when he reaches level %d', async (request, level, body) => {
  const player = await Player.enter(server, 'new');
  const play = (lv: number) => {
    server.lord.record.lv = lv;
    server.realm.settle(server.lord);
    return player.ask(request, body).state;
  };
  // The array is evaluated from left to right, so the refusal is checked before the level rises.
  // The other way round, the event would already have been opened.
  expect([play(level - 1), play(level)]).toEqual([Reason.notOpen, 200]);
});

test('who jumps many levels and stays away for weeks finds the whole first run of all that they bring', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  player.leave();
  lord.record.lv = 20;
  server.realm.settle(lord);
  // The clock moves only after the player has left, and 23 days are more than three runs of seven.
  // Still, all seven days must remain when he returns.
  clock.advance(23 * day * 1000);
  const back = await Player.enter(server, 'new');
  const { list = [] } = back.ask('ACTIVITY_LOADOPERATE_REQ', {}).body;
  const { MOONCAKEACT, SNOWMAN, DONGZHUO, NANMAN_ACT, CAMP_BATTLE, NATIONAL_DAY_ACT, ZHANGJIAO_TRAIN } = ActivityIds;
  const awaited = [MOONCAKEACT, SNOWMAN, DONGZHUO, NANMAN_ACT, CAMP_BATTLE, NATIONAL_DAY_ACT, ZHANGJIAO_TRAIN];
  const found = awaited.map((event) => list.find(({ id }) => id === event));
  expect(found).toEqual(awaited.map(() => expect.objectContaining({ actState: ActState.running, rs: 7 * day })));
});
