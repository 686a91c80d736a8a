import { assign } from '#engine/assign.ts';
import type { Pair } from '#framework/kit/MathUtils.ts';
import { FightConfig } from '../FightConfig.ts';
import { Action, FightDir, FightInfluence } from '../FightConst.ts';
import { FightUtils } from '../FightUtils.ts';
import { FightHeroAnim } from '../figure/FightHeroAnim.ts';
import { heroShadow } from '../figure/looks.ts';
import { FightHeroInfo } from '../report/FightHeroInfo.ts';
import type { RptUnit } from '../report/RptUnit.ts';
import { FightSoldierBase, type SoldierLook } from './FightSoldierBase.ts';
import { FigureSigns } from './FigureSigns.ts';

const ActionType = { Stand: 'stand', Move: 'move', Attack: 'attack', Die: 'die' } as const;
type ActionType = (typeof ActionType)[keyof typeof ActionType];

/**
 * A hero or monster with soldiers, for screens that stage a little fight of their own. It plays no report: the screen says
 * when it walks, strikes and falls.
 *
 *     boss.initData({ rptUnit: new RptUnit({ npc: 1, hid, trp: 1, pos: 1 }), influence: FightInfluence.RU });
 *     boss.setView(this.stageGrp);
 */
export class FightHeroBase extends FigureSigns {
  private readonly shadow = this.content.add(heroShadow(33));
  private readonly mc = this.content.add(new FightHeroAnim());
  private soldiers: FightSoldierBase[] = [];
  private heroInfo: FightHeroInfo | undefined;
  private influence: FightInfluence = FightInfluence.LD;
  private alive = true;
  /** The last one that was asked for: a clip that loads later goes on with it. */
  private action: ActionType = ActionType.Stand;
  private fightDir: FightDir = FightDir.T;

  /** Makes the figure of a unit, or turns it into another unit. */
  initData({ rptUnit, influence }: { rptUnit: RptUnit; influence: FightInfluence }): void {
    this.heroInfo = new FightHeroInfo(rptUnit);
    this.influence = influence;
    this.alive = true;
    this.shadow.visible = false;
    this.mc.initData(this.heroInfo, influence, () => {
      this.shadow.visible = true;
      if (!this.alive) this.mc.showFallen();
      else if (this.action === ActionType.Move) this.doMoveAnim();
      else this.doStand();
    });
  }

  getHeroInfo = (): FightHeroInfo | undefined => this.heroInfo;
  getInfluence = (): FightInfluence => this.influence;
  getMc = (): FightHeroAnim => this.mc;
  getMcPos = (): Pair => [this.mc.x, this.mc.y];
  getIsAlive = (): boolean => this.alive;

  setMcPos(x: number, y: number): void {
    for (const part of [this.mc, this.shadow]) assign(part, { x, y });
  }

  setScale(scale: number): void {
    this.mc.setScale(scale);
  }

  setSoldiderScale(scale: number): void {
    for (const soldier of this.soldiers) soldier.setScale(scale);
  }

  /** Turns the figure to where it strikes. */
  setFightDir(facing: FightDir = FightDir.T): void {
    this.fightDir = facing;
  }

  /** Sets only the flag: one that is set dead and then told to die lies there at once. */
  setAlive(alive: boolean): void {
    this.alive = alive;
  }

  createSoldier(kind: number): void {
    if (this.soldiers.length > 0) return;
    const { content, influence, mc } = this;
    const { x, y } = mc;
    // The soldiers stand behind their hero, which on the left side is further down the screen.
    const depth = content.indexOf(mc) + Number(influence === FightInfluence.LD);
    this.soldiers = Array.from({ length: FightConfig.soldierCount }, (_, at) => {
      const soldier = new FightSoldierBase();
      soldier.setPos(...FightUtils.getSoldierPos(influence, x, y, FightDir.M, at + 1));
      content.add(soldier.content, influence === FightInfluence.LD ? depth + at : depth);
      return soldier;
    });
    this.updateSoldier({ kind });
  }

  updateSoldier(look: SoldierLook): void {
    for (const soldier of this.soldiers) soldier.initData({ fluence: this.influence, ...look });
  }

  clearSoldier(): void {
    for (const soldier of this.soldiers.splice(0)) soldier.release();
  }

  /** Shows nothing until `initData` and `updateSoldier`. */
  clearMc(): void {
    this.mc.release();
    for (const soldier of this.soldiers) soldier.clearMc();
  }

  doStand(): void {
    this.action = ActionType.Stand;
    if (!this.alive) return;
    this.mc.setAlive(true);
    this.mc.gotoAction(Action.StandM);
    for (const soldier of this.soldiers) soldier.doStand();
  }

  doMoveAnim(): void {
    this.action = ActionType.Move;
    if (!this.alive) return;
    this.mc.gotoAction(Action.MoveM);
    for (const soldier of this.soldiers) soldier.doMoveAnim();
  }

  /** Strikes once. Without a callback it stands afterwards. */
  doAtkB(callback?: () => unknown, owner?: unknown): void {
    this.action = ActionType.Attack;
    if (!this.alive) return;
    for (const soldier of this.soldiers) soldier.doAtkB();
    const done = () => (callback ? callback.call(owner) : this.doStand());
    this.mc.gotoAction(FightUtils.getMcDirAttackB(this.fightDir), 1, done);
  }

  doDie(): void {
    this.action = ActionType.Die;
    if (!this.alive) {
      this.mc.showFallen();
      return;
    }
    this.alive = false;
    this.mc.gotoAction(Action.Die, 1, () => this.mc.setAlive(false));
    for (const soldier of this.soldiers) soldier.doDie();
  }

  doFlyBlood(text: string): void {
    this.flyNumber(text, { x: this.mc.x, y: this.mc.y - 40 });
  }
}
