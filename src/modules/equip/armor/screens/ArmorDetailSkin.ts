import { button, commonDlg } from '#common/nodes.ts';
import { windowMiddle } from '#engine/layout/furniture/feet.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { buttonRow, narrowButton, silkPanel } from '../../widgets/detailParts.ts';
import { signButton } from '../../widgets/SignButton.ts';
import { ArmorIconBase } from '../ArmorIconBase.ts';

export const ArmorDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20977) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 96 },
        leaf(ArmorIconBase)('armorIcon', { at: [0, 0, 96, 96], touchEnabled: false }),
        label('nameLb', { at: [112, 12, 330, 34], look: 'h' }),
        label('tipLb', { at: [112, 52, 330, 30], look: 'b good' }),
        signButton('shareGrp', { at: [448, 10], icon: 'icon/share', caption: tr(10510) }),
      ),
      silkPanel(label('descLb', { width: 488, look: 'lines' })),
    ),
    buttonRow(
      button('takeOffBtn', { ...narrowButton, colour: 'red', label: tr(10512) }),
      button('replaceBtn', { ...narrowButton, colour: 'blue', label: tr(10513) }),
      button('strengthenBtn', { ...narrowButton, colour: 'gold', label: tr(10511) }),
      button('confirmBtn', { width: 252, height: 60, colour: 'gold' }),
    ),
  ),
);
