import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { highTitle, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuffConfig, type BuffRow } from '#modules/avatar/buff/BuffConfig.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { LeagueController } from '../LeagueController.ts';

const LeagueFortGainItemSkin = skin(
  { width: '100%', height: 96 },
  rowPanel({}),
  image('iconImg', { at: [12, 12, 72, 72] }),
  highTitle('nameLb', { at: [96, 12, 410, 28] }),
  label('desLb', { at: [96, 40, 410, 48], look: 's muted lines' }),
);

/** One boost of a fort. */
class LeagueFortGainItem extends rowOf(LeagueFortGainItemSkin)<BuffRow> {
  protected override dataChanged(): void {
    const { icon, name, desc } = this.data;
    this.iconImg.source = icon;
    this.nameLb.text = name;
    this.desLb.text = desc;
  }
}

const LeagueFortGainViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(5092), dlgHeight: 560 },
    label('tipLb', { at: [34, 62, 524, 50], look: 's muted lines' }),
    commonList('list', { row: LeagueFortGainItem, gap: 6, at: [34, 120, 524, 402] }),
  ),
);

/** What a fort gives to all members. */
export class LeagueFortGainView extends viewOf(LeagueFortGainViewSkin)<LeagueController> {
  override open(): void {
    super.open();
    this.tipLb.text = TipsConfig.getHelpContent(11) ?? '';
    this.list.refreshList(LeagueConfig.getFortAddBuffIdList().flatMap((id) => BuffConfig.getBase(Number(id)) ?? []));
  }
}
