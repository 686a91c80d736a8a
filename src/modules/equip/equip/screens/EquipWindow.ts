/*
 * Holds what the window for the player's own piece and the one for a shared piece have in common.
 * Subclasses draw the icon, the suit and their buttons first and call showFacts at the end.
 */
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { assign } from '#engine/assign.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { wornText } from '../../widgets/wornText.ts';
import type { EquipVo } from '../EquipVo.ts';
import { EquipInfoViewSkin } from './EquipInfoViewSkin.ts';
import { equipLines } from './equipLines.ts';

/** What the windows of an owned piece and of a piece seen elsewhere both show. */
export class EquipWindow extends viewOf(EquipInfoViewSkin) {
  protected override childrenCreated(): void {
    this.setCommGroups(['release_equip']);
  }

  /**
   * Fills in name, wearer and attributes, then fits the window. Whatever changes the height must
   * be done before this call.
   */
  protected showFacts(piece: EquipVo): void {
    this.nameLb.textFlow = [{ text: piece.name, colour: nameColour(undefined, piece.quality, true) }];
    assign(this.wearerLb, { text: wornText(piece.w), visible: !piece.isFree });
    this.attrs.show(equipLines(piece));
    fitWindow(this.dlg, this.midGrp);
  }
}
