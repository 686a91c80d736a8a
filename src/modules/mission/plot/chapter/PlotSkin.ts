import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, fullDlg } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { emptyNote, view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { PlotTagRenderer } from './PlotTagRenderer.ts';

export const PlotSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { title: tr(5529) },
    emptyNote('emptyGp', { scene: 'books', title: tr('故事尚未开始'), line: tr('先建设你的城池') }),
    group(
      'chapterGp',
      whole,
      view(
        { height: 200 },
        backdrop({ source: 'festival/banner-war', ...whole }),
        fill({ colour: '#0f1c24', alpha: 0.3, ...whole }),
        label('chapterLb', { at: [24, 16, 516, 28], look: 'lit gilt' }),
        label('nameLb', { at: [24, 44, 516, 48], look: 'title', size: 34, align: 'left' }),
        label('descLb', { at: [24, 100, 300, 92], look: 'lit s lines' }),
      ),
      commonList('tagList', { row: PlotTagRenderer, gap: 8, ...between(324, 196) }),
      footer(
        196,
        rowGroup('rewards', {
          centerX: 0,
          top: 22,
          flow: 'row',
          gap: 4,
          rowWidth: 72,
          rowHeight: 72,
          row: CommIconRender,
        }),
        label({ at: [24, 116, 326, 60], look: 's night muted', text: tr(5505) }),
        button('takeBtn', { colour: 'gold', label: tr(5506), at: [362, 116, 190, 60] }),
      ),
    ),
  ),
);
