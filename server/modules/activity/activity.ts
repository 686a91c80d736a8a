import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { claimAll } from '../mail/unclaimed.ts';
import { type AnyEvent, bodyOf, claimsOf, events, isRunning, postClaims, tellNews } from './events.ts';
import { passTime, planNext } from './phases.ts';
import { runOf, runs } from './runs.ts';

/** The list of events. It stands behind all of them in `modules.ts`, so that they are up to date when it tells of them. */
export const activity: GameModule = {
  requests: handlers({
    ACTIVITY_LOADOPERATE_REQ(lord) {
      const present = [...events.values()].filter((module) => isListed(lord, module));
      for (const { event } of present) planNext(lord, event);
      return { list: present.map(({ event }) => bodyOf(lord, event)) };
    },
  }),

  ends: (lord) => [...lord.of(runs).values()].map(({ until }) => until),

  dayEnds(lord) {
    for (const module of events.values()) {
      const { dailyClaims } = module.event;
      if (dailyClaims) postClaims(lord, module, dailyClaims(lord));
    }
  },

  playsToday(lord) {
    for (const module of events.values()) if (isRunning(lord, module)) runOf(lord, module.event).days.add(lord.day);
  },

  settle(lord) {
    passTime(lord);
    for (const module of events.values()) {
      const { phase, gained } = runOf(lord, module.event);
      if (phase !== 'away' && (module.event.live || gained.length > 0)) tellNews(lord, module);
    }
  },
};

/** Whether he finds the event when he comes. Who sees it end keeps its page until it leaves. */
function isListed(lord: Lord, module: AnyEvent): boolean {
  const { isFor, isPermanent, isFinished, remains } = module.event;
  if (isFor?.(lord) === false) return false;
  const { phase } = runOf(lord, module.event);
  if (phase === 'running' && isFinished?.(lord)) return false;
  return phase === 'over' ? !!isPermanent || (remains?.(lord) ?? canClaim(lord, module)) : phase !== 'away';
}

/** Whether he can still claim something, now or before it leaves. It is tried, and then undone. */
export function canClaim(lord: Lord, module: AnyEvent): boolean {
  const { event } = module;
  const claims = claimsOf(lord, event);
  if (Object.keys(claims).length === 0) return false;
  const run = runOf(lord, event);
  const { told } = run;
  const state = lord.of(module);
  return [lord.now, run.until].some((moment) => {
    const before = structuredClone(state);
    let things: Reward[] = [];
    lord.asOf(moment, () => {
      things = claimAll(lord, claims);
    });
    assign(state, before);
    run.told = told;
    return things.length > 0;
  });
}
