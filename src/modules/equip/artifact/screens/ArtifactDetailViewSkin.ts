/*
 * Lays out the artifact window: the picture with level, stars and name, a row with the wearer and
 * two sign buttons, two panels of text, and the buttons at the foot. ArtifactDetailView reaches
 * the parts by the names given here, so renaming one means changing the view too. It hides ownGp
 * and topGp by mode and then fits the window to what is left.
 */
import { button, commonDlg } from '#common/nodes.ts';
import { windowMiddle } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { attrLines } from '../../attributes/AttrLines.ts';
import { buttonRow, narrowButton, silkPanel } from '../../widgets/detailParts.ts';
import { signButton } from '../../widgets/SignButton.ts';

/**
 * The picture group is 524 wide and clips its 564 wide background, which loses 20 on each side.
 * The wearer's text ends at 4 + 350 = 354, just before the share button at 366. firstBtn and
 * lockGrp have no caption here, because theirs depend on the state of the artifact and are set by
 * the view.
 */
export const ArtifactDetailViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr('神器') },
    windowMiddle(
      'midGrp',
      { gap: 12 },
      group(
        { width: 524, height: 320, clip: true, clipCorner: 8 },
        fill({ colour: '#243b47', ...whole }),
        image('bgImg', { centerX: 0, top: 0, width: 564, height: 320 }),
        image('bigImg', { centerX: 0, top: 8, width: 264, height: 264 }),
        image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 110 }),
        image('kindImg', { at: [10, 10, 52, 52] }),
        label('lvLb', { at: [414, 12, 96, 40], look: 'r lit h gilt' }),
        image('starImg', { centerX: 0, bottom: 46 }),
        label('nameLb', { left: 10, right: 10, bottom: 8, height: 36, look: 'c lit h' }),
      ),
      group(
        'ownGp',
        { width: 524, height: 76 },
        label('wearerLb', { at: [4, 0, 350, 76], look: 'b' }),
        signButton('shareGrp', { at: [366, 0], icon: 'icon/share', caption: tr(4003) }),
        signButton('lockGrp', { at: [448, 0] }),
      ),
      silkPanel(
        attrLines('attrs', { width: 488, gap: 5 }),
        label('capLb', { width: 488, height: 26, look: 's muted' }),
      ),
      silkPanel(
        label('effectLb', { width: 488, look: 'b' }),
        label('skillLb', { width: 488, look: 's lines' }),
        group(
          'topGp',
          { width: 488, flow: 'column', gap: 6 },
          label('topEffectLb', { width: 488, look: 'b' }),
          label('topSkillLb', { width: 488, look: 's lines' }),
        ),
      ),
    ),
    buttonRow(
      button('firstBtn', narrowButton),
      button('changeBtn', { ...narrowButton, colour: 'blue', label: tr(4009) }),
      button('enhanceBtn', { ...narrowButton, colour: 'gold', label: tr(4010) }),
    ),
  ),
);
