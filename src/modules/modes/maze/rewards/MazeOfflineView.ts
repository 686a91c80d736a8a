import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { MazeController } from '../MazeController.ts';

const [column, between] = [112, 16];

const MazeOfflineSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(6011), dlgHeight: 440 },
    label('desLabel', { at: [34, 62, 524, 56], look: 'c lines' }),
    group(
      { at: [34, 128, 524, 178] },
      frame('ui/field'),
      commonList('itemList', {
        centerX: 0,
        top: 14,
        height: 150,
        row: CommIconRender,
        tileLayout: true,
        itemWidth: column,
        itemHeight: 138,
        horizontalGap: between,
        verticalGap: 8,
      }),
    ),
    windowButtons(button('sureBtn', { colour: 'gold', label: tr(6037) })),
  ),
);

/** What the heroes have found while the lord was away. */
export class MazeOfflineView extends viewOf(MazeOfflineSkin)<MazeController> {
  protected override childrenCreated(): void {
    this.sureBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  /** With the milliseconds of his absence. */
  override open(found: readonly Reward[], away: number): void {
    super.open();
    this.desLabel.text = App.tr(6012, DateUtils.formatByType(away, 1));
    const things = ItemConfig.getDropsData2(found, true, true);
    this.itemList.width = Math.min(things.length, 4) * (column + between) - between;
    this.itemList.refreshList(things);
  }
}
