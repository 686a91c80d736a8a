/*
 * Draws a centred row of lit and unlit stars, reusing the images between calls.
 */
import { stepsTo } from '#common/records/stepsTo.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';

const [lit, unlit] = ['v1_img_star_big_png', 'v1_img_star_big2_png'];

/** The stars of a device, and those that it can still get. */
class DevicesStarIconBase extends Group {
  /**
   * Read when a star image is created, so a later change leaves existing stars as they are.
   */
  side = 32;

  constructor() {
    super();
    this.flow = 'row';
    this.align = 'center';
  }

  /**
   * Adds only the images still lacking and hides surplus ones. After (2, 5), a call with 2 alone
   * leaves two lit stars and three hidden.
   */
  showStar(count: number, total = count): void {
    for (const _ of stepsTo(total, this.children.length + 1))
      this.add(assign(new Image(), { width: this.side, height: this.side }));
    for (const [at, star] of (this.children as Image[]).entries()) {
      star.visible = at < total;
      star.source = at < count ? lit : unlit;
    }
  }
}

export const deviceStars = leaf<DevicesStarIconBase, { side?: number }>(DevicesStarIconBase);
