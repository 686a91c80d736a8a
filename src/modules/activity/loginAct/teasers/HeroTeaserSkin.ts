import { button } from '#common/nodes.ts';
import { everywhere, frame } from '#engine/layout/furniture/place.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { RecruitItemView } from '#modules/hero/recruit/RecruitItemView.ts';

/** A hero who can be had, what comes with him, and the way there. */
export const HeroTeaserSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    1000,
    0.82,
    group('imgBg', { ...everywhere, touchEnabled: true }),
    image({ source: 'ui/rays', centerX: 0, top: -90, width: 800, height: 800 }),
    image('heroBgImg', { centerX: 0, top: 20, height: 600 }),
    image('attrImg', { left: 40, top: 60, width: 120 }),
    group(
      'lvGroup',
      { left: 38, top: 590, width: 564, height: 356 },
      frame('ui/popup'),
      image('nameImg', { centerX: 0, top: -40, height: 60 }),
      label('getLb', { at: [24, 26, 516, 60], look: 'h gilt c lines' }),
      rowGroup('itemList', { centerX: 0, top: 108, flow: 'row', gap: 12, row: RecruitItemView }),
      button('goBtn', { centerX: 0, bottom: 28, width: 240, height: 64, colour: 'gold' }),
    ),
    button('closeBtn', { right: 20, top: 20, width: 60, height: 60, face: 'ui/sign-close' }),
  ),
);
