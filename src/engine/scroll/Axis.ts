/** Milliseconds in which a throw loses two thirds of its speed. */
const slide = 325;
/** How firmly contents are drawn to where they belong, per millisecond. */
const pull = 0.012;

/** How far contents are shown beyond their end when they are pulled so far: ever less, and never a whole view. */
const stretched = (over: number, view: number) => view - view / ((over * 0.55) / view + 1);
const unstretched = (shown: number, view: number) => ((view / Math.max(view - shown, 1) - 1) * view) / 0.55;

/**
 * One direction of a scroll: how far the contents have moved past the near edge of the view. All curves are solved, not
 * stepped, so a throw ends at the same place whatever the frame rate.
 */
export class Axis {
  position = 0;
  view = 0;
  content = 0;
  /** Contents can be pulled beyond their ends, and come back. */
  bounces = true;
  private speed = 0;
  private goal: number | undefined;

  /** The farthest position. */
  get most(): number {
    return Math.max(0, this.content - this.view);
  }

  inside(position: number): number {
    return Math.min(Math.max(position, 0), this.most);
  }

  /** A finger moved the contents by `distance`. */
  drag(distance: number): void {
    const { view } = this;
    const border = this.inside(this.position);
    const over = this.position - border;
    const pulled = border + Math.sign(over) * unstretched(Math.abs(over), view) + distance;
    const end = this.inside(pulled);
    const beyond = pulled - end;
    this.position =
      beyond === 0 || !this.bounces || view === 0 ? end : end + Math.sign(beyond) * stretched(Math.abs(beyond), view);
  }

  /** The finger let go at that speed, in units a millisecond. */
  throw(speed: number): void {
    const border = this.inside(this.position);
    this.speed = speed;
    this.goal = border === this.position ? undefined : border;
  }

  /** A finger caught it, or holds it. */
  hold(): void {
    this.speed = 0;
    this.goal = undefined;
  }

  /**
   * Moves the contents to another place at once. A throw goes on from there; where it was bound for no longer counts.
   */
  jumpTo(position: number): void {
    if (this.goal !== undefined) this.hold();
    this.position = position;
  }

  /** Moves all places by `distance`, also the one for which the contents are bound. */
  shift(distance: number): void {
    this.position += distance;
    if (this.goal !== undefined) this.goal += distance;
  }

  glideTo(goal: number): void {
    this.goal = this.inside(goal);
  }

  /** Where the contents are bound for. */
  get aim(): number {
    return this.goal ?? this.position;
  }

  /** Ends any movement; what was pulled beyond an end is back at once. */
  stop(): void {
    this.hold();
    this.position = this.inside(Math.round(this.position));
  }

  /** Moves on. False: it has come to rest. */
  step(elapsed: number): boolean {
    if (this.goal === undefined) this.slideOn(elapsed);
    else this.drawTo(this.inside(this.goal), elapsed);
    if (Math.abs(this.speed) > 0.01 || Math.abs(this.aim - this.position) > 0.5) return true;
    this.position = this.aim;
    this.stop();
    return false;
  }

  private slideOn(elapsed: number): void {
    const rest = Math.exp(-elapsed / slide);
    const next = this.position + this.speed * slide * (1 - rest);
    const end = this.inside(next);
    if (next === end) {
      this.position = next;
      this.speed *= rest;
      return;
    }
    // A throw hits the end with what is left of its speed, and from there it is drawn back.
    this.speed = this.bounces ? this.speed - (end - this.position) / slide : 0;
    this.position = end;
    this.goal = end;
  }

  private drawTo(goal: number, elapsed: number): void {
    const away = this.position - goal;
    const push = this.speed + pull * away;
    const rest = Math.exp(-pull * elapsed);
    this.goal = goal;
    this.position = goal + (away + push * elapsed) * rest;
    this.speed = (this.speed - pull * push * elapsed) * rest;
  }
}
