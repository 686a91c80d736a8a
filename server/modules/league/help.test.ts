/*
 * Follows a call for help with a building from the request to the time saved. Made-up members
 * answer one after the other as the clock advances, while players learn of a call by request or
 * push. The tests cover a lord who is alone at first, help that finishes the work, and a caller
 * who changes his alliance.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { build } from '../build/build.ts';
import { comradesOf } from '../chat/people.ts';
import { enter, leagueOf } from './membership.ts';

const second = 1000;
const farm = 1001;

/** A lord who builds something that takes an hour. */
async function builder(account: string) {
  const player = await Player.enter(server, account);
  player.ask('BUILD_UPGRADEBEGIN_REQ', { loc: farm, t: 1 });
  const [work] = server.lord.of(build).works;
  // Exactly an hour is left, so that the saving per helper is a round figure: 2% of 3600 seconds
  // is 72.
  work.until = server.lord.now + 3600;
  return { player, work, ask: () => player.ask('BUILD_REQUEST_HELP_REQ', { queueId: work.builder }) };
}

test('who asks while he is alone is helped by all who join later, by each of them once', async () => {
  const { player, work, ask } = await builder('mid1');
  player.ask('LEAGUE_FOUND_REQ', { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' });
  ask();
  const { lord } = server;
  const end = work.until;
  const league = leagueOf(lord);
  // Nobody else comes by himself.
  Object.assign(league ?? {}, { mode: 1 });
  const saved = [0, 1, 2].map((at) => {
    if (league) enter(league, comradesOf(lord.realm)(0)[at], lord.now);
    // Long enough for the call to be taken up again after someone joins, and for the 6 seconds
    // until he helps.
    clock.advance(70 * second);
    return end - work.until;
  });
  // The step is worked out once, when he asks, so each helper saves 72 seconds though less time is
  // left by then. Nobody helps twice, so each round adds just one step.
  expect(saved).toEqual([72, 144, 216]);
});

test('a page hears at once of a building that help has finished', async () => {
  const { player, work, ask } = await builder('mid1');
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  // A helper saves at least 60 seconds, but no more than what is left, so the first one ends this
  // work.
  work.until = server.lord.now + 40;
  ask();
  clock.advance(10 * second);
  expect(player.pushes('BUILD_CHANGE_PUSH')).toMatchObject([{ bv: { loc: farm, lv: work.building.lv }, bqs: [] }]);
});

test('the call of a member leaves with him, and his next alliance can help him', async () => {
  const { player, ask } = await builder('mid1');
  const other = await Player.enter(server, 'mid2');
  for (const each of [player, other]) each.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  ask();
  const callers = (helps: readonly { n?: string }[] = []) => helps.map(({ n }) => n);
  const name = player.ask('AVATAR_LOAD_REQ').body.n;
  // A member's own call is left out of his list, so it takes a second player to see it.
  expect(callers(other.ask('LEAGUE_LOAD_HELP_INFO_REQ').body.helps)).toContain(name);
  player.ask('LEAGUE_QUIT_REQ');
  expect(callers(other.pushes('LEAGUE_HELP_INFO_PUSH').at(-1)?.helps)).not.toContain(name);
  // Without this reset his page would still show the work as one for which he has asked.
  expect(player.pushes('BUILD_ONECHANGE_PUSH')).toMatchObject([{ bqVo: { rh: 0 } }]);
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 2 });
  expect(ask().state).toBe(200);
});
