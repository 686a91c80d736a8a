import { fingerWaitsAt } from '#common/guide.ts';
import type { Drop } from '#common/items/drops.ts';
import { ItemIconBase } from '#common/items/icons/ItemIconBase.ts';
import type { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';

export interface ConsumeCell {
  readonly itemVo?: Drop | undefined;
  readonly selected?: boolean;
  readonly showNum?: boolean;
  readonly grayType?: number;
  /** Fingers of the tutorial that point at it; whoever hears the tap reports it. */
  readonly guideType?: readonly Finger[];
}

const EquipConsumeSkin = skin(
  { width: 112, height: 136 },
  // So wide that names of neighbours don't touch; the square in it is 84 wide.
  group('iconGrp', { left: 2, right: 2, top: 0, bottom: 0 }),
  image('chosenImg', { source: 'ui/slot-chosen', centerX: 0, top: 0, width: 84, height: 84 }),
  image('gouImg', { source: 'v1_img_gou_png', centerX: 0, top: 16, width: 52, height: 52 }),
);

/** Five cells side by side in the width of a page. */
export const consumeGrid = {
  tileLayout: true,
  itemWidth: 112,
  itemHeight: 136,
  horizontalGap: 1,
  verticalGap: 6,
} as const;

/** The cell of a piece of gear or of an item, with a tick while it is chosen. Its list hears the taps. */
export abstract class ConsumeRender<Cell extends ConsumeCell, Icon extends ThingIcon> extends rowOf(
  EquipConsumeSkin,
)<Cell> {
  override touchEnabled = true;
  override touchChildren = false;
  private itemIcon: ItemIconBase | undefined;
  private pieceIcon: Icon | undefined;

  protected abstract newIcon(): Icon;
  protected abstract showPiece(icon: Icon): void;

  protected override dataChanged(): void {
    const { itemVo, selected = false, showNum, grayType = 0, guideType = [] } = this.data;
    fingerWaitsAt(this, ...guideType);
    this.gouImg.visible = selected;
    this.chosenImg.visible = selected;
    this.iconGrp.grey = grayType > 0;
    if (itemVo) {
      this.itemIcon ??= this.iconGrp.add(assign(new ItemIconBase(), whole));
      this.itemIcon.update(itemVo, true);
      this.itemIcon.showName(true);
      this.itemIcon.showNum(showNum);
    } else {
      if (!this.pieceIcon) {
        this.pieceIcon = this.iconGrp.add<Icon>(this.newIcon());
        assign<Part>(this.pieceIcon, whole);
      }
      this.showPiece(this.pieceIcon);
    }
    if (this.itemIcon) this.itemIcon.visible = Boolean(itemVo);
    if (this.pieceIcon) this.pieceIcon.visible = !itemVo;
  }
}
