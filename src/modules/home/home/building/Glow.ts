import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { BuildShowData } from '#modules/build/build/showData.ts';
import { beat } from '../beat.ts';

const source = 'city/plot-glow';
/** Width of a site for which the picture is drawn. */
const drawnFor = 218;
const halfTime = 750;

/** Shines over ground on which the player may build. */
export class Glow {
  private shine: Image | undefined;

  constructor(
    private readonly layer: Group,
    private readonly showData: BuildShowData,
  ) {}

  set isOn(value: boolean) {
    if (value) this.shine ??= this.make();
    else if (this.shine) {
      this.shine.destroy();
      this.shine = undefined;
    }
  }

  private make(): Image {
    const { glow, at, spaceW } = this.showData;
    const shine = new Image(glow || source);
    // Glows of plots are drawn at their size.
    const scale = glow ? 1 : spaceW / drawnFor;
    assign(shine, { x: at[0], y: at[1], scale, alpha: 0.25, inLayout: false, touchEnabled: false });
    assign(shine, { anchorX: '50%', anchorY: '50%' });
    // The map is kept while nobody sees it.
    shine.on('added', () => {
      Tween.get(shine, { loop: true, interval: beat }).to({ alpha: 1 }, halfTime).to({ alpha: 0.25 }, halfTime);
    });
    shine.on('removed', () => Tween.remove(shine));
    // Below the names, which share its layer.
    return this.layer.add(shine, 0);
  }
}
