/*
 * Shows the current stage of the expedition and plays the scenes before and after a fight. Opening
 * leads either to a plain drawing or to the scene after a fight; messages from the model come
 * through `updateByModel`. `lastPost` holds the stage on show and keeps a mere update from
 * starting a scene again, while the model's `isChange` holds back a stage that was just won.
 * Scenes are chained by callbacks of `ExpediteField` and by tweens on the black cover, whose
 * `alpha` also tells whether a fade is running.
 */
import { askFirst } from '#common/alerts/askFirst.ts';
import { hearGains } from '#common/costs/hearGains.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { PassGeneralConfig } from '../PassGeneralConfig.ts';
import { PassGeneralConst } from '../PassGeneralConst.ts';
import type { PassGeneralController } from '../PassGeneralController.ts';
import type { PassGeneralModel } from '../PassGeneralModel.ts';
import { ExpediteField, spots } from './ExpediteField.ts';
import { ExpediteTargetHeadView } from './ExpediteTargetHeadView.ts';
import { ExpediteTipsView } from './ExpediteTipsView.ts';
import { PassGeneralSkin } from './PassGeneralSkin.ts';

/** Above the enemy and all his soldiers. */
const headSpot = { x: 200, y: 254 } as const;
/**
 * Above the general's place of rest at (50, 496).
 */
const bubbleSpot = { x: 44, y: 334 } as const;
/** Milliseconds between two taps that count. */
const tapGap = 1000;

/** The stage at which the lord stands, with the little scenes around each of its fights. */
export class PassGeneralView extends viewOf(PassGeneralSkin)<PassGeneralController> {
  private field!: ExpediteField;
  /** The stage on show; absent until there is one. */
  private lastPost: number | undefined;
  /**
   * Lets the very first tap count, whatever the clock says.
   */
  private lastClickTime = Number.NEGATIVE_INFINITY;
  private targetHeadView: ExpediteTargetHeadView | undefined;
  private tipsView: ExpediteTipsView | undefined;

  protected override childrenCreated(): void {
    // A tap on the enemy does the same as the challenge button.
    this.field = new ExpediteField(this.roleGp, () => this.challenge());
    this.resetBtn.on('tap', this.reset, this);
    this.challengeBtn.on('tap', this.challenge, this);
    fingerWaitsAt(this.challengeBtn, 'passGeneral_challenge_btn');
    // A higher VIP level allows more of them.
    hearGains(this.resetBtn, () => this.drawResets());
  }

  private get model(): PassGeneralModel {
    return this.controller.model;
  }

  /** `isBack`: the player comes from a fight. */
  override open(isBack = false): void {
    super.open();
    // Without the number of the stage that was fought there is no scene to play, and the window is
    // drawn plainly.
    if (isBack && this.model.lastPost !== undefined) this.backFromFight();
    else {
      // The victory was not watched.
      this.model.isChange = false;
      // Has to follow the line above: while `isChange` is set, `updateViews` stops before it draws
      // the stage.
      this.updateViews();
    }
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    // The answer to a challenge starts the way out; the stage on show is not drawn again.
    if (notice === ProtoType.EXPEDITE_CHALLENGE_RES) {
      this.leave();
      return;
    }
    // With `lastPost` cleared, `updateViews` builds the stage from scratch. The reset button is
    // disabled during a victory scene and serves as the sign of one.
    const isAnew = notice === ProtoType.EXPEDITE_REBEGIN_RES;
    // A new day may bring another stage. During a scene the end of that shows it.
    if (isAnew || (notice === ProtoType.EXPEDITE_UP_PUSH && this.resetBtn.enabled)) this.lastPost = undefined;
    this.updateViews();
  }

  private updateViews(): void {
    const { model } = this;
    this.drawResets();
    // With stage 5 on show and 5 in the model, no scene starts; with 6 the method ends here and 5
    // stays.
    const post = model.getCurPost();
    // A stage that was just won is still on show.
    if ((this.lastPost !== undefined && this.lastPost !== post) || model.isChange) return;
    if (model.isPassAll !== 1) {
      // The general walks in when nothing is on show yet and no fade is running.
      if (this.blackFullBg.alpha === 0 && this.lastPost === undefined) this.onEnterWJ();
    } else if (this.lastPost === undefined) {
      // With all stages won no enemy is placed: the general stands at rest and speaks.
      this.field.placeOwn(spots.rest);
      this.showXLBTips();
    }
    this.lastPost = post;
  }

  private drawResets(): void {
    const left = this.model.getLeftResetNum();
    // A count below zero is shown as 0. The button is greyed but not disabled, so a tap still
    // explains why nothing happens.
    this.resetNumLb.markup = App.tr(1208, Math.max(0, left));
    this.resetBtn.grey = left <= 0;
  }

  private setLevel(post = 1): void {
    // Stage 7 gives "7" and an empty label, 23 gives "2" and "3", and 100 gives "10" and "0".
    this.guanLb0.text = post < 10 ? post : Math.floor(post / 10);
    this.guanLb1.text = post < 10 ? '' : post % 10;
  }

  // ---- scenes ----

  /** The general walks in. `isNext`: another enemy stands for the stage. */
  private onEnterWJ(isNext = false): void {
    const { model, controller } = this;
    this.enableButtons(true);
    this.challengeBtn.grey = false;
    this.challengeBtn.label = App.tr(1220);
    this.setLevel(model.getCurPost());
    // The enemy's look is kept in the controller, so that the same one stands there after a lost
    // fight; it is chosen anew for the next stage.
    if (isNext || controller.enemyHeroId === undefined) controller.setEnemyHeroRandomId();
    this.placeEnemy();
    // Comes after `placeEnemy`, which creates the ring that is marked here.
    this.showEnemyState(true);
    this.field.placeOwn(spots.start).walk(spots.rest, 1200);
  }

  private placeEnemy(): void {
    this.field.placeEnemy(this.controller.enemyHeroId, this.model.getEnemyKind());
  }

  private enableButtons(isEnabled: boolean): void {
    // Disabling is also a signal: `challenge` and `updateByModel` read `enabled` to tell that a
    // scene is running.
    for (const button of [this.resetBtn, this.challengeBtn]) button.enabled = isEnabled;
  }

  private showEnemyState(isMarked: boolean): void {
    this.field.markEnemy(isMarked);
    this.removeTips();
    if (isMarked) this.showHead();
    else this.removeHead();
  }

  private showHead(): void {
    const target = this.model.getTarget();
    this.targetHeadView ??= this.roleGp.add(assign(new ExpediteTargetHeadView(), headSpot));
    if (target) this.targetHeadView.update(target, this.model.getTotalBlood(), this.model.getLeftBlood());
  }

  private removeHead(): void {
    this.targetHeadView?.destroy();
    // Cleared as well as destroyed; otherwise `??=` in `showHead` would go on using a destroyed
    // view.
    this.targetHeadView = undefined;
  }

  private removeTips(): void {
    this.tipsView?.destroy();
    this.tipsView = undefined;
  }

  /** The battle begins, and closes the window. */
  private leave(): void {
    // The cover is already darkening, so a second call must not start the scene again.
    if (this.blackFullBg.alpha > 0) return;
    // The walk and the fade take 500 ms side by side; the cover then jumps back to transparent.
    this.field.placeOwn(spots.rest).walk(spots.attack, 500);
    tweenOf(this.blackFullBg).to({ alpha: 1 }, 500).to({ alpha: 0 }, 0);
  }

  private backFromFight(): void {
    const { model } = this;
    this.drawResets();
    // The number is that of the stage that was fought, while `lastPost` already takes the model's
    // current one. An update during the scene therefore finds nothing new to draw.
    this.setLevel(model.lastPost);
    this.lastPost = model.getCurPost();
    this.placeEnemy();
    if (model.isWin()) {
      // They are enabled again at the end of the scene, by `onEnterWJ` or by `showXLBTips`.
      this.enableButtons(false);
      this.onPassAction(model.isPassAll === 1);
      model.isChange = false;
      this.tellLater(1000, 1222);
      return;
    }
    // After a defeat the ring is hidden, but the head shows what the enemy has left, and the
    // buttons stay usable for another try.
    this.field.markEnemy(false);
    this.showHead();
    this.field.placeOwn(spots.rest);
    this.tellLater(300, 1223);
  }

  private tellLater(time: number, text: number): void {
    // The label serves as a timer here; none of its properties change.
    tweenOf(this.resetNumLb)
      .wait(time)
      .call(() => say(text));
  }

  private onPassAction(isLast: boolean): void {
    // The closing words are chosen before the scene, as `showXLBTips` reads them at its end.
    if (isLast) this.model.setEndPostWordsId();
    const fallen = () => {
      if (isLast) {
        this.field.placeOwn(spots.rest);
        this.showXLBTips();
      } else
        tweenOf(this.roleGp)
          .wait(200)
          .call(() => this.goOn());
    };
    // Ring and head vanish as the enemy is hurt; the next step waits until he has fallen.
    this.field.playVictory(() => this.showEnemyState(false), fallen);
  }

  /** The next stage comes out of the dark. */
  private goOn(): void {
    // The general walks on for the same 1000 ms in which it gets dark. The new stage is set up at
    // full black, so the exchange is not seen.
    this.field.placeOwn(spots.attack).walk(spots.onward, 1000);
    tweenOf(this.blackFullBg)
      .to({ alpha: 1 }, 1000)
      .call(() => this.onEnterWJ(true))
      .to({ alpha: 0 }, 1000);
  }

  /** Says that all stages are won. */
  private showXLBTips(): void {
    // The challenge button is greyed but enabled, so that a tap on it can say that all is won.
    this.enableButtons(true);
    this.setLevel(this.model.getCurPost());
    this.challengeBtn.grey = true;
    this.challengeBtn.label = App.tr(1225);
    this.tipsView ??= this.roleGp.add(assign(new ExpediteTipsView(), bubbleSpot));
    this.tipsView.setText(PassGeneralConfig.getWordsById(this.model.getEndPostWordsId()));
  }

  // ---- taps ----

  private reset(): void {
    const { model } = this;
    const handler = () => this.applyFunc(PassGeneralConst.EXPEDITE_REBEGIN_REQ);
    // Asks first when something would be lost, that is with stages still to win and a hero alive;
    // otherwise the reset is sent at once.
    if (model.getLeftResetNum() <= 0) say(1209);
    else if (model.isPassAll !== 1 && model.getHasAliveHero()) askFirst(App.tr(1210), handler);
    else handler();
  }

  private challenge(): void {
    const { model } = this;
    if (model.isPassAll === 1) {
      say(1225);
      return;
    }
    const now = clock.now();
    // After a tap at 5000, one at 5600 is dropped. It does not move `lastClickTime`, so one at
    // 6000 counts again.
    if (!this.challengeBtn.enabled || !model.expediteVo || now - this.lastClickTime < tapGap) return;
    this.lastClickTime = now;
    fingerTapped('passGeneral_challenge_btn');
    this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
      battleType: EmbattleType.PASSGENERAL,
      passGeneralData: { enemyMap: model.expediteVo.h, myWJMap: model.lastOnlineDic ?? {} },
    });
  }
}
