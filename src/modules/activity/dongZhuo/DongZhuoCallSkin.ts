import { itemIcon } from '#common/items/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { field } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const DongZhuoCallSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(3581), dlgHeight: 640 },
    field({ left: 34, top: 62, width: 524, height: 250 }, image('bossImg', {})),
    itemIcon('lowIcon', { at: [154, 330, 96], showNum: true }),
    label('lowLb', { at: [92, 438, 220, 28], look: 'c s' }),
    itemIcon('highIcon', { at: [342, 330, 96], showNum: true }),
    label('highLb', { at: [280, 438, 220, 28], look: 'c s' }),
    label('tipLb', { at: [34, 484, 524, 32], look: 'c b' }),
    windowButtons(button('callBtn', { colour: 'gold' })),
  ),
);
