import { commonList } from '#common/lists/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { MazeRewardItem } from './MazeRewardItem.ts';

/** Both tabs of rewards. That of places has two more lines, and its list begins lower. */
export const MazeSubRewardSkin = skin(
  { width: '100%', height: '100%', states: {} },
  label('passLabel', { at: [4, 0, 278, 32], look: 'b' }),
  label('lasrPassLabel', {
    at: [282, 0, 278, 32],
    look: 'r muted',
    visible: false,
    states: { places: { visible: true } },
  }),
  label('tipsLabel', {
    at: [4, 32, 556, 46],
    look: 's muted lines',
    visible: false,
    states: { places: { visible: true } },
  }),
  commonList('list', {
    left: 0,
    right: 0,
    top: 40,
    bottom: 0,
    row: MazeRewardItem,
    leadsTo: (reward) => ('target' in reward ? reward.isFinish() : reward.isCanGet()) && !reward.isGet(),
    gap: 8,
    states: { places: { top: 94 } },
  }),
);
