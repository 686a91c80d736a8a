import { type Cancel, clock } from '../clock.ts';
import type { Part } from './Part.ts';

/** Frames in which a row of pictures moves on by the length of one: the arrows of a march by a pixel a frame. */
const frames = 23;

/**
 * Rows of pictures that move on along themselves, the next one coming in behind. The graphics card shifts all of them by one
 * number, so that dozens of lines cost the frames nothing.
 */
export interface Row extends Pick<Part, 'isSeen'> {
  /** Moves its pictures itself. Absent where the graphics card does it. */
  carry?: ((share: number) => void) | undefined;
}

const rows = new Set<Row>();
let stopFrames: Cancel | undefined;
let passed = 0;

export const streaming = {
  /** How far all have moved on, as a share of one picture. */
  share: 0,
  /** Whether a streaming strip that is seen has moved since the last frame was drawn. */
  isAhead: false,

  join(row: Row): void {
    rows.add(row);
    stopFrames ??= clock.onFrame(frame);
  },

  leave(row: Row): void {
    rows.delete(row);
    if (rows.size > 0) return;
    stopFrames?.();
    stopFrames = undefined;
  },
};

function frame(): void {
  passed = (passed + 1) % frames;
  streaming.share = passed / frames;
  for (const row of rows) {
    streaming.isAhead ||= row.isSeen;
    if (row.carry) row.carry(streaming.share);
    else if (streaming.isAhead) return;
  }
}
