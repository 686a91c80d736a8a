import type { Drop } from '#common/items/drops.ts';
import { commIcon } from '#common/items/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

const ArmyExploreActRewardItemSkin = skin(
  { width: 110, height: 162 },
  commIcon('itemView', { left: 0, right: 0, top: 0, height: 136 }),
  label('scoreLb', { left: 0, right: 0, bottom: 0, height: 24, look: 'c night x good' }),
);

/** Something that may be found in a ruin, and its score. */
export class ArmyExploreActRewardItem extends rowOf(ArmyExploreActRewardItemSkin)<Drop> {
  protected override dataChanged(): void {
    const score = modelOf(ControllerConst.ArmyExploreAct)?.actData?.getIntegralByID(this.data.id) ?? 0;
    this.itemView.data = { item: this.data, showNum: true, showName: true };
    this.scoreLb.text = App.tr(20158, formatStock(score * this.data.c));
  }
}
