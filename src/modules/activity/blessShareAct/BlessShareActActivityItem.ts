import { tapGroup } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { productPrice } from '#modules/avatar/profile/recharge/products.ts';
import type { BlessPack } from './messages.ts';

const PackSkin = skin(
  { width: 180, height: 192 },
  tapGroup(
    'packGrp',
    { ...whole },
    rowPanel({}),
    label('nameLb', { at: [6, 8, 168, 28], look: 'c b' }),
    image('boxImg', { at: [40, 42, 100] }),
    label('priceLb', { at: [6, 148, 168, 32], look: 'c h b' }),
  ),
);

/** What the product of a pack costs. */
export const packPrice = ({ pid }: BlessPack): string => productPrice(Number(pid));

export const showPack = ({ pn: title, reward }: BlessPack) =>
  App.ViewManager.open(ViewConst.RewardShowView, {
    title,
    renderData: reward.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true })),
  });

/** What a top-up brings besides; a tap shows all of it. */
export class BlessShareActActivityItem extends rowOf(PackSkin)<BlessPack> {
  protected override childrenCreated(): void {
    this.packGrp.on('tap', () => showPack(this.data));
  }

  protected override dataChanged(): void {
    this.nameLb.text = this.data.pn;
    this.boxImg.source = this.data.icon;
    this.priceLb.text = packPrice(this.data);
  }
}
