import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../../text/StringUtils.ts';

const ActivityRankItemSkin = skin(
  { width: 564, height: 72 },
  rowPanel({}),
  image('bgImg', { source: 'ui/field', ...whole }),
  image('rankImg', { at: [20, 11, 50, 50] }),
  label('rankLb', { at: [10, 20, 70, 32], look: 'c b' }),
  label('nameLb', { at: [96, 20, 280, 32], look: 'b' }),
  label('numLb', { at: [380, 20, 164, 32], look: 'r b' }),
);

interface RankLine {
  readonly r: number;
  /** Markup: the place where there is no medal for it, the name, and what counts. */
  readonly rankLb?: string | undefined;
  readonly nameLb?: string | undefined;
  readonly numLb?: string | undefined;
}

/** A line of a ranking. */
export class ActivityRankItem extends rowOf(ActivityRankItemSkin)<RankLine> {
  protected override dataChanged(): void {
    const { r, rankLb = '', nameLb = '', numLb = '' } = this.data;
    const hasMedal = r >= 1 && r <= 3;
    this.bgImg.visible = r % 2 === 1;
    this.rankImg.source = hasMedal ? `v1_img_dengji${r}_png` : '';
    this.rankImg.visible = hasMedal;
    this.rankLb.visible = !hasMedal;
    this.rankLb.textFlow = StringUtils.formatTextFlow(rankLb);
    this.nameLb.textFlow = StringUtils.formatTextFlow(nameLb);
    this.numLb.textFlow = StringUtils.formatTextFlow(numLb);
  }
}
