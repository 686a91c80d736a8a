import { zlibSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { transport } from '#engine/net/transport.ts';
import { App } from '../App.ts';
import { BaseController } from '../BaseController.ts';
import { BaseProxy } from '../BaseProxy.ts';
import { CommonConst } from '../ids/CommonConst.ts';
import { ProtoType } from '../ids/ProtoType.ts';
import { MessageCenter } from '../kit/MessageCenter.ts';
import { ByteArrayMsgByJson } from './ByteArrayMsgByJson.ts';
import { decodeBody, encodeFrame } from './frame.ts';
import { SocketConst } from './SocketConst.ts';

let heard: unknown[];
let sent: number;
let reply: (id: number, body?: object, state?: number) => void;
let proxy: Shop;
let release: () => void;

class Shop extends BaseProxy {
  constructor() {
    super(new BaseController());
    this.listen('SHOP_TIME_RED_RES', ({ red }) => heard.push(['lasting', red]));
  }

  buy = (pid: number, caller = '') =>
    this.request('HONORSHOP_BUY_REQ', { pid }, ({ r }) => heard.push([pid, r, caller]));
  draw = (pid: number, series?: string) =>
    this.requestInTurn('HONORSHOP_BUY_REQ', { pid }, ({ r }) => heard.push(r), series);
  load = () => this.requestAlways('HONORSHOP_LOAD_REQ', {});
  see = () => this.request('SHOP_TIME_RED_REQ', {});
  tell = () => this.send('SHOP_TIME_STATE_REQ', {});
  renew = () => this.requestSilently('SHOP_TIME_RED_REQ', {});
  refresh = () => this.request('SHOP_TIME_REFRESH_REQ', {}, undefined, (state) => heard.push(['refused', state]));
}

const {
  HONORSHOP_BUY_REQ: buy,
  HONORSHOP_LOAD_REQ: load,
  SHOP_TIME_RED_REQ: see,
  SHOP_TIME_REFRESH_REQ: refresh,
} = ProtoType;

beforeEach(() => {
  release = clock.takeOver();
  heard = [];
  sent = 0;
  const center = new MessageCenter();
  vi.spyOn(MessageCenter, 'getInstance').mockReturnValue(center);
  vi.spyOn(App.ControllerManager, 'applyFunc').mockImplementation((_module, id) => {
    if (id === CommonConst.SHOW_TIPS) heard.push('tip');
  });
  let open = () => {};
  vi.spyOn(transport, 'socket').mockImplementation((_url, events) => {
    open = events.open;
    reply = (id, body = {}, state = 200) => events.message(encodeFrame(-id, body, 0, '', state));
    return { send: () => void sent++, close() {} };
  });
  App.Socket.initServer(new ByteArrayMsgByJson(() => 'key'));
  App.Socket.connect('local');
  open();
  const lost = (hasOrders: boolean) => heard.push(hasOrders ? ['lost', 'an order'] : ['lost']);
  center.addListener(SocketConst.SOCKET_CLOSE, lost, undefined);
  center.addListener(SocketConst.SOCKET_SILENT, () => heard.push('silent'), undefined);
  proxy = new Shop();
});
afterEach(() => {
  App.Socket.close();
  release();
});

test('on a slow line that is never idle every request gets its own reply', () => {
  for (let pid = 0; pid < 200; pid++) {
    proxy.buy(pid);
    clock.after(400, () => reply(buy, { r: pid }));
    clock.advance(300);
  }
  clock.advance(100);
  expect(heard).toEqual(Array.from({ length: 200 }, (_, pid) => [pid, pid, '']));
});

test('requests end with their connection', async () => {
  const request = proxy.buy(1);
  App.Socket.close();
  expect([await request.done('over'), request.waiting, heard]).toEqual(['over', false, []]);
});

test.each<[string, () => void, unknown[]]>([
  ['an order', () => proxy.buy(1), [['lost', 'an order']]],
  [
    'an order after which others were answered',
    () => [proxy.buy(1), proxy.load(), reply(load)],
    [['lost', 'an order']],
  ],
  [
    'an order whose reply only waits behind the timers',
    () => [proxy.buy(1), clock.after(30_000, () => reply(buy))],
    [[1, undefined, '']],
  ],
  ['a read', () => proxy.load(), ['silent']],
  ['a read after which only news have come', () => [proxy.load(), reply(1)], ['silent']],
  [
    'a read after which others were answered',
    () => [proxy.load(), clock.advance(1), proxy.buy(1), reply(buy)],
    [[1, undefined, '']],
  ],
  ['what nobody listens for', () => proxy.tell(), []],
])('30 seconds without the reply to %s', async (_, ask, expected) => {
  ask();
  clock.advance(29_999);
  expect([heard.filter((each) => String(each).includes('lost')), App.Socket.isConnecting()]).toEqual([[], true]);
  clock.advance(1);
  // A silent connection is tried out first.
  expect([heard, App.MessageCenter.awaitsAnyReply()]).toEqual([expected, expected[0] === 'silent']);
});

test('a second tap gets the waiting request, and the reply is handled once', () => {
  expect(proxy.buy(1, 'first')).toBe(proxy.buy(1, 'second'));
  proxy.buy(2);
  reply(buy, { r: 1 });
  reply(buy, { r: 2 });
  expect([sent, heard]).toEqual([
    2,
    [
      [1, 1, 'first'],
      [2, 2, ''],
    ],
  ]);
});

test.each<[string, () => void, number]>([
  ['after the reply', () => [proxy.buy(1), reply(buy), proxy.buy(1)], 2],
  ['after another of its name', () => [proxy.buy(1), proxy.buy(2), proxy.buy(1)], 3],
  ['not after another of its name if its price rises', () => [proxy.draw(1), proxy.draw(2), proxy.draw(1)], 2],
  ['not even with another body if all have one price', () => [proxy.draw(1, 'a'), proxy.draw(2, 'a')], 1],
  ['if it is a read', () => [proxy.load(), proxy.load()], 2],
  ['if nobody listens', () => [proxy.tell(), proxy.tell()], 2],
])('an equal request is sent %s', (_, play, times) => {
  play();
  expect(sent).toBe(times);
});

test.each<[string, () => void, number, unknown[]]>([
  ['a handler of its own', () => proxy.buy(1), buy, ['tip']],
  ['a lasting listener', () => proxy.see(), see, ['tip']],
  ['a handler for refusals', () => proxy.refresh(), refresh, [['refused', 274]]],
])('the refusal of a request with %s is told once', (_, ask, id, expected) => {
  ask();
  reply(id, {}, 274);
  expect(heard).toEqual(expected);
});

test('what the client asks by itself waits longer after each refusal, and the player hears of none', () => {
  const times: number[] = [];
  for (let second = 0; second < 240; second++) {
    if (proxy.renew()) times.push(second);
    // The first reply takes its time: meanwhile nothing is sent.
    if (second === 4 || (second > 4 && times.at(-1) === second)) reply(see, {}, 274);
    clock.advance(1000);
  }
  expect(times).toEqual([0, 5, 7, 11, 19, 34, 63, 121, 181]);
  expect([sent, heard]).toEqual([times.length, []]);
  clock.advance(60_000);
  proxy.renew();
  reply(see, { red: 1 });
  clock.advance(1000);
  expect([proxy.renew() !== undefined, heard]).toEqual([true, [['lasting', 1]]]);
  // The player himself asks the same while it waits.
  proxy.see();
  reply(see, {}, 274);
  expect(heard).toContain('tip');
});

test('a large body is inflated whole, one that would fill the memory is not', () => {
  const large = JSON.stringify(Array.from({ length: 100_000 }, (_, at) => at));
  const inflate = (bytes: Uint8Array) => decodeBody(zlibSync(bytes, { level: 1 }), SocketConst.FLATER, '');
  expect(inflate(new TextEncoder().encode(large)) === large).toBe(true);
  expect(() => inflate(new Uint8Array(17 << 20))).toThrow('inflates to more');
});
