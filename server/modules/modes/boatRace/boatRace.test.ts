import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../../core/refuse.ts';
import { openBoatRace } from './boatRace.ts';
import { raceOf } from './Race.ts';
import { Skills, Vessel } from './Vessel.ts';

const river = { barrels: [], speed: 40, finish: 500 };
/** Headings at which it lies at the left bank, the right one and the lower end, as turns to the right. */
const places = [-3, 3, 6];

test.each(Object.entries(Skills))('at a bank a boat outlasts the skill “%s” and rows on when it turns', (_, skill) => {
  for (const turns of places) {
    let now = 1_767_000_000_000;
    const boat = new Vessel(river, { x: 800, y: 4400 }, now);
    const rowUntil = (end: number) => {
      let legs = 0;
      for (; boat.next <= end && legs < 20; legs++) boat.goOn();
      expect(legs).toBeLessThan(20);
      now = end;
    };
    const turn = (count: number) => {
      for (let at = 0; at < Math.abs(count); at++) boat.turn(count < 0 ? -1 : 1, now);
    };
    turn(turns);
    rowUntil(now + 60_000);
    boat.suffer(skill, now);
    rowUntil(now + 1000);
    boat.suffer(Skills.net, now);
    rowUntil(now + 10_000);
    turn(-turns);
    rowUntil(now + 200_000);
    expect(boat.arrived).toBeDefined();
  }
});

test('a race that nobody looks at ends in time, also if the timers ring early', async () => {
  const { after } = clock;
  vi.spyOn(clock, 'after').mockImplementation((delay, call) => after(delay > 1 ? delay - 1 : delay, call));
  await Player.enter(server, 'mid');
  openBoatRace(server.lord);
  const race = raceOf(server.realm);
  clock.advance(race.closes - clock.date() + 1);
  expect(raceOf(server.realm)).not.toBe(race);
});

test('places of a race fill as boats come home, and who stays on the river sees those of the next one', async () => {
  const player = await Player.enter(server, 'mid');
  openBoatRace(server.lord);
  const { closes } = raceOf(server.realm);
  const { prs } = player.ask('BOAT_LOAD_REQ', { t: 1 }).body;
  clock.advance(closes - clock.date() - 1000);
  const { prs: late = [] } = player.ask('BOAT_LOAD_PERSONAL_RANK_REQ').body;
  expect([prs, late.length > 5, late.every(({ t }) => t > 60)]).toEqual([[], true, true]);
  clock.advance(2000);
  expect(player.pushes('BOAT_PUSH').at(-1)).toMatchObject({ pr: 0, sr: 0, prs: [], srs: [] });
});

test('who can’t come home before the race ends isn’t let out on the river', async () => {
  const player = await Player.enter(server, 'mid');
  openBoatRace(server.lord);
  const race = raceOf(server.realm);
  player.ask('BOAT_CREATE_TEAM_REQ', {});
  clock.advance(race.closes - clock.date() - 117_000);
  expect(player.ask('BOAT_START_GAME_REQ', {}).state).toBe(Reason.raceEndsSoon);
  player.ask('BOAT_QUIT_TEAM_REQ', {});
  const [crew] = player.ask('BOAT_LOAD_TEAM_REQ', {}).body.tl ?? [];
  expect(player.ask('BOAT_JOIN_TEAM_REQ', { t: crew?.tid ?? 0 }).state).toBe(Reason.raceEndsSoon);
});

test('only those row to whom the race is open, also in a lord’s crew', async () => {
  const player = await Player.enter(server, 'mid');
  openBoatRace(server.lord);
  player.ask('BOAT_CREATE_TEAM_REQ', {});
  clock.advance(13_000);
  const levels = [...raceOf(server.realm).crews.values()].flatMap(({ rowers }) => rowers.map(({ level }) => level));
  expect(Math.min(...levels)).toBeGreaterThanOrEqual(server.lord.tables.setting('dragonboat_init', 'boatLv'));
});

test('a friend finds a seat in a lord’s crew however late he comes, and another one after him', async () => {
  const player = await Player.enter(server, 'rich1');
  const captain = server.lord.record.id;
  openBoatRace(server.lord);
  player.ask('BOAT_CREATE_TEAM_REQ', {});
  clock.advance(60_000);
  expect(player.ask('BOAT_LOAD_REQ', { t: 0 }).body.mt).toHaveLength(2);
  const crews = [];
  for (const name of ['rich2', 'rich3']) {
    const friend = await Player.enter(server, name);
    crews.push(friend.ask('BOAT_JOIN_TEAM_REQ', { t: captain }).body.mt?.map(({ aid }) => aid));
  }
  expect(crews).toEqual([
    [captain, captain + 1],
    [captain, captain + 1, captain + 2],
  ]);
});

test('before the race friends who have both founded a crew find together in one, and its captain can send one away', async () => {
  const one = await Player.enter(server, 'rich1');
  const { id } = server.lord.record;
  openBoatRace(server.lord, 60);
  const other = await Player.enter(server, 'rich2');
  for (const each of [one, other]) each.ask('BOAT_CREATE_TEAM_REQ', {});
  clock.advance(13_000);
  const follow = (player: Player, t: number) => {
    const { state, body } = player.ask('BOAT_JOIN_TEAM_REQ', { t });
    return [state, body?.mt?.map(({ aid }) => aid)];
  };
  const both = [200, [id, id + 1]];
  // Each may also follow his own invitation, or that of the friend who sits beside him.
  expect([follow(one, id)[0], follow(other, id), follow(one, id + 1), follow(other, id + 1)]).toEqual([
    200,
    both,
    both,
    both,
  ]);
  expect(one.ask('BOAT_KICK_OUT_TEAM_REQ', { t: id + 1 }).body.mt).toHaveLength(1);

  const [host = 0] = [...raceOf(server.realm).crews.keys()];
  const states = [follow(other, host)[0]];
  clock.advance(60_000);
  states.push(follow(one, host)[0]);
  one.ask('BOAT_START_GAME_REQ', {});
  other.ask('BOAT_CREATE_TEAM_REQ', {});
  expect([...states, follow(one, id + 1)[0], follow(other, id)[0]]).toEqual([
    Reason.notOpen,
    Reason.alreadyDone,
    Reason.alreadyDone,
    Reason.tooLate,
  ]);
});

test('one made-up captain invites to a race, however often players look at it', async () => {
  const players = [await Player.enter(server, 'rich1'), await Player.enter(server, 'rich2')];
  const invitations = () =>
    players[0].ask('CHAT_LOAD_REQ').body.msgs?.filter(({ t, temp }) => t === ChatMsgType.SHARE && temp === 98).length;
  const counts = [1, 2].map(() => {
    openBoatRace(server.lord);
    for (const player of [...players, ...players]) {
      player.ask('BOAT_LOAD_REQ', { t: 1 });
      clock.advance(10_000);
      player.ask('BOAT_QUIT_REQ', {});
    }
    return invitations();
  });
  expect(counts).toEqual([1, 2]);
});

test('who is gone for more than a minute has left his crew, which follows the next player; a boat brings him home', async () => {
  const captain = await Player.enter(server, 'rich1');
  const { id } = server.lord.record;
  openBoatRace(server.lord);
  captain.ask('BOAT_CREATE_TEAM_REQ', {});
  captain.leave();
  const friend = await Player.enter(server, 'rich2');
  friend.ask('BOAT_JOIN_TEAM_REQ', { t: id });
  const crewAfter = (seconds: number) => {
    clock.advance(1000 * seconds);
    return friend.ask('BOAT_LOAD_REQ', { t: 1 }).body.mt?.map(({ aid }) => aid);
  };
  expect([crewAfter(50), crewAfter(20)]).toEqual([[id, id + 1], [id + 1]]);

  const third = await Player.enter(server, 'rich3');
  third.ask('BOAT_JOIN_TEAM_REQ', { t: id + 1 });
  expect(friend.ask('BOAT_START_GAME_REQ', {}).state).toBe(200);
  third.leave();
  expect([crewAfter(70), crewAfter(80)]).toEqual([[id + 1, id + 2], [id + 1]]);
  expect(
    raceOf(server.realm)
      .places()
      .prs.map(({ i }) => i),
  ).toContain(id + 2);
});

test('when a captain leaves his boat, his crew knows the next one’s boat as its own', async () => {
  const captain = await Player.enter(server, 'rich1');
  const { id } = server.lord.record;
  openBoatRace(server.lord);
  captain.ask('BOAT_CREATE_TEAM_REQ', {});
  const friend = await Player.enter(server, 'rich2');
  friend.ask('BOAT_JOIN_TEAM_REQ', { t: id });
  captain.ask('BOAT_START_GAME_REQ', {});
  friend.ask('BOAT_LOAD_REQ', { t: 1 });
  captain.ask('BOAT_QUIT_REQ', {});
  const [news] = friend.pushes('BOAT_PUSH');
  expect(news).toMatchObject({ mt: [{ aid: id + 1 }], cb: { tid: id + 1 }, rb: id });
});

test('a lord hears of the race with the level that opens it', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const toLevel = (level: number) => {
    lord.record.lv = level;
    player.ask('AVATAR_LOAD_REQ');
    clock.advance(1000);
    return player.pushes('BOAT_PUSH').map(({ st }) => st);
  };
  expect([19, 20, 21].map(toLevel)).toEqual([[], [0], []]);
});
