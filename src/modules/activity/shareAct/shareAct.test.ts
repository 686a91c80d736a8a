/*
 * Drives the share event through a started client, comparing the requests that reached the server
 * with the model and the parts on screen. Two tests play the window by taps, two feed bodies
 * straight into a record, and two run on the WeChat channel. The taps depend on each other within
 * a test: each step leaves the state that the next one starts from. Request lists grow over a
 * test, so a count that stays the same proves that a tap sent nothing.
 */
import { expect, test } from 'vitest';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { skipStory, startOn } from '#tests/support/channels/startOn.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { partsOf } from '#tests/support/screen.ts';
import { showAllSigns } from '#tests/support/taps.ts';
import type { ShareActBody } from './messages.ts';
import { ShareActVo } from './ShareActVo.ts';

const { ShareAct, ShareActAcc, ShareActDaily, ShareActInvite, ShareActRedPack, ShareActShop, ActivityMain } = ViewConst;
const event = () => loadedModel(ControllerConst.ShareAct);
/** In a grid, that of its first cell. */
const first = (name: string) => partsOf(stage).find((part) => part.name === name && part.onStage) as Part;

/**
 * The event's sign must be on screen before `shareBtn` can be tapped, hence the signs are shown
 * first. `show` does nothing when the window is closed, because the open view is looked up at each
 * call. `asked` also reads at the time of the call, so its answer includes requests from earlier
 * in the test.
 */
async function enter(account = 'mid') {
  const client = await startClient({ account });
  platform.spliceArr(FunctionID.SHARE);
  event().notify();
  await showAllSigns(client);
  await client.tap('shareBtn');
  await client.wait(100);
  const show = async (tab: number) => {
    App.ViewManager.getOpenView(ShareAct)?.tabs.openSeclectView(tab);
    await client.wait(100);
  };
  return { client, show, asked: (name: string) => client.server.requests(name) };
}

test('the first share turns the invitation into tabs; then friends come, rise, and send share coins', async () => {
  const { client, show, asked } = await enter();
  const { lord } = client.server;
  // Before the first share the page has the invitation button and no tabs at all.
  expect([client.find('inviteBtn').visible, client.find('tabs')]).toEqual([true, undefined]);
  await client.tap('inviteBtn');
  await client.wait(100);
  expect([asked('SHARE_FIRSTSHARE_REQ').length, App.ViewManager.isOpen(ShareActAcc)]).toEqual([1, true]);
  await client.tap('getBtn');
  // The claim names the tier by its number of shares, here 1, and the tab's red dot goes out with
  // it.
  expect([asked('SHARE_GETACCUMULATEREWARD_REQ'), event().getAccRed()]).toEqual([[{ id: 1 }], 0]);

  // It can't be shared again at once.
  await client.tap('shareBtn');
  // The count is still the one from before: while the wait runs, a share ends in a message and no
  // request follows.
  expect([asked('SHARE_FIRSTSHARE_REQ').length, client.find('timeLb').text]).toEqual([
    1,
    expect.stringMatching(/^Share again in /),
  ]);
  await show(ShareActDaily);
  await client.tap('getBtn');
  expect(asked('SHARE_GETEVERYDAYREWARD_REQ')).toEqual([{ tar: 1 }]);

  await show(ShareActInvite);
  await client.wait(60_000);
  // After a minute the wait is over, so its label is empty, and a friend has reached a level that
  // pays.
  expect([event().getInviteRed(), client.find('timeLb').text]).toEqual([1, '']);
  await client.tap(first('getBtn'));
  // The default keeps an empty friend list from throwing here, so that the comparison below
  // reports the failure instead.
  const [{ acc } = { acc: '' }] = event().actData?.inv ?? [];
  expect(asked('SHARE_INVITE_SUC_REWARD_REQ')).toEqual([{ acc, lv: 5 }]);

  await show(ShareActRedPack);
  const coins = lord.count(26);
  await client.tap('packGp');
  // The envelope holds 15 coins. Taking it leaves no other pack, so the red dot goes out.
  expect([lord.count(26) - coins, event().getRedPackRed()]).toEqual([15, 0]);
  await client.tap('packGp');
  // The second tap found no pack and only showed a message, so there is still one request.
  expect(asked('SHARE_TAKE_RED_REQ')).toHaveLength(1);
});

test('share coins buy goods, as many at once as the lord likes', async () => {
  const { client, show, asked } = await enter('rich');
  await show(ShareActShop);
  const coins = client.server.lord.count(26);
  await client.tap(first('buyBtn'));
  await client.wait(300);
  await client.tap('sureBtn');
  // `buyBtn` only opens the window that asks how many. The request leaves with `sureBtn`, for the
  // one piece chosen there, and 10 coins are paid.
  expect([asked('SHARE_SHOP_REQ'), coins - client.server.lord.count(26)]).toEqual([[{ id: 1, num: 1 }], 10]);
});

/**
 * Each reward is worth as much as the level that earns it, so an expected 10 tells at once that
 * the tier of level 10 was picked. `invCn.k` gives three places; one friend takes the first, which
 * leaves 2 and 3.
 */
const targets = [5, 10, 20].map((t) => ({ t, rw: [{ k: 2, v: t }] }));
const event10028 = { id: ActivityIds.SHARE_ACT, parVer: 1, invConf: targets, invCn: { k: 3 } };
const friend = (lv: number) => [{ acc: 'a', n: 'A', lv }];

// At level 10 with 5 claimed, 10 is next and can be claimed. With 5 and 10 claimed nothing is due,
// and the 20 still ahead is shown. With all three claimed the first reward is shown again. At
// level 12 without claims the lowest tier, 5, comes before 10.
test.each<[ShareActBody, (number | undefined)[]]>([
  // What he can claim, and what is shown of his rewards; places that are free behind him.
  [{ inv: friend(10), itk: [{ acc: 'a', has: [5] }] }, [10, 10, 2, 3]],
  [{ inv: friend(10), itk: [{ acc: 'a', has: [5, 10] }] }, [undefined, 20, 2, 3]],
  [{ inv: friend(30), itk: [{ acc: 'a', has: [5, 10, 20] }] }, [undefined, 5, 2, 3]],
  [{ inv: friend(12) }, [5, 5, 2, 3]],
])('of a friend with %j', async (body, expected) => {
  await startClient({ account: 'mid' });
  const record = new ShareActVo();
  record.updateData({ ...event10028, ...body });
  const [a] = record.inv;
  // Only free places have a `friIndex`; the friends in the same list are dropped by the empty
  // array.
  const free = record.getInviteInfo().flatMap((place) => ('friIndex' in place ? place.friIndex : []));
  expect([a?.getTarRewardTag(), a?.getShowReward()[0]?.v, ...free]).toEqual(expected);
});

test('a refresh without claims keeps them; all friends are listed even where there are fewer places', async () => {
  await startClient({ account: 'mid' });
  const record = new ShareActVo();
  record.updateData({ ...event10028, inv: friend(10), itk: [{ acc: 'a', has: [5] }] });
  // This body has no `itk`, so the claim of level 5 must survive from the first one. The four
  // friends share the account `a`, so that claim holds for each of them and 10 is next for all.
  // Four entries come back although `invCn.k` is 3.
  record.updateData({ inv: [1, 2, 3, 4].flatMap(() => friend(10)) });
  expect([record.getInviteInfo().length, record.inv.every((each) => each.getTarRewardTag() === 10)]).toEqual([4, true]);
});

// The number is how many reports have gone out right after login: one if the profile was known by
// then, none if it is shown only on the event's page.
test.each([
  ['before', 1],
  ['only now', 0],
])('on WeChat the account server hears who invited a player, who shows his profile %s', async (when, atLogin) => {
  const { client, server, channel } = await startOn('wxgame', () => {
    if (when === 'before') wx.createUserInfoButton({} as never).onTap(() => {});
  });
  await client.enter();
  const invitations = () => server.requests('/action/user/saveWechatNick');
  expect(invitations()).toHaveLength(atLogin);
  skipStory();
  // Reading the calls also empties the list, so what login did is not counted below.
  channel.heard();
  App.ViewManager.open(ActivityMain, ActivityIds.SHARE_ACT);
  await client.wait(100);
  // The stand-in taps the runtime's button at once.
  expect([server.requests('EMPOWERACT_ATT_REQ').length, client.find('inviteBtn')?.visible]).toEqual([1, true]);
  expect(channel.heard().filter(([call]) => call === 'destroy')).toHaveLength(1);
  // Either way there is one report in the end: opening the page doesn't send a second one for a
  // player whose login already did.
  expect(invitations()).toEqual([expect.objectContaining({ fromAid: '7', ver: '2' })]);
});

test("WeChat's own button makes room for a window above its page", async () => {
  const { client, channel } = await startOn('wxgame');
  await client.enter();
  skipStory();
  // Waits until the page has settled, then keeps only the making and removing of WeChat's button,
  // in their order. Each call returns what is new since the last one.
  const heard = async () => {
    await client.wait(500);
    return channel.heard().flatMap(([call]) => (/destroy|createUserInfoButton/.test(call) ? call : []));
  };
  await heard();
  App.ViewManager.open(ActivityMain, ActivityIds.ATTENTION_ACT);
  expect(await heard()).toEqual(['wx.createUserInfoButton']);
  await client.tap('contactBtn');
  // The tap opens an alert above the page, and the button has to go while that is open. Closing
  // the alert makes a new one, and closing the page removes that as well.
  expect(await heard()).toEqual(['destroy']);
  App.ViewManager.close(ViewConst.CommonAlert);
  expect(await heard()).toEqual(['wx.createUserInfoButton']);
  App.ViewManager.close(ActivityMain);
  expect(await heard()).toEqual(['destroy']);
});
