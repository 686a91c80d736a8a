/*
 * Plays the maze through a test player's requests and moves the clock between them, to pin down
 * what the heroes earn while nobody plays. The expected sums follow from whole stretches of five
 * minutes, and a second start right after the first must bring nothing more.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { maze } from './maze.ts';

test('heroes fight on for a lord who has left the maze, but not before his first visit', async () => {
  const player = await Player.enter(server, 'new');
  const visit = () => {
    clock.advance(7_200_000);
    const { ob, off } = player.ask('MAZE_START_FIGHT_REQ', { c: 1 }).body;
    player.ask('MAZE_LEAVE_REQ');
    return { hasFound: !!ob, off };
  };
  // toEqual takes an undefined property as absent, so the first visit must bring neither a reward
  // nor a time.
  expect(visit()).toEqual({ hasFound: false });
  expect(visit()).toEqual({ hasFound: true, off: 7_200_000 });
});

const day = 86_400_000;

/** An enemy of chapter 42 leaves 2850 points, and the lessons of the heroes make them 5814. They find one in five minutes. */
test.each([
  ['who closes the game in the maze', 3_600_000, 12, false, true],
  ['who is away for a week, and over Sunday night,', 8 * day, 2304, false, true],
  ['whose machine sleeps with the maze open', 3_600_000, 12, true, false],
  ['whose page has lost its connection when the machine wakes', 3_600_000, 12, true, true],
])('%s finds what his heroes have won where they stood', async (_who, away, enemies, isAsleep, hasLeft) => {
  const player = await Player.enter(server, 'rich');
  player.ask('MAZE_START_FIGHT_REQ', { c: 42 });
  if (isAsleep) clock.setDate(clock.date() + away);
  if (hasLeft) player.leave();
  if (!isAsleep) clock.advance(away);
  const back = hasLeft ? await Player.enter(server, 'rich') : player;
  // The first start takes the winnings and clears the time of leaving, so the second has no
  // absence left to pay for.
  const [first, second] = [1, 1].map((c) => back.ask('MAZE_START_FIGHT_REQ', { c }).body);
  expect([first?.ob?.[0]?.v, first?.off, second?.ob]).toEqual([enemies * 5814, enemies * 300_000, undefined]);
});

test('they find as much after a visit to chapter 1, and in front of a boss as much as in the chapter before', async () => {
  const player = await Player.enter(server, 'rich');
  // With 44 passed, chapter 45 is open. The start in chapter 1 at the end of each round collects
  // the hour's winnings, so the rounds don't add up.
  server.lord.of(maze).passed = 44;
  const [usual, ...others] = [44, 1, 45].map((c) => {
    player.ask('MAZE_START_FIGHT_REQ', { c });
    player.ask('MAZE_LEAVE_REQ');
    clock.advance(3_600_000);
    return player.ask('MAZE_START_FIGHT_REQ', { c: 1 }).body.ob;
  });
  expect(usual).toHaveLength(1);
  expect(others).toEqual([usual, usual]);
});
