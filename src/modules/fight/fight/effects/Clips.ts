import { registerClass } from '#engine/classes.ts';
import type { Group } from '#engine/display/Group.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { FightAnim } from '../figure/FightAnim.ts';
import { LivePool } from './LivePool.ts';

/** The skeletal effects of the battle have a pool of their own, which is emptied with it. */
class FightSkeleton extends SkeletonEx {
  /** In a battle it is no mistake if an effect is over before it has loaded. */
  protected override tooLate(): void {}
}
registerClass('FightSkeleton', FightSkeleton);

export type Clip = FightAnim | FightSkeleton;

/** The columns in which skills and their effects name what is seen of them. */
export interface Model {
  readonly model: string;
  /** 2: skeletal; else a sheet of frames. */
  readonly modeltype?: number;
  readonly anchorx?: number;
  readonly anchory?: number;
  readonly scale?: number;
}

export const skeletal = 2;

/** What its animations are called, or begin with: "bf", "bf_1"; "act", "act_1". */
export const animationOf = (clip: Clip): string => (clip instanceof FightSkeleton ? 'bf' : 'act');

export function moveToLayer(clip: Clip, layer: Group): void {
  if (clip instanceof FightSkeleton) clip.changeAnimGroup(layer);
  else layer.add(clip);
}

/** The clips of all effects on the field, of either kind, running at the playback rate. */
export class Clips {
  private readonly sheets = new LivePool(FightAnim);
  private readonly skeletons = new LivePool(FightSkeleton);
  private rate = 1;

  /** Loads the skeletal ones that will soon be seen, so that they come in time. A clip that stays unseen holds each. */
  prepare(models: readonly Partial<Model>[]): void {
    const names = models.flatMap(({ model, modeltype }) => (model && modeltype === skeletal ? model : []));
    for (const name of new Set(names)) this.skeletons.pop().initData(name);
  }

  /** `onLoaded` starts its animation. It may be called at once, and is not called for a clip that was given back. */
  pop({ model, modeltype, anchorx, anchory, scale }: Model, layer: Group, onLoaded: (clip: Clip) => void): Clip {
    const clip = modeltype === skeletal ? this.skeletons.pop() : this.sheets.pop();
    clip.setScale(scale || 1);
    clip.interval = 0;
    moveToLayer(clip, layer);
    if (clip instanceof FightSkeleton) {
      clip.setTimeScale(this.rate);
      clip.initData(model, () => onLoaded(clip));
    } else {
      clip.changeSpeedRate(this.rate);
      clip.setAnchor(anchorx, anchory);
      clip.initMc(model, () => onLoaded(clip));
    }
    return clip;
  }

  push(clip: Clip): void {
    if (clip instanceof FightSkeleton) this.skeletons.push(clip);
    else this.sheets.push(clip);
  }

  changeSpeedRate(rate: number): void {
    this.rate = rate;
    for (const sheet of this.sheets.live) sheet.changeSpeedRate(rate);
    for (const skeleton of this.skeletons.live) skeleton.setTimeScale(rate);
  }

  dispose(): void {
    this.sheets.dispose();
    this.skeletons.dispose();
  }
}
