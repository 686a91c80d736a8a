/*
 * Drives the SDK through login, role report and purchase against a faked page, with no network.
 * Each test first sets the coming reply with `answers`, then calls the SDK, whose requests gather
 * in `sent`. Messages from the frame's surroundings are handed straight to `received`, by default
 * as if the parent had sent them from the configured origin. The set-up before each test makes a
 * new SDK and fake globals, and `init` runs after those because it reads the address.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { lend } from '#tests/support/lend.ts';
import { gather } from '#tests/support/logged.ts';
import type { GameCfg } from '../gameCfg.ts';
import { KqSdkBrenu } from './kqSdkBrenu.ts';

const site = 'https://site.example';
const base = 'https://api.example';
const layer = { open: vi.fn(), hide: vi.fn() };
const page = {};
const parent = {};
let sdk: KqSdkBrenu;
let sent: [path: string, body: string][];
let reply: Response;

beforeEach(() => {
  vi.clearAllMocks();
  onTestFinished(gather([]));
  sent = [];
  sdk = new KqSdkBrenu(layer);
  const fetch = async (url: string, { body }: { body: string }) => {
    sent.push([url.replace(base, ''), body]);
    return reply;
  };
  lend(globalThis, {
    _gameCfg_: { parentOrigin: site, channelSettings: { baseUrl: base } } as GameCfg,
    location: { search: '?GID=1&guid=a%20b&sign=x+y%3D' },
    window: page,
    parent,
    fetch,
  } as never);
  sdk.init({ game_code: 'en1', channel_code: 'c9' });
});

/**
 * The body of a `Response` can be read only once, so each request needs a call of its own
 * beforehand.
 */
const answers = (answer: object, status = 200) => {
  reply = new Response(JSON.stringify(answer), { status });
};
const message = (data: unknown, from: object = {}) =>
  sdk.received({ source: parent, origin: site, data, ...from } as MessageEvent);

test('the ticket in the address logs the player in, and his login goes with every request', async () => {
  answers({ code: 0, data: { uid: 7, uname: 'wei', tokenid: 't', timestamp: 1 } });
  expect(await sdk.login()).toMatchObject({ code: 0, data: { uid: 7 } });
  answers({ code: 1 });
  expect(await sdk.login()).toEqual({ code: 1 });
  answers({ code: 0 });
  await sdk.updateRole({ server_id: 3, server_name: 'S3', type: 'enterServer' });
  // `GID` is found in spite of its case, the absent `userId` and `loginTime` are dropped, and the
  // empty `extend` is still sent. The plus in `sign` stays one and goes out as %2B.
  const login = ['/api/v2/brenu/login', 'game_code=en1&channel_code=c9&gid=1&guid=a%20b&extend=&sign=x%2By%3D'];
  // The refused second login left the first one's data in place. `server_name` is not among the
  // reported fields.
  const report = ['/api/v2/common/updaterole', 'server_id=3&type=enterServer&timestamp=1&tokenid=t&uid=7'];
  expect(sent).toEqual([login, login, report]);
  // A failed status throws the reply's text, which `login` turns back into a record.
  answers({ code: 5 }, 403);
  await expect(sdk.login()).rejects.toEqual({ code: 5 });
});

test('a purchase waits for the word of the site around the page', async () => {
  answers({ code: 0, data: { redirect_url: 'https://pay.example' } });
  const ended = vi.fn();
  const purchase = sdk.purchase({ game_no: 'N1' }).then(ended);
  // The SDK starts to wait for the result in the same step that opens the layer, so messages may
  // follow at once.
  await vi.waitFor(() => expect(layer.open).toHaveBeenCalledWith('https://pay.example'));
  message('{"code":0}', { origin: 'https://evil.example' });
  message('{"code":0}', { source: page });
  // This word counts only from the page's own window, and the next one is no JSON.
  message('closeIframe');
  message('hello');
  expect(layer.hide).not.toHaveBeenCalled();
  message('brenu_close');
  expect(layer.hide).toHaveBeenCalledOnce();
  // Lets pending promise callbacks run, so that a purchase settled too early would show.
  await new Promise(setImmediate);
  expect(ended).not.toHaveBeenCalled();
  message('{"code":0,"paid":true}');
  await purchase;
  expect(ended).toHaveBeenCalledWith({ code: 0, paid: true });
});

test('the player may close the payment page, and an order may be refused', async () => {
  answers({ code: 0, data: { redirect_url: 'https://pay.example' } });
  const purchase = sdk.purchase({});
  await vi.waitFor(() => expect(layer.open).toHaveBeenCalledOnce());
  message('closeIframe', { source: page, origin: 'https://game.example' });
  expect(await purchase).toEqual({ code: 40004, error: { msg: 'pay close' } });
  answers({ code: 9 });
  await expect(sdk.purchase({})).rejects.toEqual({ code: 9 });
  // Still the one call of the first purchase: a refused order fails before the layer opens.
  expect(layer.open).toHaveBeenCalledOnce();
});
