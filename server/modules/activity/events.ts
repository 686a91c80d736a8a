import { ActState } from '#framework/ids/ActState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { type EventBody, Letters } from '#modules/activity/activity/messages.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import type { DeedName } from '../../core/Deeds.ts';
import { drawDrop } from '../../core/drops.ts';
import type { GameModule, RequestName } from '../../core/GameModule.ts';
import type { Handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { type Claims, postUnclaimed } from '../mail/unclaimed.ts';
import { concerns, never, runOf, type Times } from './runs.ts';

/** The body that an event names, as `EatChickenBody`: nothing else has an `id`, so that one without a name doesn't compile. */
type OwnBody = Pick<EventBody, 'id'>;

/** What makes a module of the server an event. */
export interface EventRules extends Partial<Times> {
  /** `ActivityIds` */
  readonly id: number;
  readonly isPermanent?: true;
  /** The feature (`SystemId`) for which it has something: it comes once that is open to him. */
  readonly needs?: number;
  /** His level at which it comes, if that is later: no level may bring two signs beside the city. */
  readonly fromLevel?: number;
  /** Seconds for which the event is announced before it comes back. */
  readonly announced?: number;
  /**
   * The requests that claim its rewards, with all that can be asked for. They are answered when it is over, too, and what is
   * unclaimed when it leaves comes by letter.
   */
  readonly claims?: (lord: Lord) => Claims;
  /** The same for rewards that are gone at midnight. */
  readonly dailyClaims?: (lord: Lord) => Claims;
  /** What can also be claimed when it is over, but is lost when it leaves. Beside `claims` its page calls that the chest. */
  readonly lastClaims?: (lord: Lord) => Claims;
  /** What he does for its goals and turns counts until it leaves: its page goes on leading him there. */
  readonly countsOn?: true;
  /** Other requests that it also answers when it is over, and before it starts. */
  readonly whenOver?: readonly RequestName[];
  readonly whenAnnounced?: readonly RequestName[];
  /** The part of its body that stays the same while it runs: prices, rewards, goals. */
  readonly conf?: (lord: Lord) => OwnBody;
  /** The part that may change: each change is pushed by itself. It is asked for at every request: what it tells stays as it is until the lord does something. */
  readonly live?: (lord: Lord) => OwnBody;
  /** Whether it sells that product, and only while it runs. */
  readonly sells?: (lord: Lord, product: RowOf<'recharge_base'>) => boolean;
  /** The drop that it adds to stages, rebels and quest chests. */
  readonly finds?: number;
  /** It has just ended: ranks are settled, letters sent. */
  readonly ended?: (lord: Lord) => void;
  /** Whom it is for, if not for all: others never hear of it. */
  readonly isFor?: (lord: Lord) => boolean;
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

/** All events, by their ids. */
export const events = new Map<number, AnyEvent>();

/**
 * Makes an event:
 *
 *     export const loginAct: EventModule<{ taken: number[] }> = eventModule({
 *       event: {
 *         id: ActivityIds.LOGIN_ACT,
 *         live: (lord): LoginActBody => ({ t: lord.of(loginAct).taken }),
 *       },
 *       state: () => ({ taken: [] }),
 *       requests: handlers({
 *         LOGIN_ACT_TAKE_REQ(lord, { day }) {
 *           if (lord.of(loginAct).taken.includes(day)) refuse(Reason.alreadyClaimed);
 *           lord.of(loginAct).taken.push(day);
 *           return answer(lord, loginAct, { ob: lord.open(drop) });
 *         },
 *       }),
 *     });
 *
 * Its requests are refused while it does not run, and its state is new at each start and reset.
 */
export function eventModule<State = undefined>(module: EventModule<State>): EventModule<State> {
  const { id, whenOver = [], whenAnnounced = [] } = module.event;
  const requests = Object.entries(module.requests ?? {}).map(([name, handle]) => {
    const guarded = (lord: Lord, body: never) => {
      const { phase } = runOf(lord, module.event);
      const isIn = (requests: readonly RequestName[]) => requests.includes(name as RequestName);
      if (phase === 'away' || (phase === 'announced' && !isIn(whenAnnounced))) refuse(Reason.notOpen);
      if (phase === 'over' && !isIn(whenOver) && !(name in claimsOf(lord, module.event))) refuse(Reason.tooLate);
      return (handle as (lord: Lord, body: never) => unknown)(lord, body);
    };
    return [name, guarded];
  });
  const event: EventModule<State> = { ...module, requests: Object.fromEntries(requests) as Handlers };
  events.set(id, event);
  return event;
}

/** What comes by letter when it leaves. */
export const lettersOf = (lord: Lord, { claims, dailyClaims }: EventRules): Claims => ({
  ...claims?.(lord),
  ...dailyClaims?.(lord),
});
const lettersIn = ({ claims, dailyClaims, lastClaims }: EventRules) =>
  claims || dailyClaims ? Letters[lastClaims ? 'allButChest' : 'all'] : Letters.none;
export const claimsOf = (lord: Lord, event: EventRules): Claims => ({
  ...lettersOf(lord, event),
  ...event.lastClaims?.(lord),
});

/** The body of a reply: what has changed in the event, and what else there is to tell. */
export function answer<Body extends object>(lord: Lord, { event }: AnyEvent, more: Body): Body {
  return { ...news(lord, event), ...more };
}

/**
 * What a payment brings in an event. It does not come with the payment but with the event's next news, as `ob`:
 *
 *     bought(lord, { pid }) {
 *       if (pid !== product) return [];
 *       lord.of(pack).isBought = true;
 *       return gainWithNews(lord, pack, rewards);
 *     }
 */
export function gainWithNews(lord: Lord, { event }: AnyEvent, things: Parameters<Lord['gain']>[0]): Reward[] {
  runOf(lord, event).gained.push(...lord.gain(things));
  return [];
}

/**
 * Tells of an event what `live` can't: times run by themselves, and would be news at every request. The caller names the event's
 * body: `announce<ZhangJiaoBody>(lord, zhangJiao, { rid })`.
 */
export const announce = <Body extends EventBody = never>(lord: Lord, { event }: AnyEvent, body: NoInfer<Body>): void =>
  lord.push('ACTIVITY_REFRESH_PUSH', { id: event.id, ...body });

/** How often the lord has done something since the event started, and until it ended, or until it leaves if it `countsOn`. */
export function doneSince(
  lord: Lord,
  { event }: AnyEvent,
  goal: DeedName,
  about = 0,
  isUntilEnd = !event.countsOn,
): number {
  const { phase, before, atEnd } = runOf(lord, event);
  if (phase === 'announced') return 0;
  const done = (isUntilEnd && atEnd) || lord.deeds;
  // Orders that come back may have been spent before.
  return Math.max(0, done.count(goal, about) - before.count(goal, about));
}

/** When the event started and ends, in seconds. */
export function spanOf(lord: Lord, { event }: AnyEvent): { readonly start: number; readonly end: number } {
  const { start, until, phase, times } = runOf(lord, event);
  if (phase === 'announced') return { start: until, end: until + times.runs };
  const since = { running: 0, over: times.stays, away: times.stays + times.away }[phase];
  return { start, end: until - since };
}

export const nthRun = (lord: Lord, { event }: AnyEvent): number => runOf(lord, event).nth;
/** Whether this is the first run of it that the lord finds. */
export const isFirstRun = (lord: Lord, event: AnyEvent): boolean => nthRun(lord, event) === 1;

/** What he has in a run that he finds when he first comes: who comes back to his city has something to claim and to play. */
export const headStart = (lord: Lord, event: AnyEvent, mid: number, rich: number, poor = 0): number =>
  isFirstRun(lord, event) ? { mid, rich, poor, new: 0 }[lord.situation] : 0;

/** On how many days he has come while it ran. */
export const daysIn = (lord: Lord, { event }: AnyEvent): number => runOf(lord, event).days.size;
/** The same for a gift each day: who has ruled for longer finds those of some days waiting. */
export const giftDaysIn = (lord: Lord, event: AnyEvent): number =>
  daysIn(lord, event) + headStart(lord, event, 2, 6, 1);

/** An event that ended while the lord was away no longer runs, even before `passTime` has ended it for him. */
export function isRunning(lord: Lord, { event }: AnyEvent): boolean {
  const { phase, until } = runOf(lord, event);
  return phase === 'running' && until > lord.now;
}

/** No purchase of it begins any more: the event that sells it is over. */
export const isNoLongerSold = (lord: Lord, product: RowOf<'recharge_base'>): boolean =>
  [...events.values()].some((module) => module.event.sells?.(lord, product) && !isRunning(lord, module));

/** Nothing can be claimed in it any more. */
export const hasLeft = (lord: Lord, { event }: AnyEvent): boolean => runOf(lord, event).phase === 'away';

/** Whether it is between two runs, or not open to him yet. One that was due while the lord was away only waits for him to come. */
export function isClosedTo(lord: Lord, { event }: AnyEvent): boolean {
  const { phase, until } = runOf(lord, event);
  return phase === 'away' && (until > lord.now || !concerns(lord, event));
}

/** What the events that run add to a stage, a troop of rebels or a quest chest. */
export const findsOf = (lord: Lord): Amount[] =>
  [...events.values()].flatMap((module) => {
    const { finds } = module.event;
    return finds && isRunning(lord, module) ? drawDrop(lord.tables, finds, runOf(lord, module.event).luck) : [];
  });

export const rowOf = (lord: Lord, event: EventRules) =>
  lord.tables.rows('activity_base').find(({ id }) => id === event.id);

export const nameOf = (lord: Lord, event: EventRules): string => String(rowOf(lord, event)?.name);

/** The numbers with which a running event changes other modules, such as "0.5;2"; none while it does not run. */
export function effectsOf(lord: Lord, module: AnyEvent): number[] {
  const row = rowOf(lord, module.event);
  return row?.otherparam && isRunning(lord, module) ? row.otherparam.split(';').map(Number) : [];
}

/** Tells now what has changed in an event, and not only with the lord's next request. */
export function tellNews(lord: Lord, { event }: AnyEvent): void {
  const changed = news(lord, event);
  if (Object.keys(changed).length > 0) lord.push('ACTIVITY_REFRESH_PUSH', { id: event.id, ...changed });
}

/**
 * Sends by letter what is about to go in an event that stays. The claims' replies go nowhere: what they would have told is still
 * news.
 */
export function postClaims(lord: Lord, { event }: AnyEvent, claims: Claims): void {
  const run = runOf(lord, event);
  const { told } = run;
  postUnclaimed(lord, nameOf(lord, event), claims);
  run.told = told;
}

// ---- bodies ----

/** What has changed since the lord was told last. */
function news(lord: Lord, event: EventRules): object {
  const run = runOf(lord, event);
  // Before it starts there is nothing to tell of the lord.
  const live = (run.phase !== 'announced' && event.live?.(lord)) || {};
  const text = JSON.stringify(live);
  // All events are asked at each request, and hardly one has news.
  if (text === run.told && run.gained.length === 0) return {};
  const told: Record<string, unknown> = JSON.parse(run.told);
  const changed = Object.entries(live).filter(([key, value]) => JSON.stringify(value) !== JSON.stringify(told[key]));
  run.told = text;
  const ob = run.gained.splice(0);
  return { ...Object.fromEntries(changed), ...(ob.length > 0 && { ob }) };
}

export function bodyOf(lord: Lord, event: EventRules): EventBody {
  const run = runOf(lord, event);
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
    actState: ActState[phase === 'away' ? 'over' : phase],
    letters: lettersIn(event),
    ...event.conf?.(lord),
    ...news(lord, event),
  };
}
