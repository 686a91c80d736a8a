import { leaf, skin } from '#engine/layout/node.ts';
import { EmployQueueCDView } from './EmployQueueCDView.ts';
import { QueueItem } from './QueueItem.ts';

const queueItem = leaf(QueueItem);
const employQueueCDView = leaf(EmployQueueCDView);

export const BuildQueuesSkin = skin(
  { width: 154, height: 114 },
  queueItem('build1', { at: [0, 0] }),
  queueItem('build2', { at: [0, 60] }),
  employQueueCDView('rentTip', { at: [160, 66], visible: false }),
);
