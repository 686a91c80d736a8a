import { toPairList } from '#common/cells/pairs.ts';
import { stage } from '#engine/display/Stage.ts';
import { letRest } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { ActivityConfig } from './ActivityConfig.ts';
import { ActivityUtil } from './ActivityUtil.ts';

const hubs: Readonly<Record<number, ViewId>> = {
  [ActivityType.ACTIVITY]: ViewConst.ActivityMain,
  [ActivityType.WELFARE]: ViewConst.WelfareMain,
};

/** Opens the first running event to which this level leads. */
export function openLevelEvent(level: number): void {
  const events = toPairList(String(ActivityConfig.init.jumpLv?.value ?? ''), true);
  for (const { k: event } of events.filter(({ v }) => v === level)) {
    if (!modelOf(ControllerConst.Activity)?.getIsOpen(event)) continue;
    const hub = hubs[ActivityUtil.getActivityModelById(event)?.actData?.type ?? 0];
    if (!hub) continue;
    letRest(stage);
    App.ViewManager.open(hub, event);
    return;
  }
}
