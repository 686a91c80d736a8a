import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { getItemCount } from '../held.ts';
import { ItemOfferSkin } from '../ItemOfferSkin.ts';
import type { Way } from './resourceWays.ts';

export class GetReItemRender extends rowOf(ItemOfferSkin)<Way> {
  protected override childrenCreated(): void {
    this.useBtn.on('tap', () => this.data.go());
  }

  protected override dataChanged(): void {
    const { item, picture = '', name, line, label } = this.data;
    this.itemView.visible = item !== undefined;
    if (item !== undefined) this.itemView.update(item, getItemCount(item), true);
    this.placeImg.visible = item === undefined;
    this.placeImg.source = picture;
    this.nameLb.text = name;
    this.descLb.text = line;
    assign(this.useBtn, { label, colour: item === undefined ? 'blue' : 'jade' } as const);
  }
}
