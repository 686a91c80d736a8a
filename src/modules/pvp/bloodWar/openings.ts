import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { crew, formation, monsters } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { sampleFighters } from '../shared/samples.ts';
import { ChallengeConfig } from './ChallengeConfig.ts';
import type { BloodWarState, ChallengeReportRecord, LineupRecord } from './messages.ts';
import { ChallengeFightRepotRes } from './records/ChallengeFightRepotRes.ts';

const prizes = [2, 30016, 30506, 31009, 30201, 30001].map((k, at) => ({ k, v: 20 * (at + 1) }));

const report = (at: number): ChallengeReportRecord => ({
  rid: 9000 + at,
  win: at % 2,
  read: Number(at > 2),
  ot: clock.date() - at * 4_000_000,
  star: 3 * (at % 2),
  itl: 40 * (at % 2),
  cid: 1,
  order: 1 + (at % 15),
  ob: at % 2 ? prizes.slice(0, 4) : [],
  af: sampleFighters(at % 2 === 1),
  df: sampleFighters(at % 2 === 0).map((fighter) => ({ ...fighter, hid: (fighter.hid ?? 0) - 19_000 })),
  avo: { name: 'Wenzhao', level: 39, icon: 2, wid: 1, vipLv: 4 },
  gid: 200_101,
});

const lineup = (hn: number): LineupRecord => ({
  id: 1001 + hn,
  gid: 200_101,
  hn,
  ms: Array.from({ length: hn }, (_, at) => ({ k: at + 1, v: 1005 + at })),
});
const stages = () => Object.values(ChallengeConfig.getBaseDataByBigId(1));

/** A run stands at the stage of that order. */
function run(order: number, more: BloodWarState = {}): void {
  const id = stages()[order - 1]?.id ?? 0;
  const boss = Number(order % 5 === 0);
  const osList: Record<number, LineupRecord> = boss ? { 4: lineup(6) } : { 1: lineup(6), 2: lineup(5), 3: lineup(4) };
  const adda = [201, 204].map((k) => ({ k, v: 0.12 }));
  const state = { cp: 1, ms: 21, s: 9, itl: 180, mitl: 420, adda, shop: [], cinfo: { id, osList, treasure: 2, boss } };
  loadedModel(ControllerConst.BloodWar).loadBloodWarData({ ...state, ...more });
}

const fought = (count: number) =>
  loadedModel(ControllerConst.BloodWar).loadBloodWarData({
    reports: Array.from({ length: count }, (_, at) => report(at)),
  });

export const openings: Openings = {
  'Embattle.BLOODWAR': formation('BLOODWAR', () => ({
    pirateData: {
      bType: 2,
      mod: monsters,
      mst: crew().map(({ pos: k, bid: v }) => ({ k, v })),
      heromap: { 1: 1, 4: 4, 2: 2 },
      trPercent: 0.2,
    },
  })),
  BloodWarMain: [],
  'BloodWarMain.fights'() {
    run(3);
    return [];
  },
  'BloodWarMain.shop'() {
    run(4, { shop: [11, 22, 33], s: 6 });
    return [];
  },
  'BloodWarMain.boss'() {
    run(5);
    return [];
  },
  'BloodWarMain.ended'() {
    run(1, { cp: 0, close: { ob: prizes, itl: 320 } });
    return [];
  },
  'BloodWarMain.noReports': [ViewConst.BloodWarReport],
  'BloodWarMain.reports'() {
    fought(20);
    return [ViewConst.BloodWarReport];
  },
  'BloodWarMain.ranking': [ViewConst.BloodWarRank],
  'BloodWarMain.rewards': [ViewConst.BloodWarReward],
  BloodWarReportDetail: () => [new ChallengeFightRepotRes(report(1))],
  'BloodWarReportDetail.lost': () => [new ChallengeFightRepotRes(report(2)), true],
  BloodWarOffline: [{ ob: prizes, itl: 320 }],
};
