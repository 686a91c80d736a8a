/*
 * Covers what the client learns from its surroundings: the system read from a user agent, storage
 * that may refuse a write, and calls to and from a native shell. The page's globals are stubbed
 * per test, which works because `storage` and `shell` look them up at each call.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Log, type LogEntry } from '../Log.ts';
import { readDevice } from './device.ts';
import { shell } from './shell.ts';
import { storage } from './storage.ts';

// The stubs go first, so that `clear` empties the memory and the real storage, not the fake one.
afterEach(() => {
  vi.unstubAllGlobals();
  storage.clear();
});

// The second and third rows both match macOS; 5 touch points turn one into iOS, 0 leave the other.
// Touch alone makes nothing mobile, as the Windows row shows.
test.each([
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Mobile/15E148', 5, 'iOS', true],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/17.0 Safari/605.1.15', 5, 'iOS', true],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Chrome/120.0', 0, 'macOS', false],
  ['Mozilla/5.0 (Linux; Android 14; SM-X910) Chrome/120.0', 10, 'Android', true],
  ['Mozilla/5.0 (Windows NT 10.0; Win64; x64) Chrome/120.0', 10, 'Windows', false],
])('%s', (userAgent, touchPoints, system, isMobile) => {
  expect(readDevice(userAgent, touchPoints)).toEqual({ system, isMobile });
});

test('what the page refuses to store is still there until the end of the run', () => {
  const kept = new Map([['seen', 'old']]);
  let isFull = false;
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem(key: string, value: string) {
      if (isFull) throw new Error('QuotaExceededError');
      kept.set(key, value);
    },
    removeItem: (key: string) => kept.delete(key),
    clear: () => kept.clear(),
  });
  isFull = true;
  storage.set('seen', 'new');
  // The failed write went to memory, which is read before the page, where "old" still stands.
  expect(storage.get('seen')).toBe('new');
  isFull = false;
  storage.set('seen', 'newer');
  expect([storage.get('seen'), kept.get('seen')]).toEqual(['newer', 'newer']);
  storage.remove('seen');
  expect(storage.get('seen')).toBeUndefined();
});

test('the native shell and the client call each other by name; a failure stays on its side', () => {
  const logged: LogEntry[] = [];
  const stop = Log.listen((entry) => logged.push(entry));
  const calls: unknown[] = [];
  vi.stubGlobal('nativeShell', { call: (...call: unknown[]) => calls.push(call) });
  shell.call('doSdkLogin');
  shell.on('sdkLoginRes', (text) => calls.push(JSON.parse(text)));
  globalThis.fromNativeShell?.('sdkLoginRes', '{"uid":1}');
  // `JSON.parse` throws before anything is pushed, which gives the error; the unknown name after
  // it gives the warning.
  globalThis.fromNativeShell?.('sdkLoginRes', '{');
  globalThis.fromNativeShell?.('unknown', '');
  stop();
  expect(calls).toEqual([['doSdkLogin', ''], { uid: 1 }]);
  expect(logged.map(({ level }) => level)).toEqual(['error', 'warn']);
});
