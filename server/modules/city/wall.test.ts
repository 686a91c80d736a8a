/*
 * Plays out what can happen to a lord's wall through client requests, with a player entered anew
 * before each test. The stories set the lord's level, infantry and absent heroes directly, load
 * the page or save a formation, and after each step compare the wall with what `defendersOf` gives
 * for his own army. The other tests look at the soldiers that a war and the map show, at the ally
 * who is there from the start, and at troop numbers that the lord has chosen.
 */
import { beforeEach, expect, test } from 'vitest';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { positions } from '#modules/fight/embattle/data/lineUps.ts';
import type { ArmyLook } from '#modules/world/world/messages.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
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

/**
 * The lord's own army carries the id of his record, which tells it from those of allies. With the
 * wall's armies switched off nothing is found, hence the empty list.
 */
const own = () => defendersOf(server.lord).find(({ id }) => id === server.lord.record.id)?.units ?? [];
/**
 * The same `pos:hid` form that BUILD_SET_DEFENDER_REQ reads, so a line can be sent back as it
 * stands.
 */
const standing = () => own().map(({ pos, hid }) => `${pos}:${hid}`);
const ledBy = (hero: number) => own().find(({ hid }) => hid === hero)?.trp;

/**
 * The wall from place 1 on: 1 to 6 are those who stand there by themselves, a, b and c the next ones of the front row, - is
 * nobody. After "out 12" only these two are away, after "home" nobody. "save" names the formation that the player makes of what
 * the wall's page has just shown him; with "meets" all come home at that moment. Behind the colon stands the wall that follows,
 * where it is another one.
 */
test.each([
  ['saves without a change', 'out 123: abc456; save abc456; home: 123456; out 1: a23456'],
  ['saves it as somebody comes home', 'out 1: a23456; meets a23456: 123456'],
  ['saves it as somebody comes home to an empty place', 'out 5: 1234-6; meets 1234-6: 123456'],
  ['has too few soldiers for all', 'infantry 3000: 12c456; save 12c456; infantry 20000: 123456'],
  ['only changes stand-ins about', 'out 123456: abc---; save bac---; home: 123456'],
  ['changes a stand-in and an owner about', 'out 1: a23456; save 2a3456; home: 213456; out 2: a13456'],
  ['takes off a stand-in', 'out 123: abc456; save a-c456; home: 123456; out 1: a23456; out 12: ac3456'],
  ['takes off a stand-in before the next one is home', 'out 12c: ab3456; save a-3456; out 12; home: 123456'],
  ['moves a stand-in to the place of one whom he takes off', 'out 1: a23456; save -a3456; home: -13456'],
  ['takes off an owner', 'save 1-3456; out 1: a-3456; home: 1-3456; save 123456'],
  ['puts somebody new there', 'out 1: a23456; save b23456; home: b23456; out 2: b13456; out b: 123456; home: b23456'],
  ['puts somebody there while others are out', 'out 12: ab3456; save cb3456; out 23: c1a456; home: c23456'],
  ['puts him in the place of an owner', 'save 1c3456; out 1: 2c3456; home: 1c3456; save 123456'],
  ['withdraws', 'save ------; out 1; home; save --3---; out 3: --1---; home: --3---'],
  ['has few places yet', 'level 5: 12--4-; save 21--4-; level 39: 213546'],
  ['replaces somebody while he has few places', 'level 5: 12--4-; save 1a--4-; level 10: 1a-54-; level 39: 1a2546'],
  ['withdraws while he has few places', 'level 5: 12--4-; save ------; level 39'],
])('the wall of a lord who %s', (_, story) => {
  const { lord } = server;
  // The digits are tied once, to those who stand there before the first step: later on 2 still
  // means that hero, wherever he has moved.
  const heroes = new Map([...own().map(({ hid }, at) => [String(at + 1), hid] as const)]);
  for (const [letter, name] of Object.entries({ a: 'liuBei', b: 'xuChu', c: 'maChao' } as const))
    heroes.set(letter, heroId(name));
  const signOf = (hero?: number) => [...heroes].find(([, id]) => id === hero)?.[0] ?? '-';
  const shown = () => positions.map((place) => signOf(own().find(({ pos }) => pos === place)?.hid)).join('');
  let expected = shown();
  for (const step of story.split('; ')) {
    // `out 1: a23456` gives the deed `out`, the value `1` and the wall `a23456`; `home` leaves the
    // value empty and `after` undefined.
    const [, deed, value = '', after] = step.match(/(\w+) ?([\w-]*)(?:: (.*))?/) ?? [];
    // Without a wall behind the colon, a save must yield just what was sent, and another step must
    // leave the wall as it was.
    expected = after ?? (deed === 'save' ? value : expected);
    // Sets `w` of all heroes who have a sign, so a step replaces the absences of the one before:
    // `out 12`, then `out 23` brings 1 home. `meets`, `level` and `infantry` bring everybody home
    // too.
    if (deed !== 'save')
      for (const [sign, hero] of heroes) heroOf(lord, hero).w = Number(deed === 'out' && value.includes(sign));
    if (deed === 'level') lord.record.lv = Number(value);
    if (deed === 'infantry') lord.record.inf = Number(value);
    // Not for `meets`: there the formation is sent when the heroes are back, but rests on the page
    // shown while they were out.
    if (deed !== 'meets') player.ask('BUILD_LOAD_CASTLE_REQ');
    if (deed === 'save' || deed === 'meets') {
      // `a-c456` fills the places 1, 3, 4, 5 and 6. `------` gives an empty text, and a request
      // without `hids` withdraws the guards.
      const hids = [...value].flatMap((sign, at) => (sign === '-' ? [] : `${at + 1}:${heroes.get(sign)}`)).join(';');
      player.ask('BUILD_SET_DEFENDER_REQ', hids ? { hids } : {});
    }
    expect(shown(), step).toBe(expected);
  }
});

test('the war camp and the map show the soldiers who march on the city, and those who defend it', () => {
  const { lord } = server;
  enter(leaguesOf(lord.realm).get(30) as League, personOf(lord), lord.now);
  // With five infantry left at home, the lord's own army counts 5 in the war, however many his
  // heroes could lead.
  Object.assign(lord.record, { inf: 5, cav: 0, arc: 0, adv: 0 });
  // Two units of 7 make the 14 soldiers that the map and the war both have to show.
  visits.attack(lord, 60, (army) => ({ ...army, units: army.units.slice(0, 2).map((unit) => ({ ...unit, trp: 7 })) }));
  const war = () => player.ask('LEAGUE_LOAD_WARS_REQ').body.wars?.[0];
  const count = ({ heros }: ArmyLook) => heros.reduce((sum, { v }) => sum + (v.leapTrp ?? 0), 0);
  const { mid = 0, swms = [], dwms = [] } = war() ?? {};
  // Leaves out the ally on the wall, whose soldiers would add another count to the list.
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
  // The second hero is missing from `trps`, so his number goes on following what he can lead.
  player.ask('BUILD_SET_DEFENDER_REQ', { hids: standing().join(';'), trps: `${first.hid}:100` });
  for (const { hid } of [first, second]) {
    heroOf(server.lord, hid).level += 10;
    changed(server.lord, heroOf(server.lord, hid));
  }
  // `second.trp` was read before the levels rose and serves as the old number.
  expect([ledBy(first.hid), (ledBy(second.hid) ?? 0) > second.trp]).toEqual([100, true]);
});
