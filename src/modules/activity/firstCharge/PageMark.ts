import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';

const PageMarkSkin = skin({ width: 20, height: 20 }, image('markImg', { at: [0, 0, 20, 20] }));

/** One of the marks below pages that a finger moves: bright for the current one. */
export class PageMark extends rowOf(PageMarkSkin)<boolean> {
  protected override dataChanged(): void {
    this.markImg.source = this.data ? 'v1_img_yeqian01_png' : 'v1_img_yeqian02_png';
  }
}
