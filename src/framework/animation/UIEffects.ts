import { Animation } from '#engine/animation/Animation.ts';
import type { Film } from '#engine/animation/Film.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { EffectCache } from './EffectCache.ts';

export interface EffectOptions {
  readonly animation?: string;
  readonly scaleX?: number;
  readonly scaleY?: number;
  /** The place counts from the middle of the container, whose size need not be known yet. */
  readonly fromMiddle?: boolean;
  /** Where it lies among the children of its container; on top if absent. */
  readonly index?: number;
  readonly timeScale?: number;
  /** Milliseconds between two looks at it, for what plays all the time. Absent: every frame. */
  readonly interval?: number;
  /** The listeners are called only for effects with a count above 0. */
  readonly onStart?: () => unknown;
  readonly onLoop?: () => unknown;
  /** The effect has passed the moment of that name. */
  readonly onLabel?: (label: string) => unknown;
  /** Called when the effect has ended and is gone. */
  readonly onComplete?: () => unknown;
}

/** An effect in a container. It gives up its reference when it goes, also when it goes with its container. */
class PlacedEffect extends Animation {
  constructor(
    film: Film,
    private readonly giveUp: () => void,
  ) {
    super(film);
  }

  override destroy(): void {
    if (!this.node.destroyed) this.giveUp();
    super.destroy();
  }
}

interface Placing {
  readonly container: Group;
  readonly name: string;
}

/** Puts effects into containers by their names. */
export abstract class UIEffects extends EffectCache {
  /** What an effect plays if nobody says otherwise. */
  protected abstract readonly animation: string;
  /** Effects that go into their containers as soon as they are loaded. */
  private readonly placing = new Set<Placing>();

  /**
   * A container shows one effect of each name. With a count above 0 it ends and goes by itself, else it stays until it is
   * removed or goes with the container.
   */
  addUIEffect(container: Group, name: string, x = 0, y = 0, count = -1, options: EffectOptions = {}): void {
    if (childOf(container, name) || this.placingIn(container, name)) return;
    const request = { container, name };
    this.placing.add(request);
    this.loadEffect(
      name,
      (factory) => {
        const isWanted = this.placing.delete(request) && !container.node.destroyed;
        if (isWanted) this.place(factory, container, { x, y }, count, options);
        else this.removeEffectRef(name);
      },
      request,
    );
  }

  private placingIn(container: Group, name: string): Placing | undefined {
    return [...this.placing].find((each) => each.container === container && each.name === name);
  }

  private place(factory: Film, container: Group, at: { x: number; y: number }, count: number, options: EffectOptions) {
    const { animation = this.animation, scaleX = 1, scaleY = 1, timeScale = 1, interval = 0, index } = options;
    const effect = new PlacedEffect(factory, () => this.removeEffectRef(factory.name));
    const place = options.fromMiddle ? { centerX: at.x, centerY: at.y, inLayout: true } : at;
    assign(effect, place, { scaleX, scaleY, timeScale, interval, touchEnabled: false });
    container.add(effect, index);
    if (count > 0) {
      const { onStart, onLoop, onLabel, onComplete } = options;
      if (onLoop) effect.on('loop', onLoop);
      if (onLabel) effect.on('label', onLabel);
      effect.on('complete', () => {
        // First, so that the next effect of this name finds room.
        effect.destroy();
        onComplete?.();
      });
      onStart?.();
    }
    effect.play(animation, count);
  }

  /** Removes an effect, also one that is still being loaded. */
  removeEffect(container: Group, name: string): void {
    const request = this.placingIn(container, name);
    if (request) this.placing.delete(request);
    const effect = childOf(container, name);
    if (effect) this.removeEffect2(effect);
  }

  /** Frees an animation that was made from lent data, and gives up the reference. */
  removeEffect2(effect: Animation): void {
    effect.destroy();
    if (!(effect instanceof PlacedEffect)) this.removeEffectRef(effect.name);
  }
}

const childOf = (container: Group, name: string): Animation | undefined =>
  container.children.find((child): child is Animation => child instanceof Animation && child.name === name);
