import { clock } from '#engine/clock.ts';
import * as dates from './dates.ts';
import * as durations from './durations.ts';

/** A unit of `getLoad` in milliseconds: 1 itself, 2 seconds, 3 minutes, 4 hours, 5 days. */
const units: Readonly<Record<number, number>> = { 2: 1000, 3: 60_000, 4: 3_600_000, 5: 86_400_000 };

type Format = (value: number, dateMode?: number) => string;

const getFormatBySecond5 = (seconds: number, letters = false): string =>
  letters ? durations.allUnits(seconds, durations.letters) : durations.allUnits(seconds);

const ofDurations: Readonly<Record<number, Format>> = {
  1: durations.clockTime,
  3: durations.withinHour,
  4: durations.coarse,
  5: (seconds) => getFormatBySecond5(seconds),
  7: durations.toTheMinute,
  9: durations.hoursAndMinutes,
  10: (seconds) => getFormatBySecond5(seconds, true),
  13: durations.largestUnit,
};

const ofMoments: Readonly<Record<number, Format>> = {
  2: dates.dateAndTime,
  6: dates.toTheMinute,
  8: dates.toTheMinute,
  12: dates.withoutYear,
};

/** How times are written, and the client's clock. For a time that runs down see `Countdown`. */
export const DateUtils = {
  /**
   * Milliseconds as text. Lengths of time: 1 "167:59:14", 3 "59:14", 4 the largest unit in words, 5 "2d 04h 26m" or
   * "4h 26m 05s", 7 "2d 4h 26m", 9 "167:59", 10 "4h26m05s", 13 the largest unit, short. Moments: 2 date and time, with date
   * mode 2 the date alone, 6 and 8 "09:07", 12 "03-05 09:07".
   */
  formatByType(milliseconds: number, format = 2, dateMode?: number): string {
    const ofMoment = ofMoments[format];
    if (ofMoment) return ofMoment(milliseconds, dateMode);
    return ofDurations[format]?.(Math.ceil(milliseconds / 1000)) ?? '';
  },

  // Lengths of time take seconds, moments milliseconds.
  getFormatBySecond1: durations.clockTime,
  getFormatBySecond2: dates.dateAndTime,
  getFormatBySecond3: durations.withinHour,
  getFormatBySecond4: durations.coarse,
  getFormatBySecond5,
  getFormatBySecond6: dates.toTheMinute,
  getFormatBySecond7: durations.toTheMinute,
  getFormatBySecond8: dates.toTheMinute,
  getFormatBySecond9: durations.hoursAndMinutes,
  getFormatBySecond10: dates.timeOfDay,
  getFormatBySecond11: dates.dateOnly,
  getFormatBySecond12: dates.withoutYear,
  getFormatBySecond13: durations.largestUnit,
  getFormatBySecond14: durations.minutesAndSeconds,
  getFormatBySecond15: durations.twoUnits,

  /** The client's clock. `serverDate` gives that of the server. */
  getTime: (inSeconds = false): number => (inSeconds ? Math.floor(clock.date() / 1000) : clock.date()),

  isSameDay: (a: Date | null | undefined, b: Date | null | undefined): boolean =>
    !!a && !!b && a.toDateString() === b.toDateString(),

  /** Seconds to the end of the day. */
  getToTodayTime: (): number => {
    const now = clock.date();
    return Math.floor((new Date(now).setHours(23, 59, 59, 999) - now) / 1000);
  },

  /** Milliseconds from midnight to a time such as "20:30" or "8:05:30". */
  timeToSec(time: string): number {
    const [hours, minutes, seconds = 0] = time.split(':').map(Number);
    return 1000 * (3600 * Number(hours) + 60 * Number(minutes) + seconds);
  },

  /** The client's clock in milliseconds (1), seconds, minutes, hours or days (5). */
  getLoad: (unit = 1): number => Math.floor(clock.date() / (units[unit] ?? 1)),

  /** What is left by now of an amount that was received at a time, in the unit of both. */
  getCD: (left: number | undefined, received: number | undefined, unit = 1): number =>
    left && received && unit ? Math.max(0, left - (DateUtils.getLoad(unit) - received)) : 0,
};
