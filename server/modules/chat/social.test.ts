/*
 * Checks friends, stamina gifts, made-up talk, names, proposals and blocks by sending the requests
 * a player would send and reading the answers. Time moves where a test advances the clock, so days
 * and delays pass at once. Several tests also look into or fill the state of `server.lord`, which
 * is the lord who entered last.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import { everybody } from '#modules/chat/social/SocialConst.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';
import { leaguesOf } from '../league/leagues.ts';
import { isNeighbourCity } from '../world/land/Place.ts';
import { worldOf } from '../world/surroundings.ts';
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
    // Taken at once, since `server.lord` is another one after the next visit.
    return { player, id: server.lord.record.id };
  };
  const friend = await visit('ada');
  friend.player.leave();
  const found = [];
  for (let today = 0; today < 4; today++) {
    const { player, id } = await visit('bea');
    // From the second day on they are friends already and this is refused, which does no harm
    // here.
    player.ask('SOCIAL_FRIEND_REQ', { tid: friend.id });
    if (today < 2) player.ask('SOCIAL_GIFT_REQ', { tid: friend.id });
    player.leave();
    const { player: back } = await visit('ada');
    // In the second case nothing is taken on day 0, so two gifts wait on day 1. Each look takes
    // one: days 1 and 2 succeed, and day 3 finds none.
    if (days.includes(today)) found.push(back.ask('SOCIAL_GIFT_OBTAIN_REQ', { tid: id }).state);
    back.leave();
    clock.advance(day);
  }
  expect(found).toEqual([200, 200, Reason.alreadyDone]);
});

test('a made-up friend returns stamina also to who has left at once', async () => {
  const player = await Player.enter(server, 'mid');
  const { friends, givers } = server.lord.of(social);
  // A friend who has sent something already would let the last step succeed without any favour
  // returned.
  const [tid] = [...friends].filter((id) => !givers.has(id));
  player.ask('SOCIAL_GIFT_REQ', { tid });
  player.leave();
  // The gift comes back after 3 seconds, when the lord has long left.
  clock.advance(10_000);
  expect((await Player.enter(server, 'mid')).ask('SOCIAL_GIFT_OBTAIN_REQ', { tid }).state).toBe(200);
});

test('some friends send stamina every day, also to who sends none', async () => {
  const taken = [];
  for (let today = 0; today < 3; today++) {
    const player = await Player.enter(server, 'mid');
    taken.push(player.ask('SOCIAL_GIFT_OBTAIN_REQ', { tid: everybody }).body.ho?.length);
    player.leave();
    clock.advance(day);
  }
  // Of the six friends he starts with, those with odd ids send daily, which makes three. He sends
  // nothing himself, so no returned favour can add to them.
  expect(taken).toEqual([3, 3, 3]);
});

test('nobody hears a made-up lord say what another one has said within the hour', async () => {
  const player = await Player.enter(server, 'mid');
  const before = player.ask('CHAT_LOAD_REQ').body.msgs ?? [];
  clock.advance(3_600_000);
  const heard = [...before, ...player.pushes('CHAT_MSG_PUSH').flatMap(({ msgs = [] }) => msgs)];
  // Private answers come from a short list and may repeat, and notices have no speaker, so neither
  // counts.
  const lines = heard.flatMap(({ c, t, msg }) => (c !== ChatChannel.PRIVATE && t === ChatMsgType.PLAYER ? [msg] : []));
  // With 45 seconds between lines an hour has room for 80. The bound keeps the next check from
  // passing because hardly anybody spoke.
  expect(lines.length).toBeGreaterThan(60);
  expect(new Set(lines).size).toBe(lines.length);
});

test('members of alliances and the lords round his city are found by their names, which nobody else can take', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  const { land, home } = worldOf(lord);
  // Places without a neighbour add nothing to the list.
  const neighbours = land.around(home, 12).flatMap((place) => (isNeighbourCity(place) ? (place.neighbour ?? []) : []));
  const members = [1, 30].flatMap((id) => [...(leaguesOf(lord.realm).get(id)?.members.values() ?? [])]);
  // He has joined alliance 1 and may be among its members, but his own name proves nothing about
  // strangers.
  const strangers = [...members.map(({ person }) => person()), ...neighbours].filter(({ id }) => id !== lord.record.id);
  // Somebody can be both a member and a neighbour; his name is asked for once.
  const names = [...new Set(strangers.map(({ name }) => name))];
  const known = names.map((name) => player.ask('CHAT_REPORT_AVATAR_CHECK_REQ', { n: name }).body.n);
  // The number is compared too, as an empty list of names would otherwise pass.
  expect([names.length > 50, known]).toEqual([true, names]);
  const { state } = player.ask('AVATAR_RENAME_REQ', { name: names[names.length - 1] });
  expect(state).toBe(Reason.nameTaken);
});

test('a lord befriends by name whom he can invite to his alliance, and whom he meets in the arena; their names are free', async () => {
  const player = await Player.enter(server, 'rich');
  player.ask('LEAGUE_FOUND_REQ', { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' });
  const { is = [] } = player.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body;
  const { shows = [] } = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body;
  const strangers = [
    ...is.map(({ aid, nm = '' }) => [aid, nm] as const),
    ...shows.flatMap(({ isnpc, id, name }) => (isnpc ? [] : [[id, name ?? ''] as const])),
  ];
  // This is the set that the server itself uses, so clearing it below really empties his list of
  // friends.
  const { friends } = server.lord.of(social);
  const found = strangers.map(([, tid]) => {
    // Emptied each time, so that the list never fills up and holds just the one whom this name has
    // found.
    friends.clear();
    player.ask('SOCIAL_FRIEND_NAME_REQ', { tid });
    return [...friends];
  });
  expect([found.length > 10, found]).toEqual([true, strangers.map(([id]) => [id])]);
  // Another lord can take such a name, unlike those of the test before: being found by a name does
  // not reserve it.
  const other = await Player.enter(server, 'mid');
  expect(other.ask('AVATAR_RENAMEMISSION_REQ', { name: strangers[0][1] }).state).toBe(200);
});

test('others are proposed each time, players first, and nobody whom the lord has blocked', async () => {
  for (let at = 2; at < 8; at++) await Player.enter(server, `mid${at}`);
  // The last of the six who have entered. Without him five players remain, just enough for a first
  // page of players alone.
  const blocked = server.lord.record.id;
  const player = await Player.enter(server, 'mid');
  player.ask('SOCIAL_BLOCK_REQ', { tid: blocked });
  const pages = Array.from({ length: 20 }, () => player.ask('SOCIAL_FRIEND_REC_REQ').body.a?.map(({ id }) => id) ?? []);
  expect(pages[0].every((id) => server.realm.lords.has(id))).toBe(true);
  for (const [at, page] of pages.entries()) {
    expect([page.length, page.includes(blocked)]).toEqual([5, false]);
    // The first page has none before it, so nothing can repeat there. Later pages are compared
    // with their direct forerunner only: after all have been proposed, they come round again.
    expect(page.filter((id) => pages[at - 1]?.includes(id))).toEqual([]);
  }
  // The blocked lord drops out of the list, which leaves nobody to befriend.
  expect(player.ask('SOCIAL_FRIEND_ALL_REQ', { tids: `${blocked},` }).state).not.toBe(200);
});

test('a lord whose list of friends is full takes no more, and says so', async () => {
  await Player.enter(server, 'ada');
  const { lord } = server;
  // The ids need not belong to anybody, since only the size of the set decides whether there is
  // room.
  for (let id = 1; id <= lord.tables.setting('social_init', 'friendNum'); id++) lord.of(social).friends.add(id);
  const player = await Player.enter(server, 'bea');
  expect(player.ask('SOCIAL_FRIEND_REQ', { tid: lord.record.id }).state).toBe(Reason.theirFriendsFull);
});

test.each([
  ['answers', false, 2],
  ['is silent once he is blocked', true, 1],
])('a citizen to whom a lord has written %s', async (_what, isBlocked, messages) => {
  const player = await Player.enter(server, 'mid');
  // Who belongs to no alliance is never away.
  const tid = citizensOf(server.lord.realm).find(({ alliance }) => !alliance)?.id ?? 0;
  player.ask('CHAT_MSG_REQ', { channelId: ChatChannel.PRIVATE, content: 'Well met', tid });
  if (isBlocked) player.ask('SOCIAL_BLOCK_REQ', { tid });
  // Long enough for the answer to come. The block is set after the message but before this, so it
  // must still stop an answer that is under way.
  clock.advance(5000);
  // Two are his own message and the answer; one is his own alone.
  expect(player.ask('CHAT_PRIVATE_MSG_REQ', { tid }).body.msgs).toHaveLength(messages);
});
