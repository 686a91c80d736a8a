import { ItemConfig } from '#common/items/ItemConfig.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { getVipInfoByVipLevel } from '#modules/avatar/profile/config/vip.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { ConditionKind } from '../ConditionKind.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import type { Condition } from '../records/Condition.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { isMet } from '../records/upgrade.ts';
import { openHireSecondQueue } from '../secondBuilder.ts';

/** What the next level takes: seconds, and the price to have it at once. The last seconds are free to a VIP. */
export function timeAndPrice({ id, level }: BuildVo) {
  const time = BuildConfig.getBuildUpTime(level + 1, id);
  const free = getVipInfoByVipLevel()?.bulidspeed ?? 0;
  return { time, isFree: time <= free, price: BuildConfig.getCostByTime(time - free) };
}

/** Tells the player what is still missing, and leads him to a missing resource. True if nothing is. */
export function checkConditions(conditions: readonly Condition[]): boolean {
  const missing = conditions.find((condition) => !isMet(condition));
  if (!missing) return true;
  Toast.showTipsDownToUp(reason(missing));
  if (missing.kind === ConditionKind.RESCOST) App.ViewManager.open(ViewConst.GetResource, missing.id);
  return false;
}

function reason(missing: Condition): string {
  if (missing.kind === ConditionKind.BUILDLV) return App.tr(1366, BuildConfig.getBaseById(missing.buildId)?.name ?? '');
  return missing.kind === ConditionKind.RESCOST ? App.tr(1368, ItemConfig.getItemName(missing.id)) : App.tr(1367);
}

/** Whether a builder is free. If not, the player learns that both are busy, or is offered the second one. */
export function checkBuilders(): boolean {
  const model = modelOfCity();
  if (model.getHasFreeWorkingQueue()) return true;
  if (model.getIsOpenSecondQueue()) say(1365);
  else openHireSecondQueue();
  return false;
}

/**
 * Marks what a new player is shown: the first condition that holds him up, and the first building that has to grow. False
 * if something holds him up.
 */
export function markConditions(conditions: readonly Condition[]): boolean {
  const chapter = Math.trunc(Number(BuildConfig.getInitValue('tipsStop')));
  const story = modelOf(ControllerConst.Plot);
  const noItemGuide = chapter !== 0 && (story?.isOpenChatper(chapter) ?? false);
  for (const condition of conditions) condition.noItemGuide = noItemGuide;
  const blocking = conditions.find((condition) => condition.kind === ConditionKind.BUILDWORKING || !isMet(condition));
  if (blocking) blocking.guideBreak = true;
  return !blocking;
}
