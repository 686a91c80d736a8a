export type TimerFunction = (elapsed: number) => unknown;

/** One timer; what `doTimer` and `doFrame` return. */
export interface TimerHandler {
  /** The delay counts frames, not milliseconds. */
  readonly userFrame: boolean;
  readonly delay: number;
  /** Calls still due; 0 means without end. */
  repeatCount: number;
  /** When the next call is due: a frame's number, or a time. */
  exeTime: number;
  /** Time of the previous call. */
  dealTime: number;
  readonly method: TimerFunction;
  readonly methodObj: unknown;
  readonly complateMethod: (() => unknown) | undefined;
  readonly complateMethodObj: unknown;
  /** Removed, replaced or at its end. Never unset, so an old handle reaches no other timer. */
  $isDel: boolean;
}

export type TimerArguments = [
  delay: number,
  /** 0: without end. */
  count: number,
  method: TimerFunction | undefined,
  owner: unknown,
  /** Called once after the last call. */
  complete?: () => unknown,
  completeOwner?: unknown,
];
