/*
 * Two players on one server: one likes the other's city, and both must then get equal cards of it.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { worldOf } from './surroundings.ts';

test('a player hears who likes his city, and others see the same card as he', async () => {
  const friend = await Player.enter(server, 'mid');
  const { lord } = server;
  // Below his maximum, so that the recovery can be seen at the end.
  lord.record.pro -= 50;
  const admirer = await Player.enter(server, 'mid2');
  const { id, pro, mlv, wig } = lord.record;
  expect(admirer.ask('WORLD_ZAN_REQ', { zid: id }).state).toBe(200);
  expect(friend.pushes('WORLD_ZAN_PUSH')).toEqual([{ zn: server.lord.record.n }]);
  const { body } = friend.ask('WORLD_DOTMSGTWO_REQ', worldOf(lord).home);
  expect(body).toMatchObject({ qq: id, zed: 1, pro, mlv, wig });
  const look = () => admirer.ask('WORLD_LOADAVA_REQ', { lookaid: id }).body;
  expect(look()).toEqual(body);
  friend.leave();
  clock.advance(3_600_000);
  // An hour after he left, looking at his card is enough to bring `pro` up to `pm`.
  expect(look().pro).toBe(lord.record.pm);
});
