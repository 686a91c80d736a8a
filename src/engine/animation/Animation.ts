import { assign } from '../assign.ts';
import { Group } from '../display/Group.ts';
import type { Part, Size } from '../display/Part.ts';
import { Collage } from './Collage.ts';
import type { Film } from './Film.ts';
import { conceal, Layers } from './Layers.ts';
import { Playhead, type Tell } from './Playhead.ts';
import { setRunning, wake } from './running.ts';

declare module '../display/Part.ts' {
  interface PartEvents {
    /** An animation has passed the moment of that name. */
    label: string;
    /** An animation has ended a round and begins the next one. */
    loop: undefined;
    /** An animation has played as often as it was to. */
    complete: undefined;
  }
}

/**
 * Plays the animations of a film. `x` and `y` are the point round which they are drawn; they take no room. At the end
 * everything stays as it is then. Off the stage only what has an end goes on, so that whoever waits for it is told.
 */
export class Animation extends Group {
  interval = 0;
  advancedTo = 0;
  restsUntil = 0;
  private rate = 1;
  private played: Film | undefined;
  /** The latest play, until it is stopped. */
  private latest = 0;
  private readonly head = new Playhead();
  private readonly layers = new Layers(this.node as Collage, (name) => this.slot(name).node);

  constructor(film?: Film) {
    super(new Collage());
    this.inLayout = false;
    this.film = film;
    this.name = film?.name ?? '';
  }

  /** Without one nothing is shown. */
  get film(): Film | undefined {
    return this.played;
  }
  set film(film: Film | undefined) {
    if (film === this.played) return;
    this.played = film;
    this.stop();
    this.layers.show(undefined);
  }

  get timeScale(): number {
    return this.rate;
  }
  set timeScale(rate: number) {
    if (rate === this.rate) return;
    this.wake();
    this.rate = rate;
  }

  private wake(): void {
    const slept = wake(this);
    if (slept > 0) this.head.step(slept * this.rate, this.tell);
  }

  /** `count`: 0 plays without end, -1 as often as the animation says itself. */
  play(name: string, count = -1): void {
    if (!this.played) return;
    const sequence = this.played.sequence(name);
    const latest = ++this.latest;
    void this.played.arrival?.then(() => latest === this.latest && this.playAgain(name, count));
    wake(this);
    this.head.play(sequence, count);
    this.layers.show(sequence);
    this.draw();
    this.run();
  }

  /** The film has come late. What has ended only shows what it leaves behind, and what is about to end goes on unseen. */
  private playAgain(name: string, count: number): void {
    if (this.playing && !this.head.endless) return;
    const hasEnded = !this.playing;
    this.play(name, count);
    if (hasEnded && !this.head.endless) this.skip();
  }

  private skip(): void {
    this.head.skip();
    this.draw();
    this.run();
  }

  /** Ends it where it is. Nobody is told. */
  stop(): void {
    this.latest++;
    this.head.playing = false;
    this.run();
  }

  /** Shows what an animation leaves behind, such as the fallen. */
  showEnd(name: string): void {
    this.play(name);
    this.skip();
  }

  get playing(): boolean {
    return this.head.playing;
  }

  /** How far the present round is, from 0 to 1. */
  get progress(): number {
    return this.head.progress;
  }

  get paused(): boolean {
    return this.head.paused;
  }
  set paused(paused: boolean) {
    this.wake();
    this.head.paused = paused;
    this.run();
  }

  /** Hangs a part into a slot of the film, its middle on the slot's point. It is freed with the animation. */
  hang(slot: string, part: Part): void {
    assign(part, {
      left: undefined,
      right: undefined,
      top: undefined,
      bottom: undefined,
      centerX: 0,
      centerY: 0,
    });
    this.slot(slot).add(part);
  }

  private slot(name: string): Group {
    const known = this.children.find((child) => child.name === name);
    if (known) return known as Group;
    const slot = this.add(assign(new Group(), { name, inLayout: false, width: 0, height: 0 }));
    conceal(slot.node);
    return slot;
  }

  private run(): void {
    const { playing, paused, endless } = this.head;
    setRunning(this, playing && !paused && (this.onStage || !endless));
  }

  /** Soldiers and flags have a few pictures a second: between two of them nothing is done for them. */
  advance(milliseconds: number): number {
    const { head, layers, rate } = this;
    head.step(milliseconds * rate, this.tell);
    const { playing } = head;
    // The end stays, whether or not anybody sees it come.
    if (!playing || (this.onStage && layers.hasChanged(head.time) && this.isSeen)) this.draw();
    if (!playing) this.run();
    return Math.min(layers.rest(head.time), head.quiet) / rate;
  }

  private readonly tell: Tell = (event, label) => {
    if (event === 'label') this.emit(event, label);
    else this.emit(event);
  };

  private draw(): void {
    this.layers.draw(this.head.time);
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    this.draw();
    this.run();
  }

  override destroy(): void {
    this.film = undefined;
    super.destroy();
  }

  protected override measureContent(): Size {
    return { width: 0, height: 0 };
  }

  /** A touch is meant for it if it hits a picture. */
  override contains(x: number, y: number): boolean {
    return this.layers.hit(x, y);
  }
}
