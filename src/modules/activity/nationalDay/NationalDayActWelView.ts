import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { between, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { followLink } from '../festivals/MoonCollectItem.ts';

const [width, height] = [276, 200];

const NationalDayActWelItemSkin = skin(
  { width, height },
  rowPanel({}),
  itemIcon('itemView', { at: [12, 12, 72] }),
  label('nameLb', { at: [94, 10, 172, 48], look: 'b lines', mostLines: 2 }),
  label('descLb', { at: [94, 60, 172, 62], look: 'x muted lines', mostLines: 3 }),
  button('goBtn', { colour: 'blue', label: tr(1407), at: [78, 138, 120, 50] }),
);

/** Something that the festival has elsewhere. */
class NationalDayActWelItem extends rowOf(NationalDayActWelItemSkin)<{
  readonly k: number;
  readonly v: string;
}> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => followLink(this.data.v));
  }

  protected override dataChanged(): void {
    const { name = '', desc = '' } = ItemConfig.getItemData(this.data.k) ?? {};
    this.itemView.update(this.data.k, 1);
    this.nameLb.text = name;
    this.descLb.text = desc;
  }
}

const NationalDayActWelViewSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [46, 474, 548, 28], look: 'c s muted', text: tr(20672) }),
  commonList('listGrp', {
    row: NationalDayActWelItem,
    tileLayout: true,
    itemWidth: width,
    itemHeight: height,
    horizontalGap: 12,
    verticalGap: 10,
    ...between(508, 0),
  }),
);

export class NationalDayActWelView extends viewOf(NationalDayActWelViewSkin) {
  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    this.listGrp.refreshList(modelOf(ControllerConst.NationalDayAct)?.actData?.bf ?? []);
  }
}
