import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commonDlg } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { LeagueDepotMsg } from '#modules/world/world/records/arrivals.ts';
import { TaskMsg } from '#modules/world/world/records/TaskMsg.ts';
import type { LeagueController } from '../../LeagueController.ts';
import { depotResources } from './depotResources.ts';

const CargoSkin = skin(
  { width: 524, height: 56 },
  rowPanel({}),
  image('iconImg', { at: [14, 8, 40] }),
  label('nameLb', { at: [66, 0, 240, 56], look: 'b' }),
  label('countLb', { at: [310, 0, 196, 56], look: 'r b' }),
);

class Cargo extends rowOf(CargoSkin)<{ readonly id: number; readonly count: number }> {
  protected override dataChanged(): void {
    const { id, count } = this.data;
    this.iconImg.source = ItemConfig.getItemIcon(id) ?? '';
    this.nameLb.text = ItemConfig.getItemName(id);
    this.countLb.text = formatCount(count);
  }
}

const LeagueDepotResViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3809), dlgHeight: 474 },
    label('tipLb', { at: [34, 62, 524, 46], look: 's muted lines' }),
    rowGroup('resGroup', { row: Cargo, at: [34, 112, 524, 312], flow: 'column', gap: 8 }),
  ),
);

/** What an army carries to the depot, or from there. */
export class LeagueDepotResView extends viewOf(LeagueDepotResViewSkin)<LeagueController> {
  override open(march: TaskMsg | LeagueDepotMsg): void {
    super.open();
    const isSaved = march instanceof TaskMsg && march.t === WorldTaskType.leagueDepotSave;
    this.tipLb.text = App.tr(isSaved ? 3811 : 3810);
    this.resGroup.data = depotResources.map((id) => ({ id, count: march.ob?.find(({ k }) => k === id)?.v ?? 0 }));
  }
}
