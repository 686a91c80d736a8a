import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { PersonDepotInfo } from '../../records/PersonDepotInfo.ts';
import { depotResources } from './depotResources.ts';

const amount = <const Name extends string>(name: Name) =>
  iconLabel(name, { width: 89, height: 34, iconSize: 28, gap: 3, look: 's' });

const LeagueDepotItemSkin = skin(
  { width: '100%', height: 96 },
  rowPanel({}),
  avatarIcon('head', { at: [12, 12, 72, 72] }),
  label('nameLb', { at: [96, 12, 450, 28], look: 'b' }),
  group(
    { at: [96, 48, 460, 34], flow: 'row', gap: 2 },
    amount('resLb0'),
    amount('resLb1'),
    amount('resLb2'),
    amount('resLb3'),
    amount('resLb4'),
  ),
);

/** What a member has in the depot. */
export class LeagueDepotItem extends rowOf(LeagueDepotItemSkin)<PersonDepotInfo> {
  protected override dataChanged(): void {
    const { ic, wid, vipLv, name, lv } = this.data;
    this.head.update(ic, wid, IconViewType.ROLE, false, vipLv);
    this.nameLb.text = App.tr(5202, name, lv);
    const labels = [this.resLb0, this.resLb1, this.resLb2, this.resLb3, this.resLb4];
    for (const [at, id] of depotResources.entries()) {
      const icon = ItemConfig.getItemIcon(id) ?? '';
      if (labels[at]) assign(labels[at], { icon, text: formatStock(this.data.getCount(id)) });
    }
  }
}
