import { commonList } from '#common/lists/nodes.ts';
import { formatCount, formatPercent } from '#common/text/numbers.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { CoinTreasureItem } from './CoinTreasureItem.ts';
import { BoxState } from './messages.ts';

const CoinTreasureSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  group(
    { at: [38, 416, 564, 84] },
    frame('ui/panel-dark'),
    label('dec1Lb', { at: [20, 10, 524, 32], look: 'c b night gilt' }),
    label('dec2Lb', { at: [20, 44, 524, 28], look: 'c night s' }),
    label('dec3Lb', { at: [20, 0, 524, 84], look: 'c night', text: tr(20246) }),
  ),
  commonList('boxList', {
    row: CoinTreasureItem,
    tileLayout: true,
    itemWidth: 132,
    itemHeight: 196,
    horizontalGap: 12,
    verticalGap: 12,
    ...between(512, 0),
  }),
);

const model = () => modelOf(ControllerConst.CoinTreasure);

/** The page of the event. */
export class CoinTreasureView extends viewOf(CoinTreasureSkin) {
  protected override _resGroup = 'release_10060';

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = model()?.actData;
    if (!record) return;
    this.head.show(record);
    const left = record.getEndTime();
    if (left !== undefined && !record.isOver) {
      this.head.count(1403, left);
      if (left === 0) this.head.timeLb.text = App.tr(1414);
    }

    const isStoring = record.boxes.some(({ state }) => state === BoxState.storing);
    const { share, nextCoin } = record.getChangeProportion();
    const toNext = nextCoin === undefined ? '' : App.tr(20245, formatCount(nextCoin - record.coin));
    this.dec1Lb.text = isStoring ? App.tr(20243, formatCount(record.coin)) : '';
    this.dec2Lb.text = isStoring ? App.tr(20244, formatPercent(share)) + toNext : '';
    this.dec3Lb.visible = !isStoring;
    this.boxList.refreshList(record.boxes);
  }
}
