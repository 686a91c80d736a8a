import { showDetail } from '#common/items/icons/showDetail.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

export interface IconAndText {
  readonly icon: string;
  /** Markup. */
  readonly lab: string;
  /** The item that a tap explains. */
  readonly id?: number;
}

const IconAndTextRenderSkin = skin(
  {},
  frame('ui/panel-light'),
  image('iconImg', { left: 12, centerY: 0, width: 30, height: 30 }),
  label('textLb', { left: 50, right: 10, top: 0, bottom: 0, leastScale: 0.75 }),
);

/** A picture and a line on a panel, as large as its list says: an attribute, or a stock of something. */
export class IconAndTextRender extends rowOf(IconAndTextRenderSkin)<IconAndText> {
  protected override childrenCreated(): void {
    this.on('tap', () => {
      if (!this.data.id) return;
      App.SoundManager?.playEffect(SoundConst.button_effect);
      showDetail(this.data.id);
    });
  }

  protected override dataChanged(): void {
    this.iconImg.source = this.data.icon;
    this.textLb.markup = this.data.lab;
  }
}

/** For a `rowGroup` of them in two columns. */
export const twoColumns = (width: number, rowHeight = 44) =>
  ({ row: IconAndTextRender, flow: 'tile', width, rowWidth: (width - 8) / 2, rowHeight, gap: 8, gapY: 6 }) as const;
