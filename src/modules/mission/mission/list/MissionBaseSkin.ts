import { commonList } from '#common/lists/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { MissionItemRender } from './MissionItemRender.ts';

export const MissionBaseSkin = skin(
  { width: '100%', height: '100%' },
  commonList('taskList', { row: MissionItemRender, gap: 8, ...whole }),
);
