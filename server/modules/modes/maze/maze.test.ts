import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';

test('heroes fight on for a lord who has left the maze, but not before his first visit', async () => {
  const player = await Player.enter(server, 'new');
  const visit = () => {
    clock.advance(7_200_000);
    const { ob, off } = player.ask('MAZE_START_FIGHT_REQ', { c: 1 }).body;
    player.ask('MAZE_LEAVE_REQ');
    return { hasFound: !!ob, off };
  };
  expect(visit()).toEqual({ hasFound: false });
  expect(visit()).toEqual({ hasFound: true, off: 7_200_000 });
});
