import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { awaited } from '#modules/awaited.ts';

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

const { PalaceGift, LupGift, DcpGift, SupplyAct, TacticsAct } = ControllerConst;

function packTime(module: typeof PalaceGift | typeof LupGift | typeof DcpGift): number {
  const pack = modelOf(module)?.actData;
  const gift = pack?.getPalaceGiftData();
  return pack && gift && !pack.isBuy(gift.taskid) ? pack.getTimeCd() : 0;
}

function offerTime(module: typeof SupplyAct | typeof TacticsAct): number {
  const offer = modelOf(module)?.actData;
  return offer && !offer.isBought && offer.isShowActIcon !== false ? offer.getActivateCD() : 0;
}

/** Seconds until the first of the running offers ends. */
function offersTime(): number | undefined {
  const times = [...[PalaceGift, LupGift, DcpGift].map(packTime), ...[SupplyAct, TacticsAct].map(offerTime)];
  const running = times.filter((time) => time > 0);
  return running.length > 0 ? Math.min(...running) : undefined;
}

function sign(event: number, version: number, index = 0): Sign {
  const { ActivityConfig } = awaited;
  return {
    icon: ActivityConfig?.getActivityShow(version, event, index),
    showEffect: Boolean(ActivityConfig?.getActivityShowEffet(version, event)),
  };
}

export function getItemData(event: number): Sign {
  if (event === ActivityIds.LIMIT_GIFT) return { ...sign(event, 1), cd: offersTime() };
  const record = awaited.ActivityUtil?.getActivityModelById(event)?.actData as EventRecord | undefined;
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
