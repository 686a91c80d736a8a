import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { Label } from '#engine/display/Label.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { beat } from '../beat.ts';
import { ResourceCellSkin } from './ResourceCellSkin.ts';

/** Milliseconds for which a gain stands over the number; then the number counts up to its new value. */
const wait = 1000;
const steps = 8;
const stepTime = 50;

/** How much of a resource the city holds, and how full its store is. */
export class ResourceCell extends withSkin(Component, ResourceCellSkin) {
  /** What is shown, or will be when the count-up has ended. */
  private amount = 0;
  private gain = 0;
  private step = 0;
  private isCounting = false;
  private addLb: Label | undefined;

  /** Name of a picture. */
  set icon(name: string) {
    this.make();
    this.iconImg.source = name;
  }

  /** Shows the amount at once. What was still being counted up to another one is forgotten. */
  show(amount: number, capacity: number): void {
    this.bar.maximum = capacity;
    if (this.isCounting && amount === this.amount) return;
    this.stop();
    this.amount = amount;
    this.write(amount);
  }

  /** Lets the player see what has come in. */
  playAddResAction(gain: number, amount: number, capacity: number): void {
    this.stop();
    this.amount = amount;
    this.gain = gain;
    this.step = 1;
    this.isCounting = true;
    this.numLb.text = '';
    this.float(gain);
    Tween.get(this)
      .wait(wait)
      .call(() => {
        this.bar.maximum = capacity;
        this.countUp();
        App.TimerManager.doTimer(stepTime, steps - 1, this.countUp, this);
      });
  }

  private float(gain: number): void {
    const middle = { anchorX: '50%', anchorY: '50%', centerY: 0 } as const;
    const label = assign(new Label('', 'c s b night'), middle, { left: 0, right: 0, scale: 0.3 });
    label.textFlow = StringUtils.formatTextFlow(App.tr(1612), formatStock(gain));
    this.addLb = this.numGrp.add(label);
    Tween.get(label).to({ scale: 1.2 }, 200).to({ scale: 1 }, 100).wait(500).to({ alpha: 0, centerY: -15 }, 350);
  }

  private countUp(): void {
    const { amount, gain, step } = this;
    if (step < steps) this.write(Math.ceil(amount - gain + (gain / steps) * step));
    else {
      this.stop();
      this.write(amount);
    }
    this.step++;
  }

  private write(amount: number): void {
    this.numLb.text = formatStock(amount);
    this.bar.value = amount;
  }

  private stop(): void {
    this.isCounting = false;
    Tween.remove(this);
    App.TimerManager.remove(this.countUp, this);
    this.addLb?.destroy();
    this.addLb = undefined;
  }

  /** The city has burnt: it may lose what it holds. */
  set inDanger(danger: boolean) {
    this.numLb.look = danger ? 'c s b night bad' : 'c s b night';
  }

  /** An item lets the city produce more of it. */
  createTW(): void {
    if (this.glowImg.visible) return;
    this.glowImg.visible = true;
    this.bar.fill = 'ui/bar-fill-gold';
    Tween.get(this.glowImg, { loop: true, interval: beat }).to({ alpha: 0.5 }, 750).to({ alpha: 1 }, 750);
  }

  removeTW(): void {
    this.glowImg.visible = false;
    this.bar.fill = 'ui/bar-fill';
    Tween.remove(this.glowImg);
  }

  override destroy(): void {
    this.stop();
    Tween.remove(this.glowImg);
    super.destroy();
  }
}
