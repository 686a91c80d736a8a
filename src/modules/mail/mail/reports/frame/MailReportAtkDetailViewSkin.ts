import { avatarIcon } from '#common/heads/nodes.ts';
import { button, fullDlg, leadButton } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { medal } from '#modules/world/world/popups/FoeCardSkin.ts';
import { shareMenu } from '#modules/world/world/popups/ShareMenu.ts';

const action = { height: 60, width: 166 } as const;

/** The page of the battle, scout and rally reports. */
export const MailReportAtkDetailViewSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { silk: 'war' },
    button('toRallyBtn', { face: 'ui/sign-back', at: [6, 40, 60, 60], visible: false }),
    group(
      'headGp',
      { at: [38, 112, 564, 170] },
      image('titleImg', whole),
      group(
        'targetGrp',
        whole,
        group('gpMine', { at: [12, 20, 140, 124] }, image('imgRes', { centerX: 0, centerY: 0, width: 140 })),
        group('gpPlayer', { at: [26, 28, 108, 108] }, avatarIcon('headIcon', whole)),
        group(
          'targetLines',
          { at: [160, 14, 334, 136], flow: 'column', align: 'center', cross: 'start', gap: 2 },
          label('lbName', { maxWidth: 334, height: 34, look: 'lit h b' }),
          label('lbLgName', { maxWidth: 334, height: 26, look: 'lit s' }),
          label('lbProduce', { maxWidth: 334, height: 26, look: 'lit s' }),
          label('lbAdd', { maxWidth: 334, height: 26, look: 'lit s' }),
        ),
      ),
      group(
        { right: 6, top: 0, width: 60, height: 164, flow: 'column', align: 'center', gap: 8 },
        medal('collectBtn', 'icon/star', {}),
        medal('shareBtn', 'icon/share', {}),
      ),
    ),
    group(
      'wordsGp',
      { at: [38, 284, 564, 76] },
      image('tImg', { at: [0, 0, 564, 44] }),
      label('titleLb', { at: [20, 0, 524, 44], look: 'lit c', leastScale: 0.7 }),
      label('sendTimeLb', { at: [4, 46, 240, 26], look: 's muted' }),
      label('delTimeLb', { at: [320, 46, 240, 26], look: 'r s muted' }),
    ),
    scroller(
      'scContent',
      { ...between(364), flow: 'column' },
      group('scrCont', { width: 564, flow: 'column', gap: 6 }),
    ),
    emptyNote(
      'scoutedGp',
      { scene: 'reports', title: tr(7552), line: tr(7553), centerY: 60, visible: false },
      leadButton('defendBtn', { colour: 'blue', label: tr(7506), to: ViewMapingIndex.CityDefend }),
    ),
    footer(
      84,
      group(
        'gpBtn',
        { left: 16, right: 16, top: 12, height: 60, flow: 'row', gap: 8, align: 'center' },
        button('deleteBtn', { colour: 'red', label: tr(7470), ...action }),
        button('findBtn', { colour: 'blue', label: tr(7468), ...action }),
        button('chatBtn', { colour: 'blue', label: tr(7469), ...action }),
        button('replayBtn', { colour: 'gold', label: tr(7471), ...action }),
      ),
    ),
  ),
  shareMenu('shareMenu', {}),
);
