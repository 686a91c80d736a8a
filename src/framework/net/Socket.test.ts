/*
 * Checks the game connection against far sides that the test plays itself: addresses, encodings,
 * damaged frames, and what becomes of requests when a connection ends. `transport.socket` is
 * replaced, each connection made lands in `connections`, and the test calls its `events` as a
 * server would. Requests go out under a positive number and their replies come under the negative
 * one, so 5 is answered by '-5'. `heard` mixes connection events and messages in the order of
 * their arrival, and `connect` puts 'SOCKET_CONNECT' there first.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { transport } from '#engine/net/transport.ts';
import type { SocketEvents } from '#engine/net/WebSocketClient.ts';
import { App } from '../App.ts';
import { ProtoType } from '../ids/ProtoType.ts';
import { forgetInstances } from '../kit/BaseClass.ts';
import { ByteArrayMsgByJson } from './ByteArrayMsgByJson.ts';
import { decodeBody, encodeFrame, splitFrames } from './frame.ts';
import { SocketConst } from './SocketConst.ts';

const { socket } = transport;
const { FLATER, XXTE } = SocketConst;

/** The far sides of all connections, the newest last. */
let connections: { url: string; events: SocketEvents; sent: Uint8Array[]; closed: boolean }[];
let heard: unknown[];
let logged: unknown[];
let stopLog: () => void;

beforeEach(() => {
  forgetInstances();
  [connections, heard, logged] = [[], [], []];
  // Must not be empty, since the codec refuses any request but the account login without a key.
  App.ProxyUserKey = 'key of this login';
  // `close` only marks the far side as closed and raises no event, so a 'SOCKET_CLOSE' in `heard`
  // comes from `Socket` or from an event that the test raises.
  transport.socket = (url, events) => {
    const far = { url, events, sent: [] as Uint8Array[], closed: false };
    connections.push(far);
    return { send: (bytes) => void far.sent.push(bytes), close: () => Object.assign(far, { closed: true }) };
  };
  stopLog = Log.listen(({ level, values }) => level !== 'trace' && logged.push(values[0]));
  App.Socket.initServer(new ByteArrayMsgByJson(() => App.ProxyUserKey));
  // Has to follow `forgetInstances`, which would drop these listeners together with their message
  // centre.
  for (const key of ['SOCKET_CONNECT', 'SOCKET_CLOSE', 'SOCKET_ERROR']) {
    App.MessageCenter.addListener(key, () => heard.push(key), undefined);
  }
});
afterEach(() => {
  stopLog();
  transport.socket = socket;
});

/**
 * Opens at once. A test that needs a connection still on its way calls `App.Socket.connect`
 * itself.
 */
function connect() {
  App.Socket.connect('10.0.0.1:8001');
  const far = connections[connections.length - 1];
  far.events.open();
  return far;
}

const listen = (key: string) =>
  App.MessageCenter.addListener(key, ({ head, body }) => heard.push([key, head.state, body]), undefined);

/**
 * Builds what the server would send, with the state 200 in its head.
 */
const frame = (id: number, body: unknown, encoding = XXTE as number) =>
  encodeFrame(id, body, encoding, App.ProxyUserKey, 200);

test('an address without a scheme gets one', () => {
  // 'ws1.host:80' begins like a scheme but has no colon after 'ws', so it gets the prefix as well.
  for (const address of ['10.0.0.1:8001', 'wss://host/game', 'ws1.host:80']) App.Socket.connect(address);
  expect(connections.map(({ url }) => url)).toEqual(['ws://10.0.0.1:8001', 'wss://host/game', 'ws://ws1.host:80']);
  // Each takes the place of the one before.
  expect(connections.map(({ closed }) => closed)).toEqual([true, true, false]);
});

test('every request but the account login is enciphered', () => {
  const { sent } = connect();
  App.Socket.send({ type: 5159, body: {} });
  App.Socket.send({ type: ProtoType.ACCOUNT_LOGIN_REQ, body: { name: '曹操' } });
  // `undefined` is left out of JSON, so the body is '{}' and goes out in encoding 0. It differs
  // from the login before it, which still waits, and so is not held back as a repetition.
  App.Socket.send({ type: ProtoType.ACCOUNT_LOGIN_REQ, body: { nick: undefined } });
  // The head is 15 bytes long. 5159 is 0x1427, high byte first, and the next four bytes hold the
  // body's length: 8, although '{}' has only 2 characters before it is enciphered.
  expect([...sent[0].subarray(0, 15)]).toEqual([0x14, 0x27, 0, 0, 0, 8, 0, 0, 0, 0, 6, 0, 0, 0, 0]);
  // The logins were written without a key. Reading them with one makes no difference, as their
  // encodings don't use it.
  const read = sent
    .flatMap(splitFrames)
    .map(({ head, body }) => [head.ver, decodeBody(body, head.ver, App.ProxyUserKey)]);
  expect(read).toEqual([
    [XXTE, '{}'],
    [FLATER, '{"name":"曹操"}'],
    [0, '{}'],
  ]);
});

test('frames are read in every encoding, several in one message', () => {
  const { events } = connect();
  listen('-5159');
  // Each body names its own encoding, so frames that are swapped or read twice would show.
  const bodies = [0, 1, FLATER, XXTE].map((encoding) => ({ encoding, name: '曹操' }));
  const frames = bodies.map((body) => frame(-5159, body, body.encoding));
  // Longer than the buffer that is used again, and a frame cut short: it is dropped.
  const long = { text: 'a'.repeat(300_000) };
  events.message(Buffer.concat([...frames, frame(-5159, long, FLATER), frames[0].subarray(0, -1)]));
  // Fourteen bytes are one too few for a head. The length in the message after it is ff ff ff f1,
  // which is -15 as a signed number: added to the 15 bytes of the head it gives a step of 0.
  events.message(frames[0].subarray(0, 14));
  // A length below zero, which must not lead back to the same frame.
  events.message(frames[0].slice(0, 15).fill(0xff, 2, 5).fill(0xf1, 5, 6));
  // The first entry is 'SOCKET_CONNECT'. Five messages follow, and the damaged frames leave
  // neither a message nor a log entry above trace.
  expect(heard.slice(1)).toEqual([...bodies, long].map((body) => ['-5159', 200, body]));
  expect(logged).toEqual([]);
});

test('a broken body or listener does not stop the next frame', () => {
  const { events } = connect();
  App.MessageCenter.addListener(
    '-1',
    () => {
      throw new Error('broken');
    },
    undefined,
  );
  for (const key of ['-2', '-3', '-4']) listen(key);
  // Makes '-3' a reply that is waited for, while '-2' stays a push.
  const asked = App.Socket.send({ type: 3, body: {} });
  // Spoils only what follows the 15 bytes of the head, so the length still leads to the next
  // frame.
  const broken = [-2, -3].map((id) => frame(id, {}, FLATER).fill(0xff, 15));
  events.message(Buffer.concat([frame(-1, {}), ...broken, frame(-4, {})]));
  // The push is lost, but whoever waits for the reply hears of the failure.
  expect(heard.slice(1)).toEqual([
    ['-3', 0, {}],
    ['-4', 200, {}],
  ]);
  expect(asked.waiting).toBe(false);
  expect(logged).toEqual(
    ['nobody failed on "-1":', -2, -3].map((each) =>
      typeof each === 'number' ? `The body of message ${each} cannot be read:` : each,
    ),
  );
});

test('no log repeats a body that cannot be read', () => {
  const { events } = connect();
  // Takes all values of all levels, since the text could also slip out in a later value or a
  // trace.
  const stop = Log.listen(({ values }) => logged.push(...values.map(String)));
  // Without its first quotation mark it is no JSON.
  events.message(frame(-1, 'secret-token', 0).fill(0x20, 15, 16));
  stop();
  // Makes sure that the failure was logged at all, or the next line would prove nothing.
  expect(logged.join()).toContain('-1 cannot be read');
  expect(logged.join()).not.toContain('secret');
});

// Each row has a way to end the connection and the events it must raise. An end that the client
// itself brings about raises none.
test.each<[string, (events: SocketEvents) => void, string[]]>([
  ['is closed by the far side', ({ close }) => close(), ['SOCKET_CLOSE']],
  [
    'fails',
    ({ error, close }) => {
      error();
      close();
    },
    ['SOCKET_ERROR', 'SOCKET_CLOSE'],
  ],
  ['is closed by the client', () => App.Socket.close(), []],
  ['is replaced', () => App.Socket.connect('other'), []],
])('when the connection %s, its requests are forgotten', (_, end, events) => {
  const far = connect();
  // Goes with the request: when that is forgotten, this listener must be gone too.
  App.MessageCenter.addListenerOnce('-5', () => heard.push('too late'), undefined);
  const request = App.Socket.send({ type: 5, body: {} });
  expect([request.waiting, App.Socket.isConnecting()]).toEqual([true, true]);
  end(far.events);
  // The connection counts as closed on this side too, even if the far side ended it. After a
  // replacement the new one isn't open yet, hence the second false.
  expect([request.waiting, App.Socket.isConnecting(), far.closed]).toEqual([false, false, true]);
  // A message under the same key on the next connection must not be taken for the lost reply.
  connect().events.message(frame(-5, {}));
  expect(heard).toEqual(['SOCKET_CONNECT', ...events, 'SOCKET_CONNECT']);
});

// The number is how many connections are made in all: 1 if the one ahead is taken, 2 if it is of
// no use.
test.each<[string, (far: SocketEvents) => void, string, number]>([
  ['that is open', ({ open }) => open(), 'host', 1],
  ['that opens later', () => {}, 'host', 1],
  ['that has failed', ({ close }) => close(), 'host', 2],
  ['to another server', ({ open }) => open(), 'other', 2],
  ['that has stood idle', () => clock.advance(20_000), 'host', 2],
])('a connection ahead %s is taken, or makes room for a new one', async (_, happens, address, count) => {
  // Taken over before the connection is made, so that the 20 seconds of standing idle can be
  // passed by moving the clock.
  const release = clock.takeOver();
  App.Socket.connectAhead('host');
  happens(connections[0].events);
  // Whatever happens to a connection ahead, nobody is told before `connect`.
  expect(heard).toEqual([]);
  App.Socket.connect(address);
  const [first, last] = [connections[0], connections[connections.length - 1]];
  // One that is already open may be announced a promise step after `connect`. If there is still no
  // event, the connection isn't open and the test opens it.
  if (heard.length === 0) await Promise.resolve();
  if (heard.length === 0) last.events.open();
  App.Socket.send({ type: 5, body: {} });
  // The request went out on the newest connection, and the one ahead was closed if a second took
  // its place.
  expect([connections.length, first.closed, last.sent.length, heard]).toEqual([
    count,
    count > 1,
    1,
    ['SOCKET_CONNECT'],
  ]);
  // From here on the connection behaves like any other, whether it was made ahead or not.
  last.events.close();
  expect([heard, App.Socket.isConnecting()]).toEqual([['SOCKET_CONNECT', 'SOCKET_CLOSE'], false]);
  release();
});

test('a request without an open connection waits for nothing', () => {
  const send = () => {
    App.MessageCenter.addListenerOnce('-5', () => heard.push('wrong reply'), undefined);
    return App.Socket.send({ type: 5, body: {} }).waiting;
  };
  const before = send();
  App.Socket.connect('host');
  // The second request comes after `connect`, which forgets earlier ones, so here `send` itself
  // must give it up.
  expect([before, send()]).toEqual([false, false]);
  connections[0].events.open();
  connections[0].events.message(frame(-5, {}));
  // Lost requests are not kept and sent once the connection opens.
  expect(connections[0].sent).toEqual([]);
  expect(heard).toEqual(['SOCKET_CONNECT']);
});
