import { askPrice } from '#common/alerts/askPrice.ts';
import { nameInText } from '#common/items/nameInText.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import type { FunctionId } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { BossConfig } from '../BossConfig.ts';
import { BossConst } from '../BossConst.ts';
import type { BossModel } from '../BossModel.ts';
import { checkAttack } from '../checkAttack.ts';
import { attackButton } from './AttackButton.ts';

const middle = { anchorX: '50%', anchorY: '50%' } as const;

/**
 * Its corner lies 234 to the left of the boss's feet, and 64 above them. The gap of the ring shows the way he looks.
 * The buttons stand behind his back, where nobody marches or fights.
 */
const BossActionLayerSkin = skin(
  { width: 422, height: 334 },
  image('yuanImg', {
    source: 'world_action_arc_png',
    x: 234,
    y: 10,
    width: 260,
    height: 260,
    rotation: 90,
    ...middle,
  }),
  attackButton('challengeBtn', { x: 360, y: -12, ...middle, icon: 'icon/attack', label: tr(5906) }),
  attackButton('goldChallengeBtn', { x: 360, y: 110, ...middle, icon: 'icon/hourglass', label: tr(5933) }),
  attackButton('mulitChallengeBtn', { x: 360, y: 262, ...middle, icon: 'icon/swords', label: tr(5934) }),
);

type Request = FunctionId<(hids: string) => void>;

/** Milliseconds between two looks at what rests. */
const tick = 500;

const restOf = (setting: Setting<'boss_init'>): number => Number(BossConfig.getInitByKey(setting));

/** The three ways to attack the boss, round him. Only its buttons take taps. */
class BossActionLayerView extends withSkin(Component, BossActionLayerSkin) {
  private get model(): BossModel | undefined {
    return modelOf(ControllerConst.Boss);
  }

  protected override childrenCreated(): void {
    const { costId = 0, costNum = 0, mulitCostId = 0, mulitCostNum = 0 } = this.model ?? {};
    this.goldChallengeBtn.showPrice(costId, costNum);
    this.mulitChallengeBtn.showPrice(mulitCostId, mulitCostNum);
    this.challengeBtn.button.on('tap', this.onBossChallenge, this);
    this.goldChallengeBtn.button.on('tap', this.onBossGold, this);
    this.mulitChallengeBtn.button.on('tap', this.onMulitChallenge, this);
    this.on('added', () => {
      App.TimerManager.doTimer(tick, 0, this.drawRests, this);
      this.drawRests();
    });
    this.on('removed', () => App.TimerManager.remove(this.drawRests, this));
  }

  private drawRests(): void {
    if (!this.visible || !this.model) return;
    this.challengeBtn.showRest(this.model.getAtCdLeft(), restOf('challengeCD'));
    this.mulitChallengeBtn.showRest(this.model.getMuCdLeft(), restOf('stormCD'));
  }

  setVisibleState(visible: boolean): void {
    this.make();
    const { yuanImg } = this;
    const buttons = [this.challengeBtn, this.goldChallengeBtn, this.mulitChallengeBtn];
    this.visible = visible;
    this.emit('change');
    if (!visible) {
      for (const part of [yuanImg, ...buttons]) Tween.remove(part);
      return;
    }
    this.drawRests();
    tweenOf(assign(yuanImg, { alpha: 0, scale: 0.7 }))
      .to({ scale: 1.02, alpha: 0.75 }, 150)
      .to({ alpha: 1 }, 50)
      .to({ scale: 1 }, 300);
    for (const button of buttons)
      tweenOf(assign(button, { alpha: 0, scale: 0.5 }))
        .wait(40)
        .to({ alpha: 1, scale: 1.05 }, 140)
        .to({ scale: 0.98 }, 100)
        .to({ scale: 1 }, 60);
  }

  // ---- attacks ----

  /** The saved formation, if attacks go out with it. */
  private get formation(): string | undefined {
    const { model } = this;
    if (model?.s !== 1 || model.isHerosEmpty()) return undefined;
    return modelOf(ControllerConst.Embattle)?.getGoHeroStr(model.hs);
  }

  private send(request: Request, hids: string): void {
    App.ControllerManager.applyFunc(ControllerConst.Boss, request, hids);
  }

  private choose(battleType: EmbattleType): void {
    App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, { battleType });
  }

  private pay(k: number, v: number, handler: () => void): void {
    askPrice({ k, v }, App.tr(5914, `${formatCount(v)} ${nameInText(k)}`), handler);
  }

  private onBossChallenge(): void {
    const { model, formation } = this;
    if (!model) return;
    const goes = checkAttack(model, model.getAtCdLeft());
    if (goes && formation) this.send(BossConst.BOSS_FIGHT_BOSS_REQ, formation);
    else if (goes) this.choose(EmbattleType.BOSS);
    // Beside a fallen boss the buttons stay.
    if (model.b > 0) this.setVisibleState(false);
  }

  private onBossGold(): void {
    const { model, formation } = this;
    if (!model || !checkAttack(model)) return;
    if (!formation) {
      this.setVisibleState(false);
      this.choose(EmbattleType.NOWBOSS);
      return;
    }
    this.pay(model.costId, model.costNum, () => {
      this.setVisibleState(false);
      this.send(BossConst.BOSS_FIGHT_CD_REQ, formation);
    });
  }

  private onMulitChallenge(): void {
    const { model, formation } = this;
    if (!model || !checkAttack(model, model.getMuCdLeft())) return;
    if (!formation) this.choose(EmbattleType.MULITBOSS);
    else this.pay(model.mulitCostId, model.mulitCostNum, () => this.send(BossConst.BOSS_FIGHT_MULTI_REQ, formation));
  }
}

export const bossActionLayer = leaf(BossActionLayerView);
