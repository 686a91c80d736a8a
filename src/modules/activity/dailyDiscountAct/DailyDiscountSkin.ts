import { commonList } from '#common/lists/nodes.ts';
import { tapGroup } from '#common/nodes.ts';
import { awardList } from '#common/rewards/AwardList.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { DailyDiscountActItem } from './DailyDiscountActItem.ts';

const middle = { centerX: 0, centerY: 0, anchorX: '50%', anchorY: '50%' } as const;

export const DailyDiscountSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  group(
    { at: [38, 416, 564, 144] },
    frame('ui/panel-dark'),
    tapGroup(
      'boxGrp',
      { at: [12, 6, 140, 132] },
      group('effectGrp', { centerX: 0, centerY: -10, width: 0, height: 0 }),
      image('glowImg', { source: 'ui/medal-glow', ...middle, width: 130, height: 130 }),
      image('boxImg', { ...middle, width: 104, height: 104 }),
      label('boxLb', { left: 0, right: 0, bottom: 0, height: 28, look: 'c b lit' }),
    ),
    awardList('freeList', { at: [164, 20, 388, 108] }),
  ),
  commonList('listGrp', { row: DailyDiscountActItem, gap: 8, isNest: true, ...between(568, 0) }),
);
