import { leaf, skin } from '#engine/layout/node.ts';
import type { EmployQueueCDView } from './EmployQueueCDView.ts';
import type { QueueItem } from './QueueItem.ts';

const queueItem = leaf<QueueItem>('QueueItem');
const employQueueCDView = leaf<EmployQueueCDView>('EmployQueueCDView');

export const BuildQueuesSkin = skin(
  { width: 154, height: 114 },
  queueItem('build1', { at: [0, 0] }),
  queueItem('build2', { at: [0, 60] }),
  employQueueCDView('rentTip', { at: [160, 66], visible: false }),
);
