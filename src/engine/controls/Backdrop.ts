import { Image } from '../display/Image.ts';

/** A picture that covers its whole place and keeps its proportions; what is too much stands out on two sides. */
export class Backdrop extends Image {
  /** The share of what is too high that stands out above; with 0 all of it does at the foot. */
  above = 0.5;

  override arrange(left: number | undefined, top: number | undefined, width: number, height: number): void {
    const natural = this.measure();
    const scale = natural.width > 0 ? Math.max(width / natural.width, height / natural.height) : 0;
    const [wide, tall] = [natural.width * scale, natural.height * scale];
    super.arrange((left ?? 0) + (width - wide) / 2, (top ?? 0) + (height - tall) * this.above, wide, tall);
  }
}
