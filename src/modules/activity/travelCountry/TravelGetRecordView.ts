/*
 * Turns the records of the journey into the rows of the shared history list, one row for each
 * record and one item for each prize in it. The order and the numbers are those that the event's
 * data has already given them.
 */
import { CommGetRecordSkin } from '#common/rewards/CommGetRecordSkin.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';

/** What the last throws have won, the newest first. */
export class TravelGetRecordView extends viewOf(CommGetRecordSkin) {
  override open(): void {
    super.open();
    this.dlg.title = App.tr(21002);
    this.updateByModel();
  }

  override updateByModel(): void {
    const records = modelOf(ControllerConst.TravelCountry)?.actData?.records ?? [];
    // A prize with a record of its own hands it on as serverVo, `eq` before `fv`; for others the
    // field is left out.
    this.list.refreshList(
      records.map(({ key, reward, index }) => ({
        showNum: false,
        leftTip: App.tr(20235, `${index}   ${DateUtils.formatByType(Number(key), 12)}`),
        itemList: reward.map(({ k: id, v: c, eq, fv }) => ({ id, c, ...((eq ?? fv) && { serverVo: eq ?? fv }) })),
      })),
    );
  }
}
