import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import { Stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { forgetInstances } from '#framework/kit/BaseClass.ts';
import { Countdown, Ticker } from './Countdown.ts';
import { DateUtils } from './DateUtils.ts';

const at = new Date(2024, 2, 5, 9, 7, 3).getTime();
let undo: (() => void)[];
beforeEach(() => {
  forgetInstances();
  undo = [clock.takeOver(at)];
  undo.push(clock.onFrame(() => App.TimerManager.onEnterFrame()));
  App.localStrings = {
    4105: 'D',
    4106: 'H',
    4107: 'M',
    4108: 'S',
    4109: 'days',
    4110: 'hours',
    4111: 'min',
    4112: 'h',
  };
});
afterEach(() => {
  for (const each of undo) each();
});

const { formatByType, getFormatBySecond14, getFormatBySecond15 } = DateUtils;

test.each([
  [0, '00:00:00', '00:00', '0min', '', '0D0h0M', '0S', '00:00', '0m 0s'],
  [5, '00:00:05', '00:05', '0min', '05s', '0D0h0M', '5S', '00:05', '0m 5s'],
  [65, '00:01:05', '01:05', '1min', '1m05s', '0D0h1M', '1M', '01:05', '1m 5s'],
  [3600, '01:00:00', '00:00', '1hours', '1h0m', '0D1h0M', '1h', '60:00', '1h 1m'],
  [3725, '01:02:05', '02:05', '1hours', '1h02m05s', '0D1h2M', '1h', '62:05', '1h 2m'],
  [86_400, '24:00:00', '00:00', '24hours', '1d0h0m', '1D0h0M', '1D', '1440:00', '1d 1m'],
  [90_061, '25:01:01', '01:01', '1days', '1d01h01m', '1D1h1M', '1D', '1501:01', '1d 1h'],
  [104_820, '29:07:00', '07:00', '1days', '1d05h07m', '1D5h7M', '1D', '1747:00', '1d 5h'],
])('%i seconds in all forms', (seconds, ...texts) => {
  const byType = [1, 3, 4, 10, 7, 13].map((format) => formatByType(seconds * 1000, format));
  expect([...byType, getFormatBySecond14(seconds), getFormatBySecond15(seconds)]).toEqual(texts);
});

test('a part of a second counts as one', () => {
  expect([formatByType(1, 1), formatByType(3_724_001, 1), formatByType(3_724_001, 5)]).toEqual([
    '00:00:01',
    '01:02:05',
    '1H02M05S',
  ]);
});

test('moments', () => {
  expect([
    formatByType(at),
    formatByType(at, 2, 2),
    formatByType(at, 6),
    formatByType(at, 12),
    DateUtils.getFormatBySecond10(at),
    DateUtils.getFormatBySecond11(at, '.'),
    formatByType(at, 99),
  ]).toEqual(['2024-3-5 09:07:03', '2024.3.5', '09:07', '03-05 09:07', '09:07:03', '2024.03.05', '']);
  expect([DateUtils.timeToSec('20:30'), DateUtils.timeToSec('8:05:30')]).toEqual([73_800_000, 29_130_000]);
  expect(DateUtils.getToTodayTime()).toBe(86_400 - 1 - (9 * 3600 + 7 * 60 + 3));
  expect([DateUtils.isSameDay(new Date(at), new Date(at + 3.6e6)), DateUtils.isSameDay(new Date(at), null)]).toEqual([
    true,
    false,
  ]);
});

test('what is left of an amount since it was received', () => {
  const received = DateUtils.getTime(true);
  clock.advance(10_000);
  expect([DateUtils.getCD(30, received, 2), DateUtils.getCD(5, received, 2), DateUtils.getCD(30, 0, 2)]).toEqual([
    20, 0, 0,
  ]);
});

test('a countdown shows every second while its part is on the stage, and tells its end', () => {
  const stage = new Stage();
  const part = new Group();
  const shown: (number | string)[] = [];
  const ticker = new Ticker(
    part,
    (left) => shown.push(left),
    () => shown.push('over'),
  );
  const countdown = new Countdown(5);
  clock.advance(500);
  ticker.start(countdown);
  clock.advance(3000);
  expect(shown).toEqual([5]);

  stage.add(part);
  for (let frame = 0; frame < 200; frame++) clock.advance(17);
  expect([countdown.left, shown]).toEqual([0, [5, 2, 1, 0, 'over']]);
  ticker.start(new Countdown(9));
  part.removeFromParent();
  expect(App.TimerManager.isExists(Reflect.get(ticker, 'tick'), ticker)).toBe(false);
});
