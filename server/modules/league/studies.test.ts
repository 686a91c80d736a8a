/*
 * Proves that what made-up members donate while nobody plays becomes experience of the studies as
 * soon as somebody asks, and that it can finish a stage. Before each test a player joins alliance
 * 5, and `lord` and `league` are set anew. The tests let time pass by winding back
 * `league.donatedUntil`, then send a request and compare studies, members and log.
 */
import { beforeEach, expect, test } from 'vitest';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import type { Lord } from '../../core/Lord.ts';
import { giftAt } from './donors.ts';
import { type League, LogLine } from './League.ts';
import { leagueOf } from './membership.ts';
import { studiesOf } from './studies.ts';

const day = 86_400;
let player: Player;
let lord: Lord;
let league: League;

const open = () => [...studiesOf(lord).values()].filter(({ stage }) => stage === league.stage);
/** All that a study has had so far. */
const experience = () =>
  open().map(({ exps, level, section, exp }) => {
    // Levels below the present one count whole, the present one up to its open section: at level
    // 2, section 1, that is levels 0 and 1 and the first section of level 2.
    const full = exps.flatMap((sections, at) =>
      at < level ? sections : at === level ? sections.slice(0, section) : [],
    );
    return full.reduce((sum, each) => sum + each.exp, exp);
  });
const sum = (numbers: readonly number[]) => numbers.reduce((total, each) => total + each, 0);
/** Nobody has played meanwhile. */
const sleep = (days: number) => {
  league.donatedUntil -= days * day;
};

beforeEach(async () => {
  player = await Player.enter(server, 'mid1');
  ({ lord } = server);
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 5 });
  league = leagueOf(lord) as League;
  league.activityLevel = 1;
});

test('what the members are said to have donated has reached the studies, once for all players', async () => {
  const other = await Player.enter(server, 'mid2');
  other.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 5 });
  const members = league.madeUp();
  const given = () => members.map(({ donated }) => donated.ever);
  const [studies, before] = [experience(), given()];
  sleep(21);
  // The first request moves `donatedUntil` to now, so the second finds less than a minute to
  // settle and must add nothing.
  for (const each of [other, player]) each.ask('LEAGUE_LOAD_MEMBER_REQ');
  const reached = members.map(({ person, donated }, at) => {
    const gift = giftAt(lord.tables, person().level);
    return ((donated.ever - before[at]) / gift.contribution) * gift.experience;
  });
  expect(sum(reached)).toBeGreaterThan(5000);
  expect(sum(experience()) - sum(studies)).toBeCloseTo(sum(reached));
  expect(experience().every((exp, at) => exp > studies[at])).toBe(true);
  expect(other.pushes('LEAGUE_SCIENCE_UPDATE_PUSH').flatMap(({ us = [] }) => us)).toHaveLength(4);
});

test('members complete a stage and begin the next one while nobody plays, and the log says when', () => {
  league.stage = 3;
  const [last, ...others] = open();
  for (const study of others)
    study.refreshLeagueScienceVo({ l: study.maxLevel, s: study.exps[study.maxLevel].length - 1 });
  last.refreshLeagueScienceVo({ l: last.maxLevel, s: last.exps[last.maxLevel].length - 2 });
  // Needs a call of its own: the experience required is read only after level and section are set.
  // One point short, the next gift completes the stage.
  last.refreshLeagueScienceVo({ e: last.getNextLvNeedExp() - 1 });
  sleep(21);
  player.ask('LEAGUE_SCIENCE_LOAD_REQ');
  expect([league.stage, last.getIsMaxLevel()]).toEqual([4, true]);
  expect(sum(experience())).toBeGreaterThan(0);
  const opened = league.log.findIndex(({ ty }) => ty === LogLine.stage);
  expect((lord.now - league.log[opened].t / 1000) / day).toBeCloseTo(21, 0);
  expect(league.log.slice(opened + 1).some(({ ty }) => ty === LogLine.joined)).toBe(true);
});
