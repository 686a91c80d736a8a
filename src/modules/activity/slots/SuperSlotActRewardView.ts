import { commIcon } from '#common/items/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { SlotKind } from './SlotConst.ts';
import type { SlotRow, SlotVo } from './SlotVo.ts';

const records: Readonly<Record<SlotKind, () => SlotVo | undefined>> = {
  [SlotKind.paid]: () => modelOf(ControllerConst.SuperSlot)?.actData,
  [SlotKind.topUp]: () => modelOf(ControllerConst.RichSlot)?.actData,
  [SlotKind.spending]: () => modelOf(ControllerConst.ConsumeSlot)?.actData,
};

const SlotRewardItemSkin = skin(
  { width: 524, height: 132 },
  rowPanel({}),
  image('img0', { at: [20, 24, 84, 84] }),
  image('img1', { at: [116, 24, 84, 84] }),
  image('img2', { at: [212, 24, 84, 84] }),
  image({ source: 'ui/becomes', centerY: 0, left: 316, width: 40 }),
  commIcon('itemView', { at: [378, 6, 124, 126] }),
);

/** A prize, and the signs that it takes. */
class SuperSlotRewarItem extends rowOf(SlotRewardItemSkin)<SlotRow> {
  protected override dataChanged(): void {
    const { reward, suit, order, type } = this.data;
    const sign = records[type]()?.getSlotImgMap(suit) ?? '';
    this.itemView.data = { item: { id: reward.k, c: reward.v }, showNum: true, showName: true };
    for (const [at, picture] of [this.img0, this.img1, this.img2].entries())
      assign(picture, { source: sign, visible: at <= 3 - order });
  }
}

const SlotRewardSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1439), dlgHeight: 900 },
    commonList('itemGroup', {
      row: SuperSlotRewarItem,
      gap: 8,
      isNest: true,
      left: 34,
      width: 524,
      top: 62,
      bottom: 46,
    }),
  ),
);

/** All prizes of an event with reels, the best first. */
export class SuperSlotActRewardView extends viewOf(SlotRewardSkin) {
  override open(kind: SlotKind = SlotKind.paid): void {
    super.open();
    this.itemGroup.refreshList((records[kind]()?.slotVoList ?? []).toSorted((a, b) => a.order - b.order));
  }
}
