import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { ChestBossView } from '#modules/world/world/popups/ChestBossView.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { SnowmanConfig } from './SnowmanConfig.ts';
import { boxLimit } from './SnowmanModel.ts';

/** A snowman, who stays as long as his event lets him. */
export class SnowmanRebelView extends ChestBossView {
  protected readonly battleType = EmbattleType.Snowman;
  protected event = () => modelOf(ControllerConst.Snowman);
  protected chests = () => this.event()?.bn ?? 0;
  protected chestLimit = boxLimit;
  protected override readonly rowOf = (id: number) => {
    const row = SnowmanConfig.getCurrent(id);
    return row && { ...row, group: Number(row.group), spy: '' };
  };

  protected override initByViewDotMsg(dot: ViewDotMsg): void {
    super.initByViewDotMsg(dot);
    assign(this.card.powerLb, { look: 'lines', height: 56, text: App.tr(20877) });
  }

  /** Until the event is loaded, the snowman's own record tells how long he stays. */
  protected override updateCd(): void {
    const event = this.event();
    if (event?.actData) this.showTimeLeft(event.getEndTime() * 1000);
    else super.updateCd();
  }

  protected override clickAtkBtn(): void {
    if (this.isFull()) say(20880);
    else super.clickAtkBtn();
  }
}
