import { leaf, skin } from '#engine/layout/node.ts';
import { EmployQueueCDView } from './EmployQueueCDView.ts';
import { QueueItem } from './QueueItem.ts';

const queueItem = leaf(QueueItem);
const employQueueCDView = leaf(EmployQueueCDView);

export const BuildQueuesSkin = skin(
  { width: 176, height: 120 },
  queueItem('build1', { at: [0, 0] }),
  queueItem('build2', { at: [0, 64] }),
  employQueueCDView('rentTip', { at: [184, 71], visible: false }),
);
