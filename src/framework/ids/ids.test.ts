/*
 * Checks that the lists of ids agree with one another. Message numbers must differ and stay within
 * a frame's range, requests and what the server sends must keep their two forms, and the lists of
 * events and buildings must match those they are compared with.
 */
import { expect, test } from 'vitest';
import { plots } from '#resource/tables/src/ids/buildings.ts';
import { Events } from '#resource/tables/src/ids/events.ts';
import { ActivityIds } from './ActivityIds.ts';
import { BuildCell, START_SUBURB_CELL } from './BuildCell.ts';
import { BuildId } from './BuildId.ts';
import { BuildType } from './BuildType.ts';
import { messages } from './messages.ts';
import { ProtoType } from './ProtoType.ts';

test('every message has a number of its own that fits into a frame', () => {
  // Pushes are stored as negative numbers. Without `Math.abs`, a push -5300 and a request 5300
  // would pass as different, though both would be listened for under '-5300'. The last three stand
  // outside `messages`, so they are added by hand.
  const numbers = [
    ...Object.values(messages).map(Math.abs),
    ProtoType.HERO_ORDER_REQ,
    ProtoType.FEATHER_SHARE_REQ,
    ProtoType.COSSUPREMACY_OPEN,
  ];
  expect(
    numbers.filter((number, at) => numbers.indexOf(number) !== at),
    'These are taken twice: give the new message a free number',
  ).toEqual([]);
  expect(numbers).not.toContain(101);
  for (const number of numbers) expect(number > 0 && number <= 0x7fff && Number.isInteger(number)).toBe(true);
});

test('requests are numbers, what the server sends is listened for under texts', () => {
  expect(ProtoType).toMatchObject({
    CHAT_MSG_REQ: 5301,
    CHAT_MSG_RES: '-5301',
    CHAT_MSG_PUSH: '-5300',
    FEATHER_SHARE_REQ: 7407,
    FEATHER_SHARS_RES: '-7407',
    COSSUPREMACY_SEND_MAIL: '-8018',
    COSSUPREMACY_OPEN: 8020,
    TEAMWAR_PUSH: '-8650',
  });
  // Ids from `single` get no generated response, whatever their names end in.
  expect(ProtoType).not.toHaveProperty('FEATHER_SHARE_RES');
  expect(ProtoType).not.toHaveProperty('HERO_ORDER_RES');
});

test('every event has its tables, and buildings have one number in all lists', () => {
  expect(new Set(Object.values(ActivityIds))).toEqual(new Set(Object.values(Events)));
  expect(BuildId).toMatchObject(BuildType);
  expect(BuildId).toMatchObject(BuildCell);
  expect(Math.min(...plots.first, ...plots.second)).toBeGreaterThan(START_SUBURB_CELL);
});
