/*
 * Checks the defaults that channels inherit from `PlatformAdapter`: the feature list, the room for
 * the notch, the system, events and stored values. Most tests use the plain class; the one for
 * events derives a channel with handlers of its own. The stage and the stubbed globals are shared
 * between tests, so they are put back after each.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { Part } from '#engine/display/Part.ts';
import { Log, type LogEntry } from '#engine/Log.ts';
import { lend } from '#tests/support/lend.ts';
import { client } from '../client.ts';
import { LoginUtil } from '../LoginUtil.ts';
import type { EventHandlers } from './ChannelEvents.ts';
import { FireEventType } from './FireEventType.ts';
import { FunctionID } from './FunctionID.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';

afterEach(() => {
  vi.unstubAllGlobals();
  delete client.stage;
});

test('features are on unless the disable list holds them', () => {
  const adapter = new PlatformAdapter();
  expect(adapter.init()).toBe(true);
  expect(adapter.enableFunc(FunctionID.PHONEGIFT)).toBe(false);
  expect(adapter.enableFunc(FunctionID.RECHARGE)).toBe(true);

  // `SHARE` is among the defaults already and now stands in the list twice. `QQKJ` is 10024.5 and
  // must leave its neighbour 10024 on.
  adapter.disableArray.push(FunctionID.QQKJ, FunctionID.SHARE);
  expect(adapter.enableFunc(FunctionID.QQKJ)).toBe(false);
  expect(adapter.enableFunc(FunctionID.ANDROIDPLATFORMQX)).toBe(true);

  // One trace is written per entry removed: two for `SHARE`, none for `RECHARGE`, which wasn't
  // listed. The 22 defaults plus two, less two, make 22 again.
  const traces: LogEntry[] = [];
  const stop = Log.listen((entry) => traces.push(entry));
  adapter.spliceArr(FunctionID.SHARE);
  adapter.spliceArr(FunctionID.RECHARGE);
  stop();
  expect(adapter.enableFunc(FunctionID.SHARE)).toBe(true);
  expect(traces).toHaveLength(2);
  expect(adapter.disableArray).toHaveLength(22);
});

// Only a ratio below 0.5 counts as tall: 640 / 1280 is exactly 0.5 and changes nothing, 640 / 1386
// is about 0.46. There the view keeps 1336 of 1386, about 96.3925 %, which is rounded down to two
// places.
test.each([
  [640, 1138, undefined],
  [640, 1280, undefined],
  [640, 1386, { y: 50, height: '96.39%' }],
])('on a stage of %i x %i a view keeps out of the notch: %j', (width, height, moved) => {
  const view = {} as Part;
  client.stage = { width, height };
  new PlatformAdapter().adapterFix(view);
  expect(view).toEqual(moved ?? {});
});

test.each([
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 14_2 like Mac OS X)', PlatformAdapter.SYS_IOS],
  ['Mozilla/5.0 (Linux; Android 10; K)', PlatformAdapter.SYS_ANDROID],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', PlatformAdapter.SYS_ANDROID],
  [undefined, PlatformAdapter.SYS_ANDROID],
])('the system of %s', (userAgent, os) => {
  // In the last row this leaves `navigator` undefined, and the adapter must fall back to Android
  // instead of throwing.
  vi.stubGlobal('navigator', userAgent && { userAgent, maxTouchPoints: 0 });
  expect(new PlatformAdapter().getOs()).toBe(os);
});

test('an event reaches the channel only if its adapter knows it, and a channel that fails stops nobody', async () => {
  const shared = vi.fn();
  class Channel extends PlatformAdapter {
    protected override get events(): EventHandlers {
      return {
        share: (_role, callback, owner) => callback.call(owner),
        checkWord: async (text) => (text === 'bad' ? 2 : 1),
        logout: () => {
          throw new Error('no channel');
        },
      };
    }
  }
  const adapter = new Channel();
  await adapter.fireEvent(FireEventType.SHARE, 7, shared, adapter);
  expect(shared.mock.contexts).toEqual([adapter]);
  await expect(adapter.fireEvent(FireEventType.CHECKWORD, 'bad')).resolves.toBe(2);
  // No handler exists for this event, neither in the channel nor among the usual ones.
  await expect(adapter.fireEvent(FireEventType.GOOGLESHOP)).resolves.toBeUndefined();

  const entries: LogEntry[] = [];
  const stop = Log.listen((entry) => entries.push(entry));
  // The handler throws, yet the caller gets `undefined` and the error shows only in the log.
  await expect(adapter.fireEvent(FireEventType.LOGOUT)).resolves.toBeUndefined();
  stop();
  expect(entries.map(({ level }) => level)).toEqual(['error']);
});

test('a login that failed is told on every channel', async () => {
  const openView = vi.fn();
  lend(LoginUtil, { openView });
  // The plain adapter has no handlers, so the one in `usual` answers.
  await new PlatformAdapter().fireEvent(FireEventType.LOGINERROR);
  expect(openView.mock.calls).toEqual([['LoginTipView', '{13}', false]]);
});

test('stored values are texts', () => {
  const adapter = new PlatformAdapter();
  adapter.saveLocalData('Wxhp', 0);
  expect(adapter.getLocalDataByKey('Wxhp')).toBe('0');
  adapter.removeLocalData('Wxhp');
  expect(adapter.getLocalDataByKey('Wxhp')).toBeUndefined();
});
