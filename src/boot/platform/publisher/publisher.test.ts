import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { user } from '#tests/support/channels/joinChannel.ts';
import type { Call } from '#tests/support/channels/noted.ts';
import { openChannel } from '#tests/support/channels/openChannel.ts';
import { charge, sentBy } from '#tests/support/channels/sentBy.ts';

const server = { server_id: 3, server_name: 'S3' };
const buyer = { role_id: 5, role_name: 'Wei' };
const codes = { game_code: 'g1', channel_code: 'cc' };
/**
 * The form common to both English editions. The `englishyk` row adds the product's name and the
 * role's level to it.
 */
const purchase = {
  ...server,
  ...buyer,
  product_id: 'p6',
  product_desc: '60 Gold',
  game_no: 'N1',
  order_money: '2.99',
  extra: 'a|b',
};
const instantPurchase = {
  ...server,
  ...buyer,
  role_level: 9,
  uid: '77',
  uname: 'wei',
  game_code: 'g1',
  order_id: 'N1',
  amount: '19.99',
  product_id: 'p6',
  timestamp: 1800,
  extra: 'a|b',
};

/**
 * Fits points without parameters only, so the `Purchase` of `fanti` is written out in its row.
 */
const collects = (...points: string[]): Call[] => points.map((point) => ['KQsdk.collect', point]);
/**
 * `more` is spread last and can therefore replace a field: `texts` turns the role id 5 into '5'
 * and the server id 3 into '3'.
 */
const told = (type: string, level: number | string, more: object): Call => [
  'KQsdk.updateRole',
  { uname: 'wei', ...buyer, server_id: 3, level, type, ...more },
];
/**
 * These editions report a levelUp even when the level is still 9. The rows of `iosweiduan` and
 * `fanti` have no such call, because there only a risen level is told.
 */
const everything = (more: object): Call[] => [
  told('enterGame', 9, more),
  told('levelUp', 9, more),
  told('levelUp', 10, more),
];
const texts = { ...codes, role_id: '5', server_id: '3' };
const charged: Call = ['KQsdk.purchaseAsync', charge.chargeConfig, 'sig'];

// One row for each edition. An empty list demands that nothing is sent: `englishtest` asks the SDK
// for no login, since it reads the user that the page left.
test.each<[id: string, login: Call[], pay: Call[], report: Call[], share: Call[]]>([
  [
    'iosweiduan',
    [['KQsdk.loginAsync']],
    [charged, ...collects('InitiateCheckout', 'PURCHASE')],
    [
      told('enterGame', 9, codes),
      ...collects('EnterGame'),
      told('levelUp', 10, codes),
      ...collects('LevelUp', 'LevelUp'),
    ],
    [
      ['KQsdk.ogShare', { method: 'share', href: 'https://share', mobile_iframe: false, hashtag: '#facebook' }],
      ...collects('Share'),
    ],
  ],
  [
    'fanti',
    [['setloadtxt', '{12}'], ['KQsdk.loginAsync']],
    [charged, ['KQsdk.collect', 'Purchase', { product_id: 's6', value: 2.99, currency: 'USD' }]],
    [
      told('enterGame', '9', texts),
      ...collects('EnterGame'),
      told('levelUp', '10', texts),
      ...collects('LevelUp', 'FirstDayLv'),
    ],
    [],
  ],
  [
    'englishyk',
    [['KQsdk.login']],
    [['KQsdk.purchase', { ...purchase, product_name: '60 Gold', role_level: 9 }]],
    everything({ server_name: 'S3' }),
    [],
  ],
  ['englishtest', [], [['KQsdk.purchase', purchase]], everything({ ...codes, server_name: 'S3' }), []],
  [
    'instantGame',
    [['setloadtxt', '{12}']],
    [['KQsdk.purchaseAsync', instantPurchase, 'sig'], ...collects('InitiateCheckout', 'PURCHASE')],
    everything(codes),
    [['KQsdk.inviteAsync', 'invitation.png', '分享有禮!'], ...collects('Share')],
  ],
])('what %s is told', async (id, login, pay, report, share) => {
  // One comparison for the whole course, so an extra call fails as surely as a missing one.
  // `logins` demands exactly one login.
  expect(await sentBy(id, charge)).toEqual({ login, pay, report, share, logins: [user] });
});

// The high level depends on the edition, 20 or 18, and counts only on day 0. Level 15 counts on a
// later day as well.
test.each([
  ['iosweiduan', 20, 0, ['LevelUp', 'FirstDayLv', 'LevelUp']],
  ['iosweiduan', 20, 1, ['LevelUp', 'LevelUp']],
  ['iosweiduan', 15, 1, ['LevelUp', 'LevelAchieved', 'LevelUp']],
  ['instantGame', 18, 0, ['FirstDayLv']],
  ['instantGame', 18, 1, []],
  ['instantGame', 15, 0, ['LevelAchieved']],
])('%s: level %i on day %i is counted as %j', async (id, level, day, points) => {
  const { adapter, channel, lord } = openChannel(id);
  // Day 1 sets the clock to 86,400,000 milliseconds, a full day after day 0.
  const release = clock.takeOver(day * 86_400_000);
  // Entering comes first, so that the old level is known before `lv` is raised.
  await adapter.fireEvent('updateRole', 'enterGame');
  lord.lv = level;
  channel.heard();
  await adapter.fireEvent('updateRole', 'levelUp');
  release();
  // The first call is the role report itself. It is cut off, and only the points are compared.
  expect(channel.heard().slice(1)).toEqual(collects(...points));
});

test.each([
  ['iosweiduan', ['Share', 'Search']],
  ['instantGame', ['Share']],
  ['fanti', ['Share', 'Search', 'join_guild']],
])('%s takes of all points %j', async (id, taken) => {
  const { adapter, channel } = openChannel(id);
  channel.heard();
  for (const point of ['Share', 'Search', 'join_guild']) await adapter.fireEvent('collect', point);
  expect(channel.heard()).toEqual(collects(...taken));
});

test('before there is a role, only the server is reported', async () => {
  const { adapter, channel } = openChannel('englishyk');
  channel.heard();
  await adapter.fireEvent('updateRole', 'enterServer');
  // Neither a user nor a level is expected here, as there is no role to take them from.
  expect(channel.heard()).toEqual([['KQsdk.updateRole', { ...server, type: 'enterServer' }]]);
});

// Two ways to fail: the promise is rejected, or it is fulfilled with a code other than 0. Both
// must reject `loginSdk` and leave no login.
test.each([
  ['iosweiduan', { loginAsync: () => Promise.reject(new Error('closed')) }],
  ['englishyk', { login: { code: 1 } }],
])('%s: a login that fails is not taken for one', async (id, answers) => {
  const { adapter, channel, logins } = openChannel(id);
  Object.assign(channel.publisher, answers);
  await expect(adapter.loginSdk()).rejects.toThrow();
  expect(logins).toEqual([]);
});

test('a share that the network refuses is not rewarded, and a payment that fails is told', async () => {
  const { adapter, channel } = openChannel('iosweiduan');
  channel.publisher.ogShare = { code: 1 };
  const shared = vi.fn();
  await adapter.fireEvent('share', 5, shared);
  const other = openChannel('fanti');
  other.channel.publisher.purchaseAsync = { code: 1 };
  other.adapter.pay({ s: 0, r: charge }, {} as never);
  // `pay` returns no promise to wait for. One turn of the event loop lets the refused purchase
  // reach its toast before the toasts are read.
  await new Promise(setImmediate);
  expect([shared.mock.calls, other.toasts]).toEqual([[], ['充值失败!']]);
});
