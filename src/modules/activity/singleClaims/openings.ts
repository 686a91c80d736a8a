import { LoginUtil } from '#boot/LoginUtil.ts';
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const proved = (flags: object, event: number, body: object) => () => {
  assign(LoginUtil.accountData ?? {}, flags);
  return eventState(event, body)();
};

export const openings: Openings = {
  VRNQShareActView: eventState(ActivityIds.VRNQ_share, { s: 0, t: 0 }),
  'VRNQShareActView.shared': eventState(ActivityIds.VRNQ_share, { s: 1, t: 0 }),
  VRNQFollowActView: proved({ follow: 0 }, ActivityIds.VRNQ_follow, { t: 0 }),
  'VRNQFollowActView.follows': proved({ follow: 1 }, ActivityIds.VRNQ_follow, { t: 0 }),
  VRNQRealActView: proved({ verify: 0 }, ActivityIds.VRNQ_real, { t: 0 }),
  'VRNQRealActView.taken': proved({ verify: 1 }, ActivityIds.VRNQ_real, { t: 1 }),
  QQproTopActView: eventState(ActivityIds.QQ_PRO_TOP, { t: 0 }),
  QQKJJuniorGiftView: eventState(ActivityIds.QQKJ_JUNIOR_GIFT, { hg: 0 }),
};
