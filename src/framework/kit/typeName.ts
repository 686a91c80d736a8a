import { type AnyClass, nameOf } from '#engine/classes.ts';

/** What to call the owner of a function in a log. */
export function typeName(object: unknown): string {
  const type = (object as { constructor?: AnyClass } | null | undefined)?.constructor;
  return (type && (nameOf(type) ?? type.name)) || 'nobody';
}
