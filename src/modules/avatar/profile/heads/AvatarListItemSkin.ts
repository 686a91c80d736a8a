import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** Height of the head of a group, and of a line of four cells. */
export const groupHeights = { head: 56, line: 142 } as const;

export const AvatarListItemSkin = skin(
  { width: 564 },
  image('titleBg', { at: [0, 0, 564, 44] }),
  label('titleLb', { at: [20, 0, 524, 42], look: 'lit b' }),
  group('cellsGrp', { at: [0, groupHeights.head, 564] }),
);
