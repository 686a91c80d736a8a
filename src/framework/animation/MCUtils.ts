import type { Film } from '#engine/animation/Film.ts';
import { registerClass } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import type { Group } from '#engine/display/Group.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { Waiting } from './EffectCache.ts';
import type { MovieClipEx } from './MovieClipEx.ts';
import { type EffectOptions, UIEffects } from './UIEffects.ts';

/** Data that was used within this time stays, because figures and blows come back again and again. */
const idleTime = 24_000;

/** Movie clips. Other than skeletal effects they play without end if no count is given. */
export class MCUtils extends UIEffects {
  protected readonly animation = 'Action';
  protected override readonly oncePerOwner = true;
  /** True while nothing may be freed: in the first chapter, whose fights follow one another. */
  isNoDispose = false;
  private readonly lastList = new Map<string, number>();
  private readonly delMovieClipDatas = new Set<MovieClipEx>();

  override addUIEffect(container: Group, name: string, x = 0, y = 0, count = -1, options: EffectOptions = {}): void {
    super.addUIEffect(container, name, x, y, Math.max(0, count), options);
  }

  protected override handOut(factory: Film, requests: readonly Waiting[]): void {
    this.lastList.set(factory.name, clock.now());
    super.handOut(factory, requests);
  }

  /** Calls when every one of the resources is loaded. */
  loadResAsync(keys: readonly string[], callback: () => unknown, owner?: unknown): void {
    void Promise.all(keys.map((key) => resources.load(key))).then(() => callback.call(owner));
  }

  /** Frees what nobody holds and nobody has used for a while; with `force` without regard to that. */
  destroyRes(force = false): void {
    if (this.isNoDispose) return;
    for (const clip of this.delMovieClipDatas) clip.film = undefined;
    this.delMovieClipDatas.clear();
    const since = clock.now() - idleTime;
    for (const [name, factory] of this.mcFactoryList) {
      if (this.refList.get(name) || (!force && (this.lastList.get(name) ?? 0) >= since)) continue;
      this.lastList.delete(name);
      this.forget(factory);
    }
  }

  /** A clip that was given up keeps its look until the next purge, in case it is wanted again at once. */
  addDelMovieClipExData(clip: MovieClipEx): void {
    this.delMovieClipDatas.add(clip);
  }

  removeDelMovieClipExData(clip: MovieClipEx): void {
    this.delMovieClipDatas.delete(clip);
  }
}

registerClass('MCUtils', MCUtils);
