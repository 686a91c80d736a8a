import { assign } from '#engine/assign.ts';
import { Plane } from '#engine/display/Plane.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { Action, FightDir, FightInfluence } from '../FightConst.ts';
import { FightUtils } from '../FightUtils.ts';
import { FightAnim } from '../figure/FightAnim.ts';
import { dressSoldier, soldierScale, soldierShadow } from '../figure/looks.ts';

export interface SoldierLook {
  readonly kind?: number;
  readonly fluence?: FightInfluence;
  readonly faceDir?: FightDir;
}

/** A soldier of a `FightHeroBase`. */
export class FightSoldierBase {
  readonly content = new Plane();
  /** Shows with the clip: until that has come, an army of bare shadows would march in. */
  private readonly shadow = this.content.add(assign(soldierShadow(), { visible: false }));
  private readonly mc = this.content.add(new FightAnim());
  private faceDir: FightDir = FightDir.M;
  private isMoving = false;
  private scale = 1;

  initData({ kind = HeroKind.Infantry, fluence = FightInfluence.LD, faceDir = FightDir.M }: SoldierLook): void {
    this.faceDir = faceDir;
    dressSoldier(this.mc, kind, fluence, () => {
      this.shadow.visible = true;
      if (this.isMoving) this.doMoveAnim();
      else this.doStand();
    });
    this.setScale(this.scale);
  }

  setPos(x: number, y: number): void {
    assign(this.content, { x, y });
  }

  setScale(scale: number): void {
    this.scale = scale;
    this.mc.setScale(scale * soldierScale);
  }

  doStand(): void {
    this.isMoving = false;
    this.mc.gotoAction(FightUtils.getMcDirStand(this.faceDir));
  }

  doMoveAnim(): void {
    this.isMoving = true;
    this.mc.gotoAction(FightUtils.getMcDirMove(this.faceDir));
  }

  doAtkB(done?: () => unknown): void {
    this.isMoving = false;
    this.mc.gotoAction(FightUtils.getMcDirAttackB(this.faceDir), 1, done);
  }

  doDie(): void {
    this.isMoving = false;
    this.mc.gotoAction(Action.Die, 1);
  }

  clearMc(): void {
    this.shadow.visible = false;
    this.mc.release();
    this.mc.film = undefined;
  }

  release(): void {
    this.content.destroy();
  }
}
