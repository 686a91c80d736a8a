/*
 * Plays the journey through a test client: it taps the page's buttons, lets time pass and then
 * checks where the head stands and whether the board takes another throw. Most tests lay down the
 * server's answer before the tap, so the landing is known; a few let the server answer by itself
 * or make the request fail. The waits follow the roll of the die and the walk after it, so they
 * must grow if those get slower.
 */
import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { phases } from '#server/modules/activity/phases.ts';
import { travelCountry } from '#server/modules/activity/travelCountry.ts';
import { startClient } from '#tests/support/client.ts';
import type { TravelBody, TravelCell } from './messages.ts';

const { TRAVEL_COUNTRY } = ActivityIds;
const { WelfareMain, TravelTips, CommonAlert, TravelGetRecordView } = ViewConst;
const isOpen = (view: number) => App.ViewManager.isOpen(view);
/** Until the die has been thrown and has rolled. */
const die = 2400;

const gift = [{ k: 30001, v: 3 }];

/**
 * The news is pushed before the page opens, so the board is first drawn from that state.
 */
async function look(news: TravelBody = {}) {
  const client = await startClient({ account: 'mid' });
  client.server.push('ACTIVITY_REFRESH_PUSH', { id: TRAVEL_COUNTRY, ...news });
  await client.wait(50);
  App.ViewManager.open(WelfareMain, TRAVEL_COUNTRY);
  await client.wait(100);
  // The place of a cell among these children counts as its place on the road, so the items must
  // stand on the board in the order of the road.
  const cells = () => client.find('boardGp').children.filter(({ name }: { name: string }) => name.startsWith('item'));
  /** The cell on which the head stands. */
  const head = () => {
    // The match is exact: between two cells this gives -1.
    const { x, y } = client.find('_headGp');
    return cells().findIndex((cell: { x: number; y: number }) => cell.x === x && cell.y === y);
  };
  // Two things must hold for a free board: the button is enabled and the layer `_clickGp` is gone.
  // During a throw both are false.
  const isFree = () => [client.find('_btnBuy').enabled, !client.find('_clickGp')];
  const thrown = (dice: number, result: TravelCell[], more: TravelBody = {}) =>
    client.server.answer('TRAVEL_REQ', { state: 200, body: { dice, result, ...more } });
  return { client, head, isFree, thrown };
}

// The first check after the roll asks only for less than 4, as the head may be on any earlier cell
// or between two. The second throw goes from 4 to 7, where the sign sends it back by 2 to 5, but
// only once the popup is closed.
test('a throw walks cell by cell to its gift; a sign leads on, and back', async () => {
  const { client, head, isFree, thrown } = await look();
  thrown(4, [{ pos: 4, id: 0, reward: gift }]);
  await client.tap('_btnBuy');
  expect(isFree()).toEqual([false, false]);
  await client.wait(die);
  expect(head()).toBeLessThan(4);
  await client.wait(1300);
  expect([head(), isFree()]).toEqual([4, [true, true]]);

  thrown(3, [
    { pos: 7, id: 2, move: 2 },
    { pos: 5, id: 0, reward: gift },
  ]);
  await client.tap('_btnBuy');
  await client.wait(die + 1000);
  expect([head(), client.find('_contLb').text]).toEqual([7, 'The bridge is out. Go back by 2.']);
  await client.tap('_btnClose');
  await client.wait(700);
  expect([head(), isFree()]).toEqual([5, [true, true]]);
});

// From 22 a throw of 2 ends on 24, the last cell, where the head stays while the popup is read.
// The next throw starts from 0 instead of 24, so a 1 leads to cell 1.
test('a whole round ends on the last cell, and the next throw counts from the first', async () => {
  const { client, head, isFree, thrown } = await look({ nowPos: 22 });
  thrown(2, [{ pos: 24, id: 0, reward: gift }]);
  await client.tap('_btnBuy');
  await client.wait(die + 700);
  expect([head(), isOpen(TravelTips)]).toEqual([24, true]);
  await client.tap('_btnClose');
  thrown(1, [{ pos: 1, id: 0, reward: gift }]);
  await client.tap('_btnBuy');
  await client.wait(die + 400);
  expect([head(), isFree()]).toEqual([1, [true, true]]);
});

// Rain comes with an empty result. Its stunTimes of 0 is one less than the nights in a row, so the
// text says 1. The other case has a result, but it ends on the cell where the lord already stands.
test.each([
  ['rain', { result: [], stunTimes: 0 }, 'Rain. You stay at the inn. Nights here: 1'],
  [
    'a move of no distance',
    { result: [{ pos: 0, id: 4, move: 0 }] },
    'A generous magistrate. All gifts along the road grow.',
  ],
])('%s moves nothing, and the next throw is open', async (_what, body, words) => {
  const { client, head, isFree, thrown } = await look();
  thrown(2, body.result, body);
  await client.tap('_btnBuy');
  await client.wait(die);
  expect([head(), client.find('_contLb')?.text]).toEqual([0, words]);
  await client.tap('_btnClose');
  expect(isFree()).toEqual([true, true]);
});

test.each(['refuse', 'drop'] as const)('a throw that meets with "%s" frees the board', async (fault) => {
  const { client, isFree } = await look();
  client.server.fault(fault, 'TRAVEL_REQ', 210);
  await client.tap('_btnBuy');
  // A dropped request gets no reply, so the wait has to outlast the client's patience; a refused
  // one is over long before.
  await client.wait(31_000);
  expect(isFree()).toEqual([true, true]);
});

test('without free throws one costs gold; who has too little is told so', async () => {
  const { client } = await look({ freeTimes: 3 });
  const { lord } = client.server;
  const { record } = lord;
  // The used free throws are set on both sides: the push told the client, this tells the server,
  // which would otherwise take no gold.
  lord.of(travelCountry).free = 3;
  record.g = 6;
  lord.report();
  await client.tap('_btnBuy');
  expect(client.server.requests('TRAVEL_REQ').length).toBe(1);
  await client.wait(10_000);
  // No answer was laid down here, so the throw may end on a sign whose popup holds up the rest of
  // the move.
  if (isOpen(TravelTips)) await client.tap('_btnClose');
  await client.wait(3000);
  expect(record.g).toBe(0);
  await client.tap('_btnBuy');
  // The count is still 1: with no gold left, the second tap brings the alert and sends nothing.
  expect([client.server.requests('TRAVEL_REQ').length, isOpen(CommonAlert)]).toEqual([1, true]);
});

test('goals are claimed, what was won stands in the history once, and a new version has other goals', async () => {
  const { client } = await look({ target: { 1: 35 }, records: { 5: gift, 9: gift } });
  const model = modelOf(ControllerConst.TravelCountry);
  // Record 5 is told a second time with the same prize and must not be doubled; 12 is new and goes
  // to the front.
  client.server.push('ACTIVITY_REFRESH_PUSH', { id: TRAVEL_COUNTRY, records: { 5: gift, 12: gift } });
  await client.wait(50);
  expect(model?.actData?.records.map(({ key, index }) => [key, index])).toEqual([
    ['12', 1],
    ['9', 2],
    ['5', 3],
  ]);
  await client.tap('recordsBtn');
  expect(isOpen(TravelGetRecordView)).toBe(true);
  App.ViewManager.close(TravelGetRecordView);

  await client.tap(client.find('tabs').list.rowAt(1));
  const [first] = client.find('listGrp').listData;
  // The target of 35 is beyond the 10 throws asked for, so the goal can be claimed.
  expect([first.titleLb, first.awardState]).toEqual(['Throw the die 10 times', 1]);
  await client.tap('getBtn');
  expect(client.server.requests('TRAVEL_TARGET_REQ')).toHaveLength(1);
  // The table has no row for version 99, so the goals of the old version must go and none take
  // their place.
  model?.updateActivityByServer({ parVer: 99 });
  expect(model?.actData?.travelTask).toEqual([]);
});

// The reply already puts the lord on 5 while the head still waits on 3 for the sign to be read.
// The popup is closed after its board, so its handler runs with the page gone; the reopened page
// must show 5.
test('who leaves the board before he has read a sign finds it at rest', async () => {
  const { client, head, isFree, thrown } = await look();
  thrown(
    3,
    [
      { pos: 3, id: 1, move: 2 },
      { pos: 5, id: 0, reward: gift },
    ],
    { nowPos: 5 },
  );
  await client.tap('_btnBuy');
  await client.wait(die + 1000);
  App.ViewManager.close(WelfareMain);
  await client.tap('_btnClose');
  await client.wait(1000);
  App.ViewManager.open(WelfareMain, TRAVEL_COUNTRY);
  await client.wait(100);
  expect([head(), isFree()]).toEqual([5, [true, true]]);
});

test('a throw whose reply was lost has moved the lord; in a new run he stands at the beginning', async () => {
  const { client, head, thrown } = await look();
  const journey = client.server.lord.of(travelCountry);
  client.server.fault('close', 'TRAVEL_REQ');
  await client.tap('_btnBuy');
  // Moves the lord on the server only, as a throw would have done whose reply never came. The
  // client has to learn of 11 when it is connected again.
  journey.place = 11;
  await client.wait(8000);
  expect(head()).toBe(11);

  thrown(1, [{ pos: 12, id: 0, reward: gift }]);
  await client.tap('_btnBuy');
  await client.wait(die + 400);
  // The last result ended on 12. If it outlived the reset, the next throw would be counted from
  // there and not from 0.
  phases.reset(client.server.lord, TRAVEL_COUNTRY);
  await client.wait(50);
  expect(head()).toBe(0);
  thrown(2, [{ pos: 2, id: 0, reward: gift }]);
  await client.tap('_btnBuy');
  await client.wait(die + 1000);
  expect(head()).toBe(2);
});
