import { tallRowList } from '#common/lists/nodes.ts';
import { button, commonDlg, costLine } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { SweepPostItemView } from '../../widgets/SweepPostItemView.ts';
import { stageScene } from '../../widgets/stageScene.ts';

export const SweepPostSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1518), dlgHeight: 880 },
    group(
      'emptyGp',
      { at: [34, 58, 524, 330] },
      stageScene({ left: 0, top: 0 }),
      line(
        { at: [0, 288, 524, 40], gap: 8 },
        label({ look: 'muted', text: tr('每次扫荡') }),
        costLine('cost', { height: 40 }),
      ),
    ),
    tallRowList('listGp', { left: 34, width: 524, top: 62, bottom: 218, row: SweepPostItemView, gap: 10 }),
    group(
      'proGp',
      { left: 34, width: 524, bottom: 158, height: 44 },
      frame('ui/field-dark'),
      label('proLb', { ...whole, look: 'night c' }),
    ),
    label('openLb', { left: 306, width: 252, bottom: 118, height: 28, look: 's bad c' }),
    windowButtons(
      button('sweepOneBtn', { colour: 'blue', label: tr(1519) }),
      button('sweepTenBtn', { colour: 'gold', label: tr(1520) }),
    ),
  ),
);
