import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Plane } from '#engine/display/Plane.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { Action, FightInfluence } from '#modules/fight/fight/FightConst.ts';
import { FightAnim } from '#modules/fight/fight/figure/FightAnim.ts';
import { FightHeroAnim } from '#modules/fight/fight/figure/FightHeroAnim.ts';
import { dressSoldier, heroShadow, soldierShadow } from '#modules/fight/fight/figure/looks.ts';
import type { Figure } from '#modules/hero/hero/rows.ts';

/** Where a figure stands within its group. */
const feet = { x: 52, y: 38.5 };
const fades = 500;

/** A figure of the expedition's battlefield: it fades once it has fallen. What waits for it ends with it. */
abstract class Fighter extends Plane {
  protected abstract readonly figure: { gotoAction(action: Action, count?: number, done?: () => unknown): void };

  stand(): void {
    this.figure.gotoAction(Action.StandM);
  }

  /** Plays an action once; `done` is not called for a figure that has gone meanwhile. */
  play(action: Action, done: () => unknown): void {
    this.figure.gotoAction(action, 1, () => this.onStage && done());
  }

  fall(done?: () => unknown): void {
    this.play(Action.Die, () => {
      tweenOf(this)
        .to({ alpha: 0 }, fades)
        .call(() => this.destroy());
      done?.();
    });
  }
}

export class General extends Fighter {
  protected readonly figure: FightHeroAnim;
  /** Takes taps: the figure itself has no size. */
  readonly tapArea = assign(new Group(), { x: -10, y: -80, width: 130, height: 140, touchEnabled: true });

  constructor(look: Figure | undefined, side: FightInfluence) {
    super();
    this.add(assign(heroShadow(), feet));
    this.figure = this.add(assign(new FightHeroAnim(), feet));
    if (look) this.figure.initData(look, side);
    this.add(this.tapArea);
  }

  /** Walks there, and stands. */
  walk(to: Point, time: number, arrived?: () => unknown): void {
    this.figure.gotoAction(Action.MoveM);
    tweenOf(this)
      .to({ x: to.x, y: to.y }, time)
      .call(() => {
        this.stand();
        arrived?.();
      });
  }
}

export class Soldier extends Fighter {
  protected readonly figure = new FightAnim();

  constructor(kind: number) {
    super();
    this.add(assign(soldierShadow(), feet));
    this.add(assign(this.figure, feet));
    dressSoldier(this.figure, kind, FightInfluence.RU, () => this.stand());
  }
}
