import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commonDlg } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { Stock } from './StorageResItemRender.ts';

/** A figure, and where it comes from. */
const panel = <const Name extends string>(at: number, name: Name, explanation: number) =>
  group(
    { at: [34, 66 + at * 120, 524, 112] },
    frame('ui/panel-light'),
    label(name, { at: [16, 8, 492, 32], look: 'b' }),
    label({ at: [16, 42, 492, 62], look: 's muted lines', text: tr(explanation) }),
  );

const StorageResInfoSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 478 },
    panel(0, 'limitLb', 12073),
    panel(1, 'protectLb', 12074),
    panel(2, 'safeLb', 12075),
  ),
);

/** What the figures of a resource mean. */
export class StorageResInfoView extends viewOf(StorageResInfoSkin) {
  override open({ id, limit, protect, safe, open }: Stock): void {
    super.open();
    this.dlg.title = ItemConfig.getItemName(id);
    const pair = (...amounts: readonly number[]) => amounts.map((amount) => formatStock(amount)).join('/');
    this.limitLb.textFlow = StringUtils.formatTextFlow(App.tr(12070, pair(safe + open, limit)));
    this.protectLb.textFlow = StringUtils.formatTextFlow(App.tr(12071, pair(open, protect)));
    this.safeLb.textFlow = StringUtils.formatTextFlow(App.tr(12072, pair(safe)));
  }
}
