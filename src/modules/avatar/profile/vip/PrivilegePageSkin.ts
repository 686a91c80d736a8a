import { commonList } from '#common/lists/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { ItemPrivilegeView } from './ItemPrivilegeView.ts';

export const PrivilegePageSkin = skin(
  { width: '100%', height: '100%' },
  commonList('lines', { ...whole, top: 14, bottom: 14, row: ItemPrivilegeView, gap: 6 }),
);
