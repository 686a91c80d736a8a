/*
 * Shows a unit's part in the battle by playing the acts of a report on its figure, gauges, effects
 * and soldiers. In a frame the unit either gets acts through `doRptAct` or takes an idle step
 * through `doCommonAct`; `update` only moves time on for numbers, attack and fade. Hits, cures and
 * effects all run through `doBeAtk`, which changes `hp` and from it decides on death, revival and
 * the number of soldiers. Walking and standing come from `Marcher`, which asks back through
 * `isAttacking` and `moved`.
 */
import { formatCount } from '#common/text/numbers.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { NumberFont } from '../effects/floaters.ts';
import { FightConfig } from '../FightConfig.ts';
import { Action, FightAct, FightInfluence } from '../FightConst.ts';
import { FightUtils } from '../FightUtils.ts';
import type { RptAct } from '../report/RptAct.ts';
import type { RptUnit } from '../report/RptUnit.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import { Attack } from './Attack.ts';
import { Buffs } from './Buffs.ts';
import { FightSoldier } from './FightSoldier.ts';
import { Gauges } from './Gauges.ts';
import { HeroActState, Marcher } from './Marcher.ts';

/** A unit on the field. It decides nothing about the battle: only where it stands, and how each act is shown. */
export class FightHero extends Marcher {
  readonly hpMax: number;
  hp: number;
  readonly attack: Attack;
  readonly buffs: Buffs;
  readonly gauges: Gauges;
  /** The hero was handed an act in this frame, and takes no idle step. */
  isDoRptAct = false;
  private readonly isBoss: boolean;

  /**
   * The order matters. `Gauges` reads `hp` and `hpMax` as it is built, `enter` places the unit and
   * so calls `moved`, which needs `buffs` and `gauges`, and the soldiers take their places from
   * where the hero then stands.
   */
  constructor(field: Battlefield, unit: RptUnit, influence: FightInfluence) {
    super(field, unit, influence);
    this.hpMax = unit.getTrp();
    this.hp = this.hpMax;
    this.isBoss = field.isBossFight && influence === FightInfluence.RU;
    this.attack = new Attack(field, this);
    this.buffs = new Buffs(field, this);
    this.gauges = new Gauges(field, this);
    if (this.isBoss) this.setBossSize();
    this.enter();
    this.musterSoldiers();
  }

  private setBossSize(): void {
    this.mc.setScale(1.5);
    // The bar then sits 90 + 80 = 170 above the unit's point, clear of a crown that the scale
    // lifts from 90 to 135.
    this.gauges.barOffsetY = -80;
  }

  protected get isAttacking(): boolean {
    return this.attack.isRunning;
  }

  protected moved(): void {
    this.gauges.follow();
    for (const clip of this.buffs.clips) clip.setMcPos(this.x, this.y);
  }

  /** Where numbers and pictures rise from. */
  get breast(): Point {
    return { x: this.x, y: this.y - 30 };
  }

  getHpPercent(): number {
    // Rounded up, so that a unit with 1 of 1000 left counts as 1 percent and not as 0. A maximum
    // of 0 is divided as 1.
    return Math.ceil((this.hp * 100) / (this.hpMax || 1));
  }

  update(elapsed: number): void {
    this.gauges.updateNumbers(elapsed);
    this.attack.update(elapsed);
    this.fade.update(elapsed);
  }

  /** The step of a unit that has no act in this frame. */
  doCommonAct(elapsed: number, isReportDone: boolean): void {
    if (isReportDone || this.buffs.isFainting) this.doStand();
    else this.doMove(elapsed);
  }

  /** False: the act has to wait, and all later ones with it. What could wait for ever is passed over. */
  doRptAct(elapsed: number, act: RptAct): boolean {
    const type = act.getActType();
    switch (type) {
      case FightAct.SKILL:
        // The dead never reach their place, so waiting for them would hold up all later acts.
        if (!this.alive) return true;
        // `doMove` is also false while an earlier attack runs, so a skill waits for that one to
        // end as well as for the walk.
        if (!this.doMove(elapsed)) return false;
        this.updateAtkSpeed(act);
        this.attack.doAtk(act);
        this.updateAnger(act);
        break;
      case FightAct.ANGER:
        this.updateAnger(act);
        break;
      case FightAct.TAKE_DAMAGE:
        this.doBeAtk(act);
        break;
      case FightAct.EFFECT:
      case FightAct.CLEAN_EFFECT_MULIT:
      case FightAct.SHIELD_CURE:
      case FightAct.SHIELD_HIT:
      case FightAct.SUCK_BLOOD:
      case FightAct.REFLEX:
        this.doBeAtk(act);
        this.updateAnger(act);
        this.updateAtkSpeed(act);
        if (type === FightAct.EFFECT) this.attack.checkInterruption(act);
    }
    return true;
  }

  private updateAnger(act: RptAct): void {
    const anger = act.getAnger();
    // An anger of 0 is a value to show; only undefined leaves the gauge as it is.
    if (anger !== undefined) this.gauges.setAnger(anger);
  }

  private updateAtkSpeed(act: RptAct): void {
    // An act that brings no value, or 0, keeps the former one.
    this.attack.atkBefore = act.getAtkBefore() || this.attack.atkBefore;
  }

  private doBeAtk(act: RptAct): void {
    const [effect, cure, damage] = [act.getEffectId(), act.getAddHp(), act.getSubHp()];
    if (act.getActType() === FightAct.CLEAN_EFFECT_MULIT) {
      if (effect) this.buffs.playCleanEffect(effect, act.per);
      for (const id of act.getCleanEffect()) this.buffs.removeEffect(id);
    } else if (effect) {
      // Added before the damage is dealt: if the blow kills, `doDie` clears this effect with the
      // others.
      this.buffs.addEffect(effect, act.getIsEffect(), act.per);
    }
    if (act.getIsDod()) this.field.floating.picture(this.breast, 'miss_png');
    // The cure comes before the damage, and each is clamped by itself. With 50 left, a cure of 20
    // and a damage of 60 leave 10; the other way round it would be 20.
    if (cure > 0) this.changeHp(cure, `+${formatCount(cure)}`, NumberFont.heal);
    if (damage > 0) {
      const font = act.getIsCrt() ? NumberFont.critical : act.getIsBok() ? NumberFont.blocked : NumberFont.damage;
      this.changeHp(-damage, formatCount(-damage), font);
      if (this.hp > 0) this.flinch();
    }
    if (cure <= 0 && damage <= 0) return;
    this.gauges.setHp(this.hp);
    if (this.hp <= 0) this.doDie();
    else this.doRevive();
    this.musterSoldiers();
  }

  private changeHp(change: number, text: string, font: string): void {
    const before = this.hp;
    this.hp = Math.max(0, Math.min(this.hpMax, before + change));
    // The field gets the real change, the rising number the full one. At 950 of 1000 a cure of 100
    // adds 50 to the field's total but shows 100.
    this.field.updateGameHp(this.influence, this.hp - before);
    this.gauges.queueNumber(text, font);
  }

  /** A hero who walks or winds up does not flinch. */
  private flinch(): void {
    const { attack, actState } = this;
    // A second hit does not start the flinch again while one is still playing.
    if (actState === HeroActState.hurting || !(attack.bAtking || actState === HeroActState.standing)) return;
    this.actState = HeroActState.hurting;
    this.mc.gotoAction(FightUtils.getMcDirHurt(this.faceDir), 1, attack.doAtkOver, attack);
  }

  /** Soldiers fall from number 1 on. */
  private musterSoldiers(): void {
    if (this.isBoss || FightConfig.getInitNumber('noFightSoldier') === 1) return;
    // If 4 of 6 soldiers are to stand, `fallen` is 2: numbers 1 and 2 fall, 3 to 6 stay, come back
    // or are created. Repeated calls are harmless, as `doDie` and `doRetTeam` ignore a soldier who
    // is already in that state.
    const fallen = FightConfig.soldierCount - FightUtils.getSoldierNumByHpPer(this.getHpPercent());
    for (let slot = FightConfig.soldierCount; slot > 0; slot--) {
      const soldier = this.soldiers.get(slot);
      if (slot <= fallen) soldier?.doDie();
      else if (soldier) soldier.doRetTeam();
      else this.soldiers.set(slot, new FightSoldier(this.field, this, slot));
    }
  }

  private doDie(): void {
    if (!this.alive) return;
    // Set at once, so that `doStand` and `doMove` leave the figure to its death. Fading and hiding
    // the gauges wait until that action has played.
    this.alive = false;
    this.attack.cancel();
    this.buffs.removeAllBuff();
    this.field.isRelateUpdate = true;
    this.mc.gotoAction(Action.Die, 1, () => {
      this.mc.setAlive(false);
      this.fade.start();
      this.gauges.setHidden(true);
      this.field.isSortWanted = true;
    });
  }

  private doRevive(): void {
    if (this.alive) return;
    this.alive = true;
    this.mc.setAlive(true);
    this.fade.undo();
    this.gauges.setHidden(false);
    this.field.isRelateUpdate = true;
    this.field.isSortWanted = true;
    // Comes last because `doStand` does nothing for a unit that is not yet `alive`.
    this.recover();
  }

  override setPaused(paused: boolean): void {
    super.setPaused(paused);
    this.attack.setPaused(paused);
  }

  override release(): void {
    this.attack.removeAtkAEffect();
    this.gauges.release();
    super.release();
  }
}
