import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';

/** Seconds from one to the next. */
const pause = 2 * 3600;
/** How many are told of. */
const most = 4;

/**
 * Fights among the best lords, which everybody can watch: a new one every two hours, the newest first. They are fought only
 * when a lord asks for them. `fightAt` tells of one that took place in a second.
 */
export function topFights<Report>(fightAt: (lord: Lord, second: number) => Report): (lord: Lord) => Report[] {
  const known = once((_lord: Lord) => ({ turn: 0, reports: [] as Report[] }));
  return (lord) => {
    const state = known(lord);
    const now = Math.floor(lord.now / pause);
    for (let turn = Math.max(state.turn, now - most) + 1; turn <= now; turn++)
      state.reports = [fightAt(lord, turn * pause), ...state.reports].slice(0, most);
    state.turn = now;
    return state.reports;
  };
}
