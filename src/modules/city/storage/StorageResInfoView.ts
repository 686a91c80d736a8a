import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commonDlg } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { storeBar } from './StoreBar.ts';
import { type Stock, stocked } from './stocks.ts';

/** One part of the stock, and why it is so. */
const panel = <const Amount extends string, const Reason extends string>(
  top: number,
  { medal, icon, look, title }: Readonly<Record<'medal' | 'icon' | 'look', string>> & { readonly title: number },
  amount: Amount,
  reason: Reason,
) =>
  group(
    { at: [34, top, 524, 96] },
    frame('ui/panel-light'),
    image({ source: medal, at: [12, 14, 66] }),
    image({ source: icon, at: [23, 22, 44] }),
    label({ at: [94, 14, 260, 34], look: 'b', text: tr(title) }),
    label(reason, { at: [94, 49, 414, 30], look: 's muted' }),
    label(amount, { at: [360, 12, 148, 38], look: `r b ${look}`, size: 28 }),
  );

const StorageResInfoSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 476 },
    image('iconImg', { at: [34, 58, 64, 64] }),
    group(
      { at: [112, 66, 446, 48], flow: 'row', gap: 10, cross: 'center' },
      label('ownedLb', { look: 'b', size: 34 }),
      label('limitLb', { look: 'muted' }),
    ),
    storeBar('bar', { at: [34, 126, 524, 52] }),
    panel(192, { medal: 'ui/medal-jade', icon: 'icon/shieldPeace', look: 'good', title: 12072 }, 'safeLb', 'whyLb'),
    panel(296, { medal: 'ui/medal-red', icon: 'icon/bandit', look: 'bad', title: 12071 }, 'riskLb', 'adviceLb'),
    label({ at: [34, 400, 524, 28], look: 'c s muted', text: tr(12073) }),
  ),
);

/** How much of a resource is safe, and how much an enemy could take. */
export class StorageResInfoView extends viewOf(StorageResInfoSkin) {
  override open(stock: Stock): void {
    super.open();
    const { id, limit, safe: fromItems } = stock;
    const parts = stocked(stock);
    const [safe, risk] = [formatStock(parts.safe), formatStock(parts.risk)];
    this.dlg.title = ItemConfig.getItemName(id);
    this.iconImg.source = ItemConfig.getItemIcon(id);
    this.ownedLb.text = formatStock(parts.safe + parts.risk);
    this.limitLb.text = App.tr(3322, formatStock(limit));
    this.bar.show(parts, safe, risk);
    this.safeLb.text = safe;
    this.whyLb.text = App.tr(12075, formatStock(parts.safe - fromItems), formatStock(fromItems));
    this.riskLb.text = risk;
    this.adviceLb.text = App.tr(parts.risk > 0 ? 12074 : 12067);
  }
}
