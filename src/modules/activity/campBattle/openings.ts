import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotNear } from '#modules/world/menus/samples.ts';
import { eventState } from '#tests/support/eventState.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, hunted, target } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { JoinCampView: join, CampTaskView: goals, CampScoreInfoView: score, CampRankView: ranks } = ViewConst;
const { CampRewardView: prizes } = ViewConst;
const event = (tab: number, body: object) =>
  eventState(ActivityIds.CAMP_BATTLE, { actState: 1, rs: 200_000, camp: 1, pt: 0, ...body }, tab);
const boss = [11, 21, 22, 31, 33].map((rTid, id) => ({
  id,
  rTid,
  trp: 1 + 180_000 * id,
  ztrp: 900_000,
  x: 200,
  y: 210,
}));
const points = { cigl: 320, bigl: 1200, eigl: 45, kbn: 3 };

export const openings: Openings = {
  'Embattle.threeCamp': formation('threeCamp', hunted(ViewDotType.threeCamp, 'Vanguard of Wei')),
  'EmbattleSingle.threeBoss': formation('threeBoss', target(ViewDotType.threeBoss, 'Xiahou Dun')),
  CampBattleView: event(join, { camp: 0 }),
  'CampBattleView.goals': event(goals, { kn: 17, kcn: 2, aw: [1] }),
  'CampBattleView.score': event(score, { ...points, boss }),
  'CampBattleView.none': event(score, { camp: 0 }),
  'CampBattleView.ranks': event(ranks, {}),
  'CampBattleView.prizes': event(prizes, {}),
  'CampBattleView.over': event(prizes, { actState: 2, rs: 0 }),
  CampTaskView: {
    after() {
      event(goals, {})();
      loadedModel(ControllerConst.CampBattle).notify();
    },
  },
  ThreeCountryView: () => [dotNear({ t: ViewDotType.threeCamp, tid: 101 })],
  ThreeCountryBossView: () => [dotNear({ t: ViewDotType.threeBoss, tid: 11, extCd: 4000 })],
};
