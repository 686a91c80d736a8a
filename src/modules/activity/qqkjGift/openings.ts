import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

/** The lord is a member of level 3, or none. */
const as = (is_yellow: number, event: number, body: object) => () => {
  const vipData = { is_yellow, yellow_level: 3, is_high_yellow: 0, is_year_yellow: is_yellow };
  eventState(ActivityIds.QQKJ_GIFT, { vipData, yhas: is_yellow })();
  return eventState(event, body)();
};

export const openings: Openings = {
  'QQKJGiftView.outsider': as(0, ActivityIds.QQKJ_GIFT, {}),
  QQKJGiftView: as(1, ActivityIds.QQKJ_GIFT, { dayGet: 1 }),
  'QQKJUpgradeGiftView.outsider': as(0, ActivityIds.QQKJ_UPGRADE_GIFT, {}),
  QQKJUpgradeGiftView: as(1, ActivityIds.QQKJ_UPGRADE_GIFT, { lv: 25, hasGet: [10] }),
  QQKJEverydayGiftView: as(1, ActivityIds.QQKJ_EVERYDAY_GIFT, { dayGet: 0 }),
};
