import { beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import { MailUtil } from '#modules/mail/mail/MailUtil.ts';
import type { WorldQueueBtn } from '#modules/world/queue/WorldQueueBtn.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { lend } from '#tests/support/lend.ts';
import { standIn } from '#tests/support/standIn.ts';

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
  const toast = vi.spyOn(Toast, 'showTipsDownToUp').mockReturnValue(undefined as never);
  const open = vi.spyOn(App.ViewManager, 'open');
  await client.tap('city');
  await client.tap('league');
  await client.tap('more');
  await client.tap('friends');
  expect(toast.mock.calls.flat()).toEqual(['Lord level 8 needed', 'Lord level 9 needed', 'Lord level 7 needed']);
  expect([open.mock.calls, App.SceneManager.getCurrScene()]).toEqual([[], SceneConsts.HOME]);
});

test('the menu behind "More" closes by a tap anywhere, and by what is chosen in it', async () => {
  const open = vi.spyOn(App.ViewManager, 'open');
  await client.tap('more');
  await client.tap('clickGp');
  expect(client.find('moreGroup')).toBeUndefined();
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

const army = (name: string) => ({ name, getCd: () => 0, getCdPercent: () => 1 });

test.each([
  [{}, []],
  [{ own: 2 }, [['own', WorldQueueTabType.MINE, 2, 109]]],
  [
    { enemies: 1, friends: 3, own: 1 },
    [
      ['enemy', WorldQueueTabType.EMENY, 1, 75],
      ['friend', WorldQueueTabType.ALLIANCE, 3, 157],
      ['own', WorldQueueTabType.MINE, 1, 266],
    ],
  ],
])('armies on their way: %j', async (count: { enemies?: number; friends?: number; own?: number }, shown) => {
  // An ally stands on the wall.
  client.server.push('GARRISON_REFRESH_PUSH', { gs: [] });
  await client.wait(0);
  const many = (name: string, length = 0) => Array.from({ length }, () => army(name));
  const none = () => [];
  const world = Object.assign(new BaseModel(), {
    getEnemyToMeList: none,
    getInvadeWarVo: () => undefined,
    getRsbMsgs: () => many('enemy', count.enemies),
    getHelpMsgList: none,
    getLeagueDepotMsgs: () => many('friend', count.friends),
    getCompenstateMsgs: none,
    getTaskMsgList: () => many('own', count.own),
  });
  world.addListenerView(ViewConst.HomeBottom);
  standIn(ControllerConst.World, world);
  const group = client.find('worldQueueGroup');
  world.notifyView(world, ProtoType.MOVE_PUSH);
  const buttons = () => (group.children as WorldQueueBtn[]).filter(({ visible }) => visible);
  expect(buttons()).toHaveLength(0);
  for (let times = 0; times < 2; times++) world.notifyView(world, ProtoType.REMOVETASK_PUSH);
  expect(
    buttons().map(({ btnData, x }) => [
      Reflect.get(btnData?.data ?? {}, 'name'),
      btnData?.type,
      btnData?.num,
      group.width - x,
    ]),
  ).toEqual(shown);
});
