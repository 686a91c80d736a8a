import { ItemUtils } from '#common/items/ItemUtils.ts';
import { showPrizes } from '#common/rewards/showPrizes.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { toDailyQuests } from '../activity/toDailyQuests.ts';
import { ArcheryActArcItem } from './ArcheryActArcItem.ts';
import { ArcheryActArcSkin, start } from './ArcheryActArcSkin.ts';
import { ArcheryActConst, Draw } from './ArcheryActConst.ts';
import type { ArcheryActVo } from './ArcheryActVo.ts';
import type { ArcheryActBody } from './messages.ts';

/** The power that a short draw reaches, as a share of the full one. */
const part = 0.7;
/** Milliseconds of a short draw. */
const short = 570;
/** Milliseconds from there up to a full draw. */
const more = 230;
/** Milliseconds for which the bow has to be held for a full draw. */
const leastHold = 560;
const flight = 330;
/** How long a hit is looked at, and one into the middle. */
const [rest, triumph] = [500, 1200];

const record = () => modelOf(ControllerConst.ArcheryAct)?.actData;

/** The bow and the targets. How long the bow is held decides on the shot. */
export class ArcheryActArcView extends viewOf(ArcheryActArcSkin) {
  private canStart = true;
  private canFull = true;
  private arcBeginTime = 0;

  protected override childrenCreated(): void {
    this.arcBtn.on('touchBegin', this.draw, this);
    this.arcBtn.on('touchEnd', this.letGo, this);
    this.arcBtn.on('touchReleaseOutside', this.letGo, this);
    this.goBtn.on('tap', toDailyQuests);
    this.boxGrp.on('tap', this.clickBox, this);
  }

  override open(): void {
    super.open();
    this.updateView();
  }

  override updateByModel(_model: BaseModel, notice?: Notice, reply?: unknown): void {
    if (notice === ProtoType.SHOOT_RES) this.arcBegin(reply as ArcheryActBody);
    // A shot is not broken off: the view is drawn anew when it has hit.
    else if (this.canStart) this.updateView();
  }

  private updateView(): void {
    const event = record();
    if (!event) return;
    this.removeAllEffect();
    this.canStart = true;
    this.tipLab.textFlow = StringUtils.formatTextFlow(App.tr(20211, event.timeConf));
    this.boxGrp.show(!event.sign, App.tr(event.sign ? 7722 : 7755));
    this.showNext(event);
    for (const [key, prizes] of Object.entries(event.victoryConf)) this.getAwardItemByIndex(key)?.initUI(prizes);
    for (const each of [this.jdtG, this.tipImg, this.jianImg]) each.visible = false;
    this.bomTipLab2.text = App.tr(20215);
    const hasShots = event.sTime >= 1;
    this.litImg.visible = hasShots;
    this.arcBtn.touchEnabled = hasShots;
    this.bomTipLab1.text = App.tr(20214, event.sTime);
    this.bomTipLab1.look = hasShots ? 'night h' : 'night h bad';
  }

  private showNext(event: ArcheryActVo): void {
    const goal = event.getNextGoal();
    this.nextGp.visible = goal !== undefined;
    if (goal === undefined) return;
    const reached = Math.min(event.hasShootTime, Number(goal));
    assign(this.nextBar, { maximum: Number(goal), value: reached, label: App.tr(20213, reached, goal) });
    this.nextList.show(event.awardConf[goal] ?? []);
  }

  private getAwardItemByIndex(key: number | string): ArcheryActArcItem | undefined {
    const target = this.rangeGrp.children.find(({ name }) => name === `awardItem${key}`);
    return target instanceof ArcheryActArcItem ? target : undefined;
  }

  // ---- drawing the bow ----

  private draw(): void {
    if (!this.canStart) return;
    this.canStart = false;
    this.canFull = true;
    this.arcBeginTime = clock.now();
    this.jdtG.visible = this.jdtB.visible = true;
    this.jdtF.value = 0;
    this.pull(1);
    Tween.get(this.jdtF)
      .to({ value: part }, short)
      .call(() => (this.canFull ? this.pull(2) : this.fire(Draw.short)))
      .to({ value: 1 }, more)
      .call(() => this.fire(Draw.full));
  }

  private pull(step: 0 | 1 | 2): void {
    for (const picture of [this.bowImg, this.litImg]) picture.source = `festival/bow-${step}`;
  }

  private letGo(): void {
    this.litImg.visible = false;
    if (clock.now() - this.arcBeginTime < leastHold) this.canFull = false;
  }

  private fire(type: Draw): void {
    Tween.remove(this.jdtF);
    this.jdtB.visible = false;
    this.pull(0);
    const shot = App.ControllerManager.applyFunc(ControllerConst.ArcheryAct, ArcheryActConst.SHOOT_REQ, type);
    void shot?.done().then(() => this.freeAfterRefusal());
  }

  /** Refused, or lost with the connection: no arrow is on its way. */
  private freeAfterRefusal(): void {
    if (this.isShow() && !this.jianImg.visible && this.flying === undefined) this.updateView();
  }

  // ---- the arrow ----

  /** The shot whose arrow flies, or has just hit. */
  private flying: ArcheryActBody | undefined;

  private arcBegin(shot: ArcheryActBody): void {
    const target = this.getAwardItemByIndex(shot.sid ?? 0);
    this.flying = shot;
    const { x, y } = target ?? start;
    const angle = (Math.atan2(y - start.y, x - start.x) * 180) / Math.PI;
    assign(this.jianImg, { ...start, rotation: angle, visible: true });
    // Drawn upright, while the arrow is drawn flying to the right.
    this.arcBtn.rotation = target ? angle + 90 : 0;
    Tween.get(this.jianImg)
      .to({ x, y }, flight)
      .call(() => {
        this.jianImg.visible = false;
        target?.startMC(angle);
        this.arcEnd(shot);
      });
  }

  private arcEnd({ ob, isCrit }: ArcheryActBody): void {
    ItemUtils.showItems(ob);
    const { tipImg } = this;
    if (isCrit) {
      tipImg.source = 'v1_img_hysjbj_png';
      Tween.get(tipImg)
        .set({ visible: true, y: 280, scale: 0.85, alpha: 1 })
        .to({ y: 100, alpha: 0.5 }, triumph)
        .call(this.updateView, this);
    } else App.TimerManager.doTimer(rest, 1, this.updateView, this);
  }

  private removeAllEffect(): void {
    this.flying = undefined;
    App.TimerManager.remove(this.updateView, this);
    for (const moving of [this.jdtF, this.tipImg, this.jianImg]) Tween.remove(moving);
    this.arcBtn.rotation = 0;
    this.pull(0);
  }

  // ---- the daily box ----

  private clickBox(): void {
    const event = record();
    if (event)
      showPrizes(event.signConf, {
        title: App.tr(20212),
        topLab: App.tr(7762),
        btnData: {
          label: App.tr(1405),
          handler: () => App.ControllerManager.applyFunc(ControllerConst.ArcheryAct, ArcheryActConst.SHOOT_SIGN_REQ),
        },
      });
  }

  override close(): void {
    this.removeAllEffect();
    super.close();
  }
}
