/*
 * Draws one suit in the grid of those that a piece can roll: its icon on a ground, with the name
 * beside it.
 */
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { EquipSuitRow } from '../EquipConfig.ts';

/**
 * The icon sits in the middle of its ground: 6 + 32 + 6 is 44. The name fills the rest, 52 + 188
 * being 240.
 */
const PossibleSuitSkin = skin(
  { width: 240, height: 44 },
  image('groundImg', { at: [0, 0, 44, 44] }),
  image('suitImg', { at: [6, 6, 32, 32] }),
  label('suitLb', { at: [52, 0, 188, 44], look: 's' }),
);

/** A suit that a kind of piece can roll. */
export class PossibleSuit extends rowOf(PossibleSuitSkin)<EquipSuitRow> {
  /**
   * The row's quality is itself the image source of the ground.
   */
  protected override dataChanged(): void {
    this.groundImg.source = this.data.quality;
    this.suitImg.source = this.data.icon;
    this.suitLb.text = App.tr(10534, this.data.name);
  }
}
