/*
 * Plays lords through the contests, camps and goal lists of activity events, and checks which
 * claims are paid, which are refused and why. Most tests enter an account, bring an event into the
 * wanted phase for that one lord, do deeds either by requests or straight on his state, and then
 * ask for a reward or a ranking. Time passes by moving the shared clock, and each lord has runs of
 * his own, so the order of entering, starting, advancing and claiming is part of what is tested.
 * Claims in one array literal are made from left to right, which is how "paid, then refused" is
 * written here.
 */
import { expect, test } from 'vitest';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { CampBattleBody } from '#modules/activity/campBattle/messages.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { dayOf, startOfDay } from '../../core/days.ts';
import { Reason } from '../../core/refuse.ts';
import { city } from '../build/city.ts';
import { allHeroes } from '../hero/heroes.ts';
import { leagueOf } from '../league/membership.ts';
import { join } from '../league/sites.ts';
import { mailbox } from '../mail/mailbox.ts';
import { campaign } from '../modes/campaign/campaign.ts';
import { worldOf } from '../world/surroundings.ts';
import { leagueHornour, leagueStrength, unionAct } from './allianceContests.ts';
import { campBattle } from './campBattle.ts';
import { type AnyEvent, daysIn } from './events.ts';
import { featAct } from './featAct.ts';
import { heroTrain, sevenDay } from './goalLists.ts';
import { progressIn } from './goals.ts';
import { dongZhuo } from './hunts/dongZhuo.ts';
import { nanman } from './hunts/nanman.ts';
import { phases } from './phases.ts';
import { runOf } from './runs.ts';
import { stagesOf } from './stages.ts';
import { strengthRank } from './strengthRank.ts';

const { alreadyClaimed, notReached, tooEarly, noRight, unknown, notOpen } = Reason;
/**
 * The clock is advanced in milliseconds, while the `runs`, `stays` and `away` of a phase are
 * seconds: `runs: 3600` is as long as `60 * minutes`.
 */
const minutes = 60_000;

/**
 * `server.lord` is the lord who entered last, so it is read here at once. A test with two players
 * has to keep both results, since the second entry changes what `server.lord` gives.
 */
async function enter(account = 'mid') {
  const player = await Player.enter(server, account);
  player.ask('ACTIVITY_LOADOPERATE_REQ', {});
  return { player, lord: server.lord };
}

/** The event, the request for the reward of a place, and what else it takes. */
test.each([
  [ActivityIds.FEAT_ACT, 'MILITARY_RANK_REQ', {}],
  [ActivityIds.GATHER_ACT, 'GATHER_RANK_REQ', { type: ItemIds.WOOD }],
  [ActivityIds.BATTLE_RANK, 'DRAGON_RANK_REQ', {}],
  [ActivityIds.ARMYEXPLORE_ACT, 'EXPLOREACT_GETAWARD_REQ', {}],
  [ActivityIds.STRENGTH_RANK, 'SCORERANK_RANKAWARD_REQ', {}],
  [ActivityIds.LEAGUE_HORNOUR, 'UNIONGLORY_REQ', {}],
  [ActivityIds.LEAGUE_STRENGTH, 'UNIONSTRENGTH_REQ', {}],
  [ActivityIds.UNION_ACT, 'UNION_ACT_RANK_REQ', {}],
] as const)(
  'the place in event %i is settled when it ends, and rewarded once until it leaves',
  async (event, request, body) => {
    // A lord of old belongs to his alliance for longer than the contest runs.
    const { player, lord } = await enter('rich');
    player.ask('LEAGUE_QUICK_JOIN_REQ', {});
    // The cast is needed because the table pairs each request with its own body, and the compiler
    // can't follow that pairing through the two separate parameters.
    const claim = () => player.ask(request, body as never).state;
    expect(claim()).toBe(tooEarly);
    phases.end(lord, event);
    expect([claim(), claim()]).toEqual([200, alreadyClaimed]);
    phases.remove(lord, event);
    expect(claim()).toBe(notOpen);
  },
);

test('in the race for stars each star counts, and nobody has more than there are', async () => {
  const { player, lord } = await enter();
  const look = () => player.ask('RANK_LOOK_REQ', { type: RankIds.BattleRank, currPage: 1, size: 100 }).body;
  const { passed } = lord.of(campaign);
  // Looks for a post with a star still missing. The difference of exactly 1 below holds because
  // just one of its three is: filling the post with `[1, 1, 1]` then adds a single star.
  const [post = 0] = [...passed].find(([, stars]) => stars.includes(0)) ?? [];
  const before = look().me?.s ?? 0;
  passed.set(post, [1, 1, 1]);
  expect(Number(look().me?.s) - before).toBe(1);
  // The upper bound is three stars for each post that is shown and gives stars. It is checked on
  // the first of the ranking, so it holds for all below him too.
  const posts = server.tables.rows('dragon_base').filter(({ hide, closestar }) => !hide && closestar);
  expect(Number(look().as?.[0]?.s)).toBeLessThanOrEqual(3 * posts.length);
});

test('what a lord has won with his alliance in an event is his, though he leaves it before he claims', async () => {
  const { player, lord } = await enter('rich');
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  phases.end(lord, ActivityIds.LEAGUE_HORNOUR);
  // He quits after the end and before the claim. The place has to come from the standing kept when
  // the event ended, as he has no alliance left to look it up by.
  player.ask('LEAGUE_QUIT_REQ', {});
  expect(player.ask('UNIONGLORY_REQ', {}).state).toBe(200);
});

test('the first alliance of a new lord counts in the contests that he finds, and later only one that he founds', async () => {
  // Joins or founds 61 minutes after entering, ends the contest and gives the state of the claim.
  // With `isFirst` false a further run starts just before the moves, so `hasJoinedLate` can't
  // excuse the lord as one who has just begun.
  const claim = async (account: string, moves: (player: Player) => void, isFirst = true) => {
    const { player, lord } = await enter(account);
    clock.advance(60 * minutes);
    if (!isFirst) phases.start(lord, ActivityIds.LEAGUE_HORNOUR);
    // `joinedAt` must be greater than the start of the run to count as late, so a minute has to
    // lie between them.
    clock.advance(minutes);
    moves(player);
    clock.advance(minutes);
    phases.end(lord, ActivityIds.LEAGUE_HORNOUR);
    return player.ask('UNIONGLORY_REQ', {}).state;
  };
  const join = (lid: number) => (player: Player) => player.ask('LEAGUE_JOIN_APPLY_REQ', { lid });
  // Joins alliance 2, quits and joins 1. His present alliance is then not the first he had, and
  // the excuse for new lords fails even in his first run.
  const change = (player: Player) => {
    join(2)(player);
    player.ask('LEAGUE_QUIT_REQ', {});
    join(1)(player);
  };
  expect(await claim('mid1', join(1))).toBe(200);
  expect(await claim('mid2', change)).toBe(Reason.tooLate);
  const found = (player: Player) => {
    join(1)(player);
    player.ask('LEAGUE_QUIT_REQ', {});
    player.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
    // A new alliance has no score of its own yet. The merit lifts it over the least score for a
    // place, so that the claim is decided by founding alone and isn't refused as not reached.
    server.lord.did('merit', 10 ** 6);
  };
  expect(await claim('mid4', found, false)).toBe(200);
  for (const account of ['mid3', 'rich1']) expect(await claim(account, join(1), false)).toBe(Reason.tooLate);
});

// `act` is given where the type is also a ranking of the game itself, which goes on after the
// event. With it the reply is the ranking kept for the event; the other two types belong to their
// event alone.
test.each<[AnyEvent, { type: number; act?: number }]>([
  [strengthRank, { type: RankIds.STRENGTH, act: ActivityIds.STRENGTH_RANK }],
  [leagueStrength, { type: RankIds.LEAGUE, act: ActivityIds.LEAGUE_STRENGTH }],
  [leagueHornour, { type: RankIds.LEAGUEHONOUR }],
  [unionAct, { type: RankIds.UNIONACT }],
])('the ranking and counts of $event.id stay as they were when it ended', async (module, ranks) => {
  const { player, lord } = await enter('poor');
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  // Raises all that the four contests measure, so that the same step serves each row of the table.
  // It runs once before the end, where it must show, and once after, where it must not.
  const grow = () => {
    lord.record.s += 10 ** 9;
    for (const deed of ['merit', 'help', 'donate'] as const) lord.did(deed, 10 ** 6);
  };
  const look = () => ({
    ...player.ask('RANK_LOOK_REQ', { ...ranks, currPage: 1, size: 3 }).body,
    live: module.event.live?.(lord),
  });
  const first = look();
  grow();
  phases.end(lord, module.event.id);
  const atEnd = look();
  grow();
  clock.advance(10 * minutes);
  // Without this check the next one would prove little: a ranking that didn't react to `grow` at
  // all would also stay the same.
  expect(atEnd).not.toEqual(first);
  expect(look()).toEqual(atEnd);
  // Asked without `act`, the strength ranking is the general one and follows the present strength,
  // including what was added after the end.
  const general = player.ask('RANK_LOOK_REQ', { type: RankIds.STRENGTH, currPage: 1, size: 3 }).body;
  expect(general.me?.p).toBe(lord.record.s);
});

test.each([
  [ActivityIds.FEAT_ACT, RankIds.FeatRank],
  [ActivityIds.NANMAN_ACT, RankIds.NanmanLeagueRank],
  [ActivityIds.CAMP_BATTLE, RankIds.CampAlliances],
])('event %i ends with another ranking in each run, but alike for friends', async (event, type) => {
  const endings = async (account: string) => {
    const { player, lord } = await enter(account);
    // Both runs last an hour and are looked at after 59 minutes, while they are still open and
    // nearly decided. Just the ids are compared, in their order, because scores may differ without
    // changing the ranking.
    return [1, 2].map(() => {
      phases.start(lord, event, { runs: 3600 });
      clock.advance(59 * minutes);
      return player.ask('RANK_LOOK_REQ', { type, currPage: 1, size: 20 }).body.as?.map(({ i }) => i);
    });
  };
  const [first, second] = await endings('mid1');
  // With a list that is missing or very short, the comparisons below would say nothing about the
  // order.
  expect(first?.length).toBeGreaterThan(5);
  expect(second).not.toEqual(first);
  // The second account starts its runs at other times and still has to find the same order.
  // `termIn` sees to that with the number of the run, which is the same for both, in place of the
  // time.
  expect(await endings('mid2')).toEqual([first, second]);
});

test('merit and what is gathered count from the start of their contests, and goals are paid once', async () => {
  const { player, lord } = await enter('poor');
  const claim = (num: number) => player.ask('MILITARY_STAGE_REQ', { num }).state;
  const gathered = (num: number) => player.ask('GATHER_STAGE_REQ', { type: ItemIds.STONE, num }).state;
  // Both goals start unreached, though the lord had a history before the contest. 501 is no goal
  // of the table, which is refused as unknown and not as unreached.
  expect([claim(500), claim(501), gathered(200_000)]).toEqual([notReached, unknown, notReached]);
  lord.did('merit', 500);
  lord.did('gathered', 200_000, ItemIds.STONE);
  expect([claim(500), claim(500), gathered(200_000), gathered(500_000)]).toEqual([
    200,
    alreadyClaimed,
    200,
    notReached,
  ]);
});

test('no lord gathers the most of all resources', async () => {
  const { player } = await enter();
  const first = (type: number) => player.ask('GATHER_LOAD_RANK_REQ', { type, count: 0 }).body.r?.msgs?.[0]?.n;
  const { WOOD, STONE, IRON, FOOD, SILVER } = ResourceConst;
  // Takes the name of the first in each of the five rankings. A single lord leading them all would
  // leave a set of size 1.
  expect(new Set([WOOD, STONE, IRON, FOOD, SILVER].map(first)).size).toBeGreaterThan(1);
});

test('only leaders choose a camp; then its foes stand around, and fall', async () => {
  const { player, lord } = await enter('rich');
  const { threeCamp, threeBoss } = ViewDotType;
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  // He has joined as a plain member, so choosing is refused. The next request asks the leader to
  // choose instead, and the six seconds give time for the answer.
  expect(player.ask('CAMPCONFRONTATIONACT_JOINCAMP_REQ', { type: 1 }).state).toBe(noRight);
  player.ask('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {});
  clock.advance(6000);
  const state = lord.of(campBattle);
  expect([state.camp > 0, state.generals.size]).toEqual([true, 9]);

  // Who is too weak for them is led to plain rebels.
  const found = player.ask('WORLD_FINDPOINTS_REQ', {
    lv: 2,
    cType: SearchCategory.threeCamp,
    cs: 1,
    ...worldOf(lord).home,
  });
  expect(found.body.ty).toBe(ViewDotType.rebel);

  /** The state of the reply, and how many orders it took. */
  const attack = (type: WorldTaskType, t: ViewDotType, isRally = false, kn = 1) => {
    const { land, home } = worldOf(lord);
    // The nearest place of the wanted kind within 40 of his home. The search is made anew for each
    // attack, since an earlier one may have removed its target.
    const target = land.nearest(home, ({ dot }) => dot.t === t, 40);
    const heroes = allHeroes(lord).slice(0, 6);
    const hids = heroes.map(({ id }, at) => `${at + 1}:${id}`).join(';');
    const rally = isRally && { warType: CityWarType.Combin, ctime: 300, acker: 1 as const };
    const { x, y } = target?.dot ?? { x: 1, y: 1 };
    const before = lord.record.shas;
    const { state } = player.ask('CITY_CREATETASK_REQ', {
      type,
      x,
      y,
      kn,
      hids,
      htrp: heroes.map(({ id }) => `${id}:2000`).join(';'),
      ...rally,
    });
    // Taken before the clock moves, so that it holds what the request itself has cost. The quarter
    // of an hour after it lets march and fight finish, on which the counts checked later depend.
    const paid = before - lord.record.shas;
    clock.advance(15 * minutes);
    return [state, paid];
  };
  // Ten fights in one task cost 40 orders, 4 for each, and they give the 10 vanguards found below.
  // The rally against a general costs 8.
  expect(attack(WorldTaskType.threeCamp, threeCamp, false, 10)).toEqual([200, 40]);
  const campOfNearest = () => {
    const { land, home } = worldOf(lord);
    return lord.tables.number(
      'camp_boss',
      land.nearest(home, ({ dot }) => dot.t === threeBoss, 40)?.dot.tid ?? 0,
      'type',
    );
  };
  // Puts the lord in a camp other than that of the nearest general: 1 becomes 2, 2 becomes 3 and 3
  // becomes 1. Otherwise the attack would be refused because the general is an ally.
  state.camp = (campOfNearest() % 3) + 1;
  expect(attack(WorldTaskType.threeBoss, threeBoss, true)).toEqual([200, 8]);
  expect(state).toMatchObject({ vanguards: 10, fights: 1, beaten: 1 });
  expect(state.generals.size).toBe(8);
  // Those of his own camp are no foes.
  state.camp = campOfNearest();
  expect(attack(WorldTaskType.threeBoss, threeBoss, true)[0]).toBe(Reason.ally);
  state.camp = (campOfNearest() % 3) + 1;
  // Sets the count of beaten generals to the limit by hand. The camp is changed back to a foe's
  // first, or the refusal would be that for allies.
  state.beaten = 10;
  expect(attack(WorldTaskType.threeBoss, threeBoss, true)[0]).toBe(Reason.noneLeftInEvent);

  phases.end(lord, ActivityIds.CAMP_BATTLE);
  // Collects the generals from all refreshes pushed so far. Those eight that still stood are told
  // with no troops left, and the land must hold none of their places or camps any more.
  const told = player.pushes('ACTIVITY_REFRESH_PUSH').flatMap(({ boss }: CampBattleBody) => boss ?? []);
  expect(told.filter(({ trp }) => trp === 0)).toHaveLength(8);
  const left = [...worldOf(lord).land.places].filter(({ dot }) => dot.t === threeCamp || dot.t === threeBoss);
  const claim = () => player.ask('CAMPCONFRONTATIONACT_PERSONRANK_AWARD_REQ', {}).state;
  expect([left, claim(), claim()]).toEqual([[], 200, alreadyClaimed]);
});

test('who asks for a camp and leaves at once finds the answer when he comes back', async () => {
  const { player, lord } = await enter();
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  phases.start(lord, ActivityIds.CAMP_BATTLE);
  player.ask('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {});
  player.leave();
  clock.advance(minutes);
  await enter();
  // The answer falls due while he is away. It has to be in his state once he is back, without a
  // second request.
  expect(lord.of(campBattle).camp).toBeGreaterThan(0);
});

test('an alliance has a camp anew in each member’s run, also just after that of another one', async () => {
  const { player, lord } = await enter();
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  const ask = () => {
    // A new run begins without a camp, so `before` has to be 0 the second time too, although the
    // alliance had chosen one in the run before.
    phases.start(lord, ActivityIds.CAMP_BATTLE, { runs: 3600 });
    const before = lord.of(campBattle).camp;
    player.ask('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {});
    clock.advance(minutes);
    return [before, lord.of(campBattle).camp];
  };
  const first = ask();
  clock.advance(60 * minutes);
  expect([first, ask()]).toEqual(Array(2).fill([0, expect.toBeOneOf([1, 2, 3])]));
});

test('whose event begins after that of his leader fights for the camp that he has chosen, and to the end', async () => {
  const { player: leader, lord: founder } = await enter('rich');
  leader.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
  const { player, lord } = await enter();
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: leagueOf(founder)?.id ?? 0 });
  // A run of one minute is over when the leader starts his two minutes later. The lord's next run
  // thus begins a minute after the choice, and has to take over camp 2.
  phases.start(lord, ActivityIds.CAMP_BATTLE, { runs: 60 });
  clock.advance(2 * minutes);
  phases.start(founder, ActivityIds.CAMP_BATTLE, { runs: 3600 });
  leader.ask('CAMPCONFRONTATIONACT_JOINCAMP_REQ', { type: 2 });
  clock.advance(minutes);
  phases.start(lord, ActivityIds.CAMP_BATTLE);
  lord.realm.settle(lord);
  expect(lord.of(campBattle).camp).toBe(2);
  lord.of(campBattle).score.vanguards = 10 ** 9;
  for (const each of [leader, player]) each.leave();
  // 26 hours are far beyond the leader's run of one hour. The member's own run still has to end
  // with a reward, which arrives by letter as both are away.
  clock.advance(26 * 3_600_000);
  phases.end(lord, ActivityIds.CAMP_BATTLE);
  expect(lord.of(mailbox).mails.map(({ tid }) => tid)).toContain(ActivityIds.CAMP_BATTLE + 20_000);
});

test('an alliance whose leader is away has a camp a day after somebody has asked for one', async () => {
  const { player: leader, lord: founder } = await enter('rich');
  leader.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
  const { player, lord } = await enter();
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: leagueOf(founder)?.id ?? 0 });
  leader.leave();
  phases.start(lord, ActivityIds.CAMP_BATTLE);
  const askAndLeave = (by: Player) => {
    by.ask('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {});
    by.leave();
  };
  askAndLeave(player);
  const campAfter = async (hours: number) => {
    clock.advance(hours * 3_600_000);
    askAndLeave((await enter()).player);
    return lord.of(campBattle).camp;
  };
  // Both calls ask again, but the day counts from the first request: after 23 hours there is no
  // camp yet, after 25 there is one.
  expect([await campAfter(23), await campAfter(2)]).toEqual([0, expect.toBeOneOf([1, 2, 3])]);
});

test('an alliance has a camp at once if the player who leads it is too low for that event', async () => {
  const { player, lord } = await enter();
  const leader = await Player.enter(server, 'new', lord.realm.server.id);
  const { lord: founder } = server;
  // Raised before founding. Level 10 is still too low for the event, as the camp of 0 for the
  // founder shows at the end, so nobody has to wait a day for his choice.
  assign(founder.record, { lv: 10, gc: 5000 });
  leader.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: leagueOf(founder)?.id ?? 0 });
  player.ask('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {});
  clock.advance(6000);
  expect([founder, lord].map((each) => each.of(campBattle).camp)).toEqual([0, expect.toBeOneOf([1, 2, 3])]);
});

test.each([ActivityIds.DONGZHUO, ActivityIds.NANMAN_ACT, ActivityIds.CAMP_BATTLE])(
  'the place of an alliance in event %i rewards who was there from the start',
  async (event) => {
    const { player, lord } = await enter();
    const letters = () => {
      phases.start(lord, event);
      // The second makes him join after the start. In the first pass he is late and gets no
      // letter; in the second he is a member from the start and gets one.
      clock.advance(1000);
      player.ask('LEAGUE_QUICK_JOIN_REQ', {});
      player.ask('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {});
      clock.advance(6000);
      // Fills the scores of all three events at once, so that the same steps serve each of them
      // and a letter can't be missing for want of points.
      lord.of(dongZhuo).points = lord.of(nanman).points = lord.of(campBattle).score.vanguards = 10 ** 9;
      phases.end(lord, event);
      phases.remove(lord, event);
      return lord.of(mailbox).mails.filter(({ tid }) => tid === event + 20_000).length;
    };
    expect([letters(), letters()]).toEqual([0, 1]);
  },
);

test.each([
  [ActivityIds.LEAGUE_HORNOUR, 'UNIONGLORY_REQ', 'merit', 20 * 100],
  [ActivityIds.UNION_ACT, 'UNION_ACT_RANK_REQ', 'help', 50],
] as const)(
  'an alliance has no place in event %i below the score that it needs',
  async (event, request, deed, least) => {
    const { player, lord } = await enter('rich');
    player.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
    // The lord is alone in his new alliance, so its score is what he does here. Each claim starts
    // a new run that counts from nothing: 1,999 merit is refused and 2,000 is paid, and for help
    // it is 49 and 50.
    const claim = (done: number) => {
      phases.start(lord, event);
      lord.did(deed, done);
      phases.end(lord, event);
      return player.ask(request, {}).state;
    };
    expect([claim(least - 1), claim(least)]).toEqual([notReached, 200]);
  },
);

test.each([
  [ActivityIds.FEAT_ACT, RankIds.FeatRank],
  [ActivityIds.GATHER_ACT, RankIds.GatherRank],
  [ActivityIds.LEAGUE_HORNOUR, RankIds.LEAGUEHONOUR],
])('the ranking of event %i is empty until it opens, and what was done before counts for none', async (event, type) => {
  const { player: other } = await enter('rich');
  const { player, lord } = await enter();
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  // For this lord the event is announced and not yet open, while for the other it already runs. So
  // one sees an empty ranking, and the other must not find these early deeds at its top.
  phases.announce(lord, event);
  for (const resource of [ItemIds.WOOD, 0]) lord.did('gathered', 10 ** 9, resource);
  lord.did('merit', 10 ** 9);
  const look = (by: Player) => by.ask('RANK_LOOK_REQ', { type, currPage: 1, size: 100 }).body.as ?? [];
  expect(look(player)).toEqual([]);
  // Some of these rankings list lords and one lists alliances, so neither id may come first.
  const own = [lord.record.id, leagueOf(lord)?.id];
  expect(look(other)[0]?.i).not.toBeOneOf(own);
});

test('an alliance earns its points in a camp from the day of its choice, and its reward comes by letter', async () => {
  const { player, lord } = await enter();
  phases.start(lord, ActivityIds.CAMP_BATTLE, { runs: 3600 });
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  player.ask('CAMPCONFRONTATIONACT_SHARECAMP_REQ', {});
  clock.advance(6000);
  const points = () => {
    const ranks = { type: lord.of(campBattle).camp, currPage: 1, size: 20 };
    return Number(player.ask('CAMPCONFRONTATIONACT_LOOK_RANK_REQ', ranks).body.me?.ngx ?? 0);
  };
  const atFirst = points();
  clock.advance(30 * minutes);
  expect([atFirst < 10, points() > 1000]).toEqual([true, true]);
  // Together with the time before, this passes the end of the hour's run. The letter has to come
  // by itself, once, without a claim.
  clock.advance(30 * minutes);
  const letters = player.pushes('MAIL_PUSH').flatMap(({ msgs }) => msgs ?? []);
  expect(letters.filter(({ tid }) => tid === ActivityIds.CAMP_BATTLE + 20_000)).toHaveLength(1);
});

test.each(['after', 'before'])(
  'who leaves %s his alliance chooses a camp, and comes back when it fights for another, finds the reward of the last one',
  async (leaves) => {
    let { player: leader, lord: founder } = await enter('rich');
    leader.ask('LEAGUE_FOUND_REQ', { nm: 'Lone Wolves', fl: 113, tt: 213, ww: '' });
    const { player, lord } = await enter();
    player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: leagueOf(founder)?.id ?? 0 });
    const choose = (type: number) => {
      phases.start(founder, ActivityIds.CAMP_BATTLE, { runs: 3600 });
      return leader.ask('CAMPCONFRONTATIONACT_JOINCAMP_REQ', { type }).state;
    };
    phases.start(lord, ActivityIds.CAMP_BATTLE, { runs: 3600 });
    // In this case he is already away when the camp is chosen, and his lord has to learn of it
    // later. The second `leave` below covers the other case.
    if (leaves === 'before') player.leave();
    const states = [choose(1)];
    founder.of(campBattle).score.vanguards = 500;
    player.leave();
    leader.leave();
    clock.advance(26 * 60 * minutes);
    // The brackets are needed: a statement that begins with a brace would be read as a block. The
    // old connection has left, so `leader` has to become the new one before `choose` uses it
    // again.
    ({ player: leader } = await enter('rich'));
    states.push(choose(2));
    // He returns when the alliance already fights for camp 2. The one letter must be for the run
    // in camp 1, where the 500 vanguards were earned.
    await enter();
    const letters = lord.of(mailbox).mails.filter(({ tid }) => tid === ActivityIds.CAMP_BATTLE + 20_000);
    expect([states, letters.length]).toEqual([[200, 200], 1]);
  },
);

test('the seven days open one by one, and the chest behind them', async () => {
  const { player, lord } = await enter();
  const claim = (taskId: number) => player.ask('SEVENDAY_BOSS_GET_AWARD_REQ', { taskId }).state;
  const open = () => player.ask('SEVENDAY_BOSS_GET_BOX_REQ', {});
  phases.start(lord, ActivityIds.SEVENDAY, { runs: 700, stays: 100 });
  // The run of 700 seconds has seven days of 100 seconds each, all within a few minutes of the
  // calendar. The further days of presence are therefore added by hand.
  for (let day = 1; day < 7; day++) runOf(lord, sevenDay.event).days.add(day);
  expect([claim(4110), claim(4110), claim(4210), open().state]).toEqual([200, alreadyClaimed, tooEarly, tooEarly]);
  clock.advance(101_000);
  expect([claim(4210), claim(4310)]).toEqual([200, tooEarly]);
  // 701 seconds after the start the run is over, but it stays for 100 more, in which the last day
  // and the chest can still be claimed.
  clock.advance(600_000);
  expect([claim(4710), open().body.ob?.length, open().state]).toEqual([200, 6, alreadyClaimed]);
  expect(lord.of(sevenDay).claimed).toEqual([4110, 4210, 4710]);
});

test('who comes each evening for seven days has logged in on seven, at whatever hour', async () => {
  const evenings = [21, 20, 22, 20, 22, 21, 20];
  const midnight = startOfDay(dayOf(clock.date() / 1000) + 1);
  for (const [day, hour] of evenings.entries()) {
    // Advances by the difference between the wanted moment and now. The visits aren't 24 hours
    // apart: from 21 to 20 o'clock it is 23, from 20 to 22 it is 26. Days must be counted by the
    // calendar, not by hours gone by.
    clock.advance(1000 * (midnight + (24 * day + hour) * 3600) - clock.date());
    (await Player.enter(server, 'first')).leave();
  }
  expect(daysIn(server.lord, sevenDay)).toBe(7);
});

test('what was reached in an event stays reached when heroes begin anew and power falls', async () => {
  const { player, lord } = await enter('mid');
  const level = lord.tables.rows('activity_hero').find(({ mode }) => mode === 113);
  const strong = () => progressIn(lord, heroTrain, 113, Number(level?.target));
  const before = strong();
  // Takes away what the progress was measured by. It has to stay at the value seen before, and
  // must have been above 0 for that to mean anything.
  for (const hero of allHeroes(lord)) hero.level = 1;
  expect([before > 0, strong()]).toEqual([true, before]);

  const goals = stagesOf(lord, 'activity_strengthrank').map(({ target }) => target);
  // The highest goal that his strength has reached, given that goals are listed in rising order.
  // After the loss of all buildings his strength must lie below it, or the paid claim would prove
  // nothing.
  const reached = goals.findLast((target) => target <= lord.record.s) ?? 0;
  lord.of(city).buildings.clear();
  player.ask('AVATAR_LOAD_REQ');
  const { state } = player.ask('SCORERANK_TARGETAWARD_REQ', { target: reached });
  expect([lord.record.s < reached, state]).toEqual([true, 200]);
});

test('a hero who is reset gives back most of what he has cost', async () => {
  const { player, lord } = await enter('rich');
  const hero = allHeroes(lord).toSorted((a, b) => b.level - a.level)[0];
  const ask = () => player.ask('HERORESET_REQ', { hid: hero?.id ?? 0 });
  const { state, body } = ask();
  expect([state, (body.ob ?? []).length > 2, ask().state]).toEqual([200, true, Reason.alreadyDone]);
  expect(hero).toMatchObject({ level: 1, quality: 1, exes: [], meridiansNum: 0 });
  // Marks the hero as out. He has been reset already, so the other answer shows that being out is
  // checked first.
  Object.assign(hero ?? {}, { w: 1 });
  expect(ask().state).toBe(Reason.heroOut);
});

// 80% of 45,335 is 36,268, paid as one large, two middle and one small book. Of 12,000 it is
// 9,600, which makes two middle books and no small one.
test.each([
  [45_335, [1, 2, 1]],
  [12_000, [0, 2, 0]],
])('of %i experience a reset gives back 80% in books of all sizes', async (exp, books) => {
  const { player, lord } = await enter();
  const hero = allHeroes(lord).find(({ w, c, d }) => !w && !c && !d);
  Object.assign(hero ?? {}, { level: 1, exp });
  const { ob = [] } = player.ask('HERORESET_REQ', { hid: hero?.id ?? 0 }).body;
  const sizes = [ItemIds.SENIOREXP, ItemIds.MIDDLEEXP, ItemIds.JUNIOREXP];
  expect(sizes.map((id) => ob.find(({ k }) => k === id)?.v ?? 0)).toEqual(books);
});

test('alliances build half again as fast while their event runs', async () => {
  const { player, lord } = await enter('rich');
  player.ask('LEAGUE_QUICK_JOIN_REQ', {});
  const { land, home } = worldOf(lord);
  land.settle(home, 24);
  const lid = leagueOf(lord)?.id;
  const place = [...land.places].find(({ dot }) => dot.lid === lid && dot.t === ViewDotType.fort);
  if (!place) throw new Error('The alliance has no fort');
  Object.assign(place.dot, { cpl: 0, pg: 0 });
  const speed = () => {
    // The speed stands on the place while a crew is at work, so it is read before the crew leaves.
    // Leaving gives the second measurement the same start as the first.
    const crew = join(lord, place, { id: 1, marchers: { lid } } as never);
    const { sp = 0 } = place.dot;
    crew.leave();
    return sp;
  };
  const fast = speed();
  phases.remove(lord, ActivityIds.LEAGUEBUILD_ACT);
  expect(fast / speed()).toBeCloseTo(1.5);
});

test('who comes back when others are in the next run of an event has the place of the ranking that has ended', async () => {
  const compete = async (account: string, merit: number, stays: number) => {
    const { player, lord } = await enter(account);
    phases.start(lord, ActivityIds.FEAT_ACT, { runs: 3600, stays, away: 60 });
    lord.did('merit', merit);
    return { player, lord };
  };
  const { player, lord } = await compete('rich1', 10 ** 8, 86_400);
  player.leave();
  const { player: other } = await compete('rich2', 10 ** 9, 60);
  // The other's round takes 3,600 + 60 + 60 = 3,720 seconds, so after 7,200 he is in his second
  // run, with his merit counted anew. The first lord's run has ended but stays for a day, and in
  // it he was second to ten times his merit.
  clock.advance(120 * minutes);
  other.ask('ACTIVITY_LOADOPERATE_REQ', {});
  await enter('rich1');
  expect(lord.of(featAct).end?.place).toBe(2);
});
