import { beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '#common/tips/Toast.ts';
import { pressKey } from '#engine/input/keys.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { MailUtil } from '#modules/mail/mail/MailUtil.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { lend } from '#tests/support/lend.ts';

let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'mid' });
});

test('a tap leads to the world and the next one home, but not two in a row', async () => {
  const run = vi.spyOn(App.SceneManager, 'runScene');
  await client.tap('city');
  App.ViewManager.getOpenView(ViewConst.HomeBottom)?.switchScene();
  await client.wait(4000);
  expect(run.mock.calls).toEqual([[SceneConsts.WORLD, undefined]]);
  await client.tap('city');
  await client.wait(4000);
  expect([App.SceneManager.getCurrScene(), client.find('cityLb').text]).toEqual([SceneConsts.HOME, 'World']);
});

test('what is still closed says so and stays closed', async () => {
  client = await startClient({ account: 'new' });
  expect(['cityLock', 'leagueLock'].map((lock) => client.find(lock).levelLb.text)).toEqual(['Lv. 8', 'Lv. 9']);
  const toast = vi.spyOn(Toast, 'showTipsDownToUp').mockReturnValue(undefined as never);
  const open = vi.spyOn(App.ViewManager, 'open');
  await client.tap('city');
  await client.tap('league');
  await client.tap('more');
  await client.tap('friends');
  expect(toast.mock.calls.flat()).toEqual(['Lord level 8 needed', 'Lord level 9 needed', 'Lord level 7 needed']);
  expect([open.mock.calls, App.SceneManager.getCurrScene()]).toEqual([[], SceneConsts.HOME]);
});

test('stamina from friends marks the ways to them as soon as he can see them', async () => {
  await client.tap('more');
  for (const [lv, gifts] of [
    [6, 0],
    [7, 3],
  ]) {
    client.server.push('AVATAR_UPDATE_PUSH', { lv });
    await client.wait(0);
    expect(['more', 'friends'].map((name) => client.find(name).dot)).toEqual([gifts, gifts]);
  }
});

test('the menu behind "More" closes by a tap anywhere, by Escape, and by what is chosen in it', async () => {
  const open = vi.spyOn(App.ViewManager, 'open');
  for (const close of [() => client.tap('clickGp'), () => pressKey('Escape')]) {
    await client.tap('more');
    await close();
    expect(client.find('moreGroup')).toBeUndefined();
  }
  await client.tap('more');
  await client.tap('setting');
  expect([client.find('moreGroup'), open.mock.calls]).toEqual([undefined, [[ViewConst.SetView]]]);
});

test.each([
  [1, 0, [ViewConst.Mail, ViewConst.MailInbox]],
  [1, 1, [ViewConst.Mail]],
  [0, 1, [ViewConst.Mail]],
])('with %i letters and %i reports the mail opens where they are', async (letters, reports, opened) => {
  lend(MailUtil, { getBoxRed: () => letters, getReportRed: () => reports });
  const open = vi.spyOn(App.ViewManager, 'open');
  await client.tap('mail');
  expect(open.mock.calls[0]).toEqual(opened);
});
