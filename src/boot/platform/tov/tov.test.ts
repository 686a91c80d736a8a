/*
 * Compares, channel by channel, all that is sent to the outside at login, payment, role reports
 * and sharing. `sentBy` takes a channel through these stages, and a table holds the expected
 * calls, built from the constants below. Those constants show where channels differ, so a changed
 * flag in an adapter shows up as a changed row.
 */
import { expect, test } from 'vitest';
import { user } from '#tests/support/channels/joinChannel.ts';
import type { Call } from '#tests/support/channels/noted.ts';
import { role } from '#tests/support/channels/openChannel.ts';
import { type Sent, sentBy } from '#tests/support/channels/sentBy.ts';

/**
 * The order number goes out twice, as `game_no` and as `ext`, and the amount is in cents: 1999 for
 * 19.99.
 */
const payment = {
  game_no: 'N1',
  order_money: 1999,
  order_name: '60 Gold',
  role_id: 5,
  role_name: 'Wei',
  role_level: 9,
  server_id: 3,
  server_name: 'S3',
  ext: 'N1',
};
const pays: Call = ['TovSdk.pay', payment];
/**
 * For channels that name the product; the others send the same record without `product_id`.
 */
const paysProduct: Call = ['TovSdk.pay', { ...payment, product_id: 'p6' }];
const login: Call = ['TovSdk.login'];
const pageLogin: Call[] = [['setloadtxt', '{12}'], login];
const weChatLogin: Call[] = [['TovSdk.share', 'gameId=g1'], ['wx.showLoading', { title: '{12}' }], login];
const enters: Call = ['TovSdk.enterGame', role(9)];
const rises: Call = ['TovSdk.roleUpLevel', role(10)];
const news = [enters, rises];
/**
 * Channels that report everything also send the level on entering, still 9, before the rise to 10.
 */
const everything: Call[] = [enters, ['TovSdk.roleUpLevel', role(9)], rises];
const invites: Call[] = [['TovSdk.share', 'gameId=g1&fromAid=5&sv=2'], ['TovSdk.goShare']];
/**
 * The callback is set before the offer, so that no share can be missed.
 */
const portalShare: Call[] = [['TovSdk.setShareCallback'], ['TovSdk.shareSdk', { apiType: 'setShare' }]];

// After the id, each row lists login, payment, reports and sharing in this order, and the test
// takes them apart by position. An empty list means that nothing may be sent at that stage.
test.each<[id: string, ...sent: Sent[keyof Sent][]]>([
  ['wxgame', weChatLogin, [paysProduct], news, invites],
  [
    'newwx',
    weChatLogin,
    [pays, ['wx.showModal', { title: '支付成功', content: '支付成功', showCancel: false }]],
    [enters, ['wx.onShow'], ['TovSdk.getRealnameInfo'], rises],
    [['TovSdk.goShare']],
  ],
  [
    'qqgame',
    [['TovSdk.share', 'gameId=g1'], ['qq.showLoading', { title: '{12}' }], login],
    [pays],
    everything,
    invites,
  ],
  ['baidu', [login], [pays], everything, invites],
  ['douyin', [login], [pays], everything, invites],
  [
    'qqkj',
    [...pageLogin, ['updateCopyright', '您的用户ID： Three Banners']],
    [['TovSdk.pay', { ...payment, order_name: 'A chest', goodsurl: '' }]],
    news,
    [],
  ],
  ['vasp', [...pageLogin, ['TovSdk.bindphone', { apiType: 'enabled' }]], [paysProduct], news, portalShare],
  ['h5', pageLogin, [paysProduct], news, portalShare],
  ['huawei', [login], [pays], everything, []],
  ['meizu', [login], [paysProduct], everything, []],
  ['oppo', [login], [pays], everything, []],
  ['vivo', [['qg.showLoading', { message: '{12}' }], login], [paysProduct], news, []],
  ['xiaomi', [login], [paysProduct], news, []],
])('what %s is told', async (id, ...[login, pay, report, share]) => {
  // Compares whole lists, so a surplus call or a changed order fails too, and the player must be
  // logged in exactly once.
  expect(await sentBy(id, 'N1')).toEqual({ login, pay, report, share, logins: [user] });
});
