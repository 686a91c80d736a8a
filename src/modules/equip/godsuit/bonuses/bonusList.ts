import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { GodsuitGMItem } from './GodsuitGMItem.ts';

export const BonusListSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', { row: GodsuitGMItem, gap: 8, ...between(180, 0) }),
);
