import { Log } from './Log.ts';

/**
 * The one source of time. The engine draws a frame each time the browser asks for one; everything that moves hangs on
 * `onFrame`. A test calls `takeOver` once and then moves the time itself with `advance`, so that nothing depends on how
 * fast the machine is.
 */

type FrameListener = (elapsed: number) => void;

interface Alarm {
  due: number;
  readonly every: number | undefined;
  readonly call: () => void;
}

export type Cancel = () => void;

const frameListeners: FrameListener[] = [];

/** Present only while a test moves the time. */
let manual: { now: number; startedAt: number; readonly alarms: Set<Alarm> } | undefined;

/** What the date was when `now` was 0; absent until `setDate` is called. */
let startedAt: number | undefined;
/** The same by the device's clock, as it was then. */
let deviceStartedAt: number | undefined;
const deviceStart = () => Date.now() - performance.now();
/** Milliseconds. A date that differs by less was only that long on its way here. */
const onTheWay = 5000;

/** A date that is being made up for (`asOf`). */
let moment: number | undefined;

let lastFrame = 0;

function guarded(call: () => void): void {
  try {
    call();
  } catch (error) {
    Log.error('A timer failed:', error);
  }
}

function set(wait: number, call: () => void, every?: number, keepsUp = true): Cancel {
  // What was due in a moment that is made up for is late by now.
  const delay = moment === undefined ? wait : wait - (realDate() - moment);
  if (manual) {
    const { alarms } = manual;
    const alarm: Alarm = { due: manual.now + Math.max(delay, 0), every, call };
    alarms.add(alarm);
    return () => alarms.delete(alarm);
  }
  if (every === undefined) {
    const id = setTimeout(() => guarded(call), delay);
    // Browsers have only its number.
    if (!keepsUp && typeof id === 'object') id.unref();
    return () => clearTimeout(id);
  }
  const id = setInterval(() => guarded(call), every);
  return () => clearInterval(id);
}

function realDate(): number {
  if (manual) return manual.startedAt + manual.now;
  return startedAt === undefined ? Date.now() : Math.floor(startedAt + performance.now());
}

export const clock = {
  /** Milliseconds since the client started, with a fraction. */
  now: (): number => (manual ? manual.now : performance.now()),

  /** Milliseconds since 1970: by the device's clock, or since `setDate` by that of the server. */
  date: (): number => moment ?? realDate(),

  /** For the call it is an earlier date: makes up for what was due while the machine slept. */
  asOf(date: number, call: () => void): void {
    const before = moment;
    moment = date;
    try {
      call();
    } finally {
      moment = before;
    }
  },

  /**
   * The server has told the date. From now on it goes by itself: the device's clock may be set while times are counted
   * down.
   */
  setDate(date: number): void {
    const wrong = date - clock.date();
    const change = Math.abs(wrong) > onTheWay ? wrong : 0;
    if (manual) manual.startedAt += change;
    else startedAt = clock.date() + change - performance.now();
    deviceStartedAt = deviceStart();
  },

  /**
   * Milliseconds that the device's clock has gained or lost since `setDate`. Either it was set, or the device has slept and the
   * date lacks that time: only the server knows.
   */
  strayed: (): number => (deviceStartedAt === undefined ? 0 : Math.abs(deviceStart() - deviceStartedAt)),

  /** Calls once after so many milliseconds, also while no frames are drawn. The game's own timers are `TimerManager`'s. */
  after: (delay: number, call: () => void): Cancel => set(delay, call),

  /** The same, but a server that has nothing else to do ends without it. */
  afterIfUp: (delay: number, call: () => void): Cancel => set(delay, call, undefined, false),

  /** Calls again and again, first after one interval. */
  every: (interval: number, call: () => void): Cancel => set(interval, call, interval),

  /** Called before each frame is drawn, in the order of registration, with the milliseconds since the last one. */
  onFrame(listener: FrameListener): Cancel {
    frameListeners.push(listener);
    return () => {
      const at = frameListeners.indexOf(listener);
      if (at >= 0) frameListeners.splice(at, 1);
    };
  },

  /** One frame. Called by the stage's loop, or by `advance`. */
  frame(): void {
    const now = clock.now();
    const elapsed = now - lastFrame;
    lastFrame = now;
    for (const listener of [...frameListeners]) guarded(() => listener(elapsed));
  },

  /**
   * From now on time moves only with `advance`. The returned function gives it back to the machine. By itself it is a Monday at
   * four, also where that is another moment: the game's days and weeks follow the machine's time zone.
   */
  takeOver(date = new Date(2026, 0, 5, 4).getTime()): Cancel {
    const alarms = new Set<Alarm>();
    manual = { now: 0, startedAt: date, alarms };
    lastFrame = 0;
    return () => {
      // Whoever still holds the way to cancel one, such as a sound, would keep the whole client of a test in memory.
      alarms.clear();
      manual = undefined;
      lastFrame = performance.now();
    };
  },

  /** Moves the time, rings what falls due on the way in its order, and ends with one frame. */
  advance(milliseconds: number): void {
    if (!manual) throw new Error('clock.advance needs clock.takeOver first');
    const time = manual;
    const end = time.now + milliseconds;
    for (;;) {
      let next: Alarm | undefined;
      for (const alarm of time.alarms) if (alarm.due <= end && (!next || alarm.due < next.due)) next = alarm;
      if (!next) break;
      time.now = Math.max(time.now, next.due);
      if (next.every === undefined) time.alarms.delete(next);
      else next.due += Math.max(next.every, 1);
      guarded(next.call);
    }
    time.now = end;
    clock.frame();
  },
};
