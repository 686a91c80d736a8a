import { namedIcon } from '#common/items/nodes.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { HeroIconView2 } from '../widgets/HeroIconRender.ts';
import { ItemAttrChange } from '../widgets/ItemAttrChange.ts';

export const HeroLvUpSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10147), dlgHeight: 840 },
    commonList('heroList', {
      row: HeroIconView2,
      direction: ListDirection.horizontal,
      gap: 12,
      padding: 4,
      at: [34, 56, 524, 92],
    }),
    group(
      { at: [34, 156, 524, 136], flow: 'row', gap: 40, align: 'center' },
      namedIcon('book0'),
      namedIcon('book1'),
      namedIcon('book2'),
    ),
    countChooser('count', { at: [34, 300], least: 0 }),
    // Toasts rise from the middle of the screen: what grows stands below it.
    group(
      'levelGp',
      { at: [34, 436, 524, 76] },
      label('nameLb', { at: [8, 4, 280, 34], look: 'h' }),
      line(
        { at: [260, 4, 256], align: 'end' },
        label('lvLb', { look: 'b' }),
        image('becomesImg', { source: 'ui/becomes', width: 32 }),
        label('nextLvLb', { look: 'h good' }),
      ),
      progressBar('expBar', { at: [0, 44, 524, 28], colour: 'gold', slideDuration: 0 }),
    ),
    rowGroup('gainList', { row: ItemAttrChange, at: [34, 520, 524], flow: 'column', rowWidth: 524, gap: 6 }),
    group(
      'costGp',
      { at: [34, 682, 524, 34] },
      line({ left: 0, right: 0 }, image('costImg', { width: 30 }), label('costLb', { look: 'b' })),
    ),
    label('capLb', { at: [34, 682, 524, 34], look: 'c b', text: tr(10082) }),
    windowButtons(button('useBtn')),
  ),
);
