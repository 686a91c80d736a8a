import { namedIcon } from '#common/items/nodes.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { HeroIconView2 } from '../widgets/HeroIconRender.ts';
import { ItemAttrChange } from '../widgets/ItemAttrChange.ts';

/** From the head to the belt. */
const figure = { left: -62, top: 4, height: 384, anchorX: '50%', anchorY: '30%' } as const;

export const HeroLvUpSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10147), dlgHeight: 940 },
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
    group(
      { at: [34, 432, 524, 192], clip: true, clipCorner: 8 },
      image('bgImg', { left: -330, top: -150, width: 900 }),
      fill('lightImg', { colour: '#fff3c4', alpha: 0, ...whole }),
      image('heroImg', figure),
      image('glow1', { ...figure, alpha: 0 }),
      image('glow2', { ...figure, alpha: 0 }),
    ),
    // Toasts rise from the middle of the screen: what grows stands below it.
    group(
      { at: [270, 486, 274, 130] },
      label('nameLb', { at: [0, 0, 274, 34], look: 'lit h' }),
      line(
        { at: [0, 42, 274], align: 'start' },
        label('lvLb', { look: 'lit' }),
        image('becomesImg', { source: 'ui/becomes', width: 32 }),
        label('nextLvLb', { look: 'lit h good' }),
      ),
      progressBar('expBar', { at: [0, 86, 274, 28], colour: 'gold', slideDuration: 0 }),
    ),
    rowGroup('gainList', { row: ItemAttrChange, at: [34, 632, 524], flow: 'column', rowWidth: 524, gap: 6 }),
    group(
      'costGp',
      { at: [34, 788, 524, 34] },
      line({ left: 0, right: 0 }, image('costImg', { width: 30 }), label('costLb', { look: 'b' })),
    ),
    label('capLb', { at: [34, 788, 524, 34], look: 'c b', text: tr(10082) }),
    windowButtons(button('useBtn')),
  ),
);
