import { App } from '#framework/App.ts';
import type { ActivityVo } from '../activity/ActivityVo.ts';
import { WheelView } from './WheelView.ts';

/** A wheel whose turns are earned. */
export abstract class EarnedWheelView<Prize> extends WheelView<Prize> {
  /** Text ids of the two buttons. */
  protected abstract readonly labels: readonly [one: number, ten: number];

  protected abstract spin(times: number): void;
  /** How many turns the lord has. */
  protected abstract get turns(): number;

  /** `tip`: how turns are earned, as long as the event runs. */
  protected showTurns({ isOver }: ActivityVo, tip: string): void {
    const [one, ten] = this.labels;
    this.drawLb.text = isOver ? App.tr(20619, this.turns) : tip;
    this.oneBtn.show({ label: App.tr(one), enabled: this.turns > 0 });
    this.tenBtn.show({ label: App.tr(ten), enabled: this.turns >= 10 });
  }

  protected onLeftBtnClick(): void {
    if (this.turns > 0) this.spin(1);
  }

  protected onRightClick(): void {
    if (this.turns >= 10) this.spin(10);
  }
}
