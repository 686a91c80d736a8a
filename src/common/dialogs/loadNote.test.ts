import { expect, test } from 'vitest';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { EmptyNote } from '#engine/layout/furniture/EmptyNote.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WelfareBulletinConst } from '#modules/activity/welfareBulletin/WelfareBulletinConst.ts';
import { MailConst, MailReportType } from '#modules/mail/mail/MailConst.ts';
import type { RequestName } from '#server/core/GameModule.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { partsOf } from '#tests/support/screen.ts';

const { ArenaMain, ArenaRankMain, ActivityMain, Mail } = ViewConst;

/** What a page of tabs asks for, its screen, and its tab. */
const pages: [RequestName, () => unknown, (find: Client['find']) => Part][] = [
  ['MAIL_REPORT_LOAD_REQ', () => App.ViewManager.open(Mail), (find) => find('boxTabs').list.rowAt(0)],
  // A page within a page: the outer tab counts, too.
  ['ARENA_LOOK_RANK_REQ', () => App.ViewManager.open(ArenaMain, ArenaRankMain), (find) => find('tabs').list.rowAt(1)],
  [
    'NOTICEACT_LOAD_REQ',
    () => App.ViewManager.open(ActivityMain, ActivityIds.WELFARE_BULLETIN),
    (find) => {
      const { listData, itemList } = find('topList');
      return itemList.rowAt(listData.findIndex(({ isSelect }: { isSelect: boolean }) => isSelect));
    },
  ],
];

test.each(pages)(
  'a page whose %s is refused says so, and asks again at a tap on its tab',
  async (request, open, tab) => {
    const client = await startClient({ account: 'mid' });
    const seen = () => [client.server.requests(request).length, !!client.find('againBtn')];
    for (const _ of [1, 2]) client.server.fault('refuse', request);
    open();
    await client.wait(500);
    expect(seen()).toEqual([1, true]);
    await client.tap(tab(client.find));
    expect(seen()).toEqual([2, true]);
    await client.tap('againBtn');
    expect(seen()).toEqual([3, false]);
    await client.tap(tab(client.find));
    expect(seen()).toEqual([3, false]);
  },
);

test('what arrives by another way takes the note away', async () => {
  const client = await startClient({ account: 'mid' });
  client.server.fault('refuse', 'NOTICEACT_LOAD_REQ');
  App.ViewManager.open(ActivityMain, ActivityIds.WELFARE_BULLETIN);
  await client.wait(500);
  expect(!!client.find('againBtn')).toBe(true);
  App.ControllerManager.applyFunc(ControllerConst.WelfareBulletin, WelfareBulletinConst.BULLETIN_INFO_REQ);
  await client.wait(100);
  expect(!!client.find('againBtn')).toBe(false);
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
