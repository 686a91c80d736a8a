import { expect, test, vi } from 'vitest';
import { LeadButton } from '#common/jumps/LeadButton.ts';
import type { Group } from '#engine/display/Group.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { attempt } from '#framework/kit/attempt.ts';
import type { BaseUiView } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { ChatModel } from '#modules/chat/chat/ChatModel.ts';
import { HomeHeadView } from '#modules/home/home/head/HomeHeadView.ts';
import {
  allViews,
  argumentsOf,
  justOpen,
  type Opening,
  openingsOf,
  openView,
  staysAsOpened,
} from '#tools/gallery/views.ts';
import { type Client, startClient } from './client.ts';
import { collectGarbage, loose } from './leftovers.ts';
import { misprintsIn } from './misprints.ts';
import { isFree, partsOf } from './screen.ts';

/** Toasts and the like end by themselves; ten gains that wait for others to pass take longest. */
const patience = 7000;

/** What something has said and left behind, once nothing more of it goes by itself. */
async function faultsOf(client: Client, work: () => Promise<void>): Promise<string[]> {
  const before = loose();
  client.logged.length = 0;
  await work();
  for (let waited = 0; ; waited += 250) {
    // Once the lord has seen the world, a neighbour may attack at any time.
    App.ViewManager.close(ViewConst.WorldRedBorder);
    const left = [...loose()].filter(([each]) => !before.has(each)).map(([, name]) => `leaves ${name}`);
    if (left.length === 0 || waited >= patience) return [...client.logged, ...left];
    await client.wait(250);
  }
}

interface Shown {
  readonly name: string;
  readonly view: BaseUiView;
}

/** An open view, then its pages, which open one by one, and those that they hold. */
async function* shownIn(client: Client, { name, id }: Opening): AsyncGenerator<Shown> {
  const view = App.ViewManager.getOpenView(id as ViewId);
  if (view) yield { name, view };
  for (const { key } of App.ViewManager.registered.filter(({ parentKey }) => parentKey === id)) {
    const [page] = openingsOf(key) as [Opening];
    justOpen(page, argumentsOf(page));
    await client.wait(0);
    yield* shownIn(client, page);
  }
}

/** All views at once take too long for one test on a busy machine. */
const shares = 6;

/** Tests that open and close every view. Those that need arguments have them in their module's openings.ts. */
export function testEveryView(account: string): void {
  test.each(Array.from({ length: shares }, (_, share) => share))(
    `every view opens for ${account}, and leaves nothing when it closes: share %i of ${shares}`,
    async (share) => expect(await faultsOfViews(account, share)).toEqual([]),
    120_000,
  );
}

/** The buttons of empty pages that lie under something, such as the list that has nothing to show. */
const coveredLeads = (view: Group): string[] =>
  partsOf(view).flatMap((part) => {
    if (!(part instanceof LeadButton)) return [];
    const { x, y } = toStage(part, part.width / 2, part.height / 2);
    return isFree(part, x, y) ? [] : [`"${part.name}" can't be tapped`];
  });

async function faultsOfViews(account: string, share: number): Promise<string[]> {
  // The bars count down for a docked ship, and for armies that are still on their way when a view has closed.
  for (const step of ['refreshSigns', 'refreshPlates', 'updatShipModel'] as const)
    vi.spyOn(HomeHeadView.prototype, step).mockReturnValue();
  // The World Boss falls meanwhile, and that would run across the screen.
  vi.spyOn(ChatModel.prototype, 'refreshChatDataByPush').mockReturnValue();
  const client = await startClient({ account });
  const { ViewManager } = App;
  const faults: string[] = [];
  const note = (name: string, found: readonly string[]) => faults.push(...found.map((fault) => `${name}: ${fault}`));
  // First: its people come and go, and would be taken for something that other views have left.
  note('HomeBase', await faultsOf(client, async () => ViewManager.close(ViewConst.HomeBase)));
  const closed: { readonly name: string; readonly view: WeakRef<BaseUiView> }[] = [];
  const openings = [...allViews()];
  const from = (at: number) => Math.ceil((at * openings.length) / shares);
  for (const opening of openings.slice(from(share), from(share + 1))) {
    const { name, id } = opening;
    const given = argumentsOf(opening);
    const found = await faultsOf(client, async () => {
      // One that can't be staged is named, and the next ones are still tried.
      attempt('Its opening', () => openView(opening, given));
      await client.wait(250);
      const view = ViewManager.getOpenView(id as ViewId);
      if (view && staysAsOpened(opening)) note(name, coveredLeads(view));
      const seen: Shown[] = [];
      for await (const each of shownIn(client, opening)) {
        seen.push(each);
        note(each.name, misprintsIn(each.view));
        // Without that call a view counts as closed, and its pictures can be freed while it shows.
        if (!each.view.isShow()) note(each.name, ['its open() lacks super.open()']);
      }
      ViewManager.close(id);
      ViewManager.closeScenceUi();
      for (const each of seen)
        if (each.view.isShow() && !each.view.onStage) note(each.name, ['its close() lacks super.close()']);
      await client.wait(100);
      if (view && !view.onStage && !ViewManager.isKept(id)) closed.push({ name, view: new WeakRef(view) });
    });
    note(name, found);
  }
  await client.wait(100);
  collectGarbage();
  for (const { name, view } of closed) if (view.deref()) note(name, ['something still holds it']);
  // Several ways to open a view lead to the same pages.
  return [...new Set(faults)];
}
