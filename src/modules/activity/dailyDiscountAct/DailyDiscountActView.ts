import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DailyDiscountActConst } from './DailyDiscountActConst.ts';
import { DailyDiscountSkin } from './DailyDiscountSkin.ts';

const record = () => modelOf(ControllerConst.DailyDiscountAct)?.actData;

/** The page of the event. */
export class DailyDiscountActView extends viewOf(DailyDiscountSkin) {
  protected override _resGroup = 'release_10012';

  protected override childrenCreated(): void {
    this.boxGrp.on('tap', this.openChest, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    this.head.show(event);
    this.boxGrp.show(event.free === 0, App.tr(event.free === 0 ? 12004 : 12005));
    this.freeList.show(event.freeConfs);
    this.listGrp.refreshList(event.confs);
  }

  private openChest(): void {
    if (record()?.free !== 0) say(12006);
    else
      App.ControllerManager.applyFunc(
        ControllerConst.DailyDiscountAct,
        DailyDiscountActConst.DAILYDISCOUNTUPG_GETAWARD_REQ,
      );
  }
}
