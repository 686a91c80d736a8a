import { commonDlg } from '#common/nodes.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { RecruitItemView } from '#modules/hero/recruit/RecruitItemView.ts';
import type { SevenDayController } from './SevenDayController.ts';

const SevenDayAwardSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5613), dlgHeight: 470 },
    label('tipLb', { at: [34, 70, 524, 30], look: 'c b' }),
    rowGroup('itemList', {
      at: [34, 112, 524, 300],
      row: RecruitItemView,
      flow: 'tile',
      columns: 3,
      gap: 8,
      rowWidth: 169,
      rowHeight: 146,
    }),
  ),
);

/** What lies in the last chest, and when it opens. */
export class SevenDayAwardView extends viewOf(SevenDayAwardSkin)<SevenDayController> {
  private readonly clock = new Ticker(this, () => {
    this.tipLb.text = this.controller.model.actData?.getBoxCdStr() ?? '';
  });

  override open(): void {
    super.open();
    const event = this.controller.model.actData;
    this.itemList.data = (event?.getItemList() ?? []).map(({ id, c: num }) => ({ id, num }));
    this.clock.start(new Countdown(event?.getActivityLeftCD()));
  }
}
