import { expect, test, vi } from 'vitest';
import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { InvitationMark } from '#modules/mail/mail/MailConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason } from '../../core/refuse.ts';
import { personOf } from '../chat/people.ts';
import { mailbox } from '../mail/mailbox.ts';
import { type League, LogLine, type Member } from './League.ts';
import { leaguesOf, wanderersOf } from './leagues.ts';
import { appoint, enter, leagueOf, ownMember } from './membership.ts';

const hour = 3_600_000;
const founding = { nm: 'Iron Cats', fl: 113, tt: 213, ww: '' };

/** Two players; the first one leads an alliance. */
async function leaderAnd(account: string) {
  const other = await Player.enter(server, account, 7);
  const lord: Lord = server.lord;
  const leader = await Player.enter(server, 'rich1');
  leader.ask('LEAGUE_FOUND_REQ', founding);
  return { leader, other, lord, lid: leagueOf(server.lord)?.id ?? 0 };
}

/** His letters came three days earlier. */
const age = (lord: Lord) => {
  for (const mail of lord.of(mailbox).mails) mail.st -= 72 * hour;
};

test.each<[string, (other: Player, lid: number) => void]>([
  ['declines', (other, lid) => other.ask('LEAGUE_REPLY_INVITE_REQ', { lid, opt: InvitationMark.refused })],
  [
    'joins and leaves again',
    (other, lid) => {
      other.ask('LEAGUE_REPLY_INVITE_REQ', { lid, opt: InvitationMark.accepted });
      other.ask('LEAGUE_QUIT_REQ');
    },
  ],
  ['lets it run out', () => server.lords.forEach(age)],
])('a lord who %s can be invited again, and not before', async (_what, act) => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  const aid = lord.record.id;
  const mark = () => leader.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body.is?.find((each) => each.aid === aid)?.iv;
  const invitations = () => other.pushes('LEAGUE_INVITE_PUSH').length;
  leader.ask('LEAGUE_INVITE_REQ', { aid });
  expect([mark(), invitations()]).toEqual([1, 1]);
  act(other, lid);
  other.received = [];
  expect(mark()).toBe(0);
  leader.ask('LEAGUE_INVITE_REQ', { aid });
  expect([mark(), invitations()]).toEqual([1, 1]);
});

test('no second alliance takes a name by adding blanks to it, or by leaving them out', async () => {
  const { leader, other } = await leaderAnd('rich2');
  const found = (nm: string) => other.ask('LEAGUE_FOUND_REQ', { ...founding, nm }).state;
  expect([leader.ask('LEAGUE_RENAME_REQ', { nm: 'Steel Cats ' }).state, found('Steel Cats')]).toEqual([200, 222]);
  expect([found('Red Dogs '), leader.ask('LEAGUE_RENAME_REQ', { nm: 'Red Dogs' }).state]).toEqual([200, 222]);
});

test('an invitation of an alliance that is no more leads into no other one', async () => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  leader.ask('LEAGUE_INVITE_REQ', { aid: lord.record.id });
  leader.ask('LEAGUE_QUIT_REQ');
  leader.ask('LEAGUE_FOUND_REQ', { ...founding, nm: 'Red Dogs' });
  other.ask('LEAGUE_REPLY_INVITE_REQ', { lid, opt: InvitationMark.accepted });
  expect(leagueOf(lord)).toBeUndefined();
});

test('an invitation names the officer who has sent it', async () => {
  const { other, lord, lid } = await leaderAnd('mid2');
  const officer = await Player.enter(server, 'rich2');
  const [league, person] = [leaguesOf(lord.realm).get(lid), personOf(server.lord)];
  if (league) enter(league, person, lord.now, LeagueJobId.level3);
  officer.ask('LEAGUE_INVITE_REQ', { aid: lord.record.id });
  expect(lord.of(mailbox).mails[0]?.fi?.[0]).toBe(person.name);
  expect(other.ask('LOOK_LEAGUE_INVITE_REQ', { leagueId: lid }).body.inviter?.name).toBe(person.name);
});

test('only lords to whom alliances are open can be invited', async () => {
  const { leader, lord } = await leaderAnd('someone');
  const levels = () => leader.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body.is?.map(({ lv = 0 }) => lv) ?? [];
  for (let time = 0; time < 10; time++) expect(Math.min(...levels())).toBeGreaterThanOrEqual(9);
  lord.record.lv = 9;
  expect(leader.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body.is).toContainEqual(expect.objectContaining({ lv: 9 }));
});

test('a friend is listed for an invitation also while he is away, and "Quick Join" leads him to an alliance that anybody may join', async () => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  const { record } = lord;
  const isListed = () => leader.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body.is?.some(({ aid }) => aid === record.id);
  const joins = (player: Player) => {
    player.ask('LEAGUE_QUICK_JOIN_REQ');
    const id = leagueOf(lord)?.id;
    player.ask('LEAGUE_QUIT_REQ');
    return id;
  };
  const stranger = joins(other);
  other.leave();
  const before = isListed();
  leader.ask('SOCIAL_FRIEND_REQ', { tid: record.id });
  expect([before, isListed()]).toEqual([false, true]);
  const back = await Player.enter(server, 'mid2', 7);
  const friend = joins(back);
  leader.ask('LEAGUE_OPTION_REQ', { ww: '', ac: 1, lv: 0, sc: 0 });
  expect([friend, stranger !== lid, joins(back)]).toEqual([lid, true, stranger]);
});

test('each alliance that players found finds members, however many were founded before it', async () => {
  const player = await Player.enter(server, 'rich1');
  const sizes = ['Iron Cats', 'Red Dogs', 'Grey Owls', 'Blue Frogs'].map((nm) => {
    player.ask('LEAGUE_FOUND_REQ', { ...founding, nm });
    for (let times = 0; times < 8; times++) {
      const listed = player.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body.is ?? [];
      player.ask('LEAGUE_INVITE_ALL_REQ', { aids: listed.map(({ aid }) => aid).join() });
      clock.advance(20_000);
    }
    const size = leagueOf(server.lord)?.members.size;
    player.ask('LEAGUE_QUIT_REQ');
    return size;
  });
  // Three places are left for friends.
  expect(sizes).toEqual([47, 47, 47, 47]);
});

test.each([
  ['that anybody may join', 2],
  ['whose leader reads applications', 1],
])('a friend finds a place in an alliance %s, and then there are three again', async (_which, ac) => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  clock.advance(3 * hour);
  leader.ask('LEAGUE_OPTION_REQ', { ww: '', ac, lv: 0, sc: 0 });
  clock.advance(5 * hour);
  expect(league.room - league.members.size).toBe(3);
  expect(league.applicants.size).toBeLessThanOrEqual(10);
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  if (ac === 1) leader.ask('LEAGUE_DEAL_APPLY_REQ', { aid: lord.record.id, opr: 1 });
  expect([league.lords().length, league.room - league.members.size]).toEqual([2, 3]);
});

test('a player who has been away follows no made-up lord: the highest of the other players does', async () => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  const old = server.lord;
  clock.advance(hour);
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  const [deputy] = league.madeUp();
  appoint(league, deputy, LeagueJobId.level3);
  leader.leave();
  other.leave();
  clock.advance(8 * 24 * hour);
  const back = await Player.enter(server, 'mid2');
  back.ask('LEAGUE_MASTER_IMPEACH_REQ');
  back.leave();
  clock.advance(25 * hour);
  await Player.enter(server, 'mid2');
  expect(league.leader?.id).toBe(lord.record.id);
  expect(lettersOf(old, 83)).toEqual([[lord.record.n]]);
});

test.each<[string, string[], string | undefined]>([
  ['who plays follows, not the deputy who has stopped', ['mid4'], 'mid4'],
  ['where all others have stopped, a made-up lord follows', [], undefined],
])('%s', async (_what, playing, heir) => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  clock.advance(hour);
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  appoint(league, league.members.get(lord.record.id) as Member, LeagueJobId.level3);
  for (const player of [leader, other]) player.leave();
  clock.advance(8 * 24 * hour);
  for (const account of playing) (await Player.enter(server, account, 7)).ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  (await Player.enter(server, 'rich1')).ask('LEAGUE_QUIT_REQ');
  expect(league.leader?.person().lord?.account).toBe(heir);
});

test.each<[string, (leader: Player, league: League) => unknown]>([
  [
    'handed the lead to a made-up member',
    (leader, league) => leader.ask('LEAGUE_OFFICE_APPOINT_REQ', { aid: league.madeUp()[0].id, of: LeagueJobId.level4 }),
  ],
  [
    'left it to one, and joined again,',
    (leader, { id: lid }) => {
      leader.ask('LEAGUE_QUIT_REQ');
      leader.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
    },
  ],
])('who has %s has it back a day after he asks for it; no other member has', async (_what, giveAway) => {
  const { leader, other, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  const { id } = server.lord.record;
  clock.advance(hour);
  giveAway(leader, league);
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  const replace = (player: Player) => player.ask('LEAGUE_MASTER_IMPEACH_REQ').state;
  expect([replace(other), league.leader?.person().lord, replace(leader)]).toEqual([
    Reason.leaderIsHere,
    undefined,
    200,
  ]);
  for (const player of [leader, other]) player.leave();
  clock.advance(25 * hour);
  expect([league.leader?.id, replace(await Player.enter(server, 'mid2'))]).toEqual([id, Reason.leaderIsHere]);
});

test.each([1, 48])('who has asked for the lead, left, and joins again %i hours later, asks anew', async (hours) => {
  const { leader, lid } = await leaderAnd('mid2');
  clock.advance(hour);
  const join = () => leader.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  const replace = () => leader.ask('LEAGUE_MASTER_IMPEACH_REQ').state;
  leader.ask('LEAGUE_QUIT_REQ');
  join();
  expect(replace()).toBe(200);
  leader.ask('LEAGUE_QUIT_REQ');
  clock.advance(hours * hour);
  join();
  expect([ownMember(server.lord)?.job, replace()]).toEqual([LeagueJobId.level1, 200]);
});

test.each<[string, boolean, string, string | undefined]>([
  ['founded an alliance that a friend has led since', false, 'rich1', 'rich1'],
  ['was away as a made-up lord took over', true, 'mid2', 'mid2'],
  ['joined only under that one', false, 'mid3', undefined],
])('of players who have left the lead one after the other, who %s', async (_who, isAway, account, leads) => {
  const { leader, other, lord: friend, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  clock.advance(hour);
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  if (isAway) {
    other.leave();
    vi.spyOn(friend.absence, 'since', 'get').mockReturnValue(friend.now - 8 * 86_400);
  }
  leader.ask('LEAGUE_QUIT_REQ');
  vi.restoreAllMocks();
  if (!isAway) {
    expect(league.leader?.id).toBe(friend.record.id);
    other.ask('LEAGUE_QUIT_REQ');
  }
  const back = await Player.enter(server, account, 7);
  if (!leagueOf(server.lord)) back.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  const { state } = back.ask('LEAGUE_MASTER_IMPEACH_REQ');
  clock.advance(25 * hour);
  expect([state, league.leader?.person().lord?.account]).toEqual([leads ? 200 : Reason.leaderIsHere, leads]);
});

test('who comes to an alliance stays for days, and lines on that push out only each other in its log', async () => {
  const { lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  clock.advance(3 * hour);
  const members = [...league.members.keys()];
  clock.advance(hour);
  expect([members.length, [...league.members.keys()]]).toEqual([47, members]);
  const count = (wanted: number) => league.log.filter(({ ty }) => ty === wanted).length;
  for (let time = 0; time < 60; time++) league.write(LogLine.notice, 'Somebody');
  for (let time = 0; time < 90; time++) league.write(LogLine.joined, 'Somebody');
  const first = [count(LogLine.notice), league.log.length];
  for (let time = 0; time < 90; time++) league.write(LogLine.notice, 'Somebody');
  expect([first, [count(LogLine.joined), league.log.length]]).toEqual([
    [60, 100],
    [20, 100],
  ]);
});

test('for each lord who is taken in the weakest simple member goes, whether or not the leader has chosen him', async () => {
  const { leader, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  clock.advance(6 * hour);
  const weakest = () => sortedBy(league.holding(LeagueJobId.level1), ({ person }) => person().power)[0];
  const elite = weakest();
  appoint(league, elite, LeagueJobId.level2);
  for (let times = 0; times < 60; times++) {
    const [{ id }, wanderer] = [weakest(), wanderersOf(server.realm)[times % 7]];
    league.applicants.set(wanderer.id, wanderer);
    accept(leader, wanderer.id);
    expect([league.members.size, league.members.has(id), league.members.has(wanderer.id)]).toEqual([47, false, true]);
  }
  expect(league.members.has(elite.id)).toBe(true);
});

test('where only the places for friends are left, somebody applies every three hours, however much is asked for', async () => {
  const { leader, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid) as League;
  clock.advance(3 * hour);
  leader.ask('LEAGUE_OPTION_REQ', { ww: '', ac: 1, lv: 0, sc: 300_000 });
  const applied = (player: Player) => {
    const { as = [] } = player.ask('LEAGUE_APPLIES_LOAD_REQ', { lid }).body;
    player.ask('LEAGUE_CLEAR_APPLIES_REQ');
    return as.length;
  };
  let count = 0;
  for (let minute = 0; minute < 360; minute += 3) {
    clock.advance(hour / 20);
    count += applied(leader);
  }
  expect([league.members.size, count]).toEqual([47, 2]);
  leader.leave();
  clock.advance(3 * hour);
  expect(applied(await Player.enter(server, 'rich1'))).toBe(1);
});

test('who says yes to an invitation comes also if its sender has left the game by then', async () => {
  const { leader, lid } = await leaderAnd('mid2');
  const aids = leader.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body.is?.map(({ aid = 0 }) => aid) ?? [];
  leader.ask('LEAGUE_INVITE_ALL_REQ', { aids: aids.join() });
  leader.leave();
  clock.advance(20_000);
  expect(leaguesOf(server.realm).get(lid)?.members.size).toBeGreaterThan(5);
});

test('who has applied to two alliances waits in neither once one has accepted him', async () => {
  const { leader, other } = await leaderAnd('rich2');
  other.ask('LEAGUE_FOUND_REQ', { ...founding, nm: 'Red Dogs' });
  const [wanderer] = wanderersOf(server.realm);
  const leagues = [...leaguesOf(server.realm).values()].slice(-2);
  for (const { applicants } of leagues) applicants.set(wanderer.id, wanderer);
  accept(leader, wanderer.id);
  expect(leagues.map(({ members, applicants }) => [members.has(wanderer.id), applicants.size])).toEqual([
    [true, 0],
    [false, 0],
  ]);
});

test('an open list of members shows who has just joined as online', async () => {
  const { leader } = await leaderAnd('mid2');
  const joined: unknown[] = [];
  for (let times = 0; times < 20; times++) {
    leader.received = [];
    clock.advance(75_000);
    joined.push(...leader.pushes('LEAGUE_MEMBER_UPDATE_PUSH').flatMap(({ mvo = [] }) => mvo.map(({ on }) => on)));
  }
  expect([joined.length > 5, joined.filter((on) => on !== 1)]).toEqual([true, []]);
});

test('who has applied is answered by the next leader if a player leaves his alliance', async () => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  clock.advance(hour);
  leader.ask('LEAGUE_OPTION_REQ', { ww: '', ac: 1, lv: 0, sc: 0 });
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  other.leave();
  clock.advance(hour);
  expect(leagueOf(lord)).toBeUndefined();
  leader.ask('LEAGUE_QUIT_REQ');
  leader.leave();
  clock.advance(60_000);
  expect(leagueOf(lord)?.id).toBe(lid);
});

test('while a lord has two open invitations only players send him another', async () => {
  const { leader, other, lord } = await leaderAnd('mid2');
  for (let times = 0; times < 3; times++) {
    other.ask('LEAGUE_LOAD_LIST_REQ');
    clock.advance(60_000);
  }
  const invitations = () => lettersOf(lord, 97).length;
  const before = invitations();
  leader.ask('LEAGUE_INVITE_REQ', { aid: lord.record.id });
  expect([before, invitations()]).toEqual([2, 3]);
});

test('alliances write by themselves twice a day, not for three days if a lord has declined, and never if a player leads', async () => {
  const { leader, other, lord, lid } = await leaderAnd('mid2');
  /** Whose letters three looks at the list bring on the next day; he declines them all. */
  const look = async () => {
    clock.advance(24 * hour);
    const player = await Player.enter(server, 'mid2', 7);
    const ids: number[] = [];
    for (let times = 0; times < 3; times++) {
      player.ask('LEAGUE_LOAD_LIST_REQ');
      clock.advance(60_000);
      const written = player.pushes('LEAGUE_INVITE_PUSH').map(({ id = 0 }) => id);
      for (const id of written) player.ask('LEAGUE_REPLY_INVITE_REQ', { lid: id, opt: InvitationMark.refused });
      ids.push(...written);
    }
    player.leave();
    return ids;
  };
  leader.ask('LEAGUE_INVITE_REQ', { aid: lord.record.id });
  expect(other.pushes('LEAGUE_INVITE_PUSH').map(({ id }) => id)).toEqual([lid]);
  other.ask('LEAGUE_REPLY_INVITE_REQ', { lid, opt: InvitationMark.refused });
  for (const player of [leader, other]) player.leave();
  const declined = [...(await look()), ...(await look()), ...(await look())];
  expect([declined.length, new Set(declined).size]).toEqual([6, 6]);
  clock.advance(48 * hour);
  expect(declined).toEqual(expect.arrayContaining(await look()));
  for (const league of leaguesOf(server.realm).values()) if (league.id !== lid) league.room = 0;
  expect(await look()).toEqual([]);
});

/** What a lord reads, by the row of `mail_system`. */
const lettersOf = (lord: Lord, tid: number) =>
  lord.of(mailbox).mails.flatMap((mail) => (mail.tid === tid ? [mail.fi] : []));

const accept = (leader: Player, aid: number) => leader.ask('LEAGUE_DEAL_APPLY_REQ', { aid, opr: 1 });

test.each<[string, number, (leader: Player, aid: number) => unknown, (leader: string) => string[]]>([
  ['taken in', 80, accept, () => ['Iron Cats']],
  ['refused', 81, (leader) => leader.ask('LEAGUE_CLEAR_APPLIES_REQ'), () => ['Iron Cats']],
  ['expelled', 82, (leader, aid) => leader.ask('LEAGUE_MEMBER_BANISH_REQ', { aid }), (by) => [by, 'Iron Cats']],
  ['promoted', 84, (leader, aid) => leader.ask('LEAGUE_OFFICE_APPOINT_REQ', { aid, of: 3 }), (by) => [by, 'Elite']],
])(
  'who was %s while he was away reads so once; who plays only reads that he was refused, or has another role',
  async (_, tid, act, words) => {
    for (const account of ['mid2', 'mid3']) {
      const { leader, other, lord, lid } = await leaderAnd(account);
      const { id } = lord.record;
      leader.ask('LEAGUE_OPTION_REQ', { ww: '', ac: 1, lv: 0, sc: 0 });
      other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
      if (tid > 81) accept(leader, id);
      if (account === 'mid2') other.leave();
      act(leader, id);
      const reads = account === 'mid2' || tid === 81 || tid === 84;
      expect(lettersOf(lord, tid)).toEqual(reads ? [words(server.lord.record.n)] : []);
      leader.ask('LEAGUE_QUIT_REQ');
      // Its name is free again, though one of its members stays.
      leaguesOf(lord.realm).delete(lid);
    }
  },
);

test.each([
  [3, 60, [1, 0]],
  [12, 60, [1, 0]],
  [36, 60, [1, 0]],
  [48, 60, [1, 0]],
  // Others have taken the last places meanwhile.
  [3, 0, [0, 1]],
])(
  'who applies to alliance %d, of %d places then, and leaves the game reads what its leaders have decided',
  async (lid, room, letters) => {
    const player = await Player.enter(server, 'rich1');
    const { lord } = server;
    Object.assign(leaguesOf(lord.realm).get(lid) ?? {}, { mode: 1, minLevel: 0, minPower: 0, room: 60 });
    player.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
    player.leave();
    Object.assign(leaguesOf(lord.realm).get(lid) ?? {}, { room });
    clock.advance(hour);
    expect([80, 81].map((tid) => lettersOf(lord, tid).length)).toEqual(letters);
  },
);

test('the members of an alliance stay its own when another server opens', async () => {
  const player = await Player.enter(server, 'rich1');
  player.ask('LEAGUE_FOUND_REQ', founding);
  const candidates = () => player.ask('LEAGUE_LOAD_MATCH_AVA_REQ', {}).body.is?.map(({ aid = 0 }) => aid) ?? [];
  player.ask('LEAGUE_INVITE_ALL_REQ', { aids: candidates().join() });
  clock.advance(20_000);
  const league = leagueOf(server.lord);
  await Player.enter(server, 'mid', 9);
  leaguesOf(server.realm);
  const madeUp = league?.madeUp().map(({ person }) => person()) ?? [];
  expect([madeUp.length > 5, madeUp.filter(({ alliance }) => alliance !== league?.alliance)]).toEqual([true, []]);
});

test('an alliance that reads applications keeps its size, though its leader is no player', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const league = [...leaguesOf(lord.realm).values()].find(({ mode, isFull }) => mode === 1 && !isFull);
  if (league) enter(league, personOf(lord), lord.now);
  const before = league?.members.size;
  clock.advance(2 * hour);
  expect([league?.members.size, (league?.applicants.size ?? 9) < 2]).toEqual([before, true]);
});

test('a leader who comes back in time stays, and the countdown ends for all', async () => {
  const { leader, other, lid } = await leaderAnd('mid2');
  const league = leaguesOf(server.realm).get(lid);
  const { id } = server.lord.record;
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  /** Nobody plays meanwhile. */
  const comeBack = async (hours: number, ...players: Player[]) => {
    for (const player of players) player.leave();
    clock.advance(hours * hour);
    return Player.enter(server, 'mid2');
  };
  const member = await comeBack(8 * 24, leader, other);
  expect(member.ask('LEAGUE_MASTER_IMPEACH_REQ').state).toBe(200);
  const back = await Player.enter(server, 'rich1');
  back.ask('LEAGUE_LOAD_REQ');
  expect(member.pushes('LEAGUE_INFO_UPDATE_PUSH').map(({ vo }) => vo?.it)).toContain(1);
  (await comeBack(25, back, member)).ask('LEAGUE_LOAD_REQ');
  expect(league?.leader?.id).toBe(id);
});

test('a new member begins with nothing donated', async () => {
  const { leader } = await leaderAnd('mid2');
  clock.advance(hour);
  const { mvo = [] } = leader.ask('LEAGUE_LOAD_MEMBER_REQ').body;
  expect([mvo.length > 10, mvo.filter(({ ct, wd, td }) => ct || wd || td)]).toEqual([true, []]);
});

test('only what a member donates counts as donated; that and his activity begin anew on Monday', async () => {
  const { player, lord } = await leader();
  const donated = (by = player) => {
    const own = by.ask('LEAGUE_LOAD_MEMBER_REQ').body.mvo?.find(({ aid }) => aid === lord.record.id);
    return [own?.wd, own?.td, own?.jc];
  };
  lord.gain([[Resources.contribution, 600]]);
  expect(donated()).toEqual([0, 0, 0]);
  const before = lord.count(Resources.contribution);
  const open = player.ask('LEAGUE_SCIENCE_LOAD_REQ').body.ss ?? [];
  expect(open.some(({ i }) => player.ask('LEAGUE_SCIENCE_DONATE_REQ', { sid: i, type: 0 }).state === 200)).toBe(true);
  const given = lord.count(Resources.contribution) - before;
  expect(donated()).toEqual([given, given, 2]);
  player.leave();
  clock.advance(7 * 24 * hour);
  expect(donated(await Player.enter(server, 'rich1'))).toEqual([0, given, 0]);
});

test('all members hear the new name of their leader', async () => {
  const { leader, other, lid } = await leaderAnd('mid2');
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  other.received = [];
  leader.ask('AVATAR_RENAMEMISSION_REQ', { name: 'Newname' });
  const leaders = other.pushes('LEAGUE_INFO_UPDATE_PUSH').flatMap(({ vo }) => vo?.ma?.v ?? []);
  expect(leaders).toEqual(['Newname']);
});
