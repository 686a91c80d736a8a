import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { TravelCell } from './messages.ts';

/** Side of a cell. */
export const cellSide = 66;

const TravelGameItemSkin = skin(
  { width: cellSide, height: cellSide },
  frame('ui/slot-free'),
  image('_iconImg', { at: [7, 7, 52, 52] }),
  label('_numLb', { at: [2, 40, 60, 24], look: 'r lit x' }),
);

const middle = { anchorX: '50%', anchorY: '50%' } as const;

/** A cell of the road: a gift, or a sign. */
export class TravelGameItem extends withSkin(Component, TravelGameItemSkin) {
  override touchChildren = false;
  cell: TravelCell | undefined;
  /** Made where the lord lands: 25 cells open faster without them. */
  private marks: { readonly frame: Image; readonly glow: Image } | undefined;

  protected override childrenCreated(): void {
    this.on('removed', () => this.marks && Tween.remove(this.marks.glow));
  }

  updateItem(cell: TravelCell): void {
    this.make();
    this.cell = cell;
    const { id, move = 0, reward } = cell;
    const [first] = reward ?? [];
    this.closeEff();
    this._numLb.text = first && id <= 0 ? `x${formatStock(first.v)}` : '';
    const sign = id > 0 ? `v1_font_${id}_${move}_png` : '';
    this._iconImg.source = first ? ItemConfig.getItemIcon(first.k) : sign;
  }

  /** The lord has landed here. */
  showEff(): void {
    this.marks ??= {
      frame: this.add(Object.assign(new Image('ui/slot-chosen'), { left: -5, top: -5, width: 76, height: 76 })),
      glow: this.add(
        Object.assign(new Image('ui/medal-glow'), { left: -10, top: -10, width: 86, height: 86, ...middle }),
      ),
    };
    const { frame, glow } = this.marks;
    frame.visible = true;
    Tween.remove(glow);
    Object.assign(glow, { visible: true, alpha: 1, scaleX: 1 });
    Tween.get(glow).to({ alpha: 0, scaleX: 0.8 }, 400).set({ alpha: 1, scaleX: 1, visible: false });
  }

  closeEff(): void {
    if (!this.marks) return;
    Tween.remove(this.marks.glow);
    for (const part of Object.values(this.marks)) part.visible = false;
  }
}

export const travelCell = leaf(TravelGameItem);
