/*
 * Checks how made-up members gather round a lord's city. Asking for the list of sites is also what
 * sends them out, so several tests make that request and ignore its answer. The clock then carries
 * marches to their end and members past their hour, and the places on the map are compared with
 * the reply.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { leader } from '#tests/support/leader.ts';
import { bonus } from '../avatar/buff.ts';
import { wholeSite } from '../world/armies/company.ts';
import type { Place } from '../world/land/Place.ts';
import { worldOf } from '../world/surroundings.ts';
import { leagueOf } from './membership.ts';

test('who joins members at a site gathers as much faster as the list says, and the map shows whom it counts', async () => {
  const { player, lord, send } = await leader();
  const { land, alliance } = worldOf(lord);
  const listed = () => player.ask('LEAGUE_MINE_REQ').body.vo ?? [];
  const before = listed();
  // Each listed point is one place of its site; wholeSite gives the others, so that members can be
  // counted on the map without trusting the reply.
  const places = before.map(({ point }) => wholeSite(lord, land.at(point ?? { x: 0, y: 0 }) as Place));
  const members = places.map((site) => site.filter(({ dot }) => dot.lid === alliance?.id).length);
  expect(before.map(({ people, buff }) => [people, buff])).toEqual(members.map((count) => [count, 0.05 * count]));
  // The nearest site gets the largest crew, which is three.
  expect(members[0]).toBe(3);

  // Members leave one place free at each site, so there is one for the lord to march to.
  const place = places[0].find(({ dot }) => !dot.oid) as Place;
  expect(send(WorldTaskType.mine, place)).toBe(200);
  const [{ seconds }] = worldOf(lord).armies.values();
  // One second more than the march takes, so that the army has surely arrived.
  clock.advance(1000 * (seconds + 1));
  const [resource, crop] = (['type', 'crop'] as const).map((key) =>
    lord.tables.number('world_mine', place.dot.tid ?? 0, key),
  );
  const boosts = bonus(lord, Effects.gatherSpeed, resource);
  // Three members bring 3 × 0.05 = 0.15, hence 1.15. The lord's own boosts are added to that
  // share, not multiplied with it, and the result is rounded down.
  expect(player.pushes('SWICHSTATE_PUSH').at(-1)?.mc).toBe(Math.floor(crop * (1.15 + boosts)));
  expect(listed()[0]).toMatchObject({ people: 4, hasSelf: 1 });
});

test('those who gather go after an hour, others come, and nobody does where there is no other member', async () => {
  const { player, lord } = await leader();
  const list = () => player.ask('LEAGUE_MINE_REQ').body.vo;
  // Taken before he quits, so that members of the old alliance are still recognised on the map
  // after he has left it.
  const known = new Set(leagueOf(lord)?.members.keys());
  const gathering = () => [...worldOf(lord).land.places].flatMap(({ dot: { oid = 0 } }) => (known.has(oid) ? oid : []));
  list();
  const first = gathering();
  // A shift is 3600 seconds; this is one second longer.
  clock.advance(3_601_000);
  list();
  // Crews of 3, 2 and 1 make six. Those who have just left come last in the order of the idle, so
  // the second six are all new and the set holds twelve. With a smaller alliance the limit of a
  // third would leave fewer than six.
  expect([first.length, gathering().length, new Set([...first, ...gathering()]).size]).toEqual([6, 6, 12]);
  player.ask('LEAGUE_QUIT_REQ');
  player.ask('LEAGUE_FOUND_REQ', { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' });
  // The new alliance has no made-up members, so nobody is sent and a site without people is left
  // out of the list.
  expect(list()).toEqual([]);
  clock.advance(3_601_000);
  expect(gathering()).toEqual([]);
});

test('no member takes the place to which the lord marches', async () => {
  const { player, lord, send } = await leader();
  const { land, home, armies } = worldOf(lord);
  const isFree = ({ dot }: Place) => dot.t === ViewDotType.mine && !dot.oid;
  const nearest = land.nearest(home, isFree) as Place;
  // The second free place, because the first stays empty in any case. Without the check for
  // targets of marching armies, a member would take this one.
  const target = wholeSite(lord, nearest).filter(isFree)[1];
  expect(send(WorldTaskType.mine, target)).toBe(200);
  player.ask('LEAGUE_MINE_REQ');
  const [{ seconds }] = armies.values();
  clock.advance(1000 * (seconds + 1));
  expect(target.dot.oid).toBe(lord.record.id);
});

test('who is expelled is no ally any more where he gathers, and the report of a fight names his city’s prosperity', async () => {
  const { player, lord, send, report } = await leader();
  player.ask('LEAGUE_MINE_REQ');
  const known = new Set(leagueOf(lord)?.members.keys());
  const place = [...worldOf(lord).land.places].find(({ dot }) => known.has(dot.oid ?? 0)) as Place;
  // He stays where he gathers, but his place must no longer carry the alliance, and an attack on
  // it must be accepted.
  player.ask('LEAGUE_MEMBER_BANISH_REQ', { aid: place.dot.oid ?? 0 });
  expect(player.ask('WORLD_LOADDOT_REQ', { x: place.dot.x, y: place.dot.y }).body.dot?.ln).toBeUndefined();
  expect(send(WorldTaskType.mine, place)).toBe(200);
  const [{ seconds }] = worldOf(lord).armies.values();
  clock.advance(1000 * (seconds + 1));
  const { pro, pl = 0 } = player.ask('WORLD_LOADAVA_REQ', { lookaid: place.dot.oid ?? 0 }).body;
  const { p, pm } = report().f?.[0].defe ?? {};
  // The check for more than 0 keeps two zeros from passing as a match.
  expect([pl > 0, p, pm]).toEqual([true, pro, pl]);
});
