import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rankColumns, sharesOf } from './RankColumns.ts';
import { RankConfig } from './RankConfig.ts';
import type { RankEntry } from './RankPages.ts';
import { cellOf, medalOf, showRanked } from './rankTexts.ts';

const ItemRankSkin = skin(
  { width: '100%', height: 60 },
  rowPanel('bgImg', {}),
  rankColumns('values', { left: 4, right: 4, top: 0, bottom: 0, look: 'c s middle' }),
  image('medalImg', { centerY: 0, width: 50, height: 50 }),
);

/** Names are larger where the columns beside them leave a third of the row. */
const hasRoom = (type: number): boolean =>
  RankConfig.getRankParam(type).every(({ base, num }) => !['n', 'tn'].includes(base.key) || num >= 1 / 3);

/** A row of any ranking, in the columns of its type. */
export class ItemRankView extends rowOf(ItemRankSkin)<RankEntry> {
  protected override childrenCreated(): void {
    this.on('tap', () => showRanked(this.data));
  }

  protected override dataChanged(): void {
    const { rank, rankType, isMe } = this.data;
    this.values.look = hasRoom(rankType) ? 'c middle' : 'c s middle';
    const medal = medalOf(rank.r);
    this.values.show(rankType, ({ key }, at) => (at === 0 && medal ? '' : cellOf(this.data, key)));
    this.medalImg.source = medal;
    this.medalImg.centerX = `${((sharesOf(rankType)[0] ?? 0) - 1) * 49}%`;
    this.bgImg.source = isMe ? 'ui/panel-chosen' : 'ui/panel-light';
  }
}
