import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, savedHeroes } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { sampleFighters, sampleSide } from '../shared/samples.ts';
import { ReportType } from './ArenaConst.ts';
import type { ArenaFightReply, ArenaReportRecord } from './messages.ts';
import { ArenaFightRepotRes } from './records/ArenaFightRepotRes.ts';

const record = (at: number): ArenaReportRecord => {
  const [win, type] = [at % 2, at % 3 === 2 ? 1 : 0];
  const [up, down] = win ? [300, 348] : [348, 348];
  return {
    rid: `sample-${at}`,
    win,
    type,
    npcId: at % 5 === 4 ? 200_101 : 0,
    read: Number(at > 2),
    ot: clock.date() - at * 5_000_000,
    af: sampleFighters(win === 1),
    df: sampleFighters(win === 0),
    ainfo: sampleSide('Wenzhao', 2, 348, up),
    dinfo: { ...sampleSide('Black Tiger', 4, 300, win ? down : 300), tarId: 200_101 },
  };
};

const reply = (w: number, more: Partial<ArenaFightReply> = {}): ArenaFightReply => ({ report: { w }, ...more });
const prizes = [2, 30016, 30506, 31009, 30201].map((k, at) => ({ k, v: 20 * (at + 1) }));
const climbed = { br: 348, ar: 300 };
const arena = () => loadedModel(ControllerConst.Arena);

/** Twenty fights, or more. */
function fought(count = 20): void {
  arena().updateArenaData({ mrp: Array.from({ length: count }, (_, at) => record(at)) });
}

export const openings: Openings = {
  'EmbattleSingle.ARENAEMBATTLE': formation('ARENAEMBATTLE', () => ({ arenaData: { myba: savedHeroes() } })),
  'Embattle.ARENAFIGHT': formation('ARENAFIGHT', () => ({
    arenaData: {
      myba: savedHeroes(),
      target: {
        rank: 41,
        aid: 9,
        name: 'Black Tiger',
        level: 38,
        score: 40_300,
        isNpc: () => false,
        getFightHeroByPos: (position) => loadedModel(ControllerConst.Hero).getAllHeros().at(-position),
      },
    },
  })),
  ArenaMain: [],
  'ArenaMain.waiting'() {
    arena().updateArenaData({ cd: 252, c: 4, rf: 1 });
    return [];
  },
  'ArenaMain.ranking': [ViewConst.ArenaRankMain],
  'ArenaMain.luckyPlaces': [ViewConst.ArenaRankMain, ViewConst.ArenaLuckyRankView],
  'ArenaMain.rewards'() {
    arena().updateArenaData({ itg: 40, get: [10, 20] });
    return [ViewConst.ArenaRewardMain];
  },
  'ArenaMain.rewardsOfPlaces': [ViewConst.ArenaRewardMain, ViewConst.ArenaRankRewardView],
  'ArenaMain.rewardsOfLuck': [ViewConst.ArenaRewardMain, ViewConst.ArenaLuckyRewardView],
  'ArenaMain.shop'() {
    const { shop } = arena();
    arena().updateArenaData({ rfn: 1, bs: shop.slice(0, 1) });
    return [ViewConst.ArenaShop];
  },

  ArenaReportView() {
    fought();
    return [];
  },
  'ArenaReportView.none'() {
    arena().mrp = [];
    return [];
  },
  'ArenaReportView.twoHundred'() {
    fought(200);
    return [];
  },
  'ArenaReportView.topLords': [ReportType.GODREPORT],
  ArenaReportDetailView: () => [{ report: new ArenaFightRepotRes(record(1)) }],
  'ArenaReportDetailView.lost': () => [{ report: new ArenaFightRepotRes(record(0)) }],
  'ArenaReportDetailView.defended': () => [{ report: new ArenaFightRepotRes(record(2)) }],
  'ArenaReportDetailView.officers': () => [{ report: new ArenaFightRepotRes(record(9)), fromShare: true }],

  BuyArenaChallengeTime: [],
  ArenaSetEmBattleGuide: [],
  RulesView: () => [TipsConfig.getHelpContent(54)],
  ArenaFightResult() {
    fought(2);
    return [reply(1, { minfo: climbed, hob: prizes, rid: 'sample-1' })];
  },
  'ArenaFightResult.lost'() {
    fought(3);
    return [reply(0, { minfo: { br: 348, ar: 348 }, rid: 'sample-0' })];
  },
  'ArenaFightResult.withoutReport': [reply(1, { minfo: climbed })],
  ArenaRankUpRewardView: [reply(1, { minfo: climbed, hob: prizes.slice(0, 3) })],
  'ArenaRankUpRewardView.many': [reply(1, { minfo: climbed, hob: prizes })],
};
