import { Image } from './Image.ts';

/** Late pictures on the stage that nobody has seen yet. The stage has them look before each frame. */
export const unseen = new Set<LatePicture>();

/**
 * An image that takes its picture only when it is first seen: for large ones that most visits to their screen never show, such as
 * what stands in the place of an empty list.
 */
export class LatePicture extends Image {
  protected override fetch(): void {
    this.show(undefined);
    if (this.onStage) unseen.add(this);
  }

  look(): void {
    if (!this.isSeen) return;
    unseen.delete(this);
    super.fetch();
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    // A screen that is kept for another visit gives the picture up.
    this.fetch();
    if (!onStage) unseen.delete(this);
  }
}
