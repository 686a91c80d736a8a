/*
 * Checks that views built by makeAhead before anybody opens them behave no worse than views built
 * on opening. makeAhead gives out its work in steps, so each test walks through them itself, to
 * the end or only in part. The first test compares the texts of a screen made ahead with those
 * read after ObjectPool was emptied; the others look at the client's log and at whether a page
 * reaches the stage.
 */
import { expect, test } from 'vitest';
import { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ObjectPool } from '#framework/kit/ObjectPool.ts';
import { modelOf } from '#framework/modelOf.ts';
import { screens } from '#framework/start/workAhead.ts';
import { argumentsOf, justOpen, openingsOf } from '#tools/gallery/views.ts';
import { startClient } from './support/client.ts';
import { partsOf } from './support/screen.ts';

test.each(screens)('screen %i shows what holds when it opens, though it was made ahead', async (id) => {
  const client = await startClient({ account: 'mid' });
  const [opening] = openingsOf(id);
  if (!opening) throw new Error(`${id} can't be opened`);
  const read = async () => {
    justOpen(opening, argumentsOf(opening));
    await client.wait(1000);
    const view = App.ViewManager.getOpenView(id);
    const texts = partsOf(view as never).flatMap((part) => (part instanceof Label ? part.text : []));
    App.ViewManager.closeScenceUi();
    await client.wait(1000);
    // Their order is that in which heroes have come to stand there, which nobody sees.
    return texts.toSorted();
  };
  client.logged.length = 0;
  // A page can only be made after its screen, which stands before it.
  const at = screens.indexOf(id);
  // For index 3 this takes screens 2 and 3. For index 0, Math.max keeps the start from becoming
  // -1, which slice would count from the end.
  for (const each of screens.slice(Math.max(0, at - 1), at + 1))
    for (const _ of App.ViewManager.makeAhead(each)) await client.wait(0);
  // The levels change after the making and before the opening, so a screen that kept what it read
  // while it was made would differ from the second reading.
  for (const hero of modelOf(ControllerConst.Hero)?.getRecruitedHeros() ?? []) hero.level = 3;
  const opened = await read();
  ObjectPool.clear();
  expect(opened).toEqual(await read());
  // Two empty lists would be equal as well, so there must be more than five texts.
  expect([opened.length > 5, client.logged]).toEqual([true, []]);
});

test('the screens are also made for a lord who has next to nothing yet', async () => {
  const client = await startClient({ account: 'new' });
  ObjectPool.clear();
  client.logged.length = 0;
  for (const id of screens) for (const _ of App.ViewManager.makeAhead(id)) await client.wait(0);
  expect(client.logged).toEqual([]);
});

test.each([
  ['before its events open', 0],
  ['while its events are open', 1],
])('a page that was made %s shows at a later visit, too', async (_, steps) => {
  const { ActivityMain: events, SevenDay: page } = ViewConst;
  const client = await startClient({ account: 'mid' });
  const making = [events, page].map((id) => App.ViewManager.makeAhead(id));
  // With 0 steps both views are finished before the events open, and the loop after the closing
  // finds nothing left to do. With 1, only the first step for the events is done by then, and all
  // the rest follows between the two visits.
  if (steps === 0) for (const each of making) for (const _ of each);
  else making[0]?.next();
  App.ViewManager.open(events, ActivityIds.AVATAR_UPG);
  await client.wait(500);
  App.ViewManager.close(events);
  await client.wait(500);
  for (const each of making) for (const _ of each);
  App.ViewManager.open(events, ActivityIds.SEVENDAY);
  await client.wait(500);
  expect(App.ViewManager.getOpenView(page)?.onStage).toBe(true);
});
