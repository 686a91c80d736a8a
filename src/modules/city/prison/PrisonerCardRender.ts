import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { CaptureVo } from './messages.ts';
import { cellSize, prisonerCard } from './PrisonerCardView.ts';

export interface Cell {
  /** Absent: the cell is empty. */
  readonly capture?: CaptureVo | undefined;
  /** The prison is too small for it yet: it opens at `limitLv`. */
  readonly locked?: boolean;
  readonly limitLv?: number;
  /** No cell, but wall beside one. */
  readonly isWall?: boolean;
}

const PrisonerCardSkin = skin(
  cellSize,
  prisonerCard('card', {}),
  image('lockImg', { source: 'icon/lock', at: [60, 78, 68, 68] }),
);

/** A cell of the player's prison. */
export class PrisonerCardRender extends rowOf(PrisonerCardSkin)<Cell> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const { capture, locked = false, limitLv = 0, isWall = false } = this.data;
    this.lockImg.visible = locked;
    this.card.updateTitle(capture);
    if (capture) this.card.updateCapture(capture);
    else if (isWall) this.card.updateEmpty('torch');
    else if (locked) this.card.updateEmpty('door', App.tr(11111, limitLv), 'bad');
    else this.card.updateEmpty('niche', App.tr(11109));
  }
}
