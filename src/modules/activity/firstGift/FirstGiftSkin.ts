import { button, commonDlg } from '#common/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { RecruitItemView } from '#modules/hero/recruit/RecruitItemView.ts';

const tier = <const Place extends 0 | 1 | 2 | 3>(place: Place) =>
  group(
    { at: [34 + (place % 2) * 266, place < 2 ? 482 : 610, 258, 120] },
    rowPanel({}),
    label(`titleLb${place}` as const, { at: [8, 14, 242, 32], look: 'c b h' }),
    button(`goBtn${place}` as const, { at: [45, 54, 168, 54], colour: place === 3 ? 'gold' : 'blue' }),
  );

export const FirstGiftSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 786 },
    group(
      { at: [34, 62, 524, 370], clip: true, clipCorner: 8 },
      image({ source: 'v1_bg_slb_jpg', at: [-20, -60, 564, 430] }),
      group('effGroup', { at: [262, 120, 0, 0] }),
      image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 200 }),
      rowGroup('itemList', { centerX: 0, top: 226, flow: 'row', gap: 4, row: RecruitItemView }),
      group(
        'timeGrp',
        { at: [12, 12, 220, 40] },
        frame('ui/plate'),
        timer('titleTime', { centerX: 0, centerY: 0, look: 'night b s' }),
      ),
    ),
    label({ at: [34, 440, 524, 32], look: 'c b', text: tr(21466) }),
    tier(0),
    tier(1),
    tier(2),
    tier(3),
  ),
);
