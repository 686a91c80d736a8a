import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { everybody } from '#modules/chat/social/SocialConst.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';
import { citizensOf } from './people.ts';
import { social } from './social.ts';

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

test('some friends send stamina every day, also to who sends none', async () => {
  const taken = [];
  for (let today = 0; today < 3; today++) {
    const player = await Player.enter(server, 'mid');
    taken.push(player.ask('SOCIAL_GIFT_OBTAIN_REQ', { tid: everybody }).body.ho?.length);
    player.leave();
    clock.advance(day);
  }
  expect(taken).toEqual([3, 3, 3]);
});

test('a lord whose list of friends is full takes no more, and says so', async () => {
  await Player.enter(server, 'ada');
  const { lord } = server;
  for (let id = 1; id <= lord.tables.setting('social_init', 'friendNum'); id++) lord.of(social).friends.add(id);
  const player = await Player.enter(server, 'bea');
  expect(player.ask('SOCIAL_FRIEND_REQ', { tid: lord.record.id }).state).toBe(Reason.theirFriendsFull);
});

test.each([
  ['answers', false, 2],
  ['is silent once he is blocked', true, 1],
])('a citizen to whom a lord has written %s', async (_what, isBlocked, messages) => {
  const player = await Player.enter(server, 'mid');
  const tid = citizensOf(server.lord.realm)[30].id;
  player.ask('CHAT_MSG_REQ', { channelId: ChatChannel.PRIVATE, content: 'Well met', tid });
  if (isBlocked) player.ask('SOCIAL_BLOCK_REQ', { tid });
  clock.advance(5000);
  expect(player.ask('CHAT_PRIVATE_MSG_REQ', { tid }).body.msgs).toHaveLength(messages);
});
