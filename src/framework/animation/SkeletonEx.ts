import type { Group } from '#engine/display/Group.ts';
import { Log } from '#engine/Log.ts';
import { type Done, EffectPlayer } from './EffectPlayer.ts';
import { SkeletonUtils } from './SkeletonUtils.ts';

/** A skeletal effect in a container. It can be placed, slowed and paused before it is loaded. */
export class SkeletonEx extends EffectPlayer {
  private aminGroup: Group | undefined;

  constructor(container?: Group) {
    super();
    this.aminGroup = container;
  }

  protected get cache(): SkeletonUtils {
    return SkeletonUtils.getInstance();
  }

  initData(name: string, callback?: Done, owner?: unknown): void {
    this.init(name, callback, owner);
  }

  protected override get isHomeless(): boolean {
    return this.aminGroup?.node.destroyed === true;
  }

  protected override arrived(): void {
    this.aminGroup?.add(this);
  }

  protected override tooLate(): void {
    Log.warn(this.anim ? `skeletonEx wants "${this.anim}" by now` : 'skeletonEx is release');
  }

  /** Without a count it plays without end. */
  gotoAction(animation: string, count = 0, callback?: Done, owner?: unknown): void {
    this.act(animation, count, callback, owner);
  }

  setScale(scale: number): void {
    this.scale = scale;
  }

  setTimeScale(rate: number): void {
    this.timeScale = rate;
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  getIsLoaded(): boolean {
    return this.loaded;
  }

  changeAnimGroup(container: Group): void {
    this.aminGroup = container;
    if (this.loaded) container.add(this);
  }

  /** Frees the skeleton. It can be used again when `changeAnimGroup` has given it a container. */
  override release(): void {
    super.release();
    this.removeFromParent();
    this.film = undefined;
    this.aminGroup = undefined;
    this.visible = true;
    this.paused = false;
  }
}
