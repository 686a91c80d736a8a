/*
 * Picks the hub screen for an event: WelfareMain for the welfare type, ActivityMain otherwise,
 * also when the id has no model.
 */
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
export const hubOf = (event: number) =>
  ActivityUtil.getActivityModelById(event)?.actType === ActivityType.WELFARE
    ? ViewConst.WelfareMain
    : ViewConst.ActivityMain;
