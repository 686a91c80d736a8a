import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { DrawResultView } from '../games/DrawResultView.ts';
import type { WheelPrize } from './messages.ts';
import { spin } from './spin.ts';

/** What the spins have won, and the same again. */
export class TurnTableRewardView extends DrawResultView {
  private times = 1;

  override open(times: number, prizes: readonly WheelPrize[]): void {
    super.open(prizes.map(({ reward: { k, v }, eq }) => ({ item: { id: k, c: v }, ...(eq && { serverVo: eq }) })));
    this.times = times;
    this.showTurnTableCost();
  }

  /** The lord may have got coins meanwhile. */
  override updateByModel(): void {
    this.showTurnTableCost();
  }

  private showTurnTableCost(): void {
    const { times } = this;
    const model = modelOf(ControllerConst.TurnTable);
    const [bonus] = model?.actData?.getDrops() ?? [];
    this.showNext({
      label: App.tr(times === 1 ? 11158 : 11160),
      price: times === 1 ? model?.getSinleCost() : model?.getTenCost(),
      bonus: bonus && { k: bonus.id, v: bonus.c * times },
    });
  }

  /** After a free spin the reply opens it anew. */
  override onClickBtn(): void {
    if (!spin(this.times, false)) this.closeSelf();
  }
}
