import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';

const day = 86_400_000;

/** A lord sends stamina to his friend on the days 0 and 1. On which days does the friend look for some, and what does he get? */
test.each([
  ['each day', [0, 1, 2]],
  ['when he has missed one', [1, 2, 3]],
])('stamina from a friend waits for who looks for it %s', async (_when, days) => {
  const visit = async (account: string) => {
    const player = await Player.enter(server, account);
    return { player, id: server.lord.record.id };
  };
  const friend = await visit('ada');
  friend.player.leave();
  const found = [];
  for (let today = 0; today < 4; today++) {
    const { player, id } = await visit('bea');
    player.ask('SOCIAL_FRIEND_REQ', { tid: friend.id });
    if (today < 2) player.ask('SOCIAL_GIFT_REQ', { tid: friend.id });
    player.leave();
    const { player: back } = await visit('ada');
    if (days.includes(today)) found.push(back.ask('SOCIAL_GIFT_OBTAIN_REQ', { tid: id }).state);
    back.leave();
    clock.advance(day);
  }
  expect(found).toEqual([200, 200, Reason.alreadyDone]);
});
