import { assign } from '../assign.ts';
import { Part } from '../display/Part.ts';
import { Log } from '../Log.ts';
import { Ease, type Easing } from './Ease.ts';

interface Step {
  readonly duration: number;
  /** The step's turn has come. Gives back what sets the target for a share of the step's time. */
  readonly begin: () => ((share: number) => void) | undefined;
}

interface Freeable {
  readonly destroyed?: boolean;
}

type Target = Record<string, unknown> & Freeable & { readonly node?: Freeable };

/** A part of the display is freed with its node. */
const isFreed = ({ destroyed, node }: Target): boolean => destroyed ?? node?.destroyed ?? false;

/** Steps that follow one another, moved on by whoever holds them. */
export class Timeline {
  /** False once it has ended or was taken away. */
  running = true;
  paused = false;
  readonly target: Target;
  protected readonly loop: boolean;
  /** The timeline only moves its target, and calls nobody. */
  protected isSilent = true;
  private readonly steps: Step[] = [];
  /** What the target had before; a loop returns to it. */
  private readonly before: Record<string, unknown> = {};
  private at = 0;
  private begun = false;
  private move: ((share: number) => void) | undefined;
  /** Milliseconds of the current step that have passed. */
  private time = 0;

  constructor(target: object, loop: boolean) {
    this.target = target as Target;
    this.loop = loop;
  }

  /** Moves numbers from what they are when the step begins to exactly these. */
  to(values: Readonly<Record<string, number>>, duration = 0, ease: Easing = Ease.linear): this {
    const { target } = this;
    const names = Object.keys(values);
    const unknown = names.filter((name) => !(name in target));
    if (unknown.length > 0) Log.error('A tween moves what its target does not have:', ...unknown);
    return this.add(duration, () => {
      this.remember(names);
      const moves = names.map((name) => {
        const to = values[name] as number;
        const from = Number(target[name]);
        return { name, to, from: Number.isFinite(from) ? from : to };
      });
      const [x, y] = moves;
      // Most of what moves does so over the screen: one call, and no look-up of names, in every frame.
      if (target instanceof Part && moves.length === 2 && x?.name === 'x' && y?.name === 'y')
        return (share) => {
          const way = ease(share);
          target.standAt(
            share === 1 ? x.to : x.from + (x.to - x.from) * way,
            share === 1 ? y.to : y.from + (y.to - y.from) * way,
          );
        };
      return (share) => {
        const way = ease(share);
        for (const { name, from, to } of moves) target[name] = share === 1 ? to : from + (to - from) * way;
      };
    });
  }

  /** Gives the target other values, of any kind. */
  set(values: Readonly<Record<string, unknown>>): this {
    const apply = () => {
      this.remember(Object.keys(values));
      assign(this.target, values);
      return undefined;
    };
    // A change that is the first step also happens at once: the target may be drawn before time moves on.
    if (this.steps.length === 0) apply();
    return this.add(0, apply);
  }

  wait(duration: number): this {
    return this.add(duration, () => undefined);
  }

  call<Values extends unknown[]>(call: (...values: Values) => unknown, owner?: unknown, ...values: Values): this {
    this.isSilent = false;
    return this.add(0, () => {
      try {
        call.apply(owner, values);
      } catch (error) {
        Log.error('A call of a tween failed:', error);
      }
      return undefined;
    });
  }

  private add(duration: number, begin: Step['begin']): this {
    this.steps.push({ duration: Math.max(duration, 0), begin });
    return this;
  }

  private remember(names: readonly string[]): void {
    if (!this.loop) return;
    for (const name of names) if (!(name in this.before)) this.before[name] = this.target[name];
  }

  /**
   * Takes all steps that fall due in this time, in their order. A step may take the timeline away, pause it or free its
   * target. False if nothing may touch the target any more.
   */
  advance(elapsed: number): boolean {
    this.time += elapsed;
    while (this.running && !this.paused) {
      if (isFreed(this.target)) {
        this.running = false;
        return false;
      }
      const step = this.steps[this.at];
      if (!step) {
        if (!this.again()) return true;
      } else if (!this.begun) {
        this.begun = true;
        this.move = step.begin();
      } else if (this.time < step.duration) {
        this.move?.(this.time / step.duration);
        return true;
      } else {
        this.move?.(1);
        this.time -= step.duration;
        this.at++;
        this.begun = false;
      }
    }
    // Paused by one of its own steps: the rest of this frame is not made up for later.
    this.time = 0;
    return this.running;
  }

  /** The end of the last step: back to the first, if there is time left for it. */
  private again(): boolean {
    this.running = this.loop;
    if (!this.loop) return false;
    const round = this.steps.reduce((sum, step) => sum + step.duration, 0);
    assign(this.target, this.before);
    this.at = 0;
    // Rounds that passed while no frame was drawn are left out.
    this.time = round > 0 ? this.time % round : 0;
    return round > 0;
  }
}
