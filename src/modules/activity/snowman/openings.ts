import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotNear } from '#modules/world/menus/samples.ts';
import { eventState } from '#tests/support/eventState.ts';
import { formation, target } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (tab: number, body: object = {}) =>
  eventState(ActivityIds.SNOWMAN, { actState: 1, rs: 200_000, bn: 12, ...body }, tab);
const out = (n: number) =>
  event(ViewConst.SnowmanView, { e: 1100, dots: { n, a: 0, x: 80, y: 400, trp: 120_000, ztrp: 180_000 } });

export const openings: Openings = {
  'EmbattleSingle.Snowman': formation('Snowman', target(ViewDotType.snowman, 'Snowman')),
  SnowmanMainView: out(1),
  'SnowmanMainView.dark': out(5),
  'SnowmanMainView.waiting': event(ViewConst.SnowmanView, { t: 240, isEnd: true }),
  'SnowmanMainView.last': event(ViewConst.SnowmanView, { actState: 2, isEnd: true }),
  'SnowmanMainView.ranks': event(ViewConst.SnowmanRankView),
  'SnowmanMainView.prizes': event(ViewConst.SnowmanRewardView),
  SnowmanRebelView() {
    out(2)();
    return [dotNear({ t: ViewDotType.snowman, tid: 1, extCd: 4000 })];
  },
};
