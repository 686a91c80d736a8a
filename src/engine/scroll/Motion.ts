import { type Cancel, clock } from '../clock.ts';
import { Axis } from './Axis.ts';

/** How far a finger goes before it means a scroll. */
const threshold = 8;

/** Moves the contents of a scroller: with a finger, by a throw, or to a wished place. */
export class Motion {
  readonly across = new Axis();
  readonly down = new Axis();
  /** The directions in which it may move at all. */
  ways = { across: false, down: true };
  /** False: what is let go stays where it is. */
  throws = true;
  /** Contents that fit into the view can be pulled as well. */
  pullsAlways = false;
  /** True while a finger holds the contents. */
  held = false;
  private stopFrames: Cancel | undefined;

  constructor(
    private readonly moved: () => void,
    private readonly rested: () => void,
  ) {}

  /** True from the first movement until all is at rest again. */
  get active(): boolean {
    return this.held || this.stopFrames !== undefined;
  }

  private isFree(axis: Axis): boolean {
    return (axis === this.across ? this.ways.across : this.ways.down) && (axis.most > 0 || this.pullsAlways);
  }

  /** Whether a finger that went so far means a scroll of these contents. */
  wants(across: number, down: number): boolean {
    const [a, d] = [Math.abs(across), Math.abs(down)];
    return Math.max(a, d) > threshold && this.isFree(a > d ? this.across : this.down);
  }

  hold(): void {
    this.held = true;
    this.across.hold();
    this.down.hold();
    this.endFrames();
  }

  drag(across: number, down: number): void {
    if (this.isFree(this.across)) this.across.drag(across);
    if (this.isFree(this.down)) this.down.drag(down);
    this.moved();
  }

  /** The finger let go, at so many units a millisecond. */
  release(across: number, down: number): void {
    this.held = false;
    if (this.isFree(this.across)) this.across.throw(this.throws ? across : 0);
    if (this.isFree(this.down)) this.down.throw(this.throws ? down : 0);
    this.run();
  }

  glideTo(across: number | undefined, down: number | undefined): void {
    if (across !== undefined) this.across.glideTo(across);
    if (down !== undefined) this.down.glideTo(down);
    this.run();
  }

  /** A wheel turned by so many units. False: nothing here can move that way. */
  turn(across: number, down: number): boolean {
    const { ways } = this;
    const x = this.across.inside(this.across.aim + (ways.across ? across : 0));
    const y = this.down.inside(this.down.aim + (ways.down ? down : 0));
    if (this.held || (x === this.across.aim && y === this.down.aim)) return false;
    this.glideTo(x, y);
    return true;
  }

  /** Ends any movement where it is. False: there was none. */
  stop(): boolean {
    if (!this.active) return false;
    this.held = false;
    this.endFrames();
    this.across.stop();
    this.down.stop();
    return true;
  }

  private run(): void {
    this.stopFrames ??= clock.onFrame((elapsed) => this.frame(elapsed));
    this.frame(0);
  }

  private frame(elapsed: number): void {
    if (this.held) return;
    const [across, down] = [this.across.step(elapsed), this.down.step(elapsed)];
    if (!across && !down) this.endFrames();
    this.moved();
    if (!across && !down) this.rested();
  }

  private endFrames(): void {
    this.stopFrames?.();
    this.stopFrames = undefined;
  }
}
