/*
 * Checks the queue of account server requests from the proxy down to the transport, which is
 * replaced by one that answers only when the test says so. `ask` adds a listener and sends,
 * `posted` holds what reached the transport, and `heard` collects the replies in the order in
 * which they came. Timeouts are reached by moving the clock that was taken over, not by waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { transport } from '#engine/net/transport.ts';
import { utf8 } from '#engine/net/utf8.ts';
import { decryptText } from '#engine/net/xxtea.ts';
import { App } from '../App.ts';
import { BaseController } from '../BaseController.ts';
import { BaseProxy } from '../BaseProxy.ts';
import { forgetInstances } from '../kit/BaseClass.ts';

const { http } = transport;
let posted: { url: string; body: string; answer: (text: string) => void; fail: () => void }[];
let heard: unknown[];
let logged: unknown[];
let stop: (() => void)[];
let proxy: BaseProxy;

beforeEach(() => {
  forgetInstances();
  [posted, heard, logged] = [[], [], []];
  // The promise stays open until the test calls `answer` or `fail`, which makes it visible that
  // later requests are held back.
  transport.http = ({ url, body }) =>
    new Promise((resolve, reject) => {
      posted.push({
        url,
        body: String(body),
        answer: (text) => resolve(utf8.encode(text)),
        fail: () => reject('offline'),
      });
    });
  // Trace entries are left out, and of the others only the first value is kept.
  stop = [clock.takeOver(), Log.listen(({ level, values }) => level !== 'trace' && logged.push(values[0]))];
  globalThis._gameCfg_ = { version: '1', resURL: '', accURL: 'http://accounts', encryptKey: 'abcdefghijklmnopqrstuvw' };
  App.init({ sendLoadEvent: () => {} });
  proxy = new BaseProxy(new BaseController());
});
afterEach(() => {
  transport.http = http;
  for (const each of stop) each();
});

/**
 * The listener is added before the request is sent. `context` is both the `id` that is sent and
 * what the listener gets back, so a reply that reaches the wrong one would show.
 */
function ask(path: string, context: string) {
  proxy.receiveServerMsgOnce(path, (reply, from) => heard.push([from, reply]), undefined, context);
  return proxy.sendHttpMsg(path, { id: context });
}

/**
 * Undoes what the proxy does to the parameters: takes the form field `p`, decodes its base64 and
 * deciphers it, which gives text such as 'id=a'.
 */
const parameters = (body: string) =>
  decryptText(Buffer.from(new URLSearchParams(body).get('p') as string, 'base64'), App.GlobalData.EncryptKey);

test('requests are posted one at a time, and every outcome is the reply to its own', async () => {
  const requests = ['a', 'b', 'c', 'd', 'e'].map((context) => ask('/order', context));
  // `undefined` stands for a connection that fails, the others are texts of replies.
  const outcomes = ['{"s":0}', '', 'no json', undefined, '{"s":0,"r":1}'];
  for (const [at, text] of outcomes.entries()) {
    // The next post follows only after the reply has passed through some promises, so it can't be
    // expected at once.
    await vi.waitUntil(() => posted.length === at + 1);
    expect([posted[at].url, parameters(posted[at].body)]).toEqual(['http://accounts/order', `id=${'abcde'[at]}`]);
    // With `at` 2 the first two requests have ended and the other three wait, also those not
    // posted yet.
    expect(requests.map(({ waiting }) => waiting)).toEqual(outcomes.map((_, each) => each >= at));
    if (text === undefined) posted[at].fail();
    else posted[at].answer(text);
  }
  await requests[4].done();
  const failed = { s: 10 };
  expect(heard).toEqual([
    ['a', { s: 0 }],
    ['b', failed],
    ['c', failed],
    ['d', failed],
    ['e', { s: 0, r: 1 }],
  ]);
  expect(logged).toEqual(['The account server gave a reply that is no record', '/order IO_ERROR']);
});

test('a request that nobody answers does not hold up the next one', async () => {
  ask('/hangs', 'a');
  proxy.sendHttpMsgNormal('https://elsewhere/step', 'cid=17&step=a%20b');
  // Exactly the `timeout` of `Http`. It ends the first request with `s` 10, and the queue moves
  // on.
  clock.advance(60_000);
  await vi.waitUntil(() => posted.length === 2);
  expect(heard).toEqual([['a', { s: 10 }]]);
  // A path with a scheme is not put behind the server's URL, and these parameters go out readable
  // instead of inside `p`. The space stays '%20'.
  expect([posted[1].url, posted[1].body]).toEqual(['https://elsewhere/step', 'cid=17&step=a%20b']);
});

test('the update message comes to those who follow the path', async () => {
  proxy.receiveServerHttpUpdateMsg('/order', (reply) => heard.push(reply));
  const request = ask('/order', 'a');
  // With an idle queue the post is made before `ask` returns, so there is nothing to wait for.
  posted[0].answer('{"s":0}');
  await request.done();
  // `Http` updates its data before it dispatches the reply, so the follower of the path hears of
  // it first.
  expect(heard).toEqual([{ s: 0 }, ['a', { s: 0 }]]);
});

test("on Vivo the runtime's own requests carry the same field", async () => {
  globalThis._gameCfg_ = { ...globalThis._gameCfg_, platform: 'vivo' };
  App.init({ sendLoadEvent: () => {} });
  type Options = {
    url: string;
    data: { p: string };
    success: (result: { data: string }) => void;
    fail: (why: string) => void;
  };
  const options: Options[] = [];
  // Here requests don't go through `transport.http`, so the runtime's global object is replaced to
  // catch them.
  vi.stubGlobal('qg', { request: (each: Options) => options.push(each) });
  const [first, second, third] = [ask('/order', 'a'), ask('/order', 'b'), ask('/order', 'c')];
  expect(options[0].url).toBe('http://accounts/order');
  expect(parameters(new URLSearchParams(options[0].data).toString())).toBe('id=a');
  options[0].success({ data: '{"s":0}' });
  await first.done();
  await vi.waitUntil(() => options.length === 2);
  options[1].fail('offline');
  await second.done();
  // The queue goes on to the third request in the same run that ends the second, so its time is
  // already running here.
  clock.advance(60_000);
  await third.done();
  vi.unstubAllGlobals();
  expect(heard).toEqual([
    ['a', { s: 0 }],
    ['b', { s: 10 }],
    ['c', { s: 10 }],
  ]);
  // A failure and a timeout are logged alike.
  expect(logged).toEqual(['/order IO_ERROR', '/order IO_ERROR']);
});
