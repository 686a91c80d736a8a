import { commonDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rewardGrid } from '../rewardGrid.ts';

export const MissionBoxRewardSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg('dlg', {}, label('tipLb', { at: [34, 62, 524, 32], look: 'c b' }), rewardGrid(110)),
);
