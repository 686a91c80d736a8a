import { statePlate } from '#common/bars/nodes.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { BuildQueues } from './BuildQueues.ts';

/** Over the left side of the city. */
export const HomeUiSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'runningGrp',
    { left: 8, width: 176, flow: 'column', gap: 8 },
    leaf(BuildQueues)('leftGroup'),
    statePlate('enemyBtn', { icon: 'icon/attack', visible: false }),
  ),
);
