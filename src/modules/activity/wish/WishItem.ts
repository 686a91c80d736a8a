import { namedIcon } from '#common/items/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { Reward } from '#framework/net/Messages.ts';

const WishItemSkin = skin(
  { width: 128, height: 142 },
  image('chosenImg', { source: 'ui/slot-chosen', at: [11, -7, 106, 104], visible: false }),
  namedIcon('iconView', { at: [4, 0, 120, 136], canTouch: false }),
  image('gouImg', { source: 'ui/met', at: [84, 4, 36, 36], visible: false }),
);

/** A thing that can be wished for. */
export interface WishBox {
  readonly box: Reward;
  readonly pos: number;
  readonly state: boolean;
}

export class WishItem extends rowOf(WishItemSkin)<WishBox> {
  protected override dataChanged(): void {
    const { box, state } = this.data;
    this.iconView.update(box.k, box.v);
    this.gouImg.visible = state;
    this.chosenImg.visible = state;
  }
}
