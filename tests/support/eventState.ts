import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';

/** For `openings.ts`: an event's page after the server has told something of the event. */
export const eventState = (event: number, body: object) => () => {
  ActivityUtil.getActivityModelById(event)?.updateActivityByServer(body);
  return [] as const;
};
