import { Emitter } from '../Emitter.ts';
import type { Length } from './Part.ts';

/**
 * Where a part wishes to stand: plain values, of which a change asks for the part to be placed anew. They are written out
 * one by one because a screen reads them thousands of times while it opens.
 */
export abstract class Anchored<Events extends object> extends Emitter<Events> {
  private leftWish: Length | undefined;
  private rightWish: Length | undefined;
  private topWish: Length | undefined;
  private bottomWish: Length | undefined;
  private centerXWish: Length | undefined;
  private centerYWish: Length | undefined;
  private minWidthWish: number | undefined;
  private maxWidthWish: number | undefined;
  private minHeightWish: number | undefined;
  private maxHeightWish: number | undefined;
  private inLayoutWish: boolean | undefined;
  private keepsRoomWish: boolean | undefined;

  /** The box no longer fits: it is worked out again when it is next needed. */
  abstract invalidate(): void;

  get left(): Length | undefined {
    return this.leftWish;
  }
  set left(value: Length | undefined) {
    if (this.leftWish === value) return;
    this.leftWish = value;
    this.invalidate();
  }

  get right(): Length | undefined {
    return this.rightWish;
  }
  set right(value: Length | undefined) {
    if (this.rightWish === value) return;
    this.rightWish = value;
    this.invalidate();
  }

  get top(): Length | undefined {
    return this.topWish;
  }
  set top(value: Length | undefined) {
    if (this.topWish === value) return;
    this.topWish = value;
    this.invalidate();
  }

  get bottom(): Length | undefined {
    return this.bottomWish;
  }
  set bottom(value: Length | undefined) {
    if (this.bottomWish === value) return;
    this.bottomWish = value;
    this.invalidate();
  }

  /** Offset of the middle from the parent's middle. */
  get centerX(): Length | undefined {
    return this.centerXWish;
  }
  set centerX(value: Length | undefined) {
    if (this.centerXWish === value) return;
    this.centerXWish = value;
    this.invalidate();
  }

  get centerY(): Length | undefined {
    return this.centerYWish;
  }
  set centerY(value: Length | undefined) {
    if (this.centerYWish === value) return;
    this.centerYWish = value;
    this.invalidate();
  }

  /** Bounds of the size that the layout gives. */
  get minWidth(): number | undefined {
    return this.minWidthWish;
  }
  set minWidth(value: number | undefined) {
    if (this.minWidthWish === value) return;
    this.minWidthWish = value;
    this.invalidate();
  }

  get maxWidth(): number | undefined {
    return this.maxWidthWish;
  }
  set maxWidth(value: number | undefined) {
    if (this.maxWidthWish === value) return;
    this.maxWidthWish = value;
    this.invalidate();
  }

  get minHeight(): number | undefined {
    return this.minHeightWish;
  }
  set minHeight(value: number | undefined) {
    if (this.minHeightWish === value) return;
    this.minHeightWish = value;
    this.invalidate();
  }

  get maxHeight(): number | undefined {
    return this.maxHeightWish;
  }
  set maxHeight(value: number | undefined) {
    if (this.maxHeightWish === value) return;
    this.maxHeightWish = value;
    this.invalidate();
  }

  /** False: the part stays where `x` and `y` say and takes no room, whatever holds it. */
  get inLayout(): boolean {
    return this.inLayoutWish ?? true;
  }
  set inLayout(value: boolean) {
    if (this.inLayoutWish === value) return;
    this.inLayoutWish = value;
    this.invalidate();
  }

  /** A hidden part leaves a row, column or grid, unless this is set. */
  get keepsRoom(): boolean {
    return this.keepsRoomWish ?? false;
  }
  set keepsRoom(value: boolean) {
    if (this.keepsRoomWish === value) return;
    this.keepsRoomWish = value;
    this.invalidate();
  }
}
