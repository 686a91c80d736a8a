import { type Done, EffectPlayer } from './EffectPlayer.ts';
import { MCUtils } from './MCUtils.ts';

/** Frames a second at which clips run as they were drawn. */
const drawnRate = 8;

/** A figure or a blow: it can be mirrored and runs at any speed. */
export class MovieClipEx extends EffectPlayer {
  private isFilpX = false;
  private isFilpY = false;
  private myScale = 1;
  private originFrameRate = drawnRate;
  private speedRate = 1;
  private currAct = '';

  protected get cache(): MCUtils {
    return MCUtils.getInstance();
  }

  initMc(name: string, callback?: Done, owner?: unknown): void {
    this.init(name, callback, owner);
  }

  protected override arrived(): void {
    this.cache.removeDelMovieClipExData(this);
    this.currAct = '';
  }

  /**
   * Without a count it plays without end. The action that is playing goes on, unless `force` has it begin anew; only its
   * callback is replaced.
   */
  gotoAction(action: string, count = -1, callback?: Done, owner?: unknown, force = false): void {
    if (action === this.currAct && !force) {
      this.setCallback(callback, owner);
      return;
    }
    this.currAct = action;
    this.act(action, Math.max(0, count), callback, owner);
  }

  protected override completed(): void {
    this.currAct = '';
    super.completed();
  }

  setFilpX(mirrored: boolean): void {
    this.isFilpX = mirrored;
    this.scaleX = mirrored ? -this.myScale : this.myScale;
  }

  setFilpY(mirrored: boolean): void {
    this.isFilpY = mirrored;
    this.scaleY = mirrored ? -this.myScale : this.myScale;
  }

  /** Sets the scale of a clip. A mirrored one stays mirrored. */
  setScale(scale: number): void {
    this.myScale = scale;
    this.setFilpX(this.isFilpX);
    this.setFilpY(this.isFilpY);
  }

  getScale(): number {
    return this.myScale;
  }

  changeSpeedRate(rate: number): void {
    this.speedRate = rate;
    this.timeScale = (this.getOriginFrameRate() * rate) / drawnRate;
  }

  pause(): void {
    this.changeSpeedRate(0);
  }

  resume(rate = 1): void {
    this.changeSpeedRate(rate);
  }

  /** The speed that counts as 1. */
  setOriginFrameRate(rate: number): void {
    this.originFrameRate = rate;
    this.changeSpeedRate(this.speedRate);
  }

  getOriginFrameRate(): number {
    return this.originFrameRate;
  }

  getLoaded(): boolean {
    return this.loaded;
  }

  getCurrAct(): string {
    return this.currAct;
  }

  getAnim(): string {
    return this.anim;
  }

  override release(): void {
    super.release();
    this.currAct = '';
    this.originFrameRate = drawnRate;
    this.speedRate = 1;
    this.isFilpX = false;
    this.isFilpY = false;
    this.setScale(1);
    if (this.film) this.cache.addDelMovieClipExData(this);
  }

  override destroy(): void {
    this.cache.removeDelMovieClipExData(this);
    super.destroy();
  }
}
