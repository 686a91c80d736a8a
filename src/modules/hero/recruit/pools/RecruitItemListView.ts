import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { inRows } from '../../widgets/inRows.ts';
import { RecruitItemView, type RewardCell } from '../RecruitItemView.ts';

/** The title of a section, or up to four cells. */
type PoolLine = string | readonly RewardCell[];

/** Nothing for a section without cells. */
export const section = (title: number | undefined, cells: readonly RewardCell[]): PoolLine[] =>
  cells.length > 0 ? [title ? App.tr(title) : '', ...inRows(cells)] : [];

const RecruitItemListSkin = skin(
  { width: 524 },
  group(
    'titleGrp',
    { width: 524, height: 60 },
    group({ at: [0, 10, 524, 36] }, frame('ui/heading'), label('heroLb', { at: [40, 0, 480, 36], look: 'b' })),
  ),
  rowGroup('iconGrp', { row: RecruitItemView, flow: 'row', height: 170, rowWidth: 131, rowHeight: 170 }),
);

class RecruitItemListView extends rowOf(RecruitItemListSkin)<PoolLine> {
  protected override dataChanged(): void {
    const { data } = this;
    const isTitle = typeof data === 'string';
    this.titleGrp.visible = isTitle;
    this.iconGrp.visible = !isTitle;
    if (isTitle) this.heroLb.text = data;
    else this.iconGrp.data = data;
  }
}

export const RecruitPoolPreSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    { title: tr(10136), dlgHeight: 920 },
    commonList('poolList', { row: RecruitItemListView, left: 34, width: 524, top: 56, bottom: 48 }),
  ),
);
