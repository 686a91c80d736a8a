import { beforeEach, expect, test } from 'vitest';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { kindsAt } from '#modules/fight/embattle/data/lineUps.ts';
import type { ArmyLook } from '#modules/world/world/messages.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { findPerson, personOf } from '../chat/people.ts';
import { changed, heroOf } from '../hero/heroes.ts';
import type { League } from '../league/League.ts';
import { leaguesOf } from '../league/leagues.ts';
import { enter } from '../league/membership.ts';
import { visits } from '../world/visitors.ts';
import { defendersOf, wall } from './wall.ts';

let player: Player;
beforeEach(async () => {
  player = await Player.enter(server, 'mid');
});

const own = () => defendersOf(server.lord).find(({ id }) => id === server.lord.record.id)?.units ?? [];
const standing = () => own().map(({ pos, hid }) => `${pos}:${hid}`);
const ledBy = (hero: number) => own().find(({ hid }) => hid === hero)?.trp;

test('the places of heroes who are away are filled until they are back, also if the lord saves the wall meanwhile', () => {
  const { lord } = server;
  const usual = standing();
  const fits = own().map(({ pos, hid }) =>
    kindsAt(pos).some((kind) => kind === lord.tables.number('hero_info', hid, 'kind')),
  );
  expect(fits).toEqual(Array(6).fill(true));
  player.ask('BUILD_SET_DEFENDER_REQ', { hids: usual.join(';') });

  const away = own()
    .slice(1, 4)
    .map(({ hid }) => heroOf(lord, hid));
  for (const hero of away) hero.w = 1;
  player.ask('BUILD_LOAD_CASTLE_REQ');
  const meanwhile = standing();
  expect([meanwhile.length > 3, meanwhile.filter((post) => usual.includes(post)).length]).toEqual([true, 3]);
  player.ask('BUILD_SET_DEFENDER_REQ', { hids: meanwhile.join(';') });
  expect(standing()).toEqual(meanwhile);

  for (const hero of away) hero.w = 0;
  expect(standing()).toEqual(usual);
});

test('who has never changed his wall and saves it while his best are away finds them there again, and is told so', () => {
  const { lord } = server;
  const usual = own().map(({ hid }) => hid);
  const away = usual.map((hid) => heroOf(lord, hid));
  for (const hero of away) hero.w = 1;
  player.ask('BUILD_LOAD_CASTLE_REQ');
  const meanwhile = standing();
  player.ask('BUILD_SET_DEFENDER_REQ', { hids: meanwhile.join(';') });
  expect([meanwhile.length > 0, standing()]).toEqual([true, meanwhile]);

  for (const hero of away) hero.w = 0;
  player.ask('BUILD_STORAGE_REQ');
  const told = player
    .pushes('BUILD_CASTLEWALL_UPDATE_PUSH')
    .at(-1)
    ?.or?.[0]?.v.tm?.map(({ v }) => v.hid);
  expect(told?.toSorted()).toEqual(usual.toSorted());
});

test('the war camp and the map show the soldiers who march on the city, and those who defend it', () => {
  const { lord } = server;
  enter(leaguesOf(lord.realm).get(30) as League, personOf(lord), lord.now);
  Object.assign(lord.record, { inf: 5, cav: 0, arc: 0, adv: 0 });
  visits.attack(lord, 60, (army) => ({ ...army, units: army.units.slice(0, 2).map((unit) => ({ ...unit, trp: 7 })) }));
  const war = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.[0];
  const count = ({ heros }: ArmyLook) => heros.reduce((sum, { v }) => sum + (v.leapTrp ?? 0), 0);
  const { mid = 0, swms = [], dwms = [] } = war() ?? {};
  const own = dwms.filter(({ aid }) => aid === lord.record.id);
  const counts = [...swms, ...own].map(({ taskId: warId, aid: rid }) =>
    count(player.ask('WORLD_LOADARMY_REQ', { warId, rid, wt: WorldTaskType.city }).body),
  );
  expect([count(player.ask('WORLD_LOOK_HERO_REQ', { mid }).body), ...counts]).toEqual([14, 14, 5]);
  player.ask('BUILD_DEF_SWITCH_REQ', { st: 0 });
  expect(war()?.dwms).toEqual([]);
});

test('who stands on the wall from the start belongs to no alliance', () => {
  const helpers = server.lord.of(wall).helpers.map(({ army }) => findPerson(server.lord, army.id ?? 0));
  expect(helpers).toEqual([expect.objectContaining({ alliance: undefined })]);
});

test('a number of soldiers that the lord has chosen stays; the others lead as many as they can on that day', () => {
  const [first, second] = own();
  player.ask('BUILD_SET_DEFENDER_REQ', { hids: standing().join(';'), trps: `${first.hid}:100` });
  for (const { hid } of [first, second]) {
    heroOf(server.lord, hid).level += 10;
    changed(server.lord, heroOf(server.lord, hid));
  }
  expect([ledBy(first.hid), (ledBy(second.hid) ?? 0) > second.trp]).toEqual([100, true]);
});
