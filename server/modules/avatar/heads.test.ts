/*
 * Performs real deeds on a test lord and checks which portraits, titles and frames they bring him.
 * The table of cases feeds both tests: one collects its ids and compares them with the game's own
 * tables, the other carries out each deed and asks for the lord's parts before and after it. The
 * deeds work through client requests, through the lord's state or through the clock, whichever
 * brings them about soonest.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { LeagueHState } from '#modules/league/hegemony/LeagueHConst.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import { Titles } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { CityKind } from '#resource/tables/src/ids/world.ts';
import { leader } from '#tests/support/leader.ts';
import { beginQuiz } from '../activity/answer.ts';
import { allHeroes } from '../hero/heroes.ts';
import { setWarPhase } from '../league/wars/wars.ts';
import { arena } from '../pvp/arena/arena.ts';
import { standing } from '../pvp/arena/ladder.ts';
import { duel } from '../pvp/duel/duel.ts';
import { endSeason } from '../pvp/seasons.ts';
import { worldOf } from '../world/surroundings.ts';
import { visits } from '../world/visitors.ts';
import { heads } from './heads.ts';

type Leader = Awaited<ReturnType<typeof leader>>;
/**
 * Without an account the case runs on 'rich', which owns all titles and frames from the start, so
 * the test first takes the ids away. A named account must begin without them.
 */
type Case = [kind: 'is' | 'ts' | 'ws', ids: number[], deed: (leader: Leader) => void, account?: string];

/**
 * The right answer is looked up by the id of the question that entering the room has just
 * returned, so each round has to enter before it answers.
 */
function quiz({ player, lord }: Leader): void {
  beginQuiz(lord, 0);
  for (let question = 0; question < 10; question++) {
    const { qi = 0 } = player.ask('ANSWER_ENTER_ROOM_REQ').body;
    player.ask('ANSWER_ANSWER_REQ', { answer: lord.tables.number('answer_question', qi, 'right') });
    clock.advance(20_000);
  }
}

/** Takes a city of that kind, whose guards have fallen and whose wall is about to. */
const take =
  (kind: number) =>
  ({ player, lord, send }: Leader) => {
    const isWanted = (id = 0) => lord.tables.number('world_city', id, 'kind') === kind;
    const city = worldOf(lord).land.systemCities.find(({ dot }) => !dot.lid && isWanted(dot.s));
    // Without such a city the deed does nothing, and the test then fails because the title is
    // still missing.
    if (!city) return;
    Object.assign(city.dot, { nps: 0, d: 1 });
    player.ask('WORLD_CITYACTLOAD_REQ');
    send(WorldTaskType.theworld, city);
    clock.advance(900_000);
  };

/** Somebody weak holds the place above the lord. */
const climbTo =
  (place: number) =>
  ({ player, lord }: Leader) => {
    const state = lord.of(standing);
    Object.assign(state, { r: place + 1 }).seats.set(place, 4999);
    // For climbTo(10) the lord stands at 11, seat 10 belongs to 4999, and place 10 is the sole one
    // near him, so the first opponent shown is the one to beat.
    lord.of(arena).near = { own: place + 1, places: [place], before: [] };
    const { shows = [] } = player.ask('ARENA_LOAD_ARENAVIEW_REQ').body;
    player.ask('ARENA_FIGHT_REQ', { rank: place, targeId: shows[0]?.aid ?? 0, hids: state.hids });
  };

/**
 * The army has to be set while signing up is open; only then does the war jump to its end.
 */
function fightForWinner({ player, lord }: Leader): void {
  const [{ id }] = allHeroes(lord);
  setWarPhase(lord, 'hegemony', LeagueHState.SignStart);
  player.ask('HEGEMONY_SET_ARMY_REQ', { hids: `1:${id}`, param: `${id}:10` });
  setWarPhase(lord, 'hegemony', LeagueHState.BattleEnd);
}

function winDuels({ lord }: Leader): void {
  lord.of(duel).tw = 10_000;
  endSeason(lord, 'duel');
}

function holdOut({ lord }: Leader): void {
  lord.did('defence', 99);
  visits.strike(lord, 1);
  clock.advance(2000);
}

function bake({ player, lord }: Leader): void {
  const { flour, lotus, honey, egg, goldenCake } = Festival;
  lord.gain([flour, lotus, honey, egg].map((id) => [id, 9]));
  player.ask('CAKE_MAKE_REQ', { i: String(goldenCake) });
}

/**
 * A new row in the table of titles or frames needs a case here, unless it is one of Titles;
 * otherwise the first test fails.
 */
const cases: Record<string, Case> = {
  'a hero': ['is', [heroId('guanYu')], ({ lord }) => void lord.gain([[heroId('guanYu'), 1]]), 'new'],
  'a level': ['ws', [2, 3, 4], ({ lord }) => void lord.gain([[Resources.experience, 100_000_000]]), 'new'],
  'right answers': ['ts', [1], quiz, 'poor'],
  'a city that holds out': ['ts', [2], holdOut],
  rebels: ['ts', [3], ({ lord }) => lord.did('rebels', 500)],
  'a good place in the Arena': ['ts', [4], climbTo(10)],
  'the first place there': ['ws', [5], climbTo(1)],
  merit: ['ts', [5], ({ lord }) => void lord.gain([[Resources.merit, 10_000_000]]), 'mid'],
  'a commandery': ['ts', [6], take(CityKind.jun)],
  'a great city': ['ts', [7], take(CityKind.ming)],
  'the Alliance War': ['ws', [6], fightForWinner],
  'the King’s Duel': ['ts', [8], winDuels],
  'the same season': ['ws', [7], winDuels],
  'a mooncake': ['ws', [8], bake],
};

test('no title and no frame is listed that nobody can win', async () => {
  const { tables } = (await leader()).lord;
  const won = (kind: string) => Object.values(cases).flatMap(([of, ids]) => (of === kind ? ids : []));
  // Titles come as items rather than by deeds, and frame 1 belongs to everybody from the start, so
  // neither has a case. Comparing sets fails in both directions: for a row that nobody can win and
  // for a promised id that has no row.
  for (const [table, ids] of [
    ['avatar_title', [...won('ts'), ...Object.values(Titles)]],
    ['avatar_box', [1, ...won('ws')]],
  ] as const)
    expect(new Set(tables.rows(table).map(({ id }) => id))).toEqual(new Set(ids));
});

test.each(Object.entries(cases))(
  'what is promised for %s comes with it, for ever',
  async (_, [kind, ids, deed, account]) => {
    const arrived = await leader(account ?? 'rich', 5);
    const { player, lord } = arrived;
    if (!account) for (const id of ids) lord.of(heads)[kind].delete(id);
    const owned = () => player.ask('AVATAR_ACTOR_LOAD_REQ').body[kind]?.filter(({ id }) => ids.includes(id));
    expect(owned()).toEqual([]);
    deed(arrived);
    // An `ot` of -1 means that the part never runs out. The order counts too: ids must stand in
    // their case as the lord gains them, such as 2, 3, 4 for the levels.
    expect(owned()).toEqual(ids.map((id) => ({ id, ot: -1 })));
  },
);
