/*
 * Checks the mini-game adapters against a simulated channel. Each test opens a channel by its id,
 * puts prepared answers into `channel.tov` or changes `channel.device`, and then fires the events
 * that the game would fire. `channel.heard()` gives the calls made since it was last asked, so a
 * bare call to it drops what opening the channel has sent. Services of the game, such as
 * `reportProved`, are lent to `client`, and their mocks show what the adapters told the game.
 */
import { describe, expect, test, vi } from 'vitest';
import { openChannel, role } from '#tests/support/channels/openChannel.ts';
import { order } from '#tests/support/channels/sentBy.ts';
import { lend } from '#tests/support/lend.ts';
import { client } from '../../client.ts';
import { FunctionID } from '../FunctionID.ts';

describe('what the channel allows', () => {
  const { RECHARGE, HOME_UP_RIGHT_ICON, WXKEFUICON } = FunctionID;

  // Each row holds the channel, the server, the answers in turn and the features left on. In the
  // second row payment stays off although the second answer permits it; in the third the server
  // alone turns all three off, whatever the answer.
  test.each([
    ['wxgame', 3, [true], [RECHARGE, HOME_UP_RIGHT_ICON, WXKEFUICON]],
    ['wxgame', 3, [false, true], [HOME_UP_RIGHT_ICON, WXKEFUICON]],
    ['wxgame', 1029998, [true], []],
    ['newwx', 1269998, [true], [WXKEFUICON]],
    ['newwx', 1029998, [undefined], [RECHARGE, HOME_UP_RIGHT_ICON, WXKEFUICON]],
  ])('%s on server %i, whose answers permit payment: %j', async (id, server_id, answers, allowed) => {
    const { adapter, channel } = openChannel(id);
    const withdrawPayment = vi.fn();
    lend(client, { withdrawPayment, getRoleInfo: () => ({ ...role(9), server_id }) });
    for (const sp of answers) {
      // `undefined` stands for an answer without data, which denies nothing.
      channel.tov.enterGame = sp === undefined ? {} : { data: { msg: { sp } } };
      await adapter.fireEvent('updateRole', 'enterGame');
    }
    expect([RECHARGE, HOME_UP_RIGHT_ICON, WXKEFUICON].filter((feature) => adapter.enableFunc(feature))).toEqual(
      allowed,
    );
    // The game must withdraw its payment screens exactly when the recharge feature is off.
    expect(withdrawPayment.mock.calls.length > 0).toBe(!allowed.includes(RECHARGE));
  });

  test.each(['qqgame', 'baidu', 'douyin'])('%s has no payment on iOS', (id) => {
    const { adapter, channel, toasts } = openChannel(id);
    expect([adapter.getOs(), adapter.enableFunc(RECHARGE)]).toEqual([1, true]);
    channel.device.system = 'iOS 14.2';
    // The system is looked at during `init`, so it has to run again after the device has changed.
    adapter.init();
    expect([adapter.getOs(), adapter.enableFunc(RECHARGE)]).toEqual([2, false]);
    expect(adapter.enableFunc(FunctionID.UNREGIST_RECHARGE_VIEW)).toBe(true);
    channel.heard();
    // Of the three only DouYin has a `pay` that refuses on iOS: the player sees a message, and
    // nothing reaches the SDK.
    if (id !== 'douyin') return;
    adapter.pay({ s: 0, r: 'N1' }, order);
    expect([channel.heard(), toasts]).toEqual([[], ['IOS暂不支持充值!']]);
  });
});

// Columns: ticked before, the channel's answer, ticked after. Only 'accept' under the template's
// own id sets the tick. A message already ticked is unticked without a question, hence no call in
// the last row.
test.each([
  [false, { t1: 'accept' }, true],
  [false, { t1: 'reject' }, false],
  [false, { data: { msg: 'ban' } }, false],
  [true, undefined, false],
])('a message that was ticked: %s. The player says %j: %s', async (before, answer, after) => {
  const { adapter, channel } = openChannel('newwx');
  let isTicked = before;
  const toggleSubscription = () => {
    isTicked = !isTicked;
  };
  lend(client, { isSubscribed: () => isTicked, toggleSubscription });
  channel.tov.requestSubscribeMessage = answer;
  channel.heard();
  await adapter.fireEvent('subscribe', 't1');
  expect([isTicked, channel.heard().length]).toEqual([after, before ? 0 : 1]);
});

test('who has proved his name outside the game is rewarded when he comes back', async () => {
  const { adapter, channel } = openChannel('newwx');
  const reportProved = vi.fn();
  lend(client, { reportProved });
  channel.tov.getRealnameInfo = { data: { msg: { realname: false } } };
  await adapter.fireEvent('updateRole', 'createRole');
  await adapter.fireEvent('updateRole', 'enterGame');
  expect(reportProved).not.toHaveBeenCalled();
  channel.tov.getRealnameInfo = { data: { msg: { realname: true } } };
  // Coming back makes the adapter ask again, and only now is the answer `true`.
  channel.device.comeBack();
  expect(reportProved.mock.calls).toEqual([[{ verify: 1, account: 'wei' }]]);
});

// For wxgame at 375 x 750 the scale is 0.5, so the width is 182 * 0.5 = 91 and the top 750 - 70 *
// 0.5 = 715. At 300 x 1000 the scale of 0.3 is below 0.5, so the rise for high windows counts:
// 1000 - 80 * 0.3 = 976.
test.each([
  ['wxgame', 375, 750, { width: 91, top: 715 }],
  ['wxgame', 300, 1000, { width: 54.6, top: 976 }],
  ['newwx', 375, 750, { width: 152, top: 665 }],
])("%s: in a window of %i x %i the channel's own button takes the place of the game's", async (id, W, H, style) => {
  const { adapter, channel, lord } = openChannel(id);
  Object.assign(channel.device, { windowWidth: W, windowHeight: H });
  const reportAuthorized = vi.fn();
  lend(client, { reportAuthorized });
  const control = { visible: true };
  const allowed = vi.fn();
  // Not awaited, since this promise may stay open until the profile is shown.
  void adapter.getUserInfo();
  channel.heard();
  await adapter.fireEvent('createAuthButton', control, allowed, lord);
  // The callback comes only after the tap handler has awaited the profile, so the test has to wait
  // for it. `contexts` proves that it runs with `lord` as its `this`.
  await vi.waitFor(() => expect(allowed.mock.contexts).toEqual([lord]));
  expect([control.visible, reportAuthorized.mock.calls.length]).toEqual([false, 1]);
  expect(channel.heard()[0]).toMatchObject([
    'wx.createUserInfoButton',
    { style: { ...style, left: (W - style.width) / 2 } },
  ]);
  // A second request must remove the first button.
  await adapter.fireEvent('createAuthButton', control, allowed, lord);
  expect(channel.heard()).toContainEqual(['destroy']);
});

test.each(['wx', 'qq'])('%s deletes what was downloaded, and the player starts anew', (runtime) => {
  const { adapter, channel } = openChannel(`${runtime}game`);
  channel.heard();
  adapter.clearCache();
  // The order matters: the notice covers the deletion and is gone before the dialog opens, and the
  // game exits last.
  expect(channel.heard().map(([operation]) => operation)).toEqual([
    `${runtime}.showLoading`,
    'rmdir',
    `${runtime}.hideLoading`,
    `${runtime}.showModal`,
    `${runtime}.exitMiniProgram`,
  ]);
});
