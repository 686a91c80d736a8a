import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { commonList } from '#common/lists/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { AwardsType } from '../WarOrderConst.ts';

const WarOrderViewAwardItemSkin = skin(
  { width: 524, height: 322 },
  heading({ left: 0, width: 524, top: 0 }, ''),
  label('titleLb', { at: [40, 0, 400, 36], look: 'b' }),
  commonList('awardList', {
    at: [0, 44, 524, 278],
    row: CommIconRender,
    tileLayout: true,
    itemWidth: 127,
    itemHeight: 136,
    horizontalGap: 4,
    verticalGap: 4,
  }),
);

/** All that a track can bring. */
export class WarOrderViewAwardItem extends rowOf(WarOrderViewAwardItemSkin)<AwardsType> {
  protected override dataChanged(): void {
    this.titleLb.text = App.tr(this.data === AwardsType.Base ? 20926 : 20927);
    this.awardList.refreshList(
      WarOrderConfig.getAwardInfo(this.data).map(({ itemId: id, num: c }) => ({
        item: { id, c },
        showNum: true,
        showName: true,
      })),
    );
  }
}
