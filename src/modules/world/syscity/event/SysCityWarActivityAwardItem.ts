import { DataIdKind } from '#common/items/DataIdKind.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { askWorld } from '../../world/askWorld.ts';
import type { RankBand } from '../../world/tables/rankBands.ts';
import { WorldConst } from '../../world/WorldConst.ts';

export interface AwardRow {
  readonly band: RankBand;
  /** Who holds its place, if that is one of the first three and the war is over. */
  readonly holder: string;
  /** 1 for the lord's own rank, 2 for that of his alliance, whose reward comes by mail. */
  readonly type: 1 | 2;
  readonly canClaim: boolean;
  readonly isClaimed: boolean;
}

const SysCityWarActivityAwardItemSkin = skin(
  { width: 564, height: 184 },
  rowPanel({}),
  label('pmLb', { at: [16, 10, 60, 36], look: 'b muted', text: tr(3458) }),
  image('rankImg', { left: 72, top: 8, height: 40 }),
  label('rankLb', { at: [74, 10, 200, 36], look: 'h' }),
  label('nameLb', { at: [128, 10, 420, 36], look: 'b' }),
  commonList('itemList', {
    row: CommIconRender,
    direction: ListDirection.horizontal,
    tileLayout: true,
    orientation: 'columns',
    itemWidth: 104,
    itemHeight: 124,
    at: [14, 52, undefined, 124],
  }),
  rowButton('getBtn', { left: 444, width: 108, top: 68, colour: 'jade' }),
);

export class SysCityWarActivityAwardItem extends rowOf(SysCityWarActivityAwardItemSkin)<AwardRow> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.data.canClaim && askWorld(WorldConst.CITYGETREWARD_REQ, this.data.type));
  }

  protected override dataChanged(): void {
    const { band, holder, type, canClaim, isClaimed } = this.data;
    const isTop = this.index < 3;
    const hasAmount = (id: number) => ItemConfig.getDataIdKind(id) !== DataIdKind.BUFF;
    this.rankImg.source = isTop ? `v1_font_dj${this.index + 1}_png` : '';
    this.rankLb.text = isTop ? '' : `${band.rank1}-${band.rank2}`;
    this.nameLb.text = holder;
    this.itemList.width = type === 1 ? 416 : 536;
    this.itemList.refreshList(
      band.items.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: hasAmount(id), showName: true })),
    );
    this.getBtn.visible = type === 1;
    this.getBtn.enabled = canClaim;
    this.getBtn.label = App.tr(isClaimed ? 3454 : 3453);
  }
}
