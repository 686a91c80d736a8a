/*
 * Shows one soldier beside his hero, with his own figure, shadow and fade. While he is in the
 * ranks, the hero's moves carry him along through `updatePosByHero`. `doDie` leaves him lying
 * where he fell, and `doRetTeam` sends him off from there, after which `update` walks him to his
 * place frame by frame. Until he arrives, `retTeaming` keeps the hero's moves, stands and strikes
 * from reaching him.
 */
import type { Point } from '#framework/kit/MathUtils.ts';
import { Action, FightAnimType } from '../FightConst.ts';
import { FightUtils } from '../FightUtils.ts';
import { stepTowards } from '../field/geometry.ts';
import { FightAnim } from '../figure/FightAnim.ts';
import { dressSoldier, soldierShadow } from '../figure/looks.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import { Fade } from './Fade.ts';
import type { FightHero } from './FightHero.ts';

/** One of a unit's six soldiers. He does what his hero does, falls when the troops do, and runs back when they recover. */
export class FightSoldier {
  readonly mc = new FightAnim();
  alive = true;
  private readonly shadow = soldierShadow();
  private readonly fade = new Fade([this.mc, this.shadow]);
  private at: Point = { x: 0, y: 0 };
  /** The soldier is running back to his place. */
  private retTeaming = false;

  constructor(
    private readonly field: Battlefield,
    private readonly hero: FightHero,
    private readonly pos: number,
  ) {
    field.layers.shadowGroup.add(this.shadow);
    field.layerOf(FightAnimType.OBJ).add(this.mc);
    // `Marcher.changeSpeedRate` reaches only soldiers who exist already, so a new one takes the
    // current rate from the field.
    this.mc.changeSpeedRate(field.speedRate);
    this.updatePosByHero();
    dressSoldier(this.mc, hero.heroInfo.kind, hero.influence, () => {
      // The soldier may have fallen by the time his figure is dressed; then he is shown lying.
      if (this.alive) this.doStand(FightUtils.getMcDirStand(hero.faceDir));
      else this.mc.showEnd(Action.Die);
    });
  }

  private get place(): Point {
    const [x, y] = FightUtils.getSoldierOrginPos(this.hero, this.pos);
    return { x, y };
  }

  updatePosByHero(): void {
    if (this.alive && !this.retTeaming) this.setMcPos(this.place);
  }

  private setMcPos(at: Point): void {
    this.at = at;
    this.mc.setPosition(at.x, at.y);
    this.shadow.x = at.x;
    this.shadow.y = at.y;
    this.field.isSortWanted = true;
  }

  update(elapsed: number): void {
    this.fade.update(elapsed);
    if (!this.retTeaming || this.mc.paused) return;
    // `place` is read once, since the getter makes a new object each time and arrival is told by
    // identity below. `at` keeps the old position, which the direction of the step needs after
    // `setMcPos`.
    const { at, place, hero } = this;
    const next = stepTowards(at, place, FightUtils.stepLength(hero.speed, elapsed));
    this.setMcPos(next);
    // Cleared before `doStand`, which refuses a soldier who is still running. As the place is
    // worked out each frame, he follows a hero who walks on.
    this.retTeaming = next !== place;
    if (!this.retTeaming) this.doStand(FightUtils.getMcDirStand(hero.faceDir));
    else this.doMoveAnim(FightUtils.getMcDirMove(FightUtils.getMcMoveDir(hero.influence, at.x, at.y, next.x, next.y)));
  }

  /** The wind-up or the strike. */
  doAtk(action: Action): void {
    if (this.alive && !this.retTeaming) this.mc.gotoAction(action, 1);
  }

  doStand(action: Action): void {
    if (this.alive && !this.retTeaming) this.mc.gotoAction(action);
  }

  doMoveAnim(action: Action): void {
    if (this.alive) this.mc.gotoAction(action);
  }

  doRetTeam(): void {
    if (this.alive) return;
    this.alive = true;
    this.retTeaming = true;
    this.mc.alive = true;
    this.fade.undo();
  }

  doDie(): void {
    if (!this.alive) return;
    this.alive = false;
    this.retTeaming = false;
    this.mc.gotoAction(Action.Die, 1, () => {
      // He may have been called back before his fall was played to the end.
      if (this.alive) return;
      this.fade.start();
      this.mc.alive = false;
      this.field.isSortWanted = true;
    });
  }

  release(): void {
    this.mc.destroy();
    this.shadow.destroy();
  }
}
