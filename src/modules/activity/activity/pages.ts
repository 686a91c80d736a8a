import { reportMissing } from '#framework/reportMissing.ts';
import type { Screens, ViewClass, ViewId } from '#framework/view/Screens.ts';

/** The pages that show events in their hubs. Each event's controller adds its own; the hub makes it when it is looked at. */
const pages = new Map<ViewId, ViewClass<keyof Screens>>();

export const addEventPage = <Id extends keyof Screens>(id: Id, page: ViewClass<Id>): void => void pages.set(id, page);

export const eventPage = (id: ViewId): ViewClass<keyof Screens> | undefined =>
  pages.get(id) ?? reportMissing(`the event page ${id}`);
