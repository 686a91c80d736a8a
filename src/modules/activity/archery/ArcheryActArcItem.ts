import { commIcon } from '#common/items/nodes.ts';
import { showPrizes } from '#common/rewards/showPrizes.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';

const middle = { centerX: 0, centerY: -12, width: 120, height: 120, anchorX: '50%', anchorY: '50%' } as const;

const ArcheryActArcItemSkin = skin(
  {},
  image({ source: 'festival/target', ...whole }),
  commIcon('prizeIcon', { right: -8, bottom: 20, width: 52, height: 52 }),
  image('img1', { source: 'ui/medal-glow', ...middle, glowing: true }),
  image('img2', { source: 'ui/medal-glow', ...middle, glowing: true }),
  group('effectGtp', { centerX: 0, centerY: -12, width: 0, height: 0 }),
);

/** Two flashes when an arrow hits, in milliseconds. */
const [fades, grows] = [330, 380];
const hit = 'hysj_mc_bxgl';

/** A target. The best of its prizes lies at its foot. */
export class ArcheryActArcItem extends withSkin(Component, ArcheryActArcItemSkin) {
  data: readonly Reward[] = [];

  protected override childrenCreated(): void {
    this.on('tap', this.click, this);
    this.on('removed', this.rest, this);
  }

  initUI(prizes: readonly Reward[]): void {
    this.make();
    this.data = prizes;
    const [best] = prizes;
    if (best) this.prizeIcon.data = { item: { id: best.k, c: best.v }, showNum: true, isEnabled: false };
    this.rest();
  }

  private rest(): void {
    for (const part of [this.img1, this.img2, this.effectGtp]) {
      Tween.remove(part);
      part.visible = false;
    }
  }

  /** `angle`: the way of the arrow, in degrees. */
  startMC(angle: number): void {
    const { img1, img2, effectGtp } = this;
    assign(effectGtp, { visible: true, rotation: angle });
    App.MCUtils?.addUIEffect(effectGtp, hit, 0, 0, 1);
    Tween.get(img1).set({ visible: true, alpha: 1 }).to({ alpha: 0 }, fades).set({ visible: false });
    Tween.get(img2).set({ visible: true, alpha: 1, scale: 1 }).to({ scale: 1.23 }, grows).set({ visible: false });
  }

  private click(): void {
    showPrizes(this.data, {});
  }
}

export const archeryTarget = leaf(ArcheryActArcItem);
