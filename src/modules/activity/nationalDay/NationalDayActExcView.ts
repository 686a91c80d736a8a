import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { NationalDayActExcContItem } from './NationalDayActExcContItem.ts';
import { NationalDayActExcTopItem } from './NationalDayActExcTopItem.ts';

const NationalDayActExcViewSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [46, 474, 548, 28], look: 'c s muted', text: tr(20662) }),
  commonList('topGrp', {
    row: NationalDayActExcTopItem,
    direction: ListDirection.horizontal,
    gap: 12,
    at: [38, 508, 564, 206],
  }),
  commonList('listGrp', { row: NationalDayActExcContItem, gap: 10, ...between(724, 0) }),
);

/** The placards that the lord has, and what he gets for full sets. */
export class NationalDayActExcView extends viewOf(NationalDayActExcViewSkin) {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    this.topGrp.refreshList(ItemConfig.getItemsByEffect(PackEff.NationalDayAct).toSorted((a, b) => a - b));
    this.listGrp.refreshList(modelOf(ControllerConst.NationalDayAct)?.actData?.e ?? []);
  }
}
