/** A sorted copy: by the first key, among equals by the next. Keys ascend; a minus turns one round. */
export const sortedBy = <Thing>(things: readonly Thing[], ...keys: readonly ((thing: Thing) => number)[]): Thing[] =>
  things.toSorted((a, b) => {
    for (const key of keys) {
      const difference = key(a) - key(b);
      if (difference !== 0) return difference;
    }
    return 0;
  });
