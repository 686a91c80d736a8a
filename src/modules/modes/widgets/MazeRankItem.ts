/*
 * Shows one entry of a ranking as a row. The skin takes its columns from `rankCells`, and
 * `dataChanged` fills them whenever the row is given an entry.
 */
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { medalOf } from '#modules/chat/rank/rankTexts.ts';

/** Left and width of place, name, level and figure, for the rows and their headings. */
export const rankCells = { rank: [0, 96], name: [96, 248], level: [344, 92], num: [436, 128] } as const;

/**
 * The columns join without gaps and end at the row's width: 436 + 128 = 564. The medal is centred
 * in the first one, since 23 + 50 / 2 = 48 is half of 96.
 */
const MazeRankItemSkin = skin(
  { width: 564, height: 60 },
  rowPanel({}),
  image('rankImg', { at: [23, 5, 50, 50] }),
  label('rankLabel', { left: rankCells.rank[0], width: rankCells.rank[1], top: 0, height: 60, look: 'c b' }),
  label('nameLabel', { left: rankCells.name[0], width: rankCells.name[1], top: 0, height: 60, look: 'c' }),
  label('levelLabel', { left: rankCells.level[0], width: rankCells.level[1], top: 0, height: 60, look: 'c' }),
  label('numLabel', { left: rankCells.num[0], width: rankCells.num[1], top: 0, height: 60, look: 'c b' }),
);

/** A place in the ranking of a mode: the chapter, or the score. */
export class MazeRankItem extends rowOf(MazeRankItemSkin)<RankVo> {
  /**
   * Writes every field each time, with defaults for what is absent, so that nothing of an earlier
   * entry stays in the row.
   */
  protected override dataChanged(): void {
    const { r, n = '', l = 0, c, bp, tw } = this.data;
    const medal = medalOf(r);
    this.rankImg.source = medal;
    // The medal and the number share a cell, so the number gives way where there is a medal.
    this.rankLabel.text = medal ? '' : r;
    this.nameLabel.text = n;
    this.levelLabel.text = l;
    // The first figure that is present wins, and 0 counts as present: `c` 0 with `bp` 50 shows 0.
    this.numLabel.text = String(c ?? bp ?? tw ?? 0);
  }
}
