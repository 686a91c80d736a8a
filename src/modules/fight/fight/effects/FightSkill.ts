import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { SkillRow } from '#modules/hero/hero/skills/rows.ts';
import type { FightHero } from '../actor/FightHero.ts';
import { FightConfig } from '../FightConfig.ts';
import { FightAnimType } from '../FightConst.ts';
import { FightUtils } from '../FightUtils.ts';
import { directionTo, distance, stepTowards } from '../field/geometry.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import { animationOf, type Clip } from './Clips.ts';

/** `x:y;x:y`: from the caster's feet to where the shot starts, and from the target's to where it ends. */
const offsetsOf = (remote: string): Point[] =>
  remote.split(';').map((pair) => {
    const [x = 0, y = 0] = pair.split(':').map(Number);
    return { x, y };
  });

const plus = (a: Point, b: Point = { x: 0, y: 0 }): Point => ({ x: a.x + b.x, y: a.y + b.y });

/** A skill on its way to one target, or on it. It only shows: what it does comes in acts of its own. */
export class FightSkill {
  private readonly clip: Clip;
  private readonly endOffset: Point | undefined;
  /** Speed of a shot, in pixels a frame. */
  private readonly speed: number | undefined;
  private at: Point;
  private hasArrived = false;

  constructor(
    private readonly field: Battlefield,
    readonly owner: FightHero,
    private readonly target: FightHero,
    row: SkillRow & { readonly model: string },
  ) {
    this.at = target;
    if (row.remote) {
      const [startOffset, endOffset] = offsetsOf(row.remote);
      this.at = plus(owner, startOffset);
      this.endOffset = endOffset;
      this.speed = Math.max(1, (distance(this.at, this.goal) * FightConfig.frameTime) / (row.hittime || 1));
    }
    // Under the dark of the anger pause, the anger skill itself would be dimmed.
    const layer = field.layerOf(field.pauses.caster === owner ? FightAnimType.BLACK : FightAnimType.SKILL);
    App.SoundManager?.playEffect(row.sound);
    this.clip = field.clips.pop(row, layer, (clip) => this.start(clip));
    this.clip.setPosition(this.at.x, this.at.y);
    if (row.remote) this.clip.rotation = directionTo(this.at, this.goal);
  }

  private get goal(): Point {
    return plus(this.target, this.endOffset);
  }

  private start(clip: Clip): void {
    const name = animationOf(clip);
    if (this.speed === undefined) clip.gotoAction(name, 1, this.release, this);
    else clip.gotoAction(`${name}_1`, 1, () => clip.gotoAction(`${name}_2`));
  }

  update(elapsed: number): void {
    const { clip, goal, speed } = this;
    if (clip.paused) return;
    this.at = speed === undefined ? goal : stepTowards(this.at, goal, FightUtils.stepLength(speed, elapsed));
    clip.setPosition(this.at.x, this.at.y);
    if (speed === undefined || this.at !== goal || this.hasArrived) return;
    this.hasArrived = true;
    clip.gotoAction(`${animationOf(clip)}_3`, 1, this.release, this);
  }

  setPaused(paused: boolean): void {
    this.clip.paused = paused;
  }

  release(): void {
    if (this.field.skills.delete(this)) this.field.clips.push(this.clip);
  }
}
