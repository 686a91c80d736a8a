import { type AnyClass, classNamed, nameOf } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';

interface Pooled {
  /** Name of the class from whose pool the object came. */
  ObjectPoolKey?: string;
  /** What is drawn has to be freed. */
  destroy?(): void;
}

const pools = new Map<string, Pooled[]>();
/** What lies in a pool, so that an object given back twice is not handed to two owners. */
const resting = new WeakSet<object>();

function nameFor(type: AnyClass | string): string {
  const name = typeof type === 'string' ? type : nameOf(type);
  if (name === undefined) throw new Error(`${(type as AnyClass).name} is pooled, so it must be registered as a class`);
  return name;
}

/** Objects for reuse. The pool changes nothing on them: whoever gives one back resets it himself. */
export const ObjectPool = {
  pop,

  /** False when the object did not come from a pool or lies there already. */
  push(object: object): boolean {
    const name = (object as Pooled).ObjectPoolKey;
    if (name === undefined || resting.has(object)) return false;
    resting.add(object);
    const pool = pools.get(name);
    if (pool) pool.push(object);
    else pools.set(name, [object]);
    return true;
  },

  /** Whether an object of that class waits to be used again. */
  has: (name: string): boolean => !!pools.get(name)?.length,

  clearClass: (type: AnyClass | string): void => drop(nameFor(type)),

  clear: (): void => [...pools.keys()].forEach(drop),
};

/** Frees what lies in a pool. Not at once: whoever has given it back may still be at work in it. */
function drop(name: string): void {
  const dropped = pools.get(name) ?? [];
  pools.delete(name);
  clock.after(0, () => {
    for (const object of dropped) object.destroy?.();
  });
}

/** An object of that class, from its pool or made with the arguments. */
function pop<Type, Arguments extends unknown[]>(type: new (...args: Arguments) => Type, ...args: Arguments): Type;
// biome-ignore lint/suspicious/noExplicitAny: the caller knows what the name stands for
function pop<Type = any>(name: string, ...args: unknown[]): Type;
function pop(type: AnyClass | string, ...args: unknown[]): unknown {
  const name = nameFor(type);
  const old = pools.get(name)?.pop();
  if (old) {
    resting.delete(old);
    return old;
  }
  const known = classNamed(name) as (new (...args: unknown[]) => Pooled) | undefined;
  if (!known) throw new Error(`There is no class "${name}"`);
  const fresh = new known(...args);
  fresh.ObjectPoolKey = name;
  return fresh;
}
