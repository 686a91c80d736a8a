import { Image } from '../display/Image.ts';

/** A picture that covers its whole place and keeps its proportions; what is too much stands out on two sides. */
export class Backdrop extends Image {
  /** What is too high stands out at the foot alone. */
  fromTop = false;

  override arrange(left: number | undefined, top: number | undefined, width: number, height: number): void {
    const natural = this.measure();
    const scale = natural.width > 0 ? Math.max(width / natural.width, height / natural.height) : 0;
    const [wide, tall] = [natural.width * scale, natural.height * scale];
    super.arrange((left ?? 0) + (width - wide) / 2, (top ?? 0) + (this.fromTop ? 0 : (height - tall) / 2), wide, tall);
  }
}
