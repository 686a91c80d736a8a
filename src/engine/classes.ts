/**
 * Classes that are found by their name: views, services, pooled objects, parts of layouts that only give a name, and models
 * that the city's screen tells apart. The minified build has other names for most classes, so these give theirs by hand.
 */
// biome-ignore lint/suspicious/noExplicitAny: constructors of every kind lie in one table
export type AnyClass = abstract new (...args: any[]) => any;

const byName = new Map<string, AnyClass>();
const names = new WeakMap<AnyClass, string>();

export function registerClass(name: string, type: AnyClass): void {
  byName.set(name, type);
  names.set(type, name);
}

/** Registers several at once: `registerClasses({ BagMainView, BagModel })`. */
export function registerClasses(types: Readonly<Record<string, AnyClass>>): void {
  for (const [name, type] of Object.entries(types)) registerClass(name, type);
}

export const classNamed = (name: string): AnyClass | undefined => byName.get(name);

/** The name under which the class was registered. */
export const nameOf = (type: AnyClass): string | undefined => names.get(type);

/** All registered classes by name, for tests and tools. */
export const classes = (): Readonly<Record<string, AnyClass>> => Object.fromEntries(byName);
