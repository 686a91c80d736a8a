import { tapGroup } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { plateLine } from '#engine/layout/furniture/blocks.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';

const middle = { centerX: 0, centerY: 0, anchorX: '50%', anchorY: '50%' } as const;

const DailyChestSkin = skin(
  { width: 140, height: 132 },
  tapGroup(
    { ...whole, touchEnabled: true },
    group('effectGrp', { centerX: 0, centerY: -10, width: 0, height: 0 }),
    image('glowImg', { source: 'ui/medal-glow', ...middle, width: 130, height: 130 }),
    image('boxImg', { ...middle, width: 104, height: 104 }),
    plateLine('boxLb', { left: 14, right: 14, bottom: 0, height: 34 }),
  ),
);

const light = 'plix_meiribaoxiang_gltx_001';
const beat = 800;

/** The chest that an event has for each day. It shines until the lord has opened it. */
class DailyChest extends withSkin(Component, DailyChestSkin) {
  private isShining = false;

  protected override childrenCreated(): void {
    this.on('removed', () => this.shine(false), this);
  }

  show(isShut: boolean, words: string): void {
    this.make();
    this.boxImg.source = isShut ? 'v1_box1_meiritehui_png' : 'v1_box2_meiritehui_png';
    this.boxImg.grey = !isShut;
    this.boxLb.text = words;
    this.glowImg.visible = isShut;
    this.shine(isShut);
  }

  private shine(isOn: boolean): void {
    if (isOn === this.isShining) return;
    this.isShining = isOn;
    const { boxImg, glowImg, effectGrp } = this;
    for (const picture of [boxImg, glowImg]) Tween.remove(picture);
    boxImg.scale = 1;
    App.SkeletonUtils?.removeEffect(effectGrp, light);
    if (!isOn) return;
    App.SkeletonUtils?.addUIEffect(effectGrp, light, 0, 0, -1, { scaleX: 0.8, scaleY: 0.8 });
    Tween.get(boxImg, { loop: true }).set({ scale: 1 }).to({ scale: 1.05 }, beat).to({ scale: 1 }, beat);
    const [weak, strong] = [
      { scale: 1, alpha: 0.15 },
      { scale: 1.05, alpha: 0.5 },
    ];
    Tween.get(glowImg, { loop: true }).set(weak).to(strong, beat).to(weak, beat);
  }
}

/** `dailyChest('boxGrp', { at: [12, 6] })` in the layout, `this.boxGrp.show(isShut, words)`. */
export const dailyChest = leaf(DailyChest);
