/*
 * Lets accounts enter a fresh server, moves its clock or acts for their lords, and compares the
 * system notices that each of them reads afterwards. `enter` pairs a connection with its lord, and
 * `readBy` empties what was received, so that an expectation covers just the time since the
 * reading before it. The tests of stored chat go another way: they enter an account anew and ask
 * for `CHAT_LOAD_REQ`, which shows what was kept and for whom.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import type { ChatMsg } from '#modules/chat/chat/messages.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { openAlliance } from '#tests/support/alliance.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { bossVisits } from '../activity/boss/boss.ts';
import { leagueOf } from '../league/membership.ts';
import { wars } from '../league/rallies/calling.ts';
import { openBoatRace } from '../modes/boatRace/boatRace.ts';
import type { Place } from '../world/land/Place.ts';
import { worldOf } from '../world/surroundings.ts';
import { visits } from '../world/visitors.ts';
import { News, newsForAlliance } from './news.ts';

const minute = 60_000;

/** What a player has read since his last request, or since this was called last. */
function readBy(player: Player) {
  const messages = player.pushes('CHAT_MSG_PUSH').flatMap(({ msgs = [] }) => msgs);
  // Pushes of other kinds are dropped here as well, so a test that wants them has to look before
  // it reads the news.
  player.received = [];
  // Each notice becomes one flat row, its number before its words: the founding of an alliance
  // reads `[41, 'name of the founder', 'Iron Cats']`. Talk and shares yield no row.
  return messages.flatMap(({ t, temp, f = [] }) => (t === ChatMsgType.SYSNOTICE ? [[temp, ...f]] : []));
}

/**
 * The lord is taken from `server.lord` at once, because the next account to enter replaces it
 * there.
 */
async function enter(account: string) {
  const player = await Player.enter(server, account);
  player.ask('AVATAR_LOAD_REQ');
  return { player, lord: server.lord, read: () => readBy(player) };
}

test('what happens to all is told once to everybody who may take part, and not again at a login', async () => {
  const [novice, one, other] = [await enter('new'), await enter('mid'), await enter('rich')];
  openBoatRace(other.lord, 300);
  clock.advance(3 * minute);
  const felled = one.read();
  expect(felled).toEqual([[News.lastBlow, expect.any(String)]]);
  clock.advance(24 * minute);
  const [boss, race, quiz] = [[News.bossComes], [News.raceOpens], [News.quizSoon]];
  const news = one.read();
  expect(news).toEqual(expect.arrayContaining([boss, race, quiz]));
  // The other lord has not read before, so his single reading must equal both readings of the
  // first, in the same order. A notice told twice or left out for one of them would show here.
  expect([...felled, ...news]).toEqual(other.read());
  // `newsForAll` passes over lords whose level is below that at which the system opens, and this
  // one is still too low for all three.
  expect(novice.read()).toEqual([]);
  one.player.leave();
  expect((await enter('mid')).read()).toEqual([]);
  bossVisits.come(other.lord);
  bossVisits.fall(other.lord, 1);
  // Just the last row is compared, since the coming of the boss may have been told before it.
  expect(other.read().at(-1)).toEqual([News.lastBlow, other.lord.record.n]);
  expect(novice.read()).toEqual([]);
});

test('a Night Market opens for one lord', async () => {
  const one = await enter('mid');
  clock.advance(5 * 60 * minute);
  const other = await enter('rich');
  // Drops what was told in the first five hours. At the end this lord has played for eight hours
  // and the other for three, so the market opens for the first alone, although both are connected.
  one.read();
  clock.advance(3 * 60 * minute);
  const isMarket = ([news]: unknown[]) => news === News.marketOpens;
  expect([one, other].map(({ read }) => read().filter(isMarket).length)).toEqual([1, 0]);
});

test('all read who founds an alliance, and its members what happens in it', async () => {
  const [founder, member, stranger] = [await enter('rich'), await enter('rich2'), await enter('mid')];
  // Reading empties all three at once, so each expectation below speaks of the one step before it.
  const everybody = () => [founder, member, stranger].map(({ read }) => read());
  founder.player.ask('LEAGUE_FOUND_REQ', { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' });
  const founded = [[News.founded, founder.lord.record.n, 'Iron Cats']];
  expect(everybody()).toEqual([founded, founded, founded]);

  const { n } = member.lord.record;
  member.player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: leagueOf(founder.lord)?.id ?? 0 });
  // Whoever joins reads the notice himself, as he is already a member when it goes out.
  expect(everybody()).toEqual([[[News.joined, n]], [[News.joined, n]], []]);

  const [{ tsid }] = member.player.ask('TREASURE_LOAD_LIST_REQ').body.list ?? [{ tsid: 0 }];
  member.player.ask('TREASURE_DIG_REQ', { type: 0, tsid });
  member.player.ask('TREASURE_ASK_HELP_REQ', { tsid });
  // Digging and asking for help make two requests, but just one notice.
  expect(everybody()).toEqual([[[News.treasure, n]], [[News.treasure, n]], []]);

  member.player.ask('LEAGUE_QUIT_REQ');
  // Here it is the reverse of joining: he is no longer a member when the notice goes out, so the
  // founder alone reads it.
  expect(everybody()).toEqual([[[News.left, n]], [], []]);
});

test('two members greet who has joined their alliance', async () => {
  const { player, lord } = await enter('mid');
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: openAlliance });
  // Forgets what the joining itself has pushed, so that only the talk of the next ten seconds is
  // counted.
  player.received = [];
  clock.advance(10_000);
  const said = player
    .pushes('CHAT_MSG_PUSH')
    .flatMap(({ msgs = [] }) => msgs.filter(({ c }) => c === ChatChannel.LEAGUE));
  const members = leagueOf(lord)?.members;
  expect(new Set(said.map(({ s = 0 }) => members?.has(s) && s)).size).toBe(2);
  expect(said.map(({ msg }) => msg)).toEqual([expect.any(String), expect.any(String)]);
});

test('what players have written to their alliance outlasts the notices and the talk of a night', async () => {
  const [writer, friend] = [await leader('rich', openAlliance), await leader('rich2', openAlliance)];
  const { LEAGUE: channelId } = ChatChannel;
  for (let line = 1; line <= 45; line++) writer.player.ask('CHAT_MSG_REQ', { channelId, content: `Line ${line}` });
  // Leaves so that the same account can enter again below and load what was stored, instead of
  // having received it line by line.
  friend.player.leave();
  const league = leagueOf(writer.lord);
  // A hundred notices are more than the whole alliance chat that is loaded at the end, so they
  // would push out the players' lines if all messages shared one limit.
  for (let times = 0; league && times < 100; times++) newsForAlliance(league, News.joined, 'Somebody');
  const { player } = await enter('rich2');
  const read = (player.ask('CHAT_LOAD_REQ').body.msgs ?? []).filter(({ c }) => c === channelId);
  const written = read.flatMap(({ msg, s }) => (s === writer.lord.record.id ? (msg ?? []) : []));
  expect([read.length, written.length, written[0], written.at(-1)]).toEqual([60, 40, 'Line 6', 'Line 45']);
});

test('a day later only what players have written is loaded, also by who joins their alliance then', async () => {
  const writer = await leader('rich', openAlliance);
  const { WORLD, LEAGUE } = ChatChannel;
  writer.player.ask('CHAT_LOAD_REQ');
  for (const channelId of [WORLD, LEAGUE]) writer.player.ask('CHAT_MSG_REQ', { channelId, content: 'Well met' });
  // This share comes from a player, too, but is not written by him. If it lasted beyond the day,
  // his id would stand twice in the list of the alliance, where the test expects it once.
  const call = { cid: LEAGUE, tid: 79, fill: ['Foe'], svo: '{"wid":1}' };
  expect(writer.player.ask('CHAT_TEXT_SHARE_REQ', call).state).toBe(200);
  clock.advance(10 * minute);
  writer.player.leave();
  // The moment from which the day is counted. Later messages are left out by `speakers`, or the
  // fresh talk of others would hide that the old has gone.
  const begun = clock.date();
  /** Who has said what was said in both channels by then. */
  const speakers = (msgs: readonly ChatMsg[] = []) =>
    [WORLD, LEAGUE].map((channel) => msgs.flatMap(({ c, st, s = 0 }) => (c === channel && st <= begun ? s : [])));
  const load = async () => speakers((await enter('rich')).player.ask('CHAT_LOAD_REQ').body.msgs);
  clock.advance(23 * 60 * minute);
  // After 23 hours the talk of others is still there; the hour that follows completes the day and
  // removes it.
  const [world, alliance] = await load();
  clock.advance(60 * minute);
  const own = writer.lord.record.id;
  expect([world.length > 10, alliance.length > 3, await load()]).toEqual([true, true, [[own], [own]]]);

  const { player } = await enter('rich2');
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: openAlliance });
  // Who joins has the alliance's older messages pushed to him and need not load them. Nothing that
  // old comes from the world channel, hence the empty first list.
  expect(speakers(player.pushes('CHAT_MSG_PUSH').flatMap(({ msgs = [] }) => msgs))).toEqual([[], [own]]);
});

test('who calls his alliance to a rally or to his city is read by no other player, who could not come', async () => {
  const [caller, friend] = [await leader('rich', openAlliance), await leader('rich2', openAlliance)];
  for (const { player } of [caller, friend]) player.received = [];
  for (const tid of [78, 79, 98]) caller.player.ask('CHAT_TEXT_SHARE_REQ', { cid: ChatChannel.LEAGUE, tid, fill: [] });
  // The same account as the friend enters a second time, to compare what is loaded with what was
  // pushed to the first connection.
  const { player } = await enter('rich2');
  const read = [caller.player, player].map((each) =>
    (each.ask('CHAT_LOAD_REQ').body.msgs ?? []).flatMap(({ t, temp }) => (t === ChatMsgType.SHARE ? temp : [])),
  );
  // The caller finds all three shares again, his friend just 98. The friend's connection had one
  // push, so the other two were not sent to him even for a moment.
  expect([read, friend.player.pushes('CHAT_MSG_PUSH').length]).toEqual([[[78, 79, 98], [98]], 1]);
});

test('of a rally only that member reads on whose map it stands, and of a foe once', async () => {
  const [one, other] = [await leader('rich', openAlliance), await leader('rich2', openAlliance)];
  const { land, home } = worldOf(one.lord);
  const chief = land.nearest(home, ({ dot }) => dot.t === ViewDotType.rebelBoss) as Place;
  for (const { player } of [one, other]) readBy(player);
  one.send(WorldTaskType.rebelboss, chief, { warType: CityWarType.Combin, ctime: 300, acker: 1 });
  wars.rally(one.lord, chief);
  for (const fight of [wars.attacked, wars.besieged]) fight(one.lord);
  // Sorting by number puts the attack (44) before the rallies (45). Equal numbers keep their
  // order, so the lord's own rally stays ahead of that of the other member.
  const [attack, ...rallies] = readBy(one.player).toSorted(([a = 0], [b = 0]) => Number(a) - Number(b));
  const [, , against] = rallies[0];
  // Also shows that the foe is told of once: `attacked` and `besieged` were both called, and a
  // second notice of the attack would stand among the rallies and make this list too long.
  expect(rallies).toEqual([one.lord.record.n, expect.any(String)].map((name) => [News.rally, name, against]));
  expect([attack[0], !!against, readBy(other.player)]).toEqual([News.attacked, true, []]);
});

type Leader = Awaited<ReturnType<typeof leader>>;
test.each<[string, number, (lead: Leader) => void]>([
  ['a neighbour marches on the city', News.attacked, ({ lord }) => visits.attack(lord)],
  ['a foe marches on an ally', News.attacked, ({ lord }) => wars.attacked(lord)],
  ['a hunt begins', News.huntBegins, () => clock.advance(41 * minute)],
  [
    'a war for the cities begins',
    News.cityWarBegins,
    ({ player }) => {
      player.ask('WORLD_CITYACTLOAD_REQ');
      clock.advance(61 * minute);
    },
  ],
  ['an Invasion Trial is called', News.trialBegins, ({ player }) => player.ask('INVADE_OPEN_REQ')],
])('a member reads when %s', async (_what, news, happen) => {
  const lead = await leader('rich', openAlliance);
  // Empties what entering has brought, so that an earlier notice of the same number cannot satisfy
  // the test.
  readBy(lead.player);
  happen(lead);
  // Other things may happen while the clock moves, so the notice has to be among the news, not
  // alone.
  expect(readBy(lead.player).map(([temp]) => temp)).toContain(news);
});
