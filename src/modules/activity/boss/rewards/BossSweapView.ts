import { fitRows } from '#common/dialogs/fitWindow.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BossController } from '../BossController.ts';
import type { BossBlow } from '../messages.ts';

const BossSweapItemSkin = skin(
  { width: 524, height: 132 },
  rowPanel({}),
  label('titleLb', { at: [16, 8, 490, 30], look: 'b' }),
  rewardSlots('awards', { at: [14, 46, 496, 76] }),
);

/** One attack of several. */
class BossSweapItem extends rowOf(BossSweapItemSkin)<BossBlow> {
  protected override dataChanged(): void {
    const { d, ob } = this.data;
    const number = this.index + 1;
    this.titleLb.markup = App.tr(5928, number) + (d === 1 ? App.tr(5929, number) : '');
    this.awards.show(ob);
  }
}

const BossSweapSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5927), dlgHeight: 800 },
    commonList('list', { at: [34, 62, 524, 610], row: BossSweapItem, gap: 10, isNest: true }),
    windowButtons(button('okBtn', { colour: 'gold', label: tr(1527) })),
  ),
);

/** What several attacks at once have brought. */
export class BossSweapView extends viewOf(BossSweapSkin)<BossController> {
  protected override childrenCreated(): void {
    this.okBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(blows: readonly BossBlow[]): void {
    super.open();
    this.list.refreshList(blows);
    fitRows(this.dlg, this.list, { count: blows.length, step: 142, gap: 10, most: 4, hasButtons: true });
  }
}
