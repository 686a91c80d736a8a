/*
 * Plays the invasion trial through requests, pushes and a clock moved by hand. Before each test a
 * caller enters the neighbouring alliance, gets a job that lets him call the trial, and the clock
 * is set shortly before midnight. The tests then bring in more lords with `member`, let them join
 * when it matters, and compare pushes, pages, letters and rankings after some seconds. Times in
 * the comments below count from the first call.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { dayOf, startOfDay } from '../../core/days.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason } from '../../core/refuse.ts';
import { personOf } from '../chat/people.ts';
import { traps } from '../city/traps.ts';
import { wall } from '../city/wall.ts';
import type { Army } from '../fight/battle/Army.ts';
import { mailbox } from '../mail/mailbox.ts';
import { shieldOf } from '../world/places.ts';
import { LogLine } from './League.ts';
import { leaguesOf } from './leagues.ts';
import { appoint, enter, leagueOf, ownMember } from './membership.ts';
import { neighbourOf } from './territory.ts';

/**
 * Milliseconds in a second, seconds of a trial, and points for a wave beaten off. The last two
 * repeat `length` and `held` of invasion.ts, which doesn't export them, so they must change
 * together.
 */
const [second, trial, held] = [1000, 600, 100];
const pass = (seconds: number) => clock.advance(seconds * second);

let caller: Player;
let home: number;

/** A lord of the alliance that calls the trial. */
async function member(account: string) {
  const player = await Player.enter(server, account, 7);
  // Read right after entering: `server.lord` is another lord once the next player enters, and
  // `join` must keep this one.
  const { lord } = server;
  player.ask('AVATAR_LOAD_REQ');
  const join = () => {
    const league = leaguesOf(lord.realm).get(home);
    if (league) enter(league, personOf(lord), lord.now);
  };
  return { player, lord, join };
}

const call = () => caller.ask('INVADE_OPEN_REQ').state;
const told = (player: Player) => player.ask('INVADE_LOAD_REQ').body;
const letters = (lord: Lord, tid: number) => lord.of(mailbox).mails.filter((mail) => mail.tid === tid);

beforeEach(async () => {
  const now = clock.date() / second;
  // With 300 seconds left of the day, a trial of 600 called at once ends 300 seconds into the
  // next.
  pass(startOfDay(dayOf(now) + 1) - 300 - now);
  caller = await Player.enter(server, 'rich1');
  const { lord } = server;
  home = neighbourOf(lord) ?? 0;
  const league = leaguesOf(lord.realm).get(home);
  if (league) enter(league, personOf(lord), lord.now);
  const own = ownMember(lord);
  if (league && own) appoint(league, own, LeagueJobId.level4);
});

test('it ends for all members in time, though its caller has left the game', async () => {
  const { player, lord, join } = await member('rich2');
  join();
  expect(call()).toBe(200);
  caller.leave();
  // This drops the wave that left with the call. Waves leave at 0, 60 and so on up to 540, since
  // one leaving at 600 would arrive after the end; 9 of the 10 are still to come.
  player.received = [];
  pass(trial + 1);
  // The day has changed since the call, so the state is closed (0) and not over (2), while the
  // prize still waits (`rs` 1).
  expect(player.pushes('INVADE_PUSH').at(-1)).toMatchObject({ ss: 0, ac: 1, rs: 1 });
  const waves = player.pushes('INVADEWAR_PUSH').length;
  pass(trial);
  expect([waves, player.pushes('INVADEWAR_PUSH').length]).toEqual([9, 9]);
  expect(letters(lord, 95)).toHaveLength(1);
});

test('who logs in or joins while it runs hears of it at once, and is attacked from then on', async () => {
  const away = await member('rich2');
  away.join();
  away.player.leave();
  const { player: joining, join } = await member('rich3');
  call();
  pass(250);
  const { player: back } = await member('rich2');
  join();
  for (const player of [back, joining]) {
    pass(1);
    expect(player.pushes('INVADE_PUSH').at(-1)?.ss).toBe(1);
    // Waves are numbered by the time since the call, not by lord: 1 + floor(250 / 60) = 5.
    expect(player.pushes('INVADEWAR_PUSH').map(({ npc }) => npc)).toEqual([5]);
  }
  // The wave that left at 250 arrives at 300. The next leaves at 310 and is still marching at 312,
  // so each has the points of one.
  pass(60);
  expect([told(back).itl, told(joining).itl]).toEqual([100, 100]);
});

test('the wave that marches on who leaves turns round; when he is back another one comes at once', async () => {
  const { player, join } = await member('rich2');
  join();
  call();
  pass(20);
  player.ask('LEAGUE_QUIT_REQ');
  expect(player.pushes('INVADEWAR_PUSH')).toMatchObject([{ wcd: 0 }]);
  join();
  expect(player.pushes('INVADEWAR_PUSH').at(-1)?.wcd).toBe(50);
  // The second wave left at 20 and arrives at 70. Leaving has replaced his score, so the first
  // one, due at 50, adds nothing; otherwise he would have 200.
  pass(51);
  expect(told(player).itl).toBe(100);
});

test('an alliance calls one a day, whoever comes; what is left of the last one comes by letter', async () => {
  const { lord } = server;
  const left = () => letters(lord, 11).filter(({ fi }) => fi?.[0] === 'Invasion Trial').length;
  expect(call()).toBe(200);
  // It has begun before midnight.
  pass(trial + 1);
  expect([told(caller), left()]).toMatchObject([{ ss: 0, as: [1, 2, 3, 4, 5, 6], rs: 1 }, 0]);
  // The order matters: the call posts the unclaimed rewards, and only then are the letters
  // counted.
  expect([call(), left()]).toEqual([200, 1]);
  expect(told(caller)).toMatchObject({ ss: 1, itl: 0, as: [], rs: 0 });
  pass(trial + 1);
  const { join } = await member('rich2');
  join();
  // This trial began and ended after midnight, so it still counts for today.
  expect([told(caller).ss, call()]).toEqual([2, Reason.alreadyDone]);
});

test('who beats off all waves is first of all lords; they come to nobody to whom the trial isn’t open, until it is', async () => {
  const { player, lord, join } = await member('new1');
  join();
  call();
  pass(trial / 2);
  expect(player.pushes('INVADEWAR_PUSH')).toEqual([]);
  expect([player.pushes('INVADE_PUSH').at(-1), told(player)]).toEqual([{ ss: 0 }, { ss: 0 }]);
  lord.gain([[Resources.experience, 100_000_000]]);
  lord.realm.settle(lord);
  expect(player.pushes('INVADE_PUSH').at(-1)?.ss).toBe(1);
  pass(trial / 2 + 1);
  // The timer runs every 60 seconds even while the trial is closed to him. Its turn at 300 has
  // passed, which leaves 360, 420, 480 and 540.
  expect(player.pushes('INVADEWAR_PUSH')).toHaveLength(4);
  expect(caller.ask('RANK_LOOK_REQ', { type: RankIds.InvadePersonl, currPage: 1, size: 50 }).body.me?.r).toBe(1);
});

test.each([
  ['that he beats off', held],
  ['that he can’t beat off', 30],
])('a wave %s is fought in spite of his peace shield, and costs nothing', async (_which, points) => {
  const { player, lord, join } = await member('mid1');
  join();
  const state = lord.of(wall);
  if (points < held) {
    Object.assign(lord.record, { inf: 50, cav: 50, arc: 50, adv: 50 });
    const weak = (army: Army) => ({ ...army, units: army.units.map((unit) => ({ ...unit, trp: 1 })) });
    state.helpers = state.helpers.map((helper) => ({ ...helper, army: weak(helper.army) }));
  }
  lord.gain([[Buffs.shield8Hours, 1]]);
  const { w: wood } = lord.record;
  const has = () => {
    const { inf, cav, arc, adv, pro } = lord.record;
    // The stock is copied, as the same Map compared with itself would hide a loss.
    return [inf, cav, arc, adv, pro, ...state.helpers.map(({ army }) => army), new Map(lord.of(traps).stock)];
  };
  const before = has();
  call();
  pass(51);
  // Only the first wave has arrived, at 50. Wood may have grown meanwhile, so it just mustn't be
  // less.
  expect([told(player).itl, shieldOf(lord) > 0, lord.record.w >= wood]).toEqual([points, true, true]);
  expect(has()).toEqual(before);
});

test('page, ranking, honours and the reward for the place go by one score of the alliance', async () => {
  const { lord } = server;
  (await member('rich2')).join();
  call();
  const ranking = () => caller.ask('RANK_LOOK_REQ', { type: RankIds.InvadeLeague, currPage: 1, size: 50 }).body;
  // At 200 the trial runs and 3 waves count: floor((200 - 50) / 60) + 1. At 800 it is over, and
  // the ranking comes from what the trial kept.
  for (const seconds of [200, trial]) {
    pass(seconds);
    const { me, as = [] } = ranking();
    expect([me?.tn, me?.itl]).toEqual([leagueOf(lord)?.alliance.name, told(caller).lp]);
    expect(as.findIndex(({ i }) => i === home) + 1).toBe(me?.r);
  }
  expect(letters(lord, 95).map(({ fi }) => fi)).toEqual([[String(ranking().me?.r)]]);
  const honours = (caller.ask('LEAGUE_HONOR_LOAD_REQ').body.hs ?? []).filter(
    ({ tid, t }) => tid === 95 && t > lord.now - trial,
  );
  expect(honours).toMatchObject([{ f: [ranking().me?.r] }]);
  expect(leagueOf(lord)?.log.slice(-2)).toMatchObject([
    { ty: LogLine.trialOpened, f: [lord.record.n] },
    { ty: LogLine.trialOver, f: [told(caller).lp, ranking().me?.r] },
  ]);
});
