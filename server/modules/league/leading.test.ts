/*
 * Moves the clock across the end of a week, and across days of play, to check what made-up
 * leaders, Deputies and members do meanwhile. A hook sets the time to five minutes before the week
 * ends, so ten more minutes in a test cross both midnight and the week. The helper `member` then
 * puts a player into an alliance, whose id also decides the case: where it is divisible by four,
 * the leader has been gone for nine days.
 */
import { beforeEach, expect, test } from 'vitest';
import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { startOfDay, weekOf } from '../../core/days.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason } from '../../core/refuse.ts';
import { boardOf } from '../chat/board.ts';
import { personOf } from '../chat/people.ts';
import { mailbox } from '../mail/mailbox.ts';
import { buildingsOf } from './buildings.ts';
import { addDonation, donatedThisWeek, type League, LogLine, memberRecord } from './League.ts';
import { leaguesOf } from './leagues.ts';
import { appoint, enter, leave, ownMember } from './membership.ts';
import { inStore } from './welfare.ts';

const [second, hour, day] = [1000, 3600, 86_400];
const pass = (seconds: number) => clock.advance(seconds * second);

/** To the last minutes of Sunday. */
function endWeek(): void {
  const now = clock.date() / second;
  // Day 0 of the epoch is a Thursday, so Mondays are the days 7n - 3: week 0 gives day 4, the
  // first Monday. The 300 seconds taken off below leave the clock just before it.
  const monday = startOfDay(7 * (weekOf(now) + 1) - 3);
  pass(monday - 300 - now);
}

/** A member of an alliance whose leader is made up. */
async function member(id: number, account = 'rich1') {
  const player = await Player.enter(server, account);
  const { lord } = server;
  player.ask('AVATAR_LOAD_REQ');
  player.ask('CHAT_LOAD_REQ');
  const league = leaguesOf(lord.realm).get(id) as League;
  enter(league, personOf(lord), lord.now);
  return { player, lord, league, own: ownMember(lord) as NonNullable<ReturnType<typeof ownMember>> };
}

beforeEach(endWeek);

const { recruitToken, heroBook2, goldenChest } = Items;
const { coin } = Resources;
test.each([
  ['gives the ten who have donated most one thing each and half of the rest, and a player among them rises', 1, 3, 10],
  ['does nothing if he has been away for long', 4, 4, 0],
])('at the end of the week a made-up leader %s', async (_what, id, job, receivers) => {
  const { player, lord, league, own } = await member(id);
  const stock = () => [coin, goldenChest, recruitToken, heroBook2].map((thing) => inStore(league, thing));
  expect(stock()).toEqual([500, 8, 24, 60]);
  // Only members with a gift in the closing week are considered, so without this he could neither
  // be rewarded nor rise.
  addDonation(own, 10 ** 6);
  pass(600);
  const { r = [] } = player.ask('LEAGUE_REWARD_RECORD_LOAD_REQ').body;
  expect([own.job, new Set(r.map(({ m }) => m)).size]).toEqual([job, receivers]);
  const letters = lord.of(mailbox).mails.filter(({ tid }) => tid === 86);
  const log = league.log.flatMap(({ ty, f }) => (ty === LogLine.sharedOut ? [f] : []));
  // For a leader who is gone `keeperOf` finds nobody, and `closeWeek` returns before it touches
  // Welfare.
  if (receivers === 0) return expect([stock(), letters, log]).toEqual([[500, 8, 24, 60], [], []]);
  // First the ten best get 5 tokens and 5 books: 24 becomes 19, 60 becomes 55. Then half of each
  // kind goes: 250 coins as 25 each; 4 chests to four members; 9 tokens to nine, leaving 10; of 27
  // books 2 each, so 20 go and 35 stay.
  expect(stock()).toEqual([250, 4, 10, 35]);
  expect(letters.map(({ fi, att }) => [fi, att?.length])).toEqual([[[league.leader?.person().name], 4]]);
  expect(log).toContainEqual([league.leader?.person().name, 'Coins']);
});

// The weekly tokens and books go in both cases, 24 - 5 = 19 and 60 - 5 = 55. Only the second
// round, half of what is left, depends on whether the lead is lent.
test.each([
  ['no more than one thing each while the player who has handed him the lead stays', false, [500, 8, 19, 55]],
  ['as much as others if that player has left meanwhile and come back', true, [250, 4, 10, 35]],
])('he shares out %s', async (_what, leaves, left) => {
  const { lord, league, own } = await member(1);
  own.leadsNext = 'lent';
  if (leaves) {
    // The mark is on the record that he loses by leaving. He comes back with a new one, so
    // `league.next('lent')` no longer finds him.
    leave(league, own);
    enter(league, personOf(lord), lord.now);
  }
  pass(600);
  expect([coin, goldenChest, recruitToken, heroBook2].map((thing) => inStore(league, thing))).toEqual(left);
});

test('where all seats of Elites are taken, who donates least of the made-up ones makes room for a player', async () => {
  const { own, league } = await member(1);
  const friends = [own];
  for (const account of ['rich2', 'rich3']) friends.push((await member(1, account)).own);
  appoint(league, own, LeagueJobId.level2);
  const elites = league.holding(LeagueJobId.level2);
  // With exactly as many seats as Elites, neither of the two donors can rise unless somebody steps
  // down.
  league.seats.elites = elites.length;
  // The order is ascending, and the player who is an Elite without a gift comes first, so he is
  // skipped. `closeWeek` looks for room only among made-up Elites, which is why he keeps his job.
  const [least] = sortedBy(elites, donatedThisWeek).slice(1);
  for (const friend of friends.slice(1)) addDonation(friend, 10 ** 6);
  pass(600);
  expect([...friends, least].map(({ job }) => job)).toEqual([3, 3, 3, 4]);
  expect(league.holding(LeagueJobId.level2)).toHaveLength(elites.length);
});

test.each([
  ['he calls', 1],
  ['where he has been away for long, a Deputy calls', 4],
])('%s a trial once a week while a player is there; a player who leads decides for himself', async (_who, id) => {
  const { league, own, player } = await member(id);
  player.leave();
  /** Whether a trial runs soon after he has come back. */
  const comeBack = async (days: number) => {
    pass(days * day);
    const back = await Player.enter(server, 'rich1');
    // Longer than the 60 seconds that he must have been there before a trial is called.
    pass(100);
    const { ss } = back.ask('INVADE_LOAD_REQ').body;
    back.leave();
    return ss;
  };
  // From Sunday night the visits fall on Wednesday, on Sunday of the same week and on Thursday of
  // the next: a trial, none, and a trial again.
  expect([await comeBack(3), await comeBack(4), await comeBack(4)]).toEqual([1, 0, 1]);
  // With a player as leader `callerOf` gives nobody, so even eight days later no trial is called.
  appoint(league, own, LeagueJobId.level4);
  expect(await comeBack(8)).toBe(0);
});

test('friends who come at other times have a trial each, though there is only one a day', async () => {
  const friends = ['rich1', 'rich2'];
  for (const account of friends) (await member(1, account)).player.leave();
  const days = friends.map((): number[] => []);
  for (let today = 1; today <= 4; today++) {
    // A round takes exactly one day: 86,400 - 14,400 seconds, then 7200 for each of the two
    // friends. So each comes at the same hour every day, two hours apart from the other.
    pass(day - 2 * 7200);
    for (const [at, account] of friends.entries()) {
      const friend = await Player.enter(server, account);
      pass(400);
      if (friend.pushes('INVADEWAR_PUSH').length > 0) days[at].push(today);
      friend.leave();
      pass(7200 - 400);
    }
  }
  expect(days).toEqual([[2], [3]]);
});

test('members write in each alliance, and who does so was there then', async () => {
  const { lord, league } = await member(8);
  const gone = league.leader;
  const lines = () => boardOf(lord.realm).posts.filter(({ message, alliance }) => alliance === league.id && message.s);
  for (let turn = 0; turn < 24; turn++) {
    pass(900);
    for (const { message } of lines().slice(-1)) {
      const speaker = league.members.get(message.s ?? 0);
      // For a speaker who is no longer a member the time is 0, which fails the comparison instead
      // of passing unnoticed.
      const { t = 0 } = speaker ? memberRecord(speaker) : {};
      expect(t).toBeGreaterThanOrEqual(message.st);
    }
  }
  expect([lines().length > 10, lines().some(({ message }) => message.s === gone?.id)]).toEqual([true, false]);
  const { on, t = 0 } = gone ? memberRecord(gone) : {};
  // The 24 turns of 900 seconds add six hours to the nine days of his absence, and 9.25 rounds to
  // 9. Had he been back meanwhile, the number would be far lower.
  expect([on, Math.round((clock.date() / second - t / second) / day)]).toEqual([0, 9]);
});

test.each([30, 41])('members write in alliance %d, of whom nobody else has heard', async (id) => {
  const { lord } = await member(id);
  pass(hour);
  expect(boardOf(lord.realm).posts.filter(({ message, alliance }) => alliance === id && message.s)).not.toEqual([]);
});

test('each day the others do a part of each task, half of it at most', async () => {
  const { player, lord } = await member(5);
  const tasks = () => player.ask('LEAGUE_LOAD_REQ').body.vo?.ms ?? [];
  // Half is not rounded: of 5 times it is 2.5, so 2 pass and 3 do not.
  const most = new Map(lord.tables.rows('league_task').map(({ id, times }) => [id, times / 2]));
  const before = JSON.stringify(tasks());
  pass(600);
  const today = tasks();
  expect(today.some(({ ti }) => ti > 0) && JSON.stringify(today) !== before).toBe(true);
  expect(today.filter(({ id, ti }) => ti > (most.get(id) ?? 0))).toEqual([]);
});

test.each(['mid', 'rich'])('each alliance of the server has all four kinds of buildings for %s', async (account) => {
  await Player.enter(server, account);
  const { lord } = server;
  const lacking = [...leaguesOf(lord.realm).values()].flatMap((league) => {
    // `buildingsOf` goes by the lord's own alliance, so he joins one after another and leaves each
    // before the next.
    enter(league, personOf(lord), lord.now);
    const kinds = new Set(buildingsOf(lord).flatMap(({ dot }) => (dot.cpl === 1 ? dot.t : [])));
    const own = ownMember(lord);
    if (own) leave(league, own);
    const { fort, bartizan, leagueMine, depot } = ViewDotType;
    return [fort, bartizan, leagueMine, depot].filter((kind) => !kinds.has(kind)).map((kind) => [league.id, kind]);
  });
  expect(lacking).toEqual([]);
});

test('what is shared out goes to all who are still members', async () => {
  const { player, lord } = await leader();
  const { lord: friend }: { lord: Lord } = await leader('rich2');
  // Each id is followed by a comma. A list that also names someone who has left succeeds for the
  // rest; one with nobody else is refused.
  const tid = `${friend.record.id},${lord.record.id},`;
  const give = (to = tid) => player.ask('LEAGUE_REWARD_ALLOC_REQ', { tid: to, item: Resources.coin, num: 1 }).state;
  const league = leaguesOf(lord.realm).get(ownLeague(lord)) as League;
  const own = ownMember(lord);
  const other = ownMember(friend);
  if (own && other) {
    appoint(league, own, LeagueJobId.level4);
    leave(league, other);
  }
  expect([give(), give(`${friend.record.id},`)]).toEqual([200, Reason.notAMember]);
  expect(player.ask('LEAGUE_REWARD_RECORD_LOAD_REQ').body.r?.map(({ m }) => m)).toEqual([lord.record.n]);
});

/**
 * May stand below its use, since the tests' bodies run only after the whole module has been
 * evaluated.
 */
const ownLeague = (lord: Lord) => personOf(lord).alliance?.id ?? 0;
