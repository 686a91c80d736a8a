import { nameInText } from '#common/items/nameInText.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EarnedWheelView } from '../wheels/EarnedWheelView.ts';
import { ConsumeRotateConst } from './ConsumeRotateConst.ts';
import type { RotateSlot } from './messages.ts';

const wheel = () => modelOf(ControllerConst.ConsumeRotate);
export const turnsLeft = () => wheel()?.actData?.c ?? 0;
export const spin = (times: number) =>
  App.ControllerManager.applyFunc(
    ControllerConst.ConsumeRotate,
    ConsumeRotateConst.CONSUMEROTATEACT_LOTTERY_REQ,
    times,
    true,
  );

/** The page of the wheel whose turns come from spending. */
export class ConsumeRotateView extends EarnedWheelView<RotateSlot> {
  protected override _resGroup = 'release_10015';
  protected readonly labels = [11031, 11032] as const;
  protected readonly spin = spin;

  protected get turns() {
    return turnsLeft();
  }

  protected slotOf({ v }: RotateSlot): number {
    return wheel()?.getRewardIdx(v) ?? 0;
  }

  protected refresh(): void {
    const model = wheel();
    const event = model?.actData;
    if (!event) return;
    const { k = 0, v = 0 } = model.getSinleCost() ?? {};
    this.showWheel(event, model.getItems());
    this.showTurns(event, App.tr(11030, v, nameInText(k), event.c));
  }
}
