import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { PackModel } from '#modules/items/bag/PackModel.ts';
import type { WantedPiece } from './ResExchangeView.ts';
import { type Accept, SelectedView } from './SelectedView.ts';

/** Lets the player choose pieces of heroes that can become those of another one. */
export class SelectedPieceView extends SelectedView {
  override open(accept: Accept, { heroId }: WantedPiece): void {
    super.open();
    const pieces = App.ControllerManager.getControllerModel<PackModel>(ControllerConst.Pack)?.getExPieceCounts(heroId);
    this.show(20899, pieces ?? [], accept);
  }
}
