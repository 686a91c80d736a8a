import { expect, test, vi } from 'vitest';
import { Button } from '#engine/controls/Button.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ModuleId } from '#framework/Modules.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { registry } from '#modules/activity/activity/registry.ts';
import { activity, phases } from '#server/modules/activity/events.ts';
import { eventOf, knowEventPages, type Opening, openingsOf } from '#tools/gallery/views.ts';
import { type Client, startClient } from '../client.ts';
import { Fortune } from './Fortune.ts';
import { goHome, shown } from './places.ts';

const { UI_Main, UI_Popup } = LayerManager;
/** Of a list's rows the first two say enough. */
const rowsTold = 2;

/** A red dot, a button with its price, numbers. What the lord lacks has a "!", a dim button a "-". */
function toldBy(part: Part): string | undefined {
  if (part instanceof Image) return part.source === 'ui/dot' ? '•' : undefined;
  if (part instanceof Button) {
    const { price, grey, enabled } = part;
    const cost = price ? [price.icon.replace(/.*\//, '') + (price.lacking ? '!' : '')] : [];
    return [...(grey || !enabled ? ['-'] : []), ...cost].join(' ');
  }
  if (!(part instanceof Label)) return undefined;
  const numbers = part.text.match(/\d([\d.,:/]*\d)?[%KM]?/g);
  return numbers ? numbers.join(' ') + (part.look.endsWith('bad') ? '!' : '') : undefined;
}

/** Every window has them. */
const usual = /^(backBtn|btnClose|closeBtn|helpBtn)$/;

/** Adds what a group tells, each time with the name of the part that it belongs to. */
function tell(group: Group, owner: string, found: string[][]): typeof found {
  let rows = 0;
  for (const part of group.children) {
    if (!part.visible || usual.test(part.name) || (part.isRow && ++rows > rowsTold)) continue;
    const name = /^(|redGrp|redImg)$/.test(part.name) ? owner : part.name;
    const told = toldBy(part);
    const last = found.at(-1);
    if (told !== undefined && last?.[0] === name) last.push(told);
    else if (told !== undefined) found.push([name, told]);
    if (part instanceof Group) tell(part, name, found);
  }
  return found;
}

async function show(client: Client, home: Fortune, { name, id }: Opening): Promise<string> {
  const { lord } = client.server;
  await goHome(client);
  for (const event of lord.of(activity).keys()) phases.remove(lord, event);
  home.restore();
  const event = eventOf(id);
  if (event) phases.start(lord, event);
  await client.wait(50);
  shown(name)();
  await client.wait(200);
  const found = [UI_Main, UI_Popup].flatMap((layer) => tell(layer, '', []));
  return `${name}: ${found.map((each) => each.filter(Boolean).join(' ')).join(', ')}`;
}

/** They lead from one scene to another. */
const scenes: readonly number[] = [ViewConst.HomeBase, ViewConst.WorldBase, ViewConst.ResLoadingBarView];

/** The screens of a module; an event's page belongs to the hub that shows it. */
function screensOf(module: ModuleId): Opening[] {
  const pages = Object.values(registry).flatMap(([owner, page]) => (owner === module && page ? [page] : []));
  const own = App.ViewManager.registered.filter(
    ({ key, controller }) => controller === controllerOf(module) && !eventOf(key),
  );
  return [...pages, ...own.map(({ key }) => key)].filter((id) => !scenes.includes(id)).flatMap(openingsOf);
}

/**
 * What a lord is told by the screens of modules, in all states that `openings.ts` names: as it was written down once. Where
 * it changes on purpose, `npm test -- FOLDER -u` writes it down anew; the difference is part of the commit.
 */
export function testScreens(...modules: readonly ModuleId[]): void {
  const names = Object.entries(ControllerConst).filter(([, id]) => modules.includes(id));
  test.each(names)('screens of %s', async (_, module) => {
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    const client = await startClient({ account: 'mid' });
    knowEventPages();
    const home = new Fortune(client.server.lord);
    const lines: string[] = [];
    for (const opening of screensOf(module)) lines.push(await show(client, home, opening));
    expect(lines.join('\n')).toMatchSnapshot();
  });
}
