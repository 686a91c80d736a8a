import { commonList } from '#common/lists/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { MazeHeroItem } from './MazeHeroItem.ts';
import { panelSkin } from './panel.ts';

export const MazeHeroSkin = panelSkin(
  tr(6010),
  commonList('heroList', { left: 34, width: 564, top: 62, bottom: 44, row: MazeHeroItem, gap: 8 }),
);
