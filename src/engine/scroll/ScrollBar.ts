import { Fill } from '../display/Fill.ts';
import { Tween } from '../tween/Tween.ts';
import type { Axis } from './Axis.ts';

const thick = 4;
const shortest = 30;
const strength = 0.8;

/** A thin bar at the edge of a scroller: how much there is, and where in it one is. It only shows. */
export class ScrollBar extends Fill {
  private fading = true;

  constructor(
    private readonly axis: Axis,
    private readonly along: 'x' | 'y',
  ) {
    super(0xc9a667);
    this.inLayout = false;
    this.alpha = 0;
  }

  /** Stands where the contents are now; `edge` is the far edge of the scroller. */
  follow(edge: number): void {
    const { view, content, position, most } = this.axis;
    const inside = this.axis.inside(position);
    const length = most === 0 ? 0 : Math.max(shortest, (view * view) / content - Math.abs(position - inside));
    const at = most === 0 ? 0 : (inside / most) * (view - length);
    if (this.along === 'y') this.arrange(edge - thick, at, thick, length);
    else this.arrange(at, edge - thick, length, thick);
    if (this.fading) Tween.remove(this);
    this.fading = false;
    this.alpha = strength;
  }

  fade(): void {
    this.fading = true;
    Tween.get(this).wait(500).to({ alpha: 0 }, 300);
  }

  override destroy(): void {
    Tween.remove(this);
    super.destroy();
  }
}
