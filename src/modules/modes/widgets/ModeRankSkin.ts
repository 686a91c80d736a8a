import { commonList } from '#common/lists/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { MazeRankItem, rankCells } from './MazeRankItem.ts';

const look = 'c x b night gilt';
const cell = ([left, width]: readonly [number, number]) => ({ left, width, top: 0, bottom: 0, look }) as const;

/** A tab of a page, 564 wide: the ranking of a mode, and the player's own place at its foot. */
export const ModeRankSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { left: 0, right: 0, top: 0, height: 36 },
    frame('ui/plate'),
    label('rankLabel', cell(rankCells.rank)),
    label('nameLabel', cell(rankCells.name)),
    label('levelLabel', cell(rankCells.level)),
    label('numLabel', cell(rankCells.num)),
  ),
  commonList('rankList', { left: 0, right: 0, top: 44, bottom: 84, row: MazeRankItem }),
  group(
    { left: -2, right: -2, bottom: -22, height: 96 },
    frame('ui/foot'),
    label('myRankLabel', { at: [24, 12, 260, 30], look: 'night b' }),
    label('myPassLabel', { at: [284, 12, 260, 30], look: 'r night b gilt' }),
    label('tipsLabel', { at: [24, 42, 520, 28], look: 'night s muted' }),
  ),
);
