/*
 * Shows a piece handed over as an object, without looking it up among the player's own. It uses
 * the same window as the player's pieces, but hides every action and leaves one button that closes
 * it.
 */
import type { NameColour } from '#common/items/icons/nameColour.ts';
import { App } from '#framework/App.ts';
import type { EquipVo } from '../EquipVo.ts';
import { EquipWindow } from './EquipWindow.ts';

/** A piece that was shared, gained or promised: only to be looked at. */
export class EquipShareView extends EquipWindow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const part of [this.leftBtn, this.rightBtn, this.shareGrp, this.lockGrp]) part.visible = false;
    this.centerBtn.label = App.tr(10516);
    this.centerBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(piece: EquipVo, colour?: NameColour): void {
    super.open();
    // False and true stand for no lock and no effect. The suit is shown with show, since counting
    // worn pieces needs the player's model.
    this.equipView.update(piece, false, true, colour);
    this.suit.show(piece);
    this.showFacts(piece);
  }
}
