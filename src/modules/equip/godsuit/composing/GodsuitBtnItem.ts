import { redDot } from '#engine/controls/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { GodsuitRow } from '../rows.ts';

interface Kind {
  readonly vo: GodsuitRow;
  readonly isSelect: boolean;
  readonly isRedDot: number;
}

const GodsuitBtnItemSkin = skin(
  { width: 196, height: 56 },
  image('groundImg', whole),
  label('nameLb', { left: 10, right: 10, top: 0, bottom: 0, look: 'c s', leastScale: 0.8 }),
  redDot('dot', { right: 2, top: -4 }),
);

/** A kind of piece that can be composed. */
export class GodsuitBtnItem extends rowOf(GodsuitBtnItemSkin)<Kind> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override dataChanged(): void {
    const { vo, isSelect, isRedDot } = this.data;
    this.nameLb.text = vo.name;
    this.groundImg.source = isSelect ? 'ui/panel-chosen' : 'ui/panel-light';
    this.dot.value = isRedDot > 0;
  }
}
