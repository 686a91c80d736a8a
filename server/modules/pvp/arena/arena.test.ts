/*
 * Plays the arena through requests and pushes on a fresh server, then checks the answers together
 * with the state the server keeps for the lord. Many tests write a place or a line-up straight
 * into `standing` and ask for the view, because place and strength decide when opponents are drawn
 * anew. Attacks on the lord are put off by a timer, so tests that need one move the clock by hand
 * after asking for the view. The last test goes past the requests and fights directly, to compare
 * power with results.
 */
import { expect, test } from 'vitest';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { pairs } from '../../../core/Tables.ts';
import { refitAll } from '../../equip/wearing.ts';
import { fight } from '../../fight/battle/fight.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { allHeroes } from '../../hero/heroes.ts';
import { arena } from './arena.ts';
import { lineUpOf } from './holders.ts';
import { holderAt, powerOfLineUp, standing } from './ladder.ts';

test('a page of the ranking has no more places than the ranking, whatever is asked for', async () => {
  const player = await Player.enter(server, 'mid');
  const placesOf = (page: number, size: number) => {
    const { ranks = [] } = player.ask('ARENA_LOOK_RANK_REQ', { page, size }).body;
    return [ranks.length, ranks[0]?.r, ranks.at(-1)?.r];
  };
  // A size far beyond the ladder is cut to its 100 places instead of being served or refused.
  expect(placesOf(1, 4_000_000_000)).toEqual([100, 1, 100]);
  // Page 5 of 20 covers 81 to 100. Page 2 of 60 starts at 61 and stops at 100, so it has 40 rows.
  // Page 6 of 20 would start at 101 and is empty.
  expect([placesOf(5, 20), placesOf(2, 60), placesOf(6, 20)]).toEqual([
    [20, 81, 100],
    [40, 61, 100],
    [0, undefined, undefined],
  ]);
});

// At place 8 only one of the seven above him is new.
test.each([
  [1, 6],
  [8, 1],
  [11, 4],
  [24, 6],
  [640, 6],
])('on place %d a refresh brings %d others, and from place 8 on all stand above him', async (place, fresh) => {
  const player = await Player.enter(server, 'rich');
  server.lord.of(standing).r = place;
  // Draws a list for the place just written, so that the first refresh already has opponents to
  // turn away.
  player.ask('ARENA_LOAD_ARENAVIEW_REQ');
  const look = () => player.ask('ARENA_RESET_SHOWINFO_REQ').body.shows?.map(({ rank }) => rank) ?? [];
  // The first refresh is free and sets `rf`, so the second one costs something and the lord must
  // be able to pay.
  const [first, second] = [look(), look()];
  // On place 11 there are ten places above, so two lists of six can show no more than 6 + 4 = 10
  // different ones.
  expect([first.length, new Set([...first, ...second]).size]).toEqual([6, 6 + fresh]);
  // On place 1 nobody stands above, so the list has to reach below him and the expected value is
  // false.
  expect([...first, ...second].every((rank = 0) => rank < place)).toBe(place > 7);
});

test.each([2, 5, 6, 7])('on place %d a refresh leaves those above the lord in the list', async (place) => {
  const player = await Player.enter(server, 'rich');
  server.lord.of(standing).r = place;
  const look = () => player.ask('ARENA_RESET_SHOWINFO_REQ').body.shows?.map(({ rank }) => rank) ?? [];
  const [first, second] = [look(), look()];
  // Place 2 gives just [1], while places 6 and 7 both give 1 to 5, as the count is capped at five.
  const above = Array.from({ length: Math.min(place - 1, 5) }, (_, at) => at + 1);
  expect(first.filter((rank) => second.includes(rank))).toEqual(above);
});

// Of two heroes' power there are only a few officers at the end of the ladder.
test.each([
  [8, 6, 'below'],
  [120, 6, 'below'],
  [5000, 2, 'above'],
])(
  'on place %d a lord with %d heroes of middling strength finds somebody weaker, if need be %s him',
  async (place, size, where) => {
    const player = await Player.enter(server, 'mid');
    const state = server.lord.of(standing);
    Object.assign(state, { r: place, hids: state.hids.split(';').slice(0, size).join(';') });
    // Each refresh turns away the list before it, so somebody weaker has to turn up five times
    // running.
    for (let round = 0; round < 5; round++) {
      const { shows = [] } = player.ask('ARENA_RESET_SHOWINFO_REQ').body;
      const weaker = shows.filter(({ score = 0 }) => score < powerOfLineUp(server.lord));
      expect(weaker.length).toBeGreaterThan(0);
      expect(weaker.every(({ rank = 0 }) => (where === 'below' ? rank > place : rank < place))).toBe(true);
    }
  },
);

test('who finds nobody weaker sees others once he is stronger', async () => {
  for (let at = 0; at < 10; at++) {
    const player = await Player.enter(server, `mid${at}`);
    const place = server.lord.of(standing);
    const [first, second] = place.hids.split(';');
    const look = (hids = '') => {
      // The place is 5000 at both looks, so the second list can only be drawn anew because of his
      // strength, not because he has moved.
      Object.assign(place, { r: 5000, hids });
      const { shows = [] } = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body;
      return shows.some(({ score = 0 }) => score < powerOfLineUp(server.lord));
    };
    expect([look(first), look(`${first};${second}`)]).toEqual([false, true]);
  }
});

test('a weaker line-up brings no other opponents, nor does the old one after it', async () => {
  const player = await Player.enter(server, 'mid');
  const place = server.lord.of(standing);
  const { hids } = place;
  const look = (lineUp: string) => {
    place.hids = lineUp;
    return player.ask('ARENA_LOAD_ARENAVIEW_REQ').body.shows?.map(({ rank }) => rank);
  };
  const first = look(hids);
  // Six heroes, each looked at alone and followed by the full line-up, make the 12 lists. The full
  // line-up is no stronger than the peak noted at the first look, so going back to it draws
  // nothing.
  expect(hids.split(';').flatMap((one) => [look(one), look(hids)])).toEqual(Array(12).fill(first));
});

test('after a victory weak line-ups bring no other opponents, one of whom is still weaker than the army that has won', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const six = lord.of(standing).hids;
  // Line-ups of one hero each, from the weakest to the strongest.
  const alone = allHeroes(lord)
    .map(({ id }) => `1:${id}`)
    .sort((one, other) => powerOfLineUp(lord, one) - powerOfLineUp(lord, other));
  const look = (hids = '') => {
    player.ask('ARENA_SET_BATTLEARRAY_REQ', { hids });
    return player.ask('ARENA_LOAD_ARENAVIEW_REQ').body.shows ?? [];
  };
  // Chosen while the weakest hero alone defends, but measured against all six, who will do the
  // fighting.
  const rival = look(alone[0]).findLast(({ score = 0 }) => score < powerOfLineUp(lord, six));
  const { r } = lord.of(standing);
  // The challenge is fought with all six while the saved defence stays weak, so the peak strength
  // must come from the army sent here.
  player.ask('ARENA_FIGHT_REQ', { rank: rival?.rank ?? 0, targeId: rival?.aid ?? 0, hids: six });
  expect(lord.of(standing).r).toBeLessThan(r);
  const seen = [...alone, six].map(look);
  // Every line-up, up to the full six, must show the same places, so the set of joined lists has
  // one member.
  expect(new Set(seen.map((shows) => shows.map(({ rank }) => rank).join())).size).toBe(1);
  expect(seen[0]?.some(({ score = 0 }) => score < powerOfLineUp(lord, six))).toBe(true);
});

test('a lost fight brings no other opponents, unless its army was his first that could find a weaker one', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const six = lord.of(standing).hids;
  const look = () => player.ask('ARENA_LOAD_ARENAVIEW_REQ').body.shows ?? [];
  const lose = (hids: string) => {
    const [rival] = look();
    // Restores the tries and ends the waiting time, as otherwise the second challenge would be
    // refused.
    assign(lord.of(arena), { c: 5, readyAt: 0 });
    const { minfo } = player.ask('ARENA_FIGHT_REQ', { rank: rival?.rank ?? 0, targeId: rival?.aid ?? 0, hids }).body;
    // Equal places before and after show that he has not climbed.
    expect(minfo?.ar).toBe(minfo?.br);
  };
  const first = look();
  const alone = six.split(';')[0] ?? '';
  lose(alone);
  expect(look()).toEqual(first);
  const { near } = lord.of(arena);
  lord.of(standing).hids = alone;
  // Lowers the peak to that of one hero and puts the first six places in the list. `own` is kept,
  // so only the strength of the next army can cause a new draw.
  assign(lord.of(arena), { strongest: powerOfLineUp(lord), near: { ...near, places: [1, 2, 3, 4, 5, 6] } });
  lose(six);
  expect(look().some(({ score = 0 }) => score < powerOfLineUp(lord, six))).toBe(true);
});

test('who is beaten can challenge others, and hears who holds the first places now', async () => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  // With one hero in defence he is likely to lose; from place 3 the attacker comes from places 4
  // to 6.
  Object.assign(lord.of(standing), { r: 3, hids: lord.of(standing).hids.split(';')[0] });
  player.ask('ARENA_LOAD_ARENAVIEW_REQ');
  // Just long enough for the attack that the view has put off to take place.
  clock.advance(15_000);
  const { r = 0, ans } = player.pushes('ARENA_UPDATE_PUSH').at(-1) ?? {};
  const { shows } = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body;
  // `ans` counts from 0, so the lord on place r is found at r - 1. His own place must not be among
  // his opponents.
  expect([r > 3, ans?.indexOf(lord.record.n), shows?.some(({ rank }) => rank === r)]).toEqual([true, r - 1, false]);
  expect(shows?.find(({ rank }) => rank === 3)?.name).toBe(ans?.[2]);
});

test('whose place is taken while he lines up still finds his opponent', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const { hids } = lord.of(standing);
  lord.of(standing).hids = hids.split(';')[0] ?? '';
  const [rival] = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body.shows ?? [];
  const { r } = lord.of(standing);
  clock.advance(15_000);
  // His page asks at once who is near him now.
  const { shows } = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body;
  expect([lord.of(standing).r > r, shows?.some(({ rank }) => rank === rival?.rank)]).toEqual([true, false]);
  // The rival is missing from the new list but still in `before`, which keeps him within reach.
  const { state } = player.ask('ARENA_FIGHT_REQ', { rank: rival?.rank ?? 0, targeId: rival?.aid ?? 0, hids });
  expect(state).toBe(200);
});

test('who has taken a new name bears it in the arena, too', async () => {
  const player = await Player.enter(server, 'rich');
  server.lord.of(standing).r = 1;
  player.ask('AVATAR_RENAME_REQ', { name: 'Wen' });
  player.ask('ARENA_LOAD_ARENAVIEW_REQ');
  expect(player.pushes('ARENA_UPDATE_PUSH').at(-1)?.ans?.[0]).toBe('Wen');
});

test('a leap over a band of places brings its reward, too', async () => {
  const player = await Player.enter(server, 'rich');
  // The arena's state takes its best place from the place held when it is made, so it must exist
  // before the place is changed by hand.
  player.ask('ARENA_LOAD_REQ');
  const place = Object.assign(server.lord.of(standing), { r: 8 });
  const rival = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body.shows?.find(({ rank }) => rank === 7);
  const { hob } = player.ask('ARENA_FIGHT_REQ', { rank: 7, targeId: rival?.aid ?? 0, hids: place.hids }).body;
  // He had come to place 24: those for 4 to 10 and for 11 to 20.
  expect([place.r, hob]).toEqual([7, [{ k: Resources.coin, v: 225 + 200 }]]);
});

test('whoever opens the arena knows how strong his defenders are by now', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const look = () => {
    player.ask('ARENA_LOAD_ARENAVIEW_REQ');
    return player.pushes('ARENA_UPDATE_PUSH').at(-1)?.tsc ?? 0;
  };
  const before = look();
  for (const hero of allHeroes(lord)) hero.level += 5;
  refitAll(lord);
  expect(look()).toBeGreaterThan(before);
});

test('a new lord, whomever he sends, beats lords who have less power than he', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  const places = Array.from({ length: 300 }, (_, at) => 4700 + at).filter((place) => holderAt(lord, place).person);
  const wins: boolean[] = [];
  for (let seed = 1; seed <= 12; seed++) {
    const hids = lineUpOf(lord, seed);
    // Gives one of each hero he lacks and none of those he has.
    lord.gain(pairs(hids).map(([, hero]) => [hero, Number(lord.count(hero) === 0)]));
    for (const hero of allHeroes(lord)) assign(hero, { level: 26, quality: 5 });
    refitAll(lord);
    // Saves the line-up as his defence, since `powerOfLineUp` without a line-up measures the saved
    // one.
    player.ask('ARENA_SET_BATTLEARRAY_REQ', { hids });
    const power = powerOfLineUp(lord);
    for (const place of places) {
      const rival = holderAt(lord, place);
      // Only close matches count: with a power of 1000, rivals above 950 and below 1000.
      if (rival.power < power && rival.power > 0.95 * power)
        wins.push(fight(lord.realm, lordArmy(lord, hids), rival.army, { seed }).won);
    }
  }
  // Had no rival matched, 0 / 0 would give NaN and the test would fail rather than pass on
  // nothing.
  expect(wins.filter(Boolean).length / wins.length).toBeGreaterThan(0.95);
});
