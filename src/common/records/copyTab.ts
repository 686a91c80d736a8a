/** What a value is: "Object", "Array", "Number", "Null" ... */
export const isClass = (value: unknown): string => Object.prototype.toString.call(value).slice(8, -1);

/** Everything but null, undefined and NaN, so that a countdown of 0 counts as one. */
export const isValue = <Value>(value: Value): value is NonNullable<Value> =>
  value !== undefined && value !== null && !Number.isNaN(value);

/**
 * A copy with copies of all records and lists within; other values are shared. Copied records keep the methods and getters
 * of their class, save those that use `#` fields.
 */
export const copyTab = <Value>(value: Value): Value => copied(value, new Map()) as Value;

function copied(value: unknown, made: Map<unknown, object>): unknown {
  const kind = isClass(value);
  if (kind !== 'Object' && kind !== 'Array') return value;
  const known = made.get(value);
  if (known) return known;
  const copy: object = kind === 'Array' ? [] : Object.create(Object.getPrototypeOf(value));
  made.set(value, copy);
  for (const [key, property] of Object.entries(Object.getOwnPropertyDescriptors(value))) {
    if (key === 'length' && kind === 'Array') continue;
    const own = property.get
      ? property
      : { ...property, value: copied(property.value, made), writable: true, configurable: true };
    Object.defineProperty(copy, key, own);
  }
  return copy;
}
