import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { RecruitItemView } from '#modules/hero/recruit/RecruitItemView.ts';
import { PageMark } from './PageMark.ts';

/** Least height of the chapters. What a tall stage has besides goes to them first. */
export const heights = { least: 440, most: 660, others: 698 } as const;

export const FirstChargeViewSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'headGrp',
    { left: 38, width: 564, top: 228, height: heights.least, clip: true },
    group('chaptersGrp', { ...whole }),
    group(
      'boxGrp',
      { left: 50, bottom: 16, width: 110, height: 110, touchEnabled: true },
      group('lightGrp', { at: [55, 55, 0, 0] }),
      image('boxImg', { at: [0, 0, 110, 110] }),
    ),
    button('leftBtn', { left: 4, centerY: 0, width: 56, height: 56, face: 'ui/sign-back' }),
    button('rightBtn', { right: 4, centerY: 0, width: 56, height: 56, face: 'ui/sign-next' }),
  ),
  group(
    'restGrp',
    { left: 38, width: 564, top: 228 + heights.least, bottom: 168 },
    rowGroup('markList', { centerX: 0, top: 6, flow: 'row', gap: 10, row: PageMark }),
    group(
      { left: 0, right: 0, centerY: 10, height: 222 },
      frame('ui/panel-dark'),
      label('priceLb', { at: [16, 12, 532, 34], look: 'c night b gilt' }),
      commonList('rewardList', {
        centerX: 0,
        top: 54,
        width: 500,
        height: 156,
        row: RecruitItemView,
        direction: ListDirection.horizontal,
        gap: 6,
      }),
    ),
  ),
  footer(
    128,
    label('lbTip', { at: [20, 10, 528, 34], look: 'c night s', text: tr(7747) }),
    button('chargeBtn', { at: [159, 50, 250, 60], colour: 'gold' }),
  ),
);
