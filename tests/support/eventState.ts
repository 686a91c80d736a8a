import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';

/** For `openings.ts`: an event's page after the server has told something of the event. `tab`: the one that it begins with. */
export const eventState =
  <Tab extends readonly [tab?: number]>(event: number, body: object, ...tab: Tab) =>
  (): Tab => {
    ActivityUtil.getActivityModelById(event)?.updateActivityByServer(body);
    return tab;
  };
