import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { type RewardRecord, recordHeight } from './CommGetRecordItem.ts';
import { CommGetRecordSkin } from './CommGetRecordSkin.ts';

/** Heights of the window. */
const [least, most] = [300, 900];

interface Records {
  readonly title?: string;
  readonly itemDataList: readonly RewardRecord[];
}

/** Groups of rewards: what was won so far, or what can be. */
export class CommGetRecordView extends viewOf(CommGetRecordSkin) {
  override open({ title = App.tr(21002), itemDataList }: Records): void {
    super.open();
    this.dlg.title = title;
    this.list.refreshList([...itemDataList]);
    const needed = itemDataList.reduce((sum, record) => sum + recordHeight(record) + 8, 100);
    this.dlg.dlgHeight = Math.min(most, Math.max(least, needed));
  }
}
