import { button } from '#common/nodes.ts';
import { purse } from '#engine/controls/nodes.ts';
import { purses, timer, view } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const EventHeadSkin = skin(
  { width: 564, height: 176 },
  view(
    { ...whole },
    image('bannerImg', { ...whole }),
    label('nameLb', { at: [22, 16, 400, 46], look: 'title', size: 34, align: 'left' }),
    // In the place of the line, where gold and coins are spent.
    purses(
      { left: 22, right: undefined, top: 67 },
      purse('goldPurse', { icon: 'icon/ingot', visible: false }),
      purse('coinPurse', { icon: 'icon/coin', visible: false }),
    ),
    label('lineLb', { at: [22, 62, 360, 28], look: 'lit s' }),
    group(
      'timeGrp',
      { at: [20, 112, 262, 42] },
      frame('ui/plate'),
      timer('timeLb', { centerX: 0, centerY: 0, look: 'night b' }),
    ),
    button('recordsBtn', { at: [436, 112, 56, 56], face: 'ui/sign-menu', visible: false }),
    button('detailBtn', { at: [500, 112, 56, 56], face: 'ui/sign-help' }),
  ),
);
