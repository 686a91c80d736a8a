import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotNear } from '#modules/world/menus/samples.ts';
import { eventState } from '#tests/support/eventState.ts';
import { formation, target } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.NANMAN_ACT, { actState: 1, rs: 200_000, skn: 12, award: [1], kbs: 3, ...body }, tab);

export const openings: Openings = {
  'EmbattleSingle.NANMAN': formation('NANMAN', target(ViewDotType.nanman, 'Meng Huo')),
  'EmbattleSingle.NANMANREBEL': formation('NANMANREBEL', target(ViewDotType.nm_rebel, 'Tribesmen')),
  NanmanMainView: event(ViewConst.NanmanTaskView),
  'NanmanMainView.shop': event(ViewConst.NanmanShopView, { buy: [{ k: 1, v: 30 }] }),
  'NanmanMainView.early': event(ViewConst.NanmanShopView, { actState: 3 }),
  'NanmanMainView.ranks': event(ViewConst.NanmanRankView),
  'NanmanMainView.prizes': event(ViewConst.NanmanRewardView),
  'NanmanMainView.over': event(ViewConst.NanmanRewardView, { actState: 2, rs: 0, pt: 0, r: 60 }),
  NMRebelView: () => [dotNear({ t: ViewDotType.nm_rebel, tid: 2 })],
  NanmanBossView: () => [dotNear({ t: ViewDotType.nanman, tid: 2, extCd: 2400, trp: 60_000, ztrp: 80_000 })],
};
