import { expect, test, vi } from 'vitest';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { EmptyNote } from '#engine/layout/furniture/EmptyNote.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { CentralPlainsMainView } from '#modules/activity/centralPlains/CentralPlainsMainView.ts';
import { MailConst, MailReportType } from '#modules/mail/mail/MailConst.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { RequestName } from '#server/core/GameModule.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { sampleBattle } from '#tests/support/sampleReports.ts';
import { partsOf } from '#tests/support/screen.ts';

const { ArenaMain, ArenaRankMain, ArenaReportView, ActivityMain, Mail, SysCityWarActivity, SysCityWarActivityRank } =
  ViewConst;

/** What a page of tabs asks for, its screen, its tab, and whether it says that nothing came: over rows from before it does not. */
const pages: [RequestName, () => unknown, (find: Client['find']) => Part, boolean][] = [
  ['MAIL_REPORT_LOAD_REQ', () => App.ViewManager.open(Mail), (find) => find('boxTabs').list.rowAt(0), true],
  // A page within a page: the outer tab counts, too.
  [
    'ARENA_LOOK_RANK_REQ',
    () => App.ViewManager.open(ArenaMain, ArenaRankMain),
    (find) => find('tabs').list.rowAt(1),
    true,
  ],
  [
    'NOTICEACT_LOAD_REQ',
    () => App.ViewManager.open(ActivityMain, ActivityIds.WELFARE_BULLETIN),
    (find) => {
      const { listData, itemList } = find('topList');
      return itemList.rowAt(listData.findIndex(({ isSelect }: { isSelect: boolean }) => isSelect));
    },
    false,
  ],
];

test.each(pages)(
  'a page whose %s is refused asks again at a tap on its tab, and says so unless it has rows from before',
  async (request, open, tab, says) => {
    const client = await startClient({ account: 'mid' });
    const seen = () => [client.server.requests(request).length, !!client.find('againBtn')];
    for (const _ of [1, 2]) client.server.fault('refuse', request);
    open();
    await client.wait(500);
    expect(seen()).toEqual([1, says]);
    await client.tap(tab(client.find));
    expect(seen()).toEqual([2, says]);
    await client.tap(says ? 'againBtn' : tab(client.find));
    expect(seen()).toEqual([3, false]);
    await client.tap(tab(client.find));
    expect(seen()).toEqual([3, false]);
  },
);

test('the note never lies over rows that have come by another way', async () => {
  const client = await startClient({ account: 'new' });
  client.server.fault('refuse', 'MAIL_REPORT_LOAD_REQ');
  App.ViewManager.open(Mail);
  await client.wait(500);
  const seen = [!!client.find('againBtn')];
  const report = sampleBattle(RpTargetType.REBEL);
  loadedModel(ControllerConst.Mail).pushReportMails(
    Array.from({ length: 9 }, (_, at) => ({ ...report, id: 7000 + at })),
  );
  loadedModel(ControllerConst.Mail).notify(ProtoType.MAIL_REPORT_READ_RES);
  await client.wait(100);
  expect([...seen, !!client.find('againBtn')]).toEqual([true, false]);
});

test('a page that has loaded something asks for it again after a reconnect', async () => {
  const client = await startClient({ account: 'mid' });
  App.ViewManager.open(ActivityMain, ActivityIds.WELFARE_BULLETIN);
  await client.wait(200);
  const rows = () => client.find('listGrp').listData.length;
  const before = rows();
  client.server.fault('close');
  await client.wait(6000);
  expect([rows(), before > 0]).toEqual([before, true]);
});

test('after a reconnect a page asks for the tab that shows', async () => {
  const client = await startClient({ account: 'mid' });
  App.ViewManager.open(SysCityWarActivity, SysCityWarActivityRank);
  await client.wait(200);
  await client.tap(client.find('tabList').list.rowAt(1));
  const tab = client.find('tabList').getCurView();
  client.server.fault('close');
  await client.wait(6000);
  expect(client.server.requests('RANK_LOOK_REQ').at(-1)).toMatchObject({ type: RankIds.theWorldLeague });
  expect([tab, client.find('tabList').getCurView()]).toEqual([RankIds.theWorldLeague, RankIds.theWorldLeague]);
});

test('a window whose list is refused after a reconnect does not say that there is nothing', async () => {
  const client = await startClient({ account: 'mid' });
  App.ViewManager.open(ArenaReportView);
  await client.wait(200);
  client.server.answer('ARENA_LOAD_REPORT_REQ', { state: 201 });
  client.server.fault('close');
  await client.wait(6000);
  const seen = partsOf(App.ViewManager.getOpenView(ArenaReportView) as Group).filter((part) => part.isSeen);
  expect([seen.some(({ name }) => name === 'againBtn'), seen.some((part) => part instanceof EmptyNote)]).toEqual([
    true,
    false,
  ]);
});

test('who asks again stays on his page, and his screen is not opened a second time', async () => {
  const client = await startClient({ account: 'mid' });
  const { CentralPlainsMainView: screen, CentralPlainsRankView: page } = ViewConst;
  const open = vi.spyOn(CentralPlainsMainView.prototype, 'open');
  for (const name of ['PLAINS_LOAD_REQ', 'RANK_LOOK_REQ'] as const) client.server.fault('refuse', name);
  App.ViewManager.open(screen, page);
  await client.wait(500);
  await client.tap('againBtn');
  await client.wait(500);
  expect([open.mock.calls.length, !!client.find('againBtn')]).toEqual([1, false]);
  expect(App.ViewManager.isOpen(page)).toBe(true);
});

test('a screen and its page have one note together, and beside it none that there is nothing', async () => {
  const client = await startClient({ account: 'new' });
  const lacking = ['MAIL_REPORT_SAVE_LOAD_REQ', 'MAIL_REPORT_LOAD_REQ'] as const;
  for (const request of lacking) client.server.answer(request, { state: 201 });
  App.ViewManager.open(Mail);
  await client.wait(500);
  const notes = () => {
    // The page draws itself anew.
    loadedModel(ControllerConst.Mail).notify(ProtoType.MAIL_REPORT_LOAD_RES);
    const seen = partsOf(App.ViewManager.getOpenView(Mail) as Group).filter((part) => part.isSeen);
    return [seen.filter(({ name }) => name === 'againBtn').length, seen.some((part) => part instanceof EmptyNote)];
  };
  const seen = [notes()];
  for (const request of lacking.toReversed()) {
    client.server.answer(request);
    App.ControllerManager.applyFunc(ControllerConst.Mail, MailConst[request], MailReportType.ATTACK);
    await client.wait(100);
    seen.push(notes());
  }
  App.ViewManager.close(Mail);
  client.server.answer(lacking[0], { state: 201 });
  App.ViewManager.open(Mail);
  await client.wait(500);
  expect([...seen, notes()]).toEqual([
    [1, false],
    // The page has what it shows, and only its screen still lacks something.
    [0, true],
    [0, true],
    [0, true],
  ]);
});
