/*
 * Checks the account history, the names of quick accounts and the login by messages from the
 * surrounding page. The history works on the real storage, while a mock stands in for the password
 * store so that its calls can be compared. Storage, mock and stubbed globals outlive a test, so
 * they are reset after each one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { storage } from '#engine/device/storage.ts';
import { Log } from '#engine/Log.ts';
import { AccountHistory } from './AccountHistory.ts';
import { innerSdk, received } from './innerSdk.ts';
import { randomAccount } from './randomAccount.ts';

const key = 'historyInfo';
const save = vi.fn(async () => {});
const passwords = { save, find: async () => undefined };

afterEach(() => {
  storage.clear();
  save.mockClear();
  vi.unstubAllGlobals();
});

test('the history keeps the names of the five latest accounts, and no password', () => {
  storage.set(
    key,
    JSON.stringify(['a', 'b', 'c', 'd', 'e', 'f'].map((acc) => ({ acc, ...(acc === 'c' && { pw: 'old' }) }))),
  );
  const history = new AccountHistory(passwords);
  expect(history.names).toEqual(['b', 'c', 'd', 'e', 'f']);
  // The password in the stored record is handed to the password store, and the later text in
  // storage holds names alone.
  expect(save.mock.calls).toEqual([['c', 'old']]);
  history.renew('c', 'new');
  history.add('f', 'other');
  expect(save.mock.calls.slice(1)).toEqual([['c', 'new']]);
  // Renewing moves c to the end: b, d, e, f, c. Adding f then drops b as the oldest, and the
  // earlier f stays.
  expect(history.names).toEqual(['d', 'e', 'f', 'c', 'f']);
  expect(storage.get(key)).toBe('[{"acc":"d"},{"acc":"e"},{"acc":"f"},{"acc":"c"},{"acc":"f"}]');
});

test.each(['{', '7', '[null,{"acc":1}]'])('a history of %s is an empty one', (stored) => {
  storage.set(key, stored);
  expect(new AccountHistory(passwords).names).toEqual([]);
});

test('a quick account is named after the time', () => {
  // The last eight digits of 1700000012345 are 00012345.
  expect(randomAccount(1_700_000_012_345)).toMatch(/^[a-z]00012345[a-z]$/);
});

test('only the configured page around the client logs the player in', () => {
  const postMessage = vi.fn();
  const origin = 'https://portal.example';
  const parent = { postMessage };
  vi.stubGlobal('parent', parent);
  // Logging in shows and hides elements, for which a bare object will do.
  vi.stubGlobal('document', { getElementById: () => ({}) });
  vi.stubGlobal('_gameCfg_', { parentOrigin: origin });
  const logged = vi.fn();
  const stop = Log.listen(({ level }) => level === 'error' && logged());
  const login = vi.fn();
  // Has to come before the messages, since it stores the callback that they reach.
  innerSdk.login(login);
  expect(postMessage).toHaveBeenCalledWith('{"func":"MSG_LOGIN_OPEN"}', origin);
  const data = '{"func":"MSG_LOGIN_SUCCESS","params":{"acc":"wei"}}';
  const from = (change: object) => received({ source: parent as never, origin, data, ...change });
  for (const wrong of [
    { origin: 'https://evil.example' },
    { source: {} },
    { data: '{' },
    { data: 'null' },
    { data: '{}' },
  ])
    from(wrong);
  // Only the broken JSON is logged. Foreign senders are turned away before parsing, and the last
  // two parse but carry no `func`.
  expect([login.mock.calls, logged.mock.calls.length]).toEqual([[], 1]);
  from({});
  expect(login).toHaveBeenCalledWith({ acc: 'wei' });
  stop();
});
