import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { highLine, highTitle, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { HeldGift } from './BlessShareActVo.ts';

const GiftSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  itemIcon('itemView', { at: [12, 12, 72], showNum: true }),
  highTitle('nameLb'),
  highLine('fromLb'),
  timer('timeLb', { right: 20, top: 34 }),
);

/** A gift from the alliance. */
export class BlessShareActGiftItem extends rowOf(GiftSkin)<HeldGift> {
  private readonly clock = new Ticker(this, (left) => {
    this.timeLb.text = DateUtils.formatByType(1000 * left, 1);
  });

  protected override dataChanged(): void {
    const { tid, n: from, left } = this.data;
    const [{ k, v } = { k: 0, v: 0 }] =
      modelOf(ControllerConst.BlessShareAct)?.actData?.getBoxRewar(tid)?.welfare ?? [];
    this.itemView.update(k, v);
    this.nameLb.text = ItemConfig.getItemName(k);
    this.fromLb.text = from;
    this.clock.start(left);
  }
}
