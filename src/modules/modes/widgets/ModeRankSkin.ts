import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';

/** A tab of a page, 564 wide: the ranking of a mode, and the player's own place at its foot. */
export const ModeRankSkin = skin(
  { width: '100%', height: '100%' },
  rankTable('table', { left: 0, right: 0, top: 0, bottom: 84, onlyAtEnd: true }),
  group(
    { left: -2, right: -2, bottom: -22, height: 96 },
    frame('ui/foot'),
    label('myRankLabel', { at: [24, 12, 260, 30], look: 'night b' }),
    label('myPassLabel', { at: [284, 12, 260, 30], look: 'r night b gilt' }),
    label('tipsLabel', { at: [24, 42, 520, 28], look: 'night s muted' }),
  ),
);
