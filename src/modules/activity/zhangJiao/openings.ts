import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotNear } from '#modules/world/menus/samples.ts';
import { eventState } from '#tests/support/eventState.ts';
import { formation, hunted, target } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.ZHANGJIAO_TRAIN, { actState: 1, rs: 200_000, killCount: 22, ids: [1], bn: 4, ...body }, tab);

export const openings: Openings = {
  'Embattle.ZJREBEL': formation('ZJREBEL', hunted(ViewDotType.zj_rebel, 'Yellow Turbans')),
  'EmbattleSingle.ZHANGJIAO': formation('ZHANGJIAO', target(ViewDotType.zhangjiao, 'Zhang Jiao')),
  ZhangJiaoAct: event(ViewConst.ZhangJiaoActRebel),
  'ZhangJiaoAct.bosses': event(ViewConst.KillZhangJiao),
  'ZhangJiaoAct.ranks': event(ViewConst.ZJLeagueRank),
  'ZhangJiaoAct.prizes': event(ViewConst.ZhangJiaoActRank),
  ZJRebelView: () => [dotNear({ t: ViewDotType.zj_rebel, tid: 2 })],
  ZhangJiaoView: () => [dotNear({ t: ViewDotType.zhangjiao, tid: 2, extCd: 2400, trp: 60_000, ztrp: 80_000 })],
};
