import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { dailyGifts, levelGifts, packs } from '#server/modules/activity/memberGifts.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { QQKJ_GIFT, QQKJ_UPGRADE_GIFT, QQKJ_EVERYDAY_GIFT } = ActivityIds;
const gifts = { [QQKJ_GIFT]: packs, [QQKJ_UPGRADE_GIFT]: levelGifts, [QQKJ_EVERYDAY_GIFT]: dailyGifts };

/** The lord has come through the Qzone, as a member of level 3 or as none. */
const as = (is_yellow: number, event: keyof typeof gifts, body: object) => () => {
  for (const [id, conf] of Object.entries(gifts)) {
    const started = { id: Number(id), ty: 3, parVer: 1, actState: ActState.running, ...conf };
    modelOf(ControllerConst.Activity)?.addAct(started, ProtoType.ACTIVITY_START_PUSH);
  }
  const vipData = { is_yellow, yellow_level: 3, is_high_yellow: 0, is_year_yellow: is_yellow };
  eventState(QQKJ_GIFT, { vipData, yhas: is_yellow })();
  return eventState(event, body)();
};

export const openings: Openings = {
  'QQKJGiftView.outsider': as(0, QQKJ_GIFT, {}),
  QQKJGiftView: as(1, QQKJ_GIFT, { dayGet: 1 }),
  'QQKJUpgradeGiftView.outsider': as(0, QQKJ_UPGRADE_GIFT, { hasGet: [] }),
  QQKJUpgradeGiftView: as(1, QQKJ_UPGRADE_GIFT, { lv: 25, hasGet: [10] }),
  QQKJEverydayGiftView: as(1, QQKJ_EVERYDAY_GIFT, { dayGet: 0 }),
};
