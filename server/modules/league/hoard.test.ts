/*
 * Follows a treasure that a lord digs up with the help of his alliance, until it is taken. The
 * helper ask() sets the shared tsid, so it has to run before take(). The tests then change who is
 * in the alliance or in the game while the digging goes on, and check that the treasure still
 * reaches those who dug.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';
import { comradesOf } from '../chat/people.ts';
import { enter, leagueOf } from './membership.ts';

const second = 1000;
const hour = 3600 * second;

let owner: Player;
let tsid: number;

const take = (player: Player) => player.ask('TREASURE_TAKE_REQ', { tsid }).state;
/** Joins an alliance, or founds one, digs and asks for help. */
async function ask(alliance?: number): Promise<void> {
  // Without an id he founds an alliance of his own, in which he is the only member.
  if (alliance) owner.ask('LEAGUE_JOIN_APPLY_REQ', { lid: alliance });
  else owner.ask('LEAGUE_FOUND_REQ', { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' });
  tsid = owner.ask('TREASURE_LOAD_LIST_REQ').body.list?.[0].tsid ?? 0;
  owner.ask('TREASURE_DIG_REQ', { type: 0, tsid });
  expect(owner.ask('TREASURE_ASK_HELP_REQ', { tsid }).state).toBe(200);
}

beforeEach(async () => {
  owner = await Player.enter(server, 'mid1');
});

test('what two have dug up together reaches both, though they have left the alliance since', async () => {
  const helper = await Player.enter(server, 'mid2');
  await ask(1);
  helper.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  expect(helper.ask('TREASURE_HELP_REQ', { tsid, size: 10 }).body.help).toMatchObject([{ tsid }]);
  // They go to two different alliances, so neither the first one nor a common one can link them to
  // the treasure.
  for (const [player, lid] of [
    [owner, 2],
    [helper, 5],
  ] as const) {
    player.ask('LEAGUE_QUIT_REQ');
    player.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  }
  expect(helper.ask('TREASURE_SPEEDUP_REQ', { tsid }).state).toBe(200);
  // The owner's second try is refused: each share can be taken once.
  expect([take(owner), take(helper), take(owner)]).toEqual([200, 200, Reason.nothingThere]);
});

test('who asks while he is alone is helped by a member who comes in time', async () => {
  await ask();
  // An hour passes with nobody there to help, so the call has to be still open when the first
  // member joins.
  clock.advance(hour);
  const { lord } = server;
  const league = leagueOf(lord);
  if (league) enter(league, comradesOf(lord.realm)(0)[0], lord.now);
  clock.advance(120 * second);
  expect(take(owner)).toBe(200);
});

test('who asks and leaves the game has his treasure, also when another member plays before him', async () => {
  await ask(1);
  owner.leave();
  clock.advance(3 * hour);
  const other = await Player.enter(server, 'mid2');
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  // The answer doesn't matter; the request makes the other member's game look at the calls while
  // the owner is away.
  other.ask('TREASURE_LOAD_HELP_REQ', { page: 1, size: 10 });
  // The same account enters again as a new Player, while tsid still names the treasure from
  // before.
  owner = await Player.enter(server, 'mid1');
  expect(take(owner)).toBe(200);
});
