/** Each event has a red dot once a day, until the lord has looked at it. The device remembers: "1" for a dot, "2" for none. */
const keyOf = (event: number) => `activity_${event}`;

export const dailyMark = {
  isSet: (event: number): boolean => Number.parseInt(platform.getLocalDataByKey(keyOf(event)) ?? '', 10) === 1,
  set: (event: number): void => platform.saveLocalData(keyOf(event), 1),
  /** Writing takes a good part of a millisecond, and hubs ask for it whenever they open. */
  clear(event: number): void {
    if (platform.getLocalDataByKey(keyOf(event)) !== '2') platform.saveLocalData(keyOf(event), 2);
  },
};
