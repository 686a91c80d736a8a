/*
 * Lays out the rebuilding window: portrait, name, rows of bonuses, and at the foot either a price
 * with its button or a note that there is no further level.
 */
import { button, commonDlg, costLine } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { BuildReformItem } from './BuildReformItem.ts';

/**
 * `topLb` and `costLine` overlap, so just one of them may show at a time; the view sees to that.
 */
export const BuildReformSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(11083), dlgHeight: 560 },
    image('buildImg', { centerX: 0, top: 36, width: 180 }),
    label('nameLb', { at: [34, 190, 524, 32], look: 'c h' }),
    rowGroup('rowList', { at: [34, 232, 524], flow: 'column', gap: 6, row: BuildReformItem }),
    label('topLb', { at: [34, 424, 524, 60], look: 'c good b' }),
    costLine('costLine', { at: [34, 400, 524, 40] }),
    windowButtons(button('okBtn', { colour: 'gold' })),
  ),
);
