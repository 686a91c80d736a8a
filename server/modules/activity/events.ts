import type { Reward } from '#framework/net/Messages.ts';
import type { EventBody } from '#modules/activity/activity/messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { type DeedName, Deeds } from '../../core/Deeds.ts';
import { type Chance, chanceFrom, drawDrop } from '../../core/drops.ts';
import type { GameModule, RequestName } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { type Claims, postUnclaimed, unclaimed } from '../mail/unclaimed.ts';
import { surroundings } from '../world/surroundings.ts';

/** How long an event runs, how long it then stays for those who have something to claim, and how long it is away before it
 *  comes back, all in seconds. */
export interface Times {
  readonly runs: number;
  readonly stays: number;
  readonly away: number;
}

/** What makes a module of the server an event. */
interface EventRules extends Partial<Times> {
  /** `ActivityIds` */
  readonly id: number;
  readonly isPermanent?: true;
  /** It tells of itself for so many seconds before it comes back. */
  readonly announced?: number;
  /**
   * The requests that claim its rewards, with all that can be asked for. They are answered when it is over, too, and what is
   * unclaimed when it leaves comes by letter.
   */
  readonly claims?: (lord: Lord) => Claims;
  /** The same for rewards that are gone at midnight. */
  readonly dailyClaims?: (lord: Lord) => Claims;
  /** What can also be claimed when it is over, but is lost when it leaves. */
  readonly lastClaims?: (lord: Lord) => Claims;
  /** Other requests that it also answers when it is over, and before it starts. */
  readonly whenOver?: readonly RequestName[];
  readonly whenAnnounced?: readonly RequestName[];
  /** The part of its body that stays the same while it runs: prices, rewards, goals. */
  readonly conf?: (lord: Lord) => object;
  /** The part that may change: each change is pushed by itself. It is asked for at every request, so it only reads. */
  readonly live?: (lord: Lord) => object;
  /** The drop that it adds to stages, rebels and quest chests. */
  readonly finds?: number;
  /** It has just ended: ranks are settled, letters sent. */
  readonly ended?: (lord: Lord) => void;
  /** Everything in it has been taken: he finds it no more when he comes, though it runs. */
  readonly isFinished?: (lord: Lord) => boolean;
  /** Whether he still finds it when it is over: for its ranking, say. Without this he does so if he can claim something. */
  readonly remains?: (lord: Lord) => boolean;
}

export interface EventModule<State> extends GameModule<State> {
  readonly event: EventRules;
}
// biome-ignore lint/suspicious/noExplicitAny: events with states of every kind lie in one list
export type AnyEvent = EventModule<any>;

/** How it stands with one event of a lord. */
interface Run {
  phase: 'announced' | 'running' | 'over' | 'away';
  times: Times;
  start: number;
  /** When the phase ends, in seconds. */
  until: number;
  /** What he had done before it started, and when it ended. */
  readonly before: Deeds;
  atEnd?: Deeds;
  /** The live part of its body as he was told it last, as text. */
  told: string;
  /** What it has brought him since then. */
  gained: Reward[];
  readonly luck: Chance;
  /** He has found it when he first came. */
  readonly isFirst: boolean;
}

const day = 86_400;
/** The end of permanent events, unless they are given times. */
const never = 10 ** 10;
const usual: Times = { runs: 7 * day, stays: day, away: 7 * day };
/** A phase that ends sooner ends in the very second, others with the next request or minute. */
const soon = 3600;

const events = new Map<number, AnyEvent>();

/**
 * Makes an event:
 *
 *     export const loginAct: EventModule<{ taken: number[] }> = eventModule({
 *       event: {
 *         id: ActivityIds.LOGIN_ACT,
 *         live: (lord) => ({ t: lord.of(loginAct).taken }),
 *       },
 *       state: () => ({ taken: [] }),
 *       requests: {
 *         LOGIN_ACT_TAKE_REQ(lord, { day }) {
 *           if (lord.of(loginAct).taken.includes(day)) refuse(Reason.alreadyClaimed);
 *           lord.of(loginAct).taken.push(day);
 *           return answer(lord, loginAct, { ob: lord.open(drop) });
 *         },
 *       },
 *     });
 *
 * Its requests are refused while it does not run, and its state is new at each start and reset.
 */
export function eventModule<State = undefined>(module: EventModule<State>): EventModule<State> {
  const { id, whenOver = [], whenAnnounced = [] } = module.event;
  const requests = Object.entries(module.requests ?? {}).map(([name, handle]) => {
    const guarded = (lord: Lord, body: never) => {
      const { phase } = runOf(lord, id);
      const isIn = (requests: readonly RequestName[]) => requests.includes(name as RequestName);
      if (phase === 'away' || (phase === 'announced' && !isIn(whenAnnounced))) refuse(Reason.notOpen);
      if (phase === 'over' && !isIn(whenOver) && !(name in claimsOf(lord, module.event))) refuse(Reason.tooLate);
      return (handle as (lord: Lord, body: never) => unknown)(lord, body);
    };
    return [name, guarded];
  });
  const event: EventModule<State> = { ...module, requests: Object.fromEntries(requests) };
  events.set(id, event);
  return event;
}

/** What comes by letter when it leaves. */
const lettersOf = (lord: Lord, { claims, dailyClaims }: EventRules): Claims => ({
  ...claims?.(lord),
  ...dailyClaims?.(lord),
});
const claimsOf = (lord: Lord, event: EventRules): Claims => ({
  ...lettersOf(lord, event),
  ...event.lastClaims?.(lord),
});

/** Whether he can still claim something, now or before it leaves. It is tried, and then undone. */
function canClaim(lord: Lord, module: AnyEvent): boolean {
  const { event } = module;
  const claims = claimsOf(lord, event);
  if (Object.keys(claims).length === 0) return false;
  const run = runOf(lord, event.id);
  const { told } = run;
  const state = lord.of(module);
  return [lord.now, run.until].some((moment) => {
    const before = structuredClone(state);
    let things: Reward[] = [];
    lord.asOf(moment, () => {
      things = unclaimed(lord, claims);
    });
    Object.assign(state, before);
    run.told = told;
    return things.length > 0;
  });
}

/** The body of a reply: what has changed in the event, and what else there is to tell. */
export function answer<Body extends object>(lord: Lord, { event }: AnyEvent, more: Body): Body {
  return { ...news(lord, event), ...more };
}

/**
 * What a payment brings in an event. It does not come with the payment but with the event's next news, as `ob`:
 *
 *     bought(lord, { pid }) {
 *       if (Number(pid) !== product) return [];
 *       lord.of(pack).isBought = true;
 *       return gainWithNews(lord, pack, rewards);
 *     }
 */
export function gainWithNews(lord: Lord, { event }: AnyEvent, things: Parameters<Lord['gain']>[0]): Reward[] {
  runOf(lord, event.id).gained.push(...lord.gain(things));
  return [];
}

/** Tells of an event what `live` can't: times run by themselves, and would be news at every request. */
export const announce = (lord: Lord, { event }: AnyEvent, body: object): void =>
  lord.push('ACTIVITY_REFRESH_PUSH', { id: event.id, ...body });

/** How often the lord has done something since the event started, and until it ended. */
export function doneSince(lord: Lord, { event }: AnyEvent, goal: DeedName, about = 0): number {
  const { before, atEnd = lord.deeds } = runOf(lord, event.id);
  return atEnd.count(goal, about) - before.count(goal, about);
}

/** When the event started and ends, in seconds. */
export function spanOf(lord: Lord, { event }: AnyEvent): { readonly start: number; readonly end: number } {
  const { start, until, phase, times } = runOf(lord, event.id);
  if (phase === 'announced') return { start: until, end: until + times.runs };
  const since = { running: 0, over: times.stays, away: times.stays + times.away }[phase];
  return { start, end: until - since };
}

/** Whether the lord has found this run of it when he first came. */
export const isFirstRun = (lord: Lord, { event }: AnyEvent): boolean => runOf(lord, event.id).isFirst;

/** What he has in a run that he finds when he first comes: who comes back to his city has something to claim and to play. */
export const headStart = (lord: Lord, event: AnyEvent, mid: number, rich: number, poor = 0): number =>
  isFirstRun(lord, event) ? { mid, rich, poor, new: 0 }[lord.situation] : 0;

/** An event that ended while the lord was away no longer runs, even before `passTime` has ended it for him. */
export function isRunning(lord: Lord, { event }: AnyEvent): boolean {
  const { phase, until } = runOf(lord, event.id);
  return phase === 'running' && until > lord.now;
}

/** What the events that run add to a stage, a troop of rebels or a quest chest. */
export const findsOf = (lord: Lord): Amount[] =>
  [...events.values()].flatMap((module) => {
    const { finds, id } = module.event;
    return finds && isRunning(lord, module) ? drawDrop(lord.tables, finds, runOf(lord, id).luck) : [];
  });

const rowOf = (lord: Lord, event: EventRules) =>
  lord.tables.rows('activity_base').find(({ id }) => Number(id) === event.id);

/** The numbers with which a running event changes other modules, such as "0.5;2"; none while it does not run. */
export function effectsOf(lord: Lord, module: AnyEvent): number[] {
  const row = rowOf(lord, module.event);
  return row?.otherparam && isRunning(lord, module) ? String(row.otherparam).split(';').map(Number) : [];
}

/** Tells now what has changed in an event, and not only with the lord's next request. */
export function tellNews(lord: Lord, { event }: AnyEvent): void {
  const changed = news(lord, event);
  if (Object.keys(changed).length > 0) lord.push('ACTIVITY_REFRESH_PUSH', { id: event.id, ...changed });
}

// ---- bodies ----

/** What has changed since the lord was told last. */
function news(lord: Lord, event: EventRules): object {
  const run = runOf(lord, event.id);
  // Before it starts there is nothing to tell of the lord.
  const live = (run.phase !== 'announced' && event.live?.(lord)) || {};
  const text = JSON.stringify(live);
  // All events are asked at each request, and hardly one has news.
  if (text === run.told && run.gained.length === 0) return {};
  const told = JSON.parse(run.told);
  const changed = Object.entries(live).filter(([key, value]) => JSON.stringify(value) !== JSON.stringify(told[key]));
  run.told = text;
  const ob = run.gained.splice(0);
  return { ...Object.fromEntries(changed), ...(ob.length > 0 && { ob }) };
}

function bodyOf(lord: Lord, event: EventRules): EventBody {
  const run = runOf(lord, event.id);
  const { start, end } = spanOf(lord, { event });
  const { phase, times } = run;
  run.told = '{}';
  return {
    id: event.id,
    ty: end < never ? 1 : 3,
    st: start * 1000,
    et: end * 1000,
    rt: (end + times.stays) * 1000,
    rs: Math.max(0, (phase === 'announced' ? start : end) - lord.now),
    parVer: 1,
    actState: { announced: 3, running: 1, over: 2, away: 2 }[phase],
    ...event.conf?.(lord),
    ...news(lord, event),
  };
}

// ---- phases ----

function newRun(lord: Lord, { id, isPermanent, ...rules }: EventRules, given?: Partial<Times>): Run {
  const times = { ...usual, ...rules, ...given };
  const run: Run = {
    phase: 'running',
    times,
    start: lord.now,
    until: isPermanent && !given ? never : lord.now + times.runs,
    before: new Deeds(lord.deeds),
    told: '{}',
    gained: [],
    luck: chanceFrom(id),
    isFirst: !lord.of(activity).has(id),
  };
  lord.of(activity).set(id, run);
  return run;
}

const runOf = (lord: Lord, id: number): Run => {
  const { event } = events.get(id) ?? refuse(Reason.unknown);
  return lord.of(activity).get(id) ?? newRun(lord, event);
};

type Phase = Run['phase'];

/** Whether he finds the event when he comes. Who sees it end keeps its page until it leaves. */
function isListed(lord: Lord, module: AnyEvent): boolean {
  const { id, isPermanent, isFinished, remains } = module.event;
  const { phase } = runOf(lord, id);
  if (phase === 'running' && isFinished?.(lord)) return false;
  return phase === 'over' ? !!isPermanent || (remains?.(lord) ?? canClaim(lord, module)) : phase !== 'away';
}

/** What happens to a lord when a phase begins. */
const begins: Readonly<Record<Phase, (lord: Lord, module: AnyEvent, times?: Partial<Times>) => void>> = {
  announced(lord, module, times) {
    endForOthers(lord, module);
    const run = newRun(lord, module.event, times);
    Object.assign(run, { phase: 'announced', until: lord.now + (module.event.announced ?? day) });
    lord.renew(module);
  },

  running(lord, module, times) {
    endForOthers(lord, module);
    newRun(lord, module.event, times);
    lord.renew(module);
  },

  over(lord, { event }) {
    const run = runOf(lord, event.id);
    Object.assign(run, { phase: 'over', until: lord.now + run.times.stays, atEnd: new Deeds(lord.deeds) });
    event.ended?.(lord);
  },

  away(lord, { event }) {
    const run = runOf(lord, event.id);
    postUnclaimed(lord, { ty: MailSenderType.ACTIVITY, tid: event.id }, lettersOf(lord, event));
    Object.assign(run, { phase: 'away', until: lord.now + run.times.away });
  },
};

/** Before what a lord has done in it is forgotten, those who are away have their places in the ranking that has ended. */
function endForOthers({ realm, now }: Lord, module: AnyEvent): void {
  for (const other of realm.lords.values()) {
    const run = other.of(activity).get(module.event.id);
    if (other.send || run?.phase !== 'running' || run.until > now) continue;
    surroundings.settle?.(other);
    other.asOf(run.until, () => begins.over(other, module));
  }
}

/** Tells the client which phase has begun. */
function tell(lord: Lord, { event }: AnyEvent): void {
  const { phase } = runOf(lord, event.id);
  if (phase === 'away') lord.push('ACTIVITY_REMOVE_PUSH', { id: event.id });
  else lord.push(phase === 'over' ? 'ACTIVITY_END_PUSH' : 'ACTIVITY_START_PUSH', bodyOf(lord, event));
  planNext(lord, event.id);
}

const begin =
  (phase: Phase) =>
  (lord: Lord, id: number, times?: Partial<Times>): void => {
    const module = events.get(id) ?? refuse(Reason.unknown);
    begins[phase](lord, module, times);
    tell(lord, module);
  };

/** Lets a phase of an event begin now, and tells the client. */
export const phases = {
  announce: begin('announced'),
  start: begin('running'),
  end: begin('over'),
  remove: begin('away'),

  /** It goes on, but all that he has done and taken in it is forgotten. */
  reset(lord: Lord, id: number): void {
    const module = events.get(id) ?? refuse(Reason.unknown);
    const { until, times } = runOf(lord, id);
    newRun(lord, module.event, times).until = until;
    lord.renew(module);
    lord.push('ACTIVITY_RESET_PUSH', { list: [bodyOf(lord, module.event)] });
  },
} as const;

const next = { announced: 'running', running: 'over', over: 'away', away: 'running' } as const;

/** Each phase begins when it was due, also while the lord was away. */
function passTime(lord: Lord): void {
  for (const module of events.values()) {
    const { event } = module;
    let hasChanged = false;
    for (;;) {
      const run = runOf(lord, event.id);
      if (run.phase === 'away') skipMissed(lord, run, event);
      if (run.until > lord.now) break;
      const comes = run.phase === 'away' && event.announced ? 'announced' : next[run.phase];
      lord.asOf(run.until, () => begins[comes](lord, module, run.times));
      hasChanged = true;
    }
    if (hasChanged) tell(lord, module);
  }
}

/** An event that has come and left again while he was away brings him nothing. */
function skipMissed(lord: Lord, run: Run, { announced = 0 }: EventRules): void {
  const { runs, stays, away } = run.times;
  const round = announced + runs + stays + away;
  const missed = round * Math.max(0, Math.floor((lord.now - run.until + away) / round));
  run.start += missed;
  run.until += missed;
}

function planNext(lord: Lord, id: number): void {
  const { until } = runOf(lord, id);
  if (until - lord.now < soon) lord.at(until * 1000, () => passTime(lord));
}

/** The list of events. It stands behind all of them in `modules.ts`, so that they are up to date when it tells of them. */
export const activity: GameModule<Map<number, Run>> = {
  state: () => new Map(),

  requests: {
    ACTIVITY_LOADOPERATE_REQ(lord) {
      const present = [...events.values()].filter((module) => isListed(lord, module));
      for (const { event } of present) planNext(lord, event.id);
      return { list: present.map(({ event }) => bodyOf(lord, event)) };
    },
  },

  dayEnds(lord) {
    for (const { event } of events.values()) {
      if (!event.dailyClaims) continue;
      const run = runOf(lord, event.id);
      const { told } = run;
      postUnclaimed(lord, String(rowOf(lord, event)?.name), event.dailyClaims(lord));
      // The claims' replies go nowhere: what they would have told is still news.
      run.told = told;
    }
  },

  settle(lord) {
    passTime(lord);
    for (const module of events.values()) {
      const { phase, gained } = runOf(lord, module.event.id);
      if (phase !== 'away' && (module.event.live || gained.length > 0)) tellNews(lord, module);
    }
  },
};
