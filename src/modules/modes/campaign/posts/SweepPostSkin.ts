import { tallRowList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { SweepPostItemView } from '../../widgets/SweepPostItemView.ts';

export const SweepPostSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1518), dlgHeight: 880 },
    group(
      'emptyGp',
      { at: [34, 62, 524, 600] },
      frame('ui/field'),
      image('postImg', { centerX: 0, top: 130, width: 192, height: 240 }),
      label('postName', { at: [20, 382, 484, 36], look: 'h c' }),
      iconLabel('tiliLb', { at: [20, 424, 484, 36], icon: 'icon/energy', iconSize: 32, gap: 8, align: 'center' }),
    ),
    tallRowList('listGp', { at: [34, 62, 524, 600], row: SweepPostItemView, gap: 10 }),
    group('proGp', { at: [34, 678, 524, 44] }, frame('ui/field-dark'), label('proLb', { ...whole, look: 'night c' })),
    label('openLb', { at: [306, 734, 252, 28], look: 's bad c' }),
    windowButtons(
      button('sweepOneBtn', { colour: 'blue', label: tr(1519) }),
      button('sweepTenBtn', { colour: 'gold', label: tr(1520) }),
    ),
  ),
);
