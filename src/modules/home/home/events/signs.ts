import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '#modules/activity/activity/ActivityConfig.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { firstToEnd } from '#modules/activity/activity/limitedPacks.ts';

/** What stands for an event beside the city. */
export interface Sign {
  /** Name of a picture. */
  readonly icon: string | undefined;
  readonly showEffect: boolean;
  /** Seconds left, if they are shown. */
  readonly cd?: number | undefined;
  /** Markup below the picture. */
  readonly lab?: string | undefined;
}

/** What some events' records tell of their signs. */
interface EventRecord {
  readonly parVer: number;
  /** Which gift is next, 1 to 3. */
  readonly giftIndex?: number;
  getHomeData?(): { readonly idx?: number; readonly cd?: number; readonly lab?: string };
  getActivityLeftCD?(): number;
}

function sign(event: number, version: number, index = 0): Sign {
  return {
    icon: ActivityConfig.getActivityShow(version, event, index),
    showEffect: Boolean(ActivityConfig.getActivityShowEffet(version, event)),
  };
}

export function getItemData(event: number): Sign {
  if (event === ActivityIds.LIMIT_GIFT) return { ...sign(event, 1), cd: firstToEnd() };
  const record = ActivityUtil.getActivityModelById(event)?.actData as EventRecord | undefined;
  const version = record?.parVer ?? 1;
  switch (event) {
    case ActivityIds.LOGIN_ACT: {
      const { idx, cd, lab } = record?.getHomeData?.() ?? {};
      return { ...sign(event, version, idx), cd, lab };
    }
    case ActivityIds.FIRST_CHARGE:
      return sign(event, version, (record?.giftIndex ?? 1) - 1);
    case ActivityIds.WISH:
      return { ...sign(event, version), cd: record?.getActivityLeftCD?.() };
    default:
      return sign(event, version);
  }
}
