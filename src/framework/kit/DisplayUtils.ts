/*
 * Takes a display part off its parent; null and undefined are passed over.
 */
import type { Part } from '#engine/display/Part.ts';
import { BaseClass } from './BaseClass.ts';

export class DisplayUtils extends BaseClass {
  removeFromParent(part: Part | null | undefined): void {
    part?.removeFromParent();
  }
}
