import { assign } from '#engine/assign.ts';
import { type ItemRenderer, rowOf } from '#engine/scroll/ItemRenderer.ts';
import { CommIconRender } from '../items/icons/CommIconRender.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { CommGetRecordItemSkin } from './CommGetRecordItemSkin.ts';

interface Entry {
  readonly id: number;
  readonly c: number;
  readonly serverVo?: object;
}

/** What was won at once, or what a rank brings. */
export interface RewardRecord {
  readonly itemList: readonly Entry[];
  /** Words above the icons, with markup. */
  readonly leftTip?: string;
  readonly centreTip?: string;
  readonly rightTip?: string;
  readonly showAttr?: boolean;
  /** False: only what it was, not how much. */
  readonly showNum?: boolean;
  /** Absent: `CommIconRender`. */
  // biome-ignore lint/suspicious/noExplicitAny: each shows records of its own
  readonly render?: new () => ItemRenderer<any>;
  readonly renderHeight?: number;
}

const [iconHeight, columns, gap] = [124, 4, 8];

/** How high the row of a record is. */
export function recordHeight({
  itemList,
  leftTip,
  centreTip,
  rightTip,
  renderHeight = iconHeight,
}: RewardRecord): number {
  const lines = Math.ceil(itemList.length / columns);
  return 24 + (leftTip || centreTip || rightTip ? 26 + gap : 0) + lines * (renderHeight + gap) - gap;
}

export class CommGetRecordItem extends rowOf(CommGetRecordItemSkin)<RewardRecord> {
  protected override dataChanged(): void {
    const {
      itemList,
      leftTip,
      centreTip,
      rightTip,
      showAttr = false,
      showNum = true,
      render,
      renderHeight = iconHeight,
    } = this.data;
    for (const [label, text] of [
      [this.leftLb, leftTip],
      [this.centreLb, centreTip],
      [this.rightLb, rightTip],
    ] as const)
      label.textFlow = StringUtils.formatTextFlow(text ?? '');
    this.tipGrp.visible = Boolean(leftTip || centreTip || rightTip);
    assign(this.icons, { row: render ?? CommIconRender, rowWidth: 119, rowHeight: renderHeight });
    this.icons.data = itemList.map((entry) => ({
      item: { id: entry.id, c: entry.c },
      serverVo: entry.serverVo,
      showAttr,
      showNum,
      showName: true,
      showLeftIcon: true,
      color: true,
      special: entry,
    }));
  }
}
