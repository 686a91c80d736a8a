import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { RewardRecord } from './CommGetRecordItem.ts';
import { CommGetRecordSkin } from './CommGetRecordSkin.ts';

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
  }
}
