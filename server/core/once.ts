/** What an object leads to, worked out when it is first asked for: `const rulesOf = once((tables: Tables) => new HeroRules(…))`. */
export function once<Key extends object, State>(make: (key: Key) => State): (key: Key) => State {
  const states = new WeakMap<Key, State>();
  return (key) => {
    if (!states.has(key)) states.set(key, make(key));
    return states.get(key) as State;
  };
}
