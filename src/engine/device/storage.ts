/** What the page could not keep lasts until it is left. */
const memory = new Map<string, string>();

/** Calls the page's storage, which browsers may refuse to a page in a frame, in private windows, or when it is full. */
function stored<Result>(use: (storage: Storage) => Result): Result | undefined {
  try {
    // Node has none: an error thrown at every read would slow all tests.
    return globalThis.localStorage && use(localStorage);
  } catch {
    return undefined;
  }
}

/** Small texts that outlive the run, where the device allows it. Never fails. */
export const storage = {
  get: (key: string): string | undefined => memory.get(key) ?? stored((page) => page.getItem(key)) ?? undefined,

  set(key: string, value: string): void {
    const isStored = stored((page) => {
      page.setItem(key, value);
      return true;
    });
    if (isStored) memory.delete(key);
    else memory.set(key, value);
  },

  remove(key: string): void {
    memory.delete(key);
    stored((page) => page.removeItem(key));
  },

  clear(): void {
    memory.clear();
    stored((page) => page.clear());
  },
};
