/*
 * Lets players meet in a team with the citizens who fill it up, by requests and a clock moved by
 * hand. Both tests rest on the waiting times of teamWar.ts, and the ids of the members show who is
 * a player.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';
import { allHeroes } from '../hero/heroes.ts';

test('friends find a place in a lord’s team until it fights: made-up members make room, players don’t', async () => {
  const players = [];
  for (const name of ['rich1', 'rich2', 'rich3', 'rich4']) players.push(await Player.enter(server, name));
  const [captain, ...friends] = players;
  captain?.ask('TEAMWAR_ARRANGE_REQ', { hids: `1:${allHeroes(server.lord)[0]?.id}` });
  const { uid = 0 } = captain?.ask('TEAMWAR_CREATE_REQ', { tid: 1 }).body.vo ?? {};
  // While other players could join, a citizen comes every 10 seconds, so two have filled the team
  // by now.
  clock.advance(21_000);
  const seen = friends.map((friend) => {
    const { state, body } = friend.ask('TEAMWAR_JOIN_REQ', { tid: 1, uid });
    return state === 200 ? body.vo?.vos.map(({ aid }) => server.realm.lords.has(aid)) : state;
  });
  expect(seen).toEqual([[true, false, true], [true, true, true], Reason.tooLate]);
});

test('whom a captain sends away doesn’t come back while others can', async () => {
  const captain = await Player.enter(server, 'rich');
  captain.ask('TEAMWAR_ARRANGE_REQ', { hids: `1:${allHeroes(server.lord)[0]?.id}` });
  captain.ask('TEAMWAR_CREATE_REQ', { tid: 1 });
  const sentAway = Array.from({ length: 10 }, () => {
    // With no other player who could join, the next citizen comes after 2.5 seconds. Places found
    // empty would repeat the 0 and fail the count.
    clock.advance(3000);
    const pid = captain.ask('TEAMWAR_LOAD_REQ', {}).body.vo?.vos[1]?.aid ?? 0;
    captain.ask('TEAMWAR_KICK_REQ', { pid });
    return pid;
  });
  expect(new Set(sentAway).size).toBe(10);
});
