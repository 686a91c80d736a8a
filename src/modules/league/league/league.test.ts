import { beforeAll, expect, test } from 'vitest';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueFT } from '#framework/ids/LeagueFT.ts';
import { startClient } from '#tests/support/client.ts';
import { lordRecord } from '#tests/support/models.ts';
import { standIn } from '#tests/support/standIn.ts';
import { LeagueConfig } from './LeagueConfig.ts';
import { LeagueUtil } from './LeagueUtil.ts';

const hold = (mj?: number) => standIn(ControllerConst.League, { getLeague: () => mj && { id: 1, mj } });

beforeAll(async () => {
  await startClient({
    account: 'mid',
    tables: {
      league_base: {
        2: { id: 2, personnel: '2', attrtypes: '201,2;202,1', attrvalue: '0.07;30', power5: 1 },
        4: { id: 4, personnel: '' },
      },
      league_init: { donate: { id: 'donate', value: '5,10,1,1;30,20,2,2;90,30,3,3' } },
    },
  });
});

test.each([
  [undefined, 4, false],
  [2, 1, false],
  [2, 2, false],
  [2, 3, true],
  [4, 5, false],
])('job %s expels job %i: %s', (mine, other, may) => {
  hold(mine);
  expect([LeagueUtil.canKick(other), LeagueUtil.getIsMyPowerEnough('power5')]).toEqual([may, mine === 2]);
});

test.each([
  [{ leaguerNum: 10, apply: 2 }, false],
  [{ apply: 2, limitLv: 999 }, true],
  [{ limitLv: 999 }, false],
  [{ limitScore: 1e12 }, false],
  [{}, true],
])('joining on the terms %o: %s', (terms, may) => {
  const { s: limitScore, lv: limitLv } = lordRecord();
  const usual = { leaguerNum: 9, leaguerMaxNum: 10, apply: 1, limitScore, limitLv };
  expect(LeagueUtil.isCanJoin({ ...usual, ...terms })).toBe(may);
});

test('rights and bonuses of jobs', () => {
  expect([LeagueConfig.getPersonnel(2), LeagueConfig.getPersonnel(4)]).toEqual([[], undefined]);
  expect([201, 202, 203].map((attribute) => LeagueConfig.getAddValue(2, attribute))).toEqual(['7%', '30', 0]);
});

test.each([
  [1, 10],
  [30, 20],
  [89, 20],
])('a donation at level %i costs %i', (lv, cost) => {
  Object.assign(lordRecord(), { lv });
  expect(LeagueConfig.getDonateInfo().dntCostNum).toBe(cost);
});

test('emblems are listed by their condition, and an unknown one is the first of its kind', () => {
  const [open, all] = [LeagueConfig.getFlagList(LeagueFT.Totem, '-1'), LeagueConfig.getFlagList(LeagueFT.Totem)];
  expect(open.length).toBeGreaterThan(0);
  expect(open.length).toBeLessThan(all.length);
  expect(LeagueConfig.getFTInfoById(-5, LeagueFT.Totem)?.id).toBe(all[0]);
});

test('recommended sciences come first, finished ones last', () => {
  const [first, second, third, ...others] = LeagueConfig.getTechnologyByStage(1);
  first.refreshLeagueScienceVo({ l: first.maxLevel, s: 9, r: 1 });
  third.refreshLeagueScienceVo({ r: 1 });
  expect(LeagueConfig.getTechnologyByStage(1)).toEqual([third, second, ...others, first]);
});

test('a name in the log is no markup', () => {
  expect(LeagueUtil.getLeagueLogCont({ ty: 1, f: ['<u>Li'] })[0].text).toContain('<u>Li');
});
