/** The day in which a second lies, by the machine's clock. Counted from 1970, so that the day before has one less. */
export function dayOf(second: number): number {
  const date = new Date(second * 1000);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;
}

/** The second in which a day begins. Where clocks change, days are shorter or longer than others. */
export const startOfDay = (day: number): number => new Date(1970, 0, 1 + day).getTime() / 1000;

export const secondsToMidnight = (now: number): number => startOfDay(dayOf(now) + 1) - now;

/** From 0 for Monday to 6. Day 0 was a Thursday. */
export const weekdayOf = (day: number): number => (day + 3) % 7;

/** Weeks begin on Monday. */
export const weekOf = (second: number): number => Math.floor((dayOf(second) + 3) / 7);
