/*
 * Checks what passes between the platform adapter and the shell, in both directions. Calls to the
 * shell are gathered as pairs of name and text and compared with what each channel id should send;
 * calls from the shell are played through `channel.shell` and judged by toasts, log lines, globals
 * and the calls that follow. Several tests call `channel.heard()` once and drop the result, so
 * that what was said earlier does not count in the comparison.
 */
import { expect, test, vi } from 'vitest';
import { user } from '#tests/support/channels/joinChannel.ts';
import { openChannel } from '#tests/support/channels/openChannel.ts';
import { charge, order, sentBy } from '#tests/support/channels/sentBy.ts';
import { lend } from '#tests/support/lend.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { RoleReport } from '../ChannelEvents.ts';

/** A call as the shell reads it. */
const read = ([name, text]: readonly unknown[]): unknown[] => {
  // A call with empty text shrinks to its name, which lets the table say `['showNotice']`. Text
  // that begins with a brace is parsed, so the order of keys in the JSON does not matter; text
  // joined by bars stays a string.
  if (text === '') return [name];
  return [name, String(text).startsWith('{') ? JSON.parse(String(text)) : text];
};

const role = { role_id: 5, role_name: 'Wei' };
const server = { server_id: 3, server_name: 'S3' };
const goods = { product_desc: '60 Gold', order_name: '60 Gold', product_name: '60 Gold', product_id: 's6' };
const payment = {
  ...role,
  ...server,
  ...goods,
  role_level: 9,
  vip_level: 2,
  guild_name: 'Oath',
  game_no: 'N1',
  order_money: '2.99',
  extra: 'a|b',
  ext1: '1',
  rsa: '',
};
const androidPayment = {
  ...role,
  ...server,
  game_no: 'N1',
  product_id: 'p6',
  order_money: 1999,
  order_name: '60 Gold',
  ext: 'N1',
};
/**
 * The places count from 0: the game number stands at 7 and the price at 8. The extra text `a|b`
 * comes last, where its own bar can shift nothing.
 */
const barPayment = (price: string) => `5|Wei|9|2|Oath|3|S3|N1|${price}|60 Gold|60 Gold|60 Gold|s6|a|b`;
/**
 * Places 0 to 9 tell of the role, and the seven after them stay empty unless a report has a
 * payment or a value to tell.
 */
const barReport = (code: number, level: number) => `${code}|5|Wei|3|S3|${level}|2|300|Oath|0|||||||`;
const english = (uploadType: number, role_level: number) => ({
  uploadType,
  ...role,
  ...server,
  role_level,
  balance: 300,
  vip_level: 2,
});
const ferro = (type: string, level: number) => ({
  uname: 'wei',
  ...role,
  ...server,
  level,
  hasGold: 300,
  vip_level: 2,
  type,
});
const upload = (...reports: unknown[]) => reports.map((report) => ['uploadUserInfo', report]);
const kakao =
  '[Velmora]\n동탁을 토벌하고 마왕을 벌하자!\n그대 나랑 같이 천하를 통일하지 않겠느냐|https://picture|바로가기|다운로드하기|https://store';

// The role is at level 9 in the first reports and at level 10 after it has risen, hence the change
// within a row.
test.each<[id: string, pay: unknown[], report: unknown[], share: unknown[]]>([
  ['android', [['pay', androidPayment]], [], []],
  [
    'AndroidPlatformQx',
    [['pay', barPayment('2.99')]],
    upload(barReport(102, 9), barReport(103, 10)),
    [['kakaoShare', kakao]],
  ],
  ['fanti8264', [['pay', barPayment('19.99')]], upload(barReport(102, 9), barReport(103, 10)), []],
  [
    'english',
    [['pay', payment], ...upload(english(111, 9))],
    [
      ...upload(english(102, 9)),
      ['loginFeedback', { serverId: 3, status: true }],
      ['showNotice'],
      ...upload(english(104, 10)),
    ],
    [...upload(english(115, 10)), ['fbShare', 'https://share']],
  ],
  [
    'englishferro',
    [['pay', payment]],
    upload(ferro('enterGame', 9), ferro('levelUp', 9), ferro('levelUp', 10)),
    [['fbShare', 'https://network']],
  ],
])('what the shell of %s is told', async (id, pay, report, share) => {
  // For `android` the reply to the order is the bare string `N1`, and the expected record carries
  // it as both `game_no` and `ext`.
  const sent = await sentBy(id, id === 'android' ? 'N1' : charge);
  // The login is compared without `read`, so its empty text is still there.
  expect(sent.login).toEqual([['doSdkLogin', '']]);
  expect([sent.pay, sent.report, sent.share].map((calls) => calls.map(read))).toEqual([pay, report, share]);
  // The timestamp is taken out because one channel is expected to pass it on as the string `1700`,
  // while the others keep the user's own.
  const { timestamp, ...others } = user;
  if (id === 'android') expect(sent.logins).toEqual([{ acc: 'wei', tokenid: 'secret' }]);
  else expect(sent.logins).toEqual([{ ...others, timestamp: id === 'AndroidPlatformQx' ? '1700' : timestamp }]);
});

test('no name moves a price from its place', () => {
  const { adapter, channel } = openChannel('fanti8264');
  // If the bars in the league and role names were kept, the text would begin
  // `5|Wei|0|9|2|a|b|c|3`, and places 7 and 8 would hold `c` and `3` instead of the game number
  // and the price.
  lend(client, { getLeagueName: () => 'a|b|c' });
  adapter.pay({ s: 0, r: charge }, { ...order, roleName: 'Wei|0' });
  const [, text] = channel.heard().at(-1) ?? [];
  expect(String(text).split('|').slice(7, 9)).toEqual(['N1', '19.99']);
});

test('some reports tell of the last payment, of a value, or open the community', async () => {
  const { adapter, channel, lord } = openChannel('fanti8264');
  adapter.pay({ s: 0, r: charge }, order);
  channel.heard();
  const report = async (name: string, value?: number) => {
    await adapter.fireEvent('updateRole', name as RoleReport, value);
    // Shows only the seven places from 10 on, joined by commas; a call without text is shown by
    // its name.
    return channel.heard().map(([call, text]) => (text ? String(text).split('|').slice(10).join() : call));
  };
  expect(await report('purchased')).toEqual(['s6,60 Gold,N1,60 Gold,60 Gold,19.99,']);
  // The value lands in the last of the seven places, which the payment before left empty.
  expect(await report('loginReward', 7)).toEqual([',,,,,,7']);
  expect(await report('completeTutorial')).toEqual(['showGameCommunity', ',,,,,,']);
  lord.cr = 0;
  expect(await report('enterGame')).toEqual(['showGameCommunity', ',,,,,,']);
  expect(await report('exitGame')).toEqual([]);
});

test('a login that can not be read is told to the player, and to no log', async () => {
  const { adapter, channel, logged, logins } = openChannel('english');
  const openView = vi.fn();
  lend(LoginUtil, { openView });
  // The JSON breaks off within the token, so parsing it must fail.
  channel.shell.login = '{"token":"secret';
  await adapter.loginSdk();
  expect([openView.mock.calls.length, logins]).toEqual([1, []]);
  // Matches only if something was logged and the token is nowhere in it: errors of `JSON.parse`
  // can quote the text they fail on.
  expect(logged.join()).toMatch(/^(?!.*secret).+$/);
});

test('the shell tells how a payment ended, what the store asks, and that nobody wants the back key', () => {
  const { channel, toasts, logged } = openChannel('englishferro');
  channel.heard();
  // An end that is neither success nor error brings no toast: three calls, two toasts.
  for (const end of ['success', 'error', 'other']) channel.shell.tell('payResult', end);
  expect(toasts).toEqual(['Top-up succeed!', 'Payment went wrong!']);
  channel.shell.tell('getGoogleProductsRes', '{"6":"US$ 2.99"}');
  // Broken JSON leaves the earlier prices in place and adds one log line.
  channel.shell.tell('getGoogleProductsRes', '{');
  expect([globalThis.sdkuser, logged.length]).toEqual([{ 6: 'US$ 2.99' }, 1]);
  // The first press closes a view and goes no further; for the second the mock returns undefined,
  // so the shell is told that nobody used the key.
  const closeNowView = vi.fn().mockReturnValueOnce(true);
  lend(client, { closeNowView });
  for (let times = 0; times < 2; times++) channel.shell.tell('touchBack');
  expect(channel.heard()).toEqual([['notbackNotif', '']]);
});
