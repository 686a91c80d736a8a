import { App } from '#framework/App.ts';

/** Texts for lengths of time in whole seconds. */

const day = 86_400;
const hour = 3600;

const two = (value: number): string => String(value).padStart(2, '0');

/** Units end with the blank that the next number needs. */
const joined = (...parts: readonly (number | string | undefined)[]): string => parts.join('').trimEnd();

function partsOf(seconds: number) {
  const days = Math.floor(seconds / day);
  const hours = Math.floor((seconds % day) / hour);
  const minutes = Math.floor((seconds % hour) / 60);
  return { days, hours, minutes, seconds: seconds % 60 };
}

/** "29:07:00"; hours have no limit. */
export const clockTime = (seconds: number): string =>
  `${two(Math.floor(seconds / hour))}:${two(Math.floor((seconds % hour) / 60))}:${two(seconds % 60)}`;

/** Minutes and seconds within the hour. */
export const withinHour = (seconds: number): string => clockTime(seconds).slice(-5);

export const hoursAndMinutes = (seconds: number): string => clockTime(seconds).slice(0, -3);

/** "62:05"; minutes have no limit. */
export const minutesAndSeconds = (seconds: number): string => `${two(Math.floor(seconds / 60))}:${two(seconds % 60)}`;

/** One coarse unit, whose text follows the number. A day has to be over before it counts as one. */
export function coarse(seconds: number): string {
  const hours = Math.floor(seconds / hour);
  if (hours > 24) return `${Math.floor(hours / 24)}${App.tr(4109)}`;
  return hours > 0 ? `${hours}${App.tr(4110)}` : `${Math.floor(seconds / 60)}${App.tr(4111)}`;
}

export const letters = ['d', 'h', 'm', 's'] as const;

/** "1d05h07m", "1h02m05s", "5m": days take the place of seconds. Nothing when the time is over. */
export function allUnits(total: number, units: readonly string[] = [4105, 4106, 4107, 4108].map((id) => App.tr(id))) {
  const { days, hours, minutes, seconds } = partsOf(total);
  const [d, h, m, s] = units;
  const filled = (value: number) => (value === 0 ? '0' : two(value));
  const rest = seconds > 0 ? `${two(seconds)}${s}` : '';
  if (total <= 0) return '';
  if (days > 0) return joined(days, d, filled(hours), h, filled(minutes), m);
  if (hours > 0) return joined(hours, h, filled(minutes), m, rest);
  return minutes > 0 ? joined(minutes, m, rest) : rest;
}

/** Days, hours and minutes, none left out. */
export function toTheMinute(total: number): string {
  const { days, hours, minutes } = partsOf(total);
  return joined(days, App.tr(4105), hours, App.tr(4112), minutes, App.tr(4107));
}

export function largestUnit(total: number): string {
  const { days, hours, minutes, seconds } = partsOf(total);
  if (days > 0) return joined(days, App.tr(4105));
  if (hours > 0) return joined(hours, App.tr(4112));
  return minutes > 0 ? joined(minutes, App.tr(4107)) : joined(seconds, App.tr(4108));
}

/** The two largest units: "2d 5h", "3h 1m", "2m 5s". Behind days and hours there is at least one minute. */
export function twoUnits(total: number): string {
  const { days, hours, minutes, seconds } = partsOf(total);
  const some = Math.max(1, minutes);
  if (days > 0) return hours > 0 ? `${days}d ${hours}h` : `${days}d ${some}m`;
  return hours > 0 ? `${hours}h ${some}m` : `${minutes}m ${seconds}s`;
}
