import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WantedPiece } from './ResExchangeView.ts';
import { type Accept, SelectedView } from './SelectedView.ts';

/** Lets the player choose pieces of heroes that can become those of another one. */
export class SelectedPieceView extends SelectedView {
  override open(accept: Accept, { heroId }: WantedPiece): void {
    super.open();
    const pieces = modelOf(ControllerConst.Pack)?.getExPieceCounts(heroId);
    this.show(20899, pieces ?? [], accept);
  }
}
