import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import type { AnyModule, GameModule } from '#server/core/GameModule.ts';
import type { Lord } from '#server/core/Lord.ts';
import type { AnyEvent } from '#server/modules/activity/events.ts';
import { phases } from '#server/modules/activity/phases.ts';
import { runs } from '#server/modules/activity/runs.ts';
import { openView, viewNamed } from '#tools/gallery/views.ts';
import type { Client } from '../client.ts';
import { hubOf } from '../lookAtEvent.ts';
import { partsOf } from '../screen.ts';
import { partAt } from '../taps.ts';

/** What he taps from the city on (`'hero heroList/0'`), or what else opens a page. An event is its module of the server. */
type Way = string | AnyEvent | ((client: Client) => unknown);

export interface Situation {
  readonly way: Way;
  readonly module: AnyModule;
  readonly state: object;
}

export type Place = Way | Situation;

/** A place, and what a module of the server knows of the lord: `at(turnTable, { had: 1 })`. */
export const at = <State extends object>(
  module: GameModule<State>,
  state: Partial<State>,
  way: Way = module as AnyEvent,
): Situation => ({ way, module, state });

const isSituation = (place: Place): place is Situation => typeof place === 'object' && 'way' in place;
export const wayTo = (place: Place): Way => (isSituation(place) ? place.way : place);
/** The event that begins anew for a place, also where that is one of its windows. */
export function eventOf(place: Place): number | undefined {
  const subject = isSituation(place) ? place.module : place;
  // Other modules stand for no page.
  return typeof subject === 'object' ? (subject as Partial<AnyEvent>).event?.id : undefined;
}

/** An event begins anew, and he finds it as he did when he first came. */
export function findAnew(lord: Lord, event: number, times?: Parameters<typeof phases.start>[2]): void {
  lord.of(runs).delete(event);
  phases.start(lord, event, times);
}

/** Tells the server what it shall know. An event begins anew; what other modules know the client loads again. */
export async function prepare(client: Client, place: Place): Promise<void> {
  const { lord } = client.server;
  const event = eventOf(place);
  if (event) findAnew(lord, event);
  if (!isSituation(place)) return;
  if (!event) lord.renew(place.module);
  Object.assign(lord.of(place.module) as object, place.state);
  if (!event) await reload(client);
}

/** As after a lost connection. */
export async function reload(client: Client): Promise<void> {
  const loads = () => client.server.requests(lastLoad).length;
  const before = loads();
  client.server.fault('close');
  for (let frames = 0; loads() === before && frames < 100; frames++) await client.wait(50);
  await client.wait(50);
  client.logged.length = 0;
}

/** The request with which the client's load ends. */
const lastLoad = 'GODSUIT_LOAD_REQ';

/** Opens a view by its id. */
export const view =
  <Id extends ViewId>(id: Id, ...args: OpenedWith<Id>) =>
  () =>
    App.ViewManager.open(id, ...args);

/** Opens a view as an `openings.ts` does: `shown('ArmorBuildView.bag')`. */
export const shown = (name: string) => () => {
  const [opening] = viewNamed(name);
  if (!opening) throw new Error(`No view is called ${name}`);
  openView(opening);
};

/** The same for a window that turns over cards before it has buttons. */
export const revealed = (name: string) => async (client: Client) => {
  shown(name)();
  await client.wait(6000);
};

/** Closes all windows, also those that open when others close: prizes, heroes who present themselves. */
export async function goHome(client: Client): Promise<void> {
  App.ViewManager.getOpenView(ViewConst.HomeBottom)?.closeMore();
  // Packets that still fall would lie over any button.
  App.ViewManager.close(ViewConst.RedPacketsDrop);
  controllerOf(ControllerConst.RedPacket)?.copyData.splice(0);
  // "Go" of a goal may have begun a lesson, whose adviser lies over everything.
  App.NewGuideManager?.resetGuide();
  App.NewGuideManager?.newGuideDialog?.close();
  for (let times = 0; times < 2 || App.ViewManager.isOtherView(); times++) {
    if (times > 20) throw new Error('There is always another window');
    App.ViewManager.closeScenceUi();
    await client.wait(100);
  }
}

export async function enter(client: Client, place: Place): Promise<void> {
  const way = wayTo(place);
  if (typeof way === 'string') await walk(client, way);
  else if (typeof way === 'function') await way(client);
  else App.ViewManager.open(hubOf(way.event.id), way.event.id);
  await client.wait(100);
}

/** Whether each part that he taps on his way from the city has a red dot, and in an event's page one of its tabs. */
export async function dotsTo(client: Client, place: Place): Promise<boolean[]> {
  const [way, event] = [wayTo(place), eventOf(place)];
  if (typeof way === 'string') return walk(client, way);
  if (!event) throw new Error('Only a way of taps has dots');
  // No other event is there.
  const dots = await walk(client, `${hubOf(event) === ViewConst.WelfareMain ? 'welfare' : 'activity'} topList/0`);
  const tabs = client.find('tabs');
  return tabs ? [...dots, hasDot(tabs)] : dots;
}

export const hasDot = (part: Part): boolean =>
  part instanceof Group && partsOf(part).some((each) => each instanceof Image && each.source === 'ui/dot');

/** Taps the parts one after the other, and tells of each whether it had a red dot. A view's name opens that as `shown` does. */
export async function walk(client: Client, way: string, staysBefore?: 'the last'): Promise<boolean[]> {
  const dots: boolean[] = [];
  for (const step of way.split(' ')) {
    if (/^[A-Z]/.test(step)) {
      shown(step)();
      await client.wait(100);
      continue;
    }
    const part = partAt(step);
    dots.push(hasDot(part));
    if (staysBefore && way.endsWith(step)) break;
    await client.tap(part);
    await client.wait(100);
  }
  return dots;
}
