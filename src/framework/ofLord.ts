/** Counts the lords who have played on this page. */
let turn = 0;

/** A login of another lord begins: all that is marked with `ofLord` has its first value again. */
export const nextLord = (): void => void turn++;

interface Kept<Value> {
  readonly first: Value;
  turn: number;
}

const anew = <Value>(first: Value): Value =>
  typeof first === 'object' && first !== null ? Reflect.construct(first.constructor, []) : first;

/**
 * Marks what a controller, a proxy or a service keeps of one lord beside the models. Another lord finds its first value, an
 * object made anew by its class; a lost connection leaves it as it is. So an object or a list that is written out has to be
 * empty: what stands in it would be missing for the second lord.
 *
 *     @ofLord accessor copyData: Fall[] = [];
 */
export function ofLord<Owner extends object, Value>({
  get,
  set,
}: ClassAccessorDecoratorTarget<Owner, Value>): ClassAccessorDecoratorResult<Owner, Value> {
  const keptBy = new WeakMap<Owner, Kept<Value>>();
  return {
    init(first) {
      keptBy.set(this, { first, turn });
      return first;
    },
    get() {
      const kept = keptBy.get(this);
      if (kept && kept.turn !== turn) {
        kept.turn = turn;
        set.call(this, anew(kept.first));
      }
      return get.call(this);
    },
    set(value) {
      const kept = keptBy.get(this);
      if (kept) kept.turn = turn;
      set.call(this, value);
    },
  };
}
