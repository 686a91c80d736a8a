import { pageView } from '#common/lists/nodes.ts';
import { button, buttonList } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { heading, view } from '#engine/layout/furniture/blocks.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { FeatherAttrView } from '../../attributes/FeatherAttrView.ts';
import { BookSlotRender } from './BookSlotRender.ts';

const arrow = { face: 'ui/sign-back', width: 56, height: 56, top: 434 } as const;

export const BookSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 176, height: 176 },
    frame('v1_bg_jxg_jpg'),
    label({ at: [22, 22, 280, 64], look: 'lit h lines', text: tr(7256) }),
    button('winBtn', { colour: 'jade', label: tr(7257), at: [20, 104, 180, 54] }),
  ),
  buttonList('kindTabs', { tabType: TabType.SECTAB, views: [0, 1, 2, 3], at: [38, 364, 564, 52] }),
  image({ source: 'ui/field', left: 38, width: 564, top: 426, bottom: 238 }),
  pageView('pages', { row: BookSlotRender, showArrow: false, left: 38, width: 564, top: 426, bottom: 238 }),
  button('prevBtn', { ...arrow, left: 46 }),
  button('nextBtn', { ...arrow, face: 'ui/sign-next', left: 538 }),
  heading({ left: 38, bottom: 190 }, tr(7250)),
  rowGroup('attrList', {
    row: FeatherAttrView,
    flow: 'tile',
    rowWidth: 270,
    gap: 8,
    left: 46,
    width: 556,
    bottom: 62,
    height: 120,
  }),
);
