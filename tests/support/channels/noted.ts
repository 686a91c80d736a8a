/** A call to a channel: the operation's name, and what was passed without its functions. */
export type Call = readonly [operation: string, ...values: unknown[]];

const isFunction = (value: unknown): value is (...values: unknown[]) => void => typeof value === 'function';

function plain(value: unknown): unknown {
  if (Array.isArray(value) || typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).filter(([, member]) => member !== undefined && !isFunction(member)));
}

/** What an object of a channel's answers, by operation. A function is called with what was passed. */
export type Answers<Api> = { -readonly [Operation in keyof Api]?: unknown };

/**
 * An object of a channel's, which has any operation: it notes the call and gives the answer that is set for it, through
 * the callback that was passed or else as a promise. Members that are `known` are there as they are.
 */
export function noted<Api extends object>(
  name: string,
  calls: Call[],
  answers: Answers<Api>,
  known: Answers<Api> = {},
): Api {
  const get = (_: object, operation: string) =>
    known[operation as keyof Api] ??
    ((...values: unknown[]) => {
      const passed = values.filter((value) => value !== undefined && !isFunction(value));
      calls.push([`${name}.${operation}`, ...passed.map(plain)]);
      const answer = answers[operation as keyof Api];
      if (isFunction(answer)) return answer(...values);
      const callback = values.find(isFunction);
      if (!callback) return Promise.resolve(answer);
      if (answer !== undefined) callback(answer);
      return undefined;
    });
  return new Proxy({}, { get }) as Api;
}
