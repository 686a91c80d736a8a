import type { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { eventPage } from '#modules/activity/activity/pages.ts';
import { registry } from '#modules/activity/activity/registry.ts';
import type { AnyEvent } from '#server/modules/activity/events.ts';
import { activityModules } from '#server/modules/activity/modules.ts';
import { startClient } from './client.ts';

const { ActivityMain, WelfareMain } = ViewConst;
/** The hub in which an event has its tab. */
export const hubOf = (event: number) =>
  ActivityUtil.getActivityModelById(event)?.actType === ActivityType.WELFARE ? WelfareMain : ActivityMain;

/** The lord looks at an event of which the server has just told something. */
export async function lookAtEvent(event: number, news: object = {}, account = 'mid') {
  if (!activityModules.some((module) => 'event' in module && (module as AnyEvent).event.id === event))
    throw new Error(`Event ${event} has no line in server/modules/activity/modules.ts`);
  const page = registry[event]?.[1];
  if (page && !eventPage(page)) throw new Error(`The controller of event ${event} lacks addEventPage`);
  const client = await startClient({ account });
  const push = (body: object) => client.server.push('ACTIVITY_EFFECT_PUSH', { id: event, ...body });
  push(news);
  await client.wait(50);
  App.ViewManager.open(hubOf(event), event);
  await client.wait(200);
  /** The row or cell at a place of a list of the page. */
  const row = (place: number, list = 'listGrp') => {
    const holder = client.find(list);
    return (holder.itemList ?? holder).children.find(({ index }: ItemRenderer) => index === place);
  };
  return { client, push, row, lord: client.server.lord };
}
