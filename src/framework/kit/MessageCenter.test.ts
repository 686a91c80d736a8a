/*
 * Gives each test a new `MessageCenter` and a clock that is taken over, then compares what was
 * heard. `note` makes listeners that append their name and arguments to `heard`, so its order is
 * the order of delivery. A request is played by adding a one-time listener and then calling
 * `expectReply`, which takes that listener along.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { MessageCenter } from './MessageCenter.ts';

let center: MessageCenter;
let heard: unknown[][];
let giveBack: () => void;
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void heard.push([name, ...values]);

beforeEach(() => {
  giveBack = clock.takeOver();
  center = new MessageCenter();
  heard = [];
});
afterEach(() => giveBack());

test('the parameter comes after the dispatched values', () => {
  center.addListener('a', note('lasting'), undefined, 'mine');
  center.addListenerOnce('a', note('once'), undefined);
  center.dispatch('a', 1, 2);
  // Without values the parameter moves to the first place.
  center.dispatch('a');
  expect(heard).toEqual([
    ['lasting', 1, 2, 'mine'],
    ['once', 1, 2],
    ['lasting', 'mine'],
  ]);
});

test('a listener may remove itself or another one, or fail, and the rest still hears', () => {
  const logged: unknown[] = [];
  const stop = Log.listen((entry) => logged.push(entry.values[0]));
  const removed = note('removed');
  const first = () => {
    center.removeListener('a', first, undefined);
    // The running delivery still walks the old list, in which `removed` stands; it is the flag on
    // the registration that keeps it from being called.
    center.removeListener('a', removed, undefined);
    throw new Error('broken');
  };
  center.addListener('a', first, undefined);
  center.addListener('a', removed, undefined);
  center.addListener('a', note('last'), undefined);
  center.dispatch('a');
  center.dispatch('a');
  stop();
  expect(heard).toEqual([['last'], ['last']]);
  // One entry for two dispatches: `first` had removed itself before it threw.
  expect(logged).toEqual(['nobody failed on "a":']);
});

test('what a listener dispatches comes after what it is hearing', () => {
  // Delivered at once, 'b' would be heard before the second listener of 'a'.
  center.addListener('a', () => center.dispatch('b'), undefined);
  center.addListener('a', note('a'), undefined);
  center.addListener('b', note('b'), undefined);
  center.dispatch('a');
  expect(heard).toEqual([['a'], ['b']]);
});

test('each reply goes to the oldest request and to all lasting listeners', async () => {
  center.addListener('-5', note('lasting'), undefined);
  const requests = ['first', 'second'].map((name) => {
    // The order matters: `expectReply` binds the one-time listeners that are waiting at that
    // moment to the new request.
    center.addListenerOnce('-5', note(name), undefined, name);
    return center.expectReply('-5', 'socket');
  });
  // Added after both requests, it belongs to neither, so replies A and B pass it by.
  center.addListenerOnce('-5', note('not sent yet'), undefined);
  center.dispatch('-5', 'A');
  expect(requests.map(({ waiting }) => waiting)).toEqual([false, true]);
  center.dispatch('-5', 'B');
  expect(heard).toEqual([
    ['lasting', 'A'],
    ['first', 'A', 'first'],
    ['lasting', 'B'],
    ['second', 'B', 'second'],
  ]);
  expect(await requests[1].done('ready')).toBe('ready');
  // Without a request, whoever listens once takes the next message.
  center.dispatch('-5', 'C');
  expect(heard.at(-1)).toEqual(['not sent yet', 'C']);
});

test("a sender's requests are forgotten with their listeners, others wait on", () => {
  const ask = (key: string, sender: string) => {
    center.addListenerOnce(key, note(sender), undefined);
    return center.expectReply(key, sender);
  };
  const [socket, http] = [ask('-5', 'socket'), ask('/order', 'http')];
  // This also drops the one-time listener bound to '-5', so the dispatch below finds nobody there.
  center.forgetRequests('socket');
  expect([socket.waiting, http.waiting]).toEqual([false, true]);
  center.dispatch('-5');
  center.dispatch('/order');
  expect(heard).toEqual([['http']]);
});
