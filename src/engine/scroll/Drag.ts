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

const placeOf = ({ stageX, stageY }: TouchEvent): Place => ({ time: clock.now(), x: stageX, y: stageY });

/** Follows the fingers on a scroller. The first that moves on takes the contents along; others that do so only tap nothing. */
export class Drag {
  /** Where each finger came down. */
  private readonly fingers = new Map<number, Place>();
  /** The finger that holds the contents, or was the last to do so. */
  private holder: number | undefined;
  /** Where that was of late. */
  private places: Place[] = [];

  constructor(
    private readonly part: Part,
    private readonly motion: Motion,
  ) {}

  touched(type: TouchType, event: TouchEvent): void {
    if (type === 'touchBegin') this.begin(event);
    else if (!this.fingers.has(event.finger)) return;
    else if (type === 'touchMove') this.move(event);
    else if (type !== 'tap') this.end(event);
  }

  /** The fingers may stay, but mean nothing here any more. */
  forget(): void {
    this.fingers.clear();
  }

  private begin(event: TouchEvent): void {
    if (event.owner) return;
    this.fingers.set(event.finger, placeOf(event));
    // A finger on contents that glide stops them; it does not tap what happens to be there.
    if (this.motion.active && !this.isHeldByOther(event)) this.take(event);
  }

  private isHeldByOther({ finger }: TouchEvent): boolean {
    return this.motion.held && finger !== this.holder;
  }

  private take(event: TouchEvent): void {
    this.holder = event.finger;
    this.places = [placeOf(event)];
    this.motion.hold();
    event.capture(this.part);
  }

  private move(event: TouchEvent): void {
    if (event.owner && event.owner !== this.part) {
      this.fingers.delete(event.finger);
      return;
    }
    const place = placeOf(event);
    if (this.motion.held && event.finger === this.holder) {
      const last = this.places.at(-1) as Place;
      this.places = [...this.places.filter(({ time }) => place.time - time < memory), place];
      this.motion.drag(last.x - place.x, last.y - place.y);
      return;
    }
    const begun = this.fingers.get(event.finger) as Place;
    if (!this.motion.wants(begun.x - place.x, begun.y - place.y)) return;
    if (this.motion.held) event.capture(this.part);
    else this.take(event);
  }

  private end(event: TouchEvent): void {
    // What was pressed here is let go while this very scroll begins.
    if (event.owner === this.part && Number.isNaN(event.stageX)) return;
    this.fingers.delete(event.finger);
    if (!this.motion.held || event.finger !== this.holder) return;
    const now = clock.now();
    const [first, last] = [this.places.find(({ time }) => now - time < memory), this.places.at(-1)];
    const time = first ? now - first.time : 0;
    if (first && last && time > 0) this.motion.release((first.x - last.x) / time, (first.y - last.y) / time);
    else this.motion.release(0, 0);
  }
}
