import { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { windowMiddle } from '#engine/layout/furniture/feet.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { attrLines } from '../../attributes/AttrLines.ts';
import { buttonRow, narrowButton, silkPanel } from '../../widgets/detailParts.ts';
import { signButton } from '../../widgets/SignButton.ts';
import { SuitView } from './SuitView.ts';

/** Also the window of a piece that is not the player's. */
export const EquipInfoViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10518) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 96 },
        leaf(EquipIconBase)('equipView', { at: [0, 0, 96, 96], touchEnabled: false }),
        group(
          { at: [112, 0, 250, 96], flow: 'column', align: 'center' },
          label('nameLb', { width: 250, look: 'h lines', mostLines: 2 }),
          label('wearerLb', { width: 250, height: 26, look: 's muted' }),
        ),
        signButton('shareGrp', { at: [366, 10], icon: 'icon/share', caption: tr(10510) }),
        signButton('lockGrp', { at: [448, 10] }),
      ),
      silkPanel(attrLines('attrs', { width: 488, gap: 4 })),
      silkPanel(leaf(SuitView)('suit', { width: 488 })),
    ),
    buttonRow(
      button('leftBtn', { ...narrowButton, colour: 'red', label: tr(10512) }),
      button('centerBtn', { ...narrowButton, colour: 'blue' }),
      button('rightBtn', { ...narrowButton, colour: 'gold', label: tr(10511) }),
    ),
  ),
);
