import { clock } from '../clock.ts';
import type { Part } from '../display/Part.ts';
import type { TouchEvent, TouchType } from '../input/touch.ts';
import type { Motion } from './Motion.ts';

interface Place {
  readonly time: number;
  readonly x: number;
  readonly y: number;
}

/** A finger that rested this long before it let go does not throw. */
const memory = 100;

/** Follows the one finger that may become a scroll. */
export class Drag {
  private finger: number | undefined;
  /** Where the finger was of late; before the scroll begins, only where it came down. */
  private places: Place[] = [];

  constructor(
    private readonly part: Part,
    private readonly motion: Motion,
  ) {}

  touched(type: TouchType, event: TouchEvent): void {
    if (type === 'touchBegin') this.begin(event);
    else if (event.finger !== this.finger) return;
    else if (type === 'touchMove') this.move(event);
    else if (type !== 'tap') this.end(event);
  }

  /** The finger may stay, but means nothing here any more. */
  forget(): void {
    this.finger = undefined;
  }

  private begin(event: TouchEvent): void {
    if ((this.motion.held && event.finger !== this.finger) || event.owner) return;
    this.finger = event.finger;
    this.places = [{ time: clock.now(), x: event.stageX, y: event.stageY }];
    // A finger on contents that glide stops them; it does not tap what happens to be there.
    if (this.motion.active) this.take(event);
  }

  private take(event: TouchEvent): void {
    this.motion.hold();
    event.capture(this.part);
  }

  private move(event: TouchEvent): void {
    if (event.owner && event.owner !== this.part) {
      this.forget();
      return;
    }
    const place = { time: clock.now(), x: event.stageX, y: event.stageY };
    const last = this.places.at(-1) as Place;
    const [across, down] = [last.x - place.x, last.y - place.y];
    if (this.motion.held) {
      this.places = [...this.places.filter(({ time }) => place.time - time < memory), place];
      this.motion.drag(across, down);
    } else if (this.motion.wants(across, down)) {
      this.places = [place];
      this.take(event);
    }
  }

  private end(event: TouchEvent): void {
    // What was pressed here is let go while this very scroll begins.
    if (event.owner === this.part && Number.isNaN(event.stageX)) return;
    this.forget();
    if (!this.motion.held) return;
    const now = clock.now();
    const [first, last] = [this.places.find(({ time }) => now - time < memory), this.places.at(-1)];
    const time = first ? now - first.time : 0;
    if (first && last && time > 0) this.motion.release((first.x - last.x) / time, (first.y - last.y) / time);
    else this.motion.release(0, 0);
  }
}
