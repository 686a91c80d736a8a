import type { Lord } from '../../core/Lord.ts';
import type { League } from './League.ts';
import { checkMember } from './membership.ts';

/** State that all members share: `const stockOf = perLeague((league) => …)`. `stockOf(lord)` refuses who is none. */
export function perLeague<State>(make: (league: League, lord: Lord) => State): (lord: Lord) => State {
  const states = new WeakMap<League, State>();
  return (lord) => {
    const { league } = checkMember(lord);
    const state = states.get(league) ?? make(league, lord);
    states.set(league, state);
    return state;
  };
}
