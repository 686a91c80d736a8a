import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ActivityConfig } from './ActivityConfig.ts';
import { ActivityUtil } from './ActivityUtil.ts';
import type { ActivityVo } from './ActivityVo.ts';
import { PoppingModel } from './PoppingModel.ts';

/** The event if it is one of the packs that share a sign on the home screen. */
export function limitedPack(event: number): PoppingModel<ActivityVo> | undefined {
  const model = ActivityUtil.getActivityModelById(event);
  return model instanceof PoppingModel ? model : undefined;
}

/** Seconds until the first of the packs on offer ends; nothing if there is none. */
export function firstToEnd(): number | undefined {
  const times = ActivityConfig.getActivitysByType(ActivityType.LIMIT)
    .map((event) => limitedPack(event)?.getOfferTime() ?? 0)
    .filter((time) => time > 0);
  return times.length > 0 ? Math.min(...times) : undefined;
}
