import { clock } from '#engine/clock.ts';

/** A call to a channel: the operation's name, and what was passed without its functions. */
export type Call = readonly [operation: string, ...values: unknown[]];

const isFunction = (value: unknown): value is (...values: unknown[]) => void => typeof value === 'function';

function plain(value: unknown): unknown {
  if (Array.isArray(value) || typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).filter(([, member]) => member !== undefined && !isFunction(member)));
}

/** What an object of a channel's answers, by operation. A function is called with what was passed. */
export type Answers<Api> = { -readonly [Operation in keyof Api]?: unknown };

/** Whether a channel answers: at once and well, so many milliseconds later, with a refusal, or not at all. */
export type Manner = 'well' | 'refuses' | 'silent' | number;

export interface Manners {
  login: Manner;
  pay: Manner;
}

/** Answers as the test wants it. */
export function inManner(manner: Manner, answer: () => void, refuse: () => void): void {
  if (typeof manner === 'number') clock.after(manner, answer);
  else if (manner === 'well') answer();
  else if (manner === 'refuses') refuse();
}

const mannerOf = (operation: string, { login, pay }: Manners): Manner => {
  if (operation.startsWith('login')) return login;
  return /^(pay|purchase)/.test(operation) ? pay : 'well';
};

/**
 * An object of a channel's, which has any operation: it notes the call and gives the answer that is set for it, through
 * the callback that was passed or else as a promise. Members that are `known` are there as they are.
 */
export function noted<Api extends object>(
  name: string,
  calls: Call[],
  answers: Answers<Api>,
  known: Answers<Api> = {},
  manners: Manners = { login: 'well', pay: 'well' },
): Api {
  const get = (_: object, operation: string) =>
    known[operation as keyof Api] ??
    ((...values: unknown[]) => {
      const passed = values.filter((value) => value !== undefined && !isFunction(value));
      calls.push([`${name}.${operation}`, ...passed.map(plain)]);
      const answer = answers[operation as keyof Api];
      if (isFunction(answer)) return answer(...values);
      const manner = mannerOf(operation, manners);
      const [callback, failed] = values.filter(isFunction);
      if (!callback)
        return new Promise((resolve, reject) => {
          inManner(
            manner,
            () => resolve(answer),
            () => reject(new Error('refused')),
          );
        });
      // A refused login is told only to who asks for that; a payment has one listener for both.
      const refuse = () => (operation === 'login' ? failed?.({ status: 3 }) : callback({ ret: 'FAIL' }));
      inManner(manner, () => answer !== undefined && callback(answer), refuse);
      return undefined;
    });
  return new Proxy({}, { get }) as Api;
}
