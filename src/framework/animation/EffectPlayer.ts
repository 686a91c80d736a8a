import { Animation } from '#engine/animation/Animation.ts';
import type { EffectCache } from './EffectCache.ts';

export type Done = () => unknown;

/** Shows one effect after the other. It holds one reference to the effect that it shows, and none to those before. */
export abstract class EffectPlayer extends Animation {
  /** Name of the effect that is wanted, whether or not it is loaded. */
  protected anim = '';
  protected loaded = false;
  private actCallBack: Done | undefined;
  private actObj: unknown;
  /** Tells the latest request from those before it. */
  private turn = 0;

  constructor() {
    super();
    this.on('complete', this.completed, this);
  }

  protected abstract get cache(): EffectCache;

  protected init(name: string, callback?: Done, owner?: unknown): void {
    if (this.loaded && name === this.anim) {
      callback?.call(owner);
      return;
    }
    this.giveUp();
    this.anim = name;
    if (this.film?.name !== name) this.film = undefined;
    const { turn } = this;
    this.cache.loadEffect(
      name,
      (factory) => {
        if (this.isHomeless && !this.node.destroyed) this.release();
        if (turn !== this.turn) {
          this.cache.removeEffectRef(name);
          this.tooLate();
          return;
        }
        this.loaded = true;
        this.film = factory;
        this.arrived();
        callback?.call(owner);
      },
      this,
    );
  }

  /** The screen that was to show it has gone, and nobody has said a word. */
  protected get isHomeless(): boolean {
    return false;
  }

  /** The effect is there. */
  protected arrived(): void {}
  /** An effect has come that is no longer wanted. */
  protected tooLate(): void {}

  /** What is not loaded ends at once: nobody has to wait for it. */
  protected act(animation: string, count: number, callback?: Done, owner?: unknown): void {
    this.setCallback(callback, owner);
    if (this.loaded) this.play(animation, count);
    else this.completed();
  }

  protected setCallback(callback?: Done, owner?: unknown): void {
    this.actCallBack = callback;
    this.actObj = owner;
  }

  protected completed(): void {
    const { actCallBack, actObj } = this;
    this.setCallback();
    actCallBack?.call(actObj);
  }

  setPosition(x: number, y: number): void {
    this.standAt(x, y);
  }

  private giveUp(): void {
    this.turn++;
    if (this.loaded) this.cache.removeEffectRef(this.anim);
    this.loaded = false;
    this.anim = '';
  }

  /** Takes the effect away, and keeps it for the next use. */
  release(): void {
    this.giveUp();
    this.stop();
    this.setCallback();
    this.timeScale = 1;
    this.scale = 1;
    this.rotation = 0;
  }

  override destroy(): void {
    this.giveUp();
    super.destroy();
  }
}
