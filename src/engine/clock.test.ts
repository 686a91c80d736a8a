/*
 * Checks that `clock.date` follows the device until `setDate` is called, and not afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clock } from './clock.ts';

const hour = 3_600_000;
// The mocks go first, so that `setDate` gets the real time.
afterEach(() => {
  vi.restoreAllMocks();
  clock.setDate(Date.now());
});

test('once the server has told the date, it stays right whatever the clock of the device is set to', () => {
  const date = Date.now();
  const device = vi.spyOn(Date, 'now').mockReturnValue(date - 5 * hour);
  const hoursOff = () => Math.round((clock.date() - date) / hour);
  expect(hoursOff()).toBe(-5);
  clock.setDate(date);
  expect(hoursOff()).toBe(0);
  device.mockReturnValue(date + 5 * hour);
  expect(hoursOff()).toBe(0);
});
