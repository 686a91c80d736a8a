import { frame, whole } from '#engine/layout/furniture/place.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rewardGrid } from '../rewardGrid.ts';

/** What the layouts of both popups of a finished task have: a dark panel under a ribbon, the task, and its rewards. */
export const finishFrame = <const Children extends readonly LayoutNode[]>(rewardsTop: number, ...children: Children) =>
  bare(
    0,
    0.82,
    group(
      'contentGrp',
      { centerX: 0, centerY: 0, width: 564, anchorX: '50%', anchorY: '50%' },
      group('effectGrp', { centerX: 0, top: 0, width: 0, height: 0 }),
      group(whole, frame('ui/popup')),
      group(
        { centerX: 0, top: -44, width: 440, height: 96 },
        image({ source: 'festival/ribbon-red', ...whole }),
        label({ at: [60, 10, 320, 56], look: 'title', text: tr(5539) }),
      ),
      label('taskLb', { at: [24, 54, 516, 32], look: 'c h gilt' }),
      group({ ...whole, touchChildren: false }, rewardGrid(rewardsTop)),
      ...children,
    ),
  );
