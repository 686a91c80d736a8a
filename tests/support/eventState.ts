import type { FunctionID } from '#boot/platform/FunctionID.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';

/** For `openings.ts`: an event's page after the server has told something of the event. `tab`: the one that it begins with. */
export const eventState =
  <Tab extends readonly [tab?: number]>(event: number, body: object, ...tab: Tab) =>
  (): Tab => {
    ActivityUtil.getActivityModelById(event)?.updateActivityByServer(body);
    return tab;
  };

/** The same within the hub, for an event that only some channels have. */
export const channelEvent =
  <Tab extends readonly [tab?: number]>(feature: FunctionID, event: number, body: object, ...tab: Tab) =>
  (): Tab => {
    platform.spliceArr(feature);
    App.ViewManager.close(ViewConst.ActivityMain);
    eventState(event, body)();
    App.ViewManager.open(ViewConst.ActivityMain, event);
    return tab;
  };
