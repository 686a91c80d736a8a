/*
 * Shows one cell of the road as an icon with a mark and a glow for a landing. A cell with a reward
 * takes the icon and count of its first prize; one without takes the picture of its sign. Filling
 * an item also clears the mark and glow of an earlier landing, so an item can be filled again at
 * any time. The effect runs on the single glow image, so a running tween is removed before a new
 * one starts or the image is hidden.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatTimes } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { TravelCell } from './messages.ts';

/** Side of a cell. */
export const cellSide = 66;

const TravelGameItemSkin = skin(
  { width: cellSide, height: cellSide },
  frame('ui/slot-free'),
  image('_iconImg', { at: [7, 7, 52, 52] }),
  group('_numGp', { at: [2, 40, 60, 24] }, label('_numLb', { at: [0, 0, 60, 24], look: 'r lit x' })),
  image('_selectImg', { source: 'ui/slot-chosen', at: [-5, -5, 76, 76], visible: false }),
  image('_effImg', { source: 'ui/medal-glow', at: [-10, -10, 86, 86], anchorX: '50%', anchorY: '50%', visible: false }),
);

/** A cell of the road: a gift, or a sign. */
export class TravelGameItem extends withSkin(Component, TravelGameItemSkin) {
  override touchChildren = false;
  cell: TravelCell | undefined;

  protected override childrenCreated(): void {
    // Without this, a glow that is still fading would go on changing an item that has left the
    // board.
    this.on('removed', () => Tween.remove(this._effImg));
  }

  updateItem(cell: TravelCell): void {
    this.make();
    this.cell = cell;
    const { id, move = 0, reward } = cell;
    const [first] = reward ?? [];
    this._numGp.visible = id <= 0;
    this.closeEff();
    this._numLb.text = first ? formatTimes(first.v) : '';
    // A sign with id 2 and move 3 gives `v1_font_2_3_png`. The next line uses it only for a cell
    // without a reward.
    const sign = id > 0 ? `v1_font_${id}_${move}_png` : '';
    this._iconImg.source = first ? ItemConfig.getItemIcon(first.k) : sign;
  }

  /** Plays the effect of a place on which the lord has landed. */
  showEff(): void {
    const { _selectImg: mark, _effImg: glow } = this;
    mark.visible = true;
    Tween.remove(glow);
    assign(glow, { visible: true, alpha: 1, scaleX: 1 });
    // The glow is hidden and back at full size after 400 ms, while the mark stays until closeEff.
    Tween.get(glow).to({ alpha: 0, scaleX: 0.8 }, 400).set({ alpha: 1, scaleX: 1, visible: false });
  }

  closeEff(): void {
    Tween.remove(this._effImg);
    for (const part of [this._selectImg, this._effImg]) part.visible = false;
  }
}

export const travelCell = leaf(TravelGameItem);
