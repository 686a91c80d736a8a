import { pageView } from '#common/lists/nodes.ts';
import { button, buttonList } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { preset, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { attrPlates } from '../../attributes/AttrPlates.ts';
import { BookSlotRender } from './BookSlotRender.ts';

/** Room of the attributes at the foot of the hall. */
const plates = 158;
const arrow = preset(button, { top: 20, width: 56, height: 56 });

export const BookSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('kindTabs', { tabType: TabType.SECTAB, views: [0, 1, 2, 3], at: [38, 174, 564, 54] }),
  view(
    between(238),
    fill({ colour: '#0f1c24', ...whole }),
    backdrop({ source: 'hall/library', ...whole, bottom: 200 }),
    group(
      'keeperGp',
      { ...whole, bottom: plates },
      image('keeperImg', { source: 'hero/caiYan-large', left: -2, width: 270 }),
    ),
    pageView('pages', { row: BookSlotRender, showArrow: false, ...whole, bottom: plates }),
    arrow('prevBtn', { face: 'ui/sign-back', left: 10 }),
    arrow('nextBtn', { face: 'ui/sign-next', right: 10 }),
    attrPlates('attrs', { left: 10, width: 544, bottom: 8, height: 146 }),
  ),
  footer(
    84,
    label({ at: [24, 0, 326, 82], look: 'night s middle', text: tr(7256) }),
    footButtons(12, button('winBtn', { colour: 'gold', label: tr(7257) })),
  ),
);
