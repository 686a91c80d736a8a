import { assign } from '#engine/assign.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { RankRow } from './RankConfig.ts';

const RankSelTabSkin = skin(
  { width: 116, height: 64 },
  image('bgImg', { left: 0, right: 0, top: 2, bottom: 2 }),
  label('nameLb', { left: 8, right: 8, top: 0, bottom: 0 }),
);

/** A tab of the leaderboard. */
export class RankSelTab extends rowOf(RankSelTabSkin)<{ readonly rank: RankRow; readonly selected: boolean }> {
  protected override dataChanged(): void {
    const { rank, selected } = this.data;
    this.bgImg.source = selected ? 'ui/panel-chosen' : 'ui/panel-dark';
    assign(this.nameLb, { text: rank.name, look: selected ? 'c b s' : 'c b s night muted' });
  }
}
