import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { leader } from '#tests/support/leader.ts';
import { worldOf } from '../surroundings.ts';

test('the report of an army that comes home from the alliance’s mine names it', async () => {
  const { lord, building, send, report } = await leader();
  const mine = building(ViewDotType.leagueMine);
  expect(send(WorldTaskType.leagueMineCollect, mine)).toBe(200);
  clock.advance(900_000);
  for (const army of worldOf(lord).armies.values()) army.goHome();
  const name = lord.tables.text('league_mine', mine.dot.tid ?? 0, 'name');
  expect([report().tn, report().fill?.[0]]).toEqual([name, name]);
});

test('an alliance that takes a new name has it on the map at once, with its members and buildings', async () => {
  const { player, lord } = await leader();
  const { home, land, alliance } = worldOf(lord);
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  player.ask('WORLD_ARROUNDDOT_REQ', home);
  expect(player.ask('LEAGUE_RENAME_REQ', { nm: 'Steel Cats' }).state).toBe(200);
  const told = player.pushes('VIEWDOT_PUSH').map(({ v }) => v);
  expect(new Set(told.map(({ ln }) => ln))).toEqual(new Set(['Steel Cats']));
  const near = land.around(home, 5).filter(({ dot }) => dot.lid === alliance?.id);
  for (const { dot } of near) expect(told).toContainEqual(expect.objectContaining({ x: dot.x, y: dot.y }));
  expect(told).toContainEqual(expect.objectContaining({ qq: lord.record.id }));
});
