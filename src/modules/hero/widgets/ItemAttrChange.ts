import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { gain } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { AttrVo } from '#modules/equip/attributes/AttrVo.ts';

interface AttrChange {
  readonly icon: string;
  readonly text: string;
  readonly now: string | number;
  readonly next: string | number;
}

export const attrChange = ({ icon, name, value }: AttrVo, next: number): AttrChange => ({
  icon,
  text: name,
  now: formatCount(Math.floor(value)),
  next: formatCount(Math.floor(next)),
});

const ItemAttrChangeSkin = skin(
  { height: 44 },
  frame('ui/panel-light'),
  gain('change', { left: 8, right: -24, centerY: 0, height: 36 }),
);

/** An attribute as it is, and as it will be. */
export class ItemAttrChange extends rowOf(ItemAttrChangeSkin)<AttrChange> {
  showInfo(text: string, now: string | number, next: string | number): void {
    this.data = { icon: '', text, now, next };
  }

  protected override dataChanged(): void {
    assign(this.change, this.data);
  }
}
