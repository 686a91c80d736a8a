/*
 * Moves a unit about the field and keeps its figure, shadow and soldiers together. `doMove` takes
 * one step towards the place that `armies` names, turns the unit, and picks the walking or
 * standing action. Each change of place goes through `setMcPos`, which ends in `moved` so that the
 * subclass can bring along what it has hung on the unit. `actState` tells which kind of action is
 * playing, and `doStand` yields to an attack or a flinch until `recover` clears it.
 */
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { type Action, FightAnimType, FightDir, type FightInfluence } from '../FightConst.ts';
import { FightUtils } from '../FightUtils.ts';
import type { Walker } from '../field/FightRelate.ts';
import { distance, stepTowards } from '../field/geometry.ts';
import { slotOf } from '../field/slots.ts';
import { FightHeroAnim } from '../figure/FightHeroAnim.ts';
import { heroShadow } from '../figure/looks.ts';
import { FightHeroInfo } from '../report/FightHeroInfo.ts';
import type { RptUnit } from '../report/RptUnit.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import { Fade } from './Fade.ts';
import type { FightSoldier } from './FightSoldier.ts';

export const HeroActState = { none: 0, standing: 1, atking: 2, hurting: 3, moving: 4 } as const;
export type HeroActState = (typeof HeroActState)[keyof typeof HeroActState];

/** The half of a `FightHero` that stands and walks: its figure, its shadow and its soldiers. */
export abstract class Marcher implements Walker {
  readonly heroInfo: FightHeroInfo;
  readonly pos: number;
  readonly speed: number;
  readonly atkRange: number;
  readonly mc = new FightHeroAnim();
  /** Soldiers by their number. */
  readonly soldiers = new Map<number, FightSoldier>();
  x = 0;
  y = 0;
  faceDir: FightDir = FightDir.M;
  alive = true;
  actState: HeroActState = HeroActState.none;
  private readonly shadow = heroShadow();
  protected readonly fade = new Fade([this.mc, this.shadow]);

  constructor(
    protected readonly field: Battlefield,
    unit: RptUnit,
    readonly influence: FightInfluence,
  ) {
    this.heroInfo = new FightHeroInfo(unit);
    this.pos = unit.getPos();
    this.speed = this.heroInfo.speed;
    this.atkRange = this.heroInfo.atkrange;
  }

  protected abstract get isAttacking(): boolean;
  /** What hangs on the unit has to follow it. */
  protected abstract moved(): void;

  /** Where its face is, with the forehead. */
  get faceRect(): Rect {
    const { scale } = this.mc;
    // At a scale of 1.5, a unit at (100, 200) has its face at x 77.5 and y 86, 45 wide and 52.5
    // high.
    return { x: this.x - 15 * scale, y: this.y - 76 * scale, width: 30 * scale, height: 35 * scale };
  }

  /**
   * Left to the subclass to call once it is set up, because `setMcPos` calls `moved`, which uses
   * fields that do not exist yet while this constructor runs.
   */
  protected enter(): void {
    // Slots count from 1, the list from 0. A slot without an entry starts at the origin.
    const [x, y] = FightUtils.initMatrixPosFirst()[slotOf(this) - 1] ?? [0, 0];
    this.field.layers.shadowGroup.add(this.shadow);
    this.field.layerOf(FightAnimType.OBJ).add(this.mc);
    // The unit may have died before its figure is ready, and is then shown fallen.
    this.mc.initData(this.heroInfo, this.influence, () => (this.alive ? this.doStand() : this.mc.showFallen()));
    this.setMcPos(x, y);
  }

  setMcPos(x: number, y: number): void {
    // The unit's own `x` and `y` have to be set before the soldiers are placed, as they work out
    // their places from the hero.
    for (const thing of [this, this.mc, this.shadow]) {
      thing.x = x;
      thing.y = y;
    }
    for (const soldier of this.soldiers.values()) soldier.updatePosByHero();
    this.field.isSortWanted = true;
    this.moved();
  }

  /** The figure is seen elsewhere, and so high above the ground. For all others it stays in its place. */
  showAside({ x, y }: Point, up: number): void {
    // Height is taken off `y`, which grows downwards. The shadow gets no `up` and so stays on the
    // ground below the figure.
    this.mc.showAside(x, y - up);
    this.shadow.standAt(this.x + x, this.y + y);
  }

  /** Moves one step towards the place from which the unit strikes. True if it stands there. */
  protected doMove(elapsed: number): boolean {
    // False here means only that the unit is not ready to strike, not that it is walking.
    if (!this.alive || this.isAttacking) return false;
    const step = FightUtils.stepLength(this.speed, elapsed);
    // Without a destination the unit's own place stands in, so that it counts as arrived and does
    // not wait for ever.
    const destination = this.field.armies.destinationOf(this, step) ?? this;
    const next = stepTowards(this, destination, step);
    // Arrival is told by identity: `stepTowards` has to hand back the destination object itself
    // once the step reaches it.
    const hasArrived = next === destination;
    // Turned before `setMcPos`, since the direction is taken from the old place to the next.
    if (!hasArrived) this.face(next);
    // A place that is worked out from one's own comes out a hair beside it.
    if (distance(this, next) > 0.01) this.setMcPos(next.x, next.y);
    if (hasArrived) this.doStand();
    else this.doMoveAnim();
    return hasArrived;
  }

  faceTarget(): void {
    // Without a target the unit keeps the way it faces.
    const target = this.field.armies.findTarget(this.influence, this.pos);
    if (target) this.face(target);
  }

  private face({ x, y }: Point): void {
    const facing = FightUtils.getMcMoveDir(this.influence, this.x, this.y, x, y);
    if (facing === this.faceDir) return;
    this.faceDir = facing;
    this.mc.setFaceDir(facing);
    // Their places are worked out from the hero, so they are set anew after a turn even if he has
    // not moved.
    for (const soldier of this.soldiers.values()) soldier.updatePosByHero();
  }

  doStand(): void {
    // Called in every idle frame, so it must not cut short a blow or a flinch.
    if (!this.alive || this.isAttacking || this.actState === HeroActState.hurting) return;
    const action = FightUtils.getMcDirStand(this.faceDir);
    this.actState = HeroActState.standing;
    this.mc.gotoAction(action);
    for (const soldier of this.soldiers.values()) soldier.doStand(action);
  }

  private doMoveAnim(): void {
    const action = FightUtils.getMcDirMove(this.faceDir);
    // Unlike `doStand` this does not spare a flinch: a unit that still has a way to go walks on.
    this.actState = HeroActState.moving;
    this.mc.gotoAction(action);
    for (const soldier of this.soldiers.values()) soldier.doMoveAnim(action);
  }

  /** An action of an attack, once. */
  play(action: Action, done?: () => void): void {
    // Only the hero's own figure plays it; soldiers get their strikes through their own `doAtk`.
    this.actState = HeroActState.atking;
    this.mc.gotoAction(action, 1, done);
  }

  /** An attack or a flinch is over. */
  recover(): void {
    // Without this reset `doStand` would still see `hurting` and do nothing.
    this.actState = HeroActState.none;
    this.doStand();
  }

  changeSpeedRate(rate: number): void {
    this.mc.changeSpeedRate(rate);
    for (const { mc } of this.soldiers.values()) mc.changeSpeedRate(rate);
  }

  setPaused(paused: boolean): void {
    if (paused) this.mc.pause();
    else this.mc.resume();
    // A soldier's `paused` also halts his run back, as his `update` checks it.
    for (const { mc } of this.soldiers.values()) mc.paused = paused;
  }

  release(): void {
    for (const soldier of this.soldiers.values()) soldier.release();
    this.mc.destroy();
    this.shadow.destroy();
  }
}
