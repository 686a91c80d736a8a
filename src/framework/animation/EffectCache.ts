import { Animation } from '../../engine/animation/Animation.ts';
import type { Film } from '../../engine/animation/Film.ts';
import { loadFilm, unloadFilm } from '../../engine/animation/films.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Log } from '../../engine/Log.ts';
import { resources } from '../../engine/resource/ResourceManager.ts';
import { BaseClass } from '../kit/BaseClass.ts';

export type EffectListener<Extra extends unknown[] = unknown[]> = (
  factory: Film,
  name: string,
  ...extra: Extra
) => unknown;

export interface Waiting {
  readonly callBack: EffectListener;
  readonly target: unknown;
  readonly param: readonly unknown[];
}

export interface EffectOptions {
  readonly animation?: string;
  readonly scaleX?: number;
  readonly scaleY?: number;
  /** Where it lies among the children of its container; on top if absent. */
  readonly index?: number;
  readonly timeScale?: number;
  /** The listeners are called only for effects that end by themselves. */
  readonly onStart?: () => unknown;
  readonly onLoop?: () => unknown;
  /** The effect has passed the moment of that name. */
  readonly onLabel?: (label: string) => unknown;
  /** It has ended and is gone. */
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

/** The data of effects, once for all who show them. What nobody holds is freed by the next purge. */
export abstract class EffectCache extends BaseClass {
  protected readonly mcFactoryList = new Map<string, Film>();
  /** How many hold each. */
  protected readonly refList = new Map<string, number>();
  private readonly loadingList = new Map<string, Waiting[]>();
  /** Effects that go into their containers as soon as they are loaded. */
  private readonly placing = new Set<Placing>();
  /** What an effect plays if nobody says otherwise. */
  protected abstract readonly animation: string;
  /** Who asks again while the data is loading is called only once, in the newer way. */
  protected readonly oncePerOwner: boolean = false;

  /** Lends the data out: `callback` gets it at once or when it is loaded, and whoever called holds a reference. */
  loadEffect<Extra extends unknown[]>(
    name: string,
    callback: EffectListener<Extra>,
    owner?: unknown,
    ...extra: Extra
  ): void {
    const factory = this.mcFactoryList.get(name);
    const request: Waiting = { callBack: callback as EffectListener, target: owner, param: extra };
    if (factory) {
      this.handOut(factory, [request]);
      return;
    }
    const waiting = this.loadingList.get(name);
    const others = waiting?.filter(({ target }) => !(this.oncePerOwner && owner && target === owner)) ?? [];
    this.loadingList.set(name, [...others, request]);
    if (!waiting) void this.load(name);
  }

  private async load(name: string): Promise<void> {
    if (resources.animationKey(name) === undefined) Log.error('jsonName or pngName or skeName is null', name);
    const factory = await loadFilm(name);
    this.mcFactoryList.set(name, factory);
    const waiting = this.loadingList.get(name) ?? [];
    this.loadingList.delete(name);
    this.handOut(factory, waiting);
  }

  protected handOut(factory: Film, requests: readonly Waiting[]): void {
    const { name } = factory;
    this.refList.set(name, (this.refList.get(name) ?? 0) + requests.length);
    for (const { callBack, target, param } of requests) {
      try {
        callBack.call(target, factory, name, ...param);
      } catch (error) {
        Log.error(`Who asked for the effect "${name}" failed:`, error);
      }
    }
  }

  /**
   * Puts an effect into a container, which shows one of each name. With a count above 0 it ends and goes by itself.
   * Else it stays until it is removed, or goes with the container.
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
    const { animation = this.animation, scaleX = 1, scaleY = 1, timeScale = 1, index } = options;
    const effect = new PlacedEffect(factory, () => this.removeEffectRef(factory.name));
    Object.assign(effect, at, { scaleX, scaleY, timeScale, touchEnabled: false });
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

  /** Also one that is still being loaded. */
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

  removeEffectRef(name: string): void {
    const holders = this.refList.get(name) ?? 0;
    if (holders > 0) this.refList.set(name, holders - 1);
  }

  /** Frees data that nobody holds. */
  protected forget(factory: Film): void {
    this.mcFactoryList.delete(factory.name);
    this.refList.delete(factory.name);
    unloadFilm(factory);
  }
}

const childOf = (container: Group, name: string): Animation | undefined =>
  container.children.find((child): child is Animation => child instanceof Animation && child.name === name);
