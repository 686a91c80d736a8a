import type { Film } from '#engine/animation/Film.ts';
import { loadFilm, unloadFilm } from '#engine/animation/films.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { BaseClass } from '../kit/BaseClass.ts';

type EffectListener<Extra extends unknown[] = unknown[]> = (factory: Film, name: string, ...extra: Extra) => unknown;

export interface Waiting {
  readonly callBack: EffectListener;
  readonly target: unknown;
  readonly param: readonly unknown[];
}

/** The data of effects, once for all who show them. What nobody holds is freed by the next purge. */
export class EffectCache extends BaseClass {
  protected readonly mcFactoryList = new Map<string, Film>();
  /** How many hold each. */
  protected readonly refList = new Map<string, number>();
  private readonly loadingList = new Map<string, Waiting[]>();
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
