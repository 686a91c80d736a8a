/** Texts for moments, given in milliseconds, in the time zone of the device. */

const two = (value: number): string => String(value).padStart(2, '0');

const fieldsOf = (moment: number) => {
  const date = new Date(moment);
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    time: [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':'),
  };
};

/** "2024-3-5 09:07:03", or with mode 2 "2024.3.5". */
export function dateAndTime(moment: number, mode = 1): string {
  const { year, month, day, time } = fieldsOf(moment);
  return mode === 2 ? `${year}.${month}.${day}` : `${year}-${month}-${day} ${time}`;
}

/** "09:07:03". */
export const timeOfDay = (moment: number): string => fieldsOf(moment).time;

/** "09:07". */
export const toTheMinute = (moment: number): string => timeOfDay(moment).slice(0, 5);

/** "2024-03-05". */
export function dateOnly(moment: number, separator = '-'): string {
  const { year, month, day } = fieldsOf(moment);
  return [String(year).padStart(4, '0'), two(month), two(day)].join(separator);
}

/** "03-05 09:07". */
export const withoutYear = (moment: number): string => `${dateOnly(moment).slice(5)} ${toTheMinute(moment)}`;
