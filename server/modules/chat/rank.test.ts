/*
 * Checks how rankings begin, fill and end, for players and for those whom the server makes up. The
 * tests read the term of a ranking from `rankTerms`, move the clock to a point in it and compare
 * what `rankingOf` or `scoreOfCitizen` gives there. Terms and `lord.now` count in seconds but the
 * clock in milliseconds, hence the factor 1000 throughout. Scores of players are written straight
 * into their state, without playing the modes.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import type { Lord } from '../../core/Lord.ts';
import { bounty } from '../activity/hunts/bounty.ts';
import { phases } from '../activity/phases.ts';
import { runs } from '../activity/runs.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { mailbox } from '../mail/mailbox.ts';
import { openBoatRace } from '../modes/boatRace/boatRace.ts';
import { maze } from '../modes/maze/maze.ts';
import { teamWar } from '../modes/teamWar.ts';
import { bloodWar } from '../pvp/bloodWar/bloodWar.ts';
import { duel } from '../pvp/duel/duel.ts';
import { warOf } from '../world/war/warState.ts';
import { citizensOf } from './people.ts';
import { rankingOf, rankTerms, scoreOfCitizen } from './rank.ts';

/**
 * The first letter of that kind, or undefined, from which no place can be read, so that a missing
 * letter fails the test.
 */
const letterOf = (lord: Lord, tid: number) => lord.of(mailbox).mails.find((mail) => mail.tid === tid);

/** A contest of the realm: gives a lord a score, and reads the place that was kept for him. */
const contests: [type: RankIds, score: (lord: Lord) => void, place: (lord: Lord) => unknown][] = [
  [RankIds.Maze, (lord) => Object.assign(lord.of(maze), { passed: 90 }), (lord) => lord.of(maze).last.place],
  [RankIds.Teamwar, (lord) => Object.assign(lord.of(teamWar), { victories: 200 }), (lord) => lord.of(teamWar).place],
  [
    RankIds.ImperialCourtWeekRank,
    (lord) => Object.assign(lord.of(bounty).thisWeek, { points: 3000 }),
    (lord) => lord.of(bounty).lastWeek?.k,
  ],
  [RankIds.theWorldMerit, (lord) => Object.assign(warOf(lord), { merit: 200_000 }), (lord) => warOf(lord).place],
  [
    RankIds.WarRank,
    (lord) => Object.assign(lord.of(bloodWar), { mitl: 9000 }),
    (lord) => Number(letterOf(lord, 24)?.fi?.[0]),
  ],
  [
    RankIds.KingBattle,
    (lord) => Object.assign(lord.of(duel), { tw: 200 }),
    (lord) => ({ 2000: 1, 1600: 2 })[letterOf(lord, 23)?.att?.[0]?.v ?? 0],
  ],
];

test('the rankings of the realm end for all at once, with one lord for each place, and begin anew at nothing', async () => {
  const player = await Player.enter(server, 'rich1');
  const first = server.lord;
  (await Player.enter(server, 'rich2')).leave();
  const second = server.lord;
  // From here nobody is connected, so no request of either lord can close the rankings when their
  // time comes.
  player.leave();
  // With a season of the king's duel all others end, too, and a war for the cities ten minutes before. Nobody comes meanwhile.
  const end = (rankTerms[RankIds.KingBattle]?.(first).end ?? 0) * 1000;
  // A quarter of an hour before the end of the duel is also before the war for the cities ends, so
  // all scores below still count for the terms that are about to close.
  clock.advance(end - 15 * 60_000 - clock.date());
  // Both lords get the same score in each contest, and yet they must not share a place.
  for (const [, score] of contests) for (const lord of [first, second]) score(lord);
  // Leads a quarter of an hour past the end.
  clock.advance(30 * 60_000);
  // Just the first lord comes back. The places of the second must have been settled along with
  // his.
  await Player.enter(server, 'rich1');
  // For the duel the place is read from the amount in the letter: 2000 means the first, 1600 the
  // second.
  expect(contests.map(([type, , place]) => [type, place(first), place(second)])).toEqual(
    contests.map(([type]) => [type, 1, 2]),
  );
  // The letter bears the time at which the ranking ended, not the later one at which somebody came
  // and had it settled.
  expect(letterOf(second, 24)?.st).toBe(end);
  expect(contests.flatMap(([type]) => rankingOf(second, type).me?.r)).toEqual(contests.map(() => 0));
});

test('whoever is made up begins at nothing as well, and gains while a ranking lasts', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  player.leave();
  // The score stands in another field in each ranking: the last name in the `sort` column tells
  // which. A ranking without anybody in it counts as 0.
  const best = (type: number) => {
    const key = lord.tables.text('rank_rank', type, 'sort').split(',').at(-1) ?? '';
    return rankingOf(lord, type).placed[0]?.[key as 'r'] ?? 0;
  };
  const pass = (seconds: number) => {
    clock.advance(seconds * 1000);
    // The lord has left, so the test has to settle for him what the passing time has brought.
    server.realm.settle(lord);
  };
  // With a season of the king's duel a week and a war for the cities begin, too; the trial when somebody opens it.
  pass((rankTerms[RankIds.KingBattle]?.(lord).end ?? 0) - lord.now);
  // In his first run of an event others are ahead of him.
  for (const event of [...lord.of(runs).keys(), ...lord.of(runs).keys()]) phases.start(lord, event);
  // The keys of `rankTerms` are strings and have to become numbers before they can be compared
  // with the ids. The two rankings of the Invasion Trial are left out because nobody opens one
  // here.
  const types = Object.keys(rankTerms)
    .map(Number)
    .filter((type) => type !== RankIds.InvadePersonl && type !== RankIds.InvadeLeague);
  // The steps add up: the scores are taken at once, after 3 days and 20 minutes, and after 6 days
  // and 40 minutes, still within the week that has just begun.
  const [atFirst, later, atLast] = [0, 3 * 86_400 + 1200, 3 * 86_400 + 1200].map((seconds) => {
    pass(seconds);
    return types.map(best);
  });
  // Without this an almost empty list of types would let the next check pass.
  expect(types.length).toBeGreaterThan(17);
  // Collects the rankings that break the rule, so that a failure names them: the best score was
  // not 0 at first, or did not rise in one of the two steps.
  expect(types.filter((_, at) => atFirst[at] !== 0 || later[at] <= 0 || atLast[at] <= later[at])).toEqual([]);
});

test('in a City War an alliance has as much merit as its members together', async () => {
  (await Player.enter(server, 'new')).leave();
  const { lord } = server;
  // Five seconds before the end, when merit has been gathered for nearly the whole war.
  clock.advance(1000 * ((rankTerms[RankIds.theWorldMerit]?.(lord).end ?? 0) - lord.now - 5));
  const of = (type: number) => rankingOf(lord, type).placed;
  const [first] = of(RankIds.theWorldLeague);
  const merits = of(RankIds.theWorldMerit).filter(({ tn }) => tn === first?.tn);
  // If no alliance were placed, the left side would be undefined and not equal to any sum, so an
  // empty ranking fails.
  expect(first?.g).toBe(merits.reduce((sum, { g }) => sum + Number(g), 0));
});

test('what others earn by bounties in a week is added to what they have earned in all time', async () => {
  (await Player.enter(server, 'new')).leave();
  const { lord } = server;
  const scores = (type: number) => citizensOf(lord.realm).map((person) => scoreOfCitizen(lord, person, type));
  // Works out the term anew at each call: once a week is over, it gives the time to the end of the
  // next.
  const toEnd = () => (rankTerms[RankIds.ImperialCourtWeekRank]?.(lord).end ?? 0) - lord.now;
  // Goes exactly to the end of a week, so that `before` holds the sums of all time with nothing
  // yet from the new week.
  clock.advance(1000 * toEnd());
  const before = scores(RankIds.ImperialCourtAllRank);
  // Stops one second short of the next end, while the scores of the week are still there to be
  // read.
  clock.advance(1000 * (toEnd() - 1));
  const week = scores(RankIds.ImperialCourtWeekRank);
  // With nothing earned in the week the sums below would agree without proving anything.
  expect(week[0]).toBeGreaterThan(100);
  // Both lists follow the order of `citizensOf`, which is made once for a realm, so the same index
  // means the same person.
  expect(scores(RankIds.ImperialCourtAllRank)).toEqual(before.map((score, at) => score + (week[at] ?? 0)));
});

test('whoever is made up has better and worse weeks and seasons', async () => {
  (await Player.enter(server, 'new')).leave();
  const { lord } = server;
  const types = [RankIds.WarRank, RankIds.Maze, RankIds.Teamwar, RankIds.ImperialCourtWeekRank, RankIds.KingBattle];
  const [first = [], second = []] = [1, 2].map(() => {
    // With a season of the king's duel a week ends, too.
    clock.advance(1000 * ((rankTerms[RankIds.KingBattle]?.(lord).end ?? 0) - lord.now - 5));
    const scores = types.map((type) => citizensOf(lord.realm).map((person) => scoreOfCitizen(lord, person, type)));
    // Five seconds remained, so this crosses into the next season, and the second round finds the
    // end of that one.
    clock.advance(10_000);
    return scores;
  });
  // 1 for each citizen who did better in the second season, -1 for each who did worse. `type` is a
  // position in `types` here, not the id of a ranking.
  const changes = first.map((scores, type) => scores.map((score, at) => Math.sign((second[type]?.[at] ?? 0) - score)));
  // Each ranking needs somebody who rose and somebody who fell; a general rise or fall would not
  // do.
  expect(changes.filter((signs) => signs.includes(1) && signs.includes(-1))).toHaveLength(types.length);
});

test.each([
  [RankIds.theWorldMerit, SystemId.cityWar],
  [RankIds.Maze, SystemId.maze],
  [RankIds.WarRank, SystemId.bloodWar],
  [RankIds.KingBattle, SystemId.kingsDuel],
  [RankIds.ImperialCourtWeekRank, SystemId.bounty],
  [RankIds.Teamwar, SystemId.teamWar],
  [RankIds.CrossAnswerRank, SystemId.quiz],
])('in ranking %d only those have a place to whom it is open', async (type, system) => {
  (await Player.enter(server, 'poor')).leave();
  const { lord } = server;
  const { start, end } = rankTerms[type]?.(lord) ?? { start: 0, end: 0 };
  // Goes to the middle of the term, when there are scores to rank. If the middle has passed, the
  // clock stays: with a term from 0 to 100 and 70 now, 50 - 70 gives 0.
  clock.advance(1000 * Math.max(0, (start + end) / 2 - lord.now));
  const levels = rankingOf(lord, type).placed.map(({ l = 0 }) => l);
  // The count is needed as well, since the least of an empty list is `Infinity` and would pass.
  expect([levels.length > 10, Math.min(...levels) >= levelToOpen(lord, system)]).toEqual([true, true]);
});

test.each([
  ['a run without a fault wins the Blood War', RankIds.WarRank, 99],
  ['who has fought through a City War stands before all who are no stronger', RankIds.theWorldMerit, 39],
] as const)('%s', async (_, type, beaten) => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  player.leave();
  clock.advance(1000 * ((rankTerms[type]?.(lord).end ?? 0) - lord.now - 5));
  // Both scores are set in either case, and the ranking under test takes its own.
  Object.assign(lord.of(bloodWar), { mitl: 1755 });
  Object.assign(warOf(lord), { merit: 2400 });
  const { placed, me } = rankingOf(lord, type);
  const others = placed.filter((row) => row !== me);
  // Looks for others who stand before him with a level of at most `beaten`. Stronger ones may be
  // ahead in the City War, where the limit is 39.
  expect(others.filter(({ r, l = 0 }) => r < (me?.r ?? 0) && l <= beaten)).toEqual([]);
});

test('a lord is named with the server on which he plays, and has a place only there', async () => {
  // The account has played a lord on S7, too.
  (await Player.enter(server, 'rich', 7)).leave();
  const player = await Player.enter(server, 'rich', 9);
  server.realm.loaded(server.lord);
  openBoatRace(server.lord);
  clock.advance(295_000);
  // Each answer is turned into one text, so that the name of a server is found wherever it stands
  // in it.
  const told = [
    ...[RankIds.STRENGTH, RankIds.LEAGUE, RankIds.ARENA, RankIds.CrossAnswerRank].map(
      (type) => player.ask('RANK_LOOK_REQ', { type, currPage: 1, size: 99 }).body,
    ),
    player.ask('CHAT_LOAD_REQ').body,
    player.ask('BOSS_LOAD_REQ').body,
    player.ask('TEAMWAR_LOAD_REQ').body,
    player.ask('HEGEMONY_LOAD_REQ').body,
    player.ask('COSSUPREMACY_LOAD_REQ').body,
    player.ask('PLAINS_LOAD_REQ').body,
    player.ask('BOAT_LOAD_REQ', { t: 0 }).body,
  ].map((body) => JSON.stringify(body));
  // The quote before the name and the word boundary after it let `"S9` match at the start of a
  // text, but not `"S90`. Each answer has to name S9, which also shows that it was not empty, and
  // none may name S7.
  expect(told.map((body) => [/"S9\b/.test(body), /"S7\b/.test(body)])).toEqual(told.map(() => [true, false]));
  const { as = [] } = player.ask('RANK_LOOK_REQ', { type: RankIds.CrossAnswerRank, currPage: 1, size: 99 }).body;
  // The ids of citizens begin at 900_001, so just players are left, and there must be exactly one:
  // the lord on S9, without his namesake account's lord on S7.
  expect(as.filter(({ i = 0 }) => i < 900_000)).toMatchObject([{ n: server.lord.record.n, srv: 'S9' }]);
});
