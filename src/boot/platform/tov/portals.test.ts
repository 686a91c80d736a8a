/*
 * Checks what the portal channels, and Meizu at its login, make of the SDK's answers. Answers are
 * put into `channel.tov` before an event is fired, and the tests look at the callback, the
 * returned value or the calls that went out.
 */
import { expect, test, vi } from 'vitest';
import { openChannel } from '#tests/support/channels/openChannel.ts';
import { FunctionID } from '../FunctionID.ts';

test.each(['vasp', 'h5'])('%s rewards a proved name once, though the portal says it twice', async (id) => {
  const { adapter, channel } = openChannel(id);
  const reward = vi.fn();
  await adapter.fireEvent('realname', reward);
  expect(reward).not.toHaveBeenCalled();
  channel.tov.realname = { ret: 'SUCCESS' };
  await adapter.fireEvent('realname', reward, adapter);
  // One context means one call, with the adapter passed to the event as its `this`.
  expect(reward.mock.contexts).toEqual([adapter]);
});

// Status 2 sets the two portals apart: h5 counts it as following, vasp does not.
test.each([
  ['vasp', 1, 1],
  ['vasp', 2, 0],
  ['h5', 1, 1],
  ['h5', 2, 1],
  ['h5', 0, 0],
])('%s says %i of a player who shall follow it: counted %i times', async (id, cpStatus, times) => {
  const { adapter, channel } = openChannel(id);
  channel.tov.subscribe = { cpStatus };
  const follows = vi.fn();
  await adapter.fireEvent('getH5AttetionStatus', follows);
  expect(follows.mock.calls).toEqual(Array(times).fill([true]));
});

test.each([
  ['reduced', ['RANKING', 'RECHARGE', 'VIP']],
  ['reducedWithPayment', ['RANKING', 'REPORT']],
  ['portal', ['SPECIAL6837', 'REPORT']],
  ['stillHeroes', ['H5_HERO_MODEL', 'REPORT']],
] as const)('the product "%s" lacks %j', async (profile, lacks) => {
  const { adapter } = openChannel('h5', { channel: 17, channelSettings: { h5Profiles: { g1: profile } } });
  const names = ['RANKING', 'RECHARGE', 'VIP', 'SPECIAL6837', 'H5_HERO_MODEL', 'REPORT'] as const;
  // `filter` keeps the order of `names`, so each row must list its missing features in that order.
  expect(names.filter((name) => !adapter.enableFunc(FunctionID[name]))).toEqual(lacks);
});

test('the portal checks what players write', async () => {
  const { adapter, channel } = openChannel('h5');
  channel.tov.checkWord = { ret: 2 };
  channel.heard();
  expect(await adapter.fireEvent('checkWord', ' bad ')).toBe(2);
  // A blank text gets 1 without a question to the portal; the single call below is for ' bad ',
  // sent trimmed.
  expect(await adapter.fireEvent('checkWord', ' ')).toBe(1);
  expect(channel.heard()).toEqual([['TovSdk.checkWord', { cnt: 'bad' }]]);
});

test('a channel that says why it logs nobody in is not waited for', async () => {
  const { adapter, channel } = openChannel('meizu');
  channel.tov.login = (_done: unknown, failed: (failure: object) => void) => failed({ status: 3 });
  // The error reads 'status 3', and `toThrow` looks for the text within it.
  await expect(adapter.loginSdk()).rejects.toThrow('3');
});
