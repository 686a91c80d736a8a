import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { list } from '#engine/scroll/nodes.ts';
import { ItemPrivilegeView } from './ItemPrivilegeView.ts';

export const PrivilegePageSkin = skin(
  { width: '100%', height: '100%' },
  list('lines', { ...whole, row: ItemPrivilegeView, gap: 6, bars: 'always' }),
);
