/*
 * Shows the suit of a piece with icon, name and bonus, and for the player's own pieces also how
 * far it is complete. The plain form is always drawn first; showOwn then adds to it what the model
 * knows.
 */
import { readable } from '#common/text/templates.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EquipConfig } from '../EquipConfig.ts';
import type { EquipVo } from '../EquipVo.ts';

const SuitSkin = skin(
  { flow: 'column' },
  group(
    { width: '100%', height: 32, flow: 'row', gap: 6, cross: 'center' },
    image('suitImg', { width: 28, height: 28 }),
    label('suitLb', { look: 'b' }),
    label('activeLb', {}),
  ),
  label('descLb', { width: '100%', look: 's muted lines' }),
);

/** The suit to which a piece belongs. */
export class SuitView extends withSkin(Component, SuitSkin) {
  /** Shows only the suit's name and its bonus, for a piece that is not the player's. */
  show({ suitid }: EquipVo): void {
    this.make();
    const suit = EquipConfig.getSuitById(suitid);
    // A piece without a known suit keeps only the muted text 10521; icon and bonus are hidden.
    assign(this.suitImg, { source: suit?.icon ?? '', visible: Boolean(suit) });
    assign(this.suitLb, { text: suit?.name ?? App.tr(10521), look: suit ? 'b' : 's muted' });
    assign(this.descLb, { textFlow: readable(suit?.desc ?? ''), visible: Boolean(suit) });
    // Hidden here so that no state is left from a piece shown earlier, even if showOwn stops
    // early.
    this.activeLb.visible = false;
  }

  /** Shows the suit with how many of its pieces the wearer has on. */
  showOwn(piece: EquipVo, tellsInactive: boolean): void {
    this.show(piece);
    const [suit, model] = [EquipConfig.getSuitById(piece.suitid), modelOf(ControllerConst.Equip)];
    // Without a suit or a model the plain form from show stays.
    if (!suit || !model) return;
    const isActive = model.isActivitedSuit(piece.u);
    // Never more than the suit needs: three worn pieces of a suit of two read as 2 of 2.
    const worn = Math.min(model.getEquipSuitCnt(piece.u), suit.equipnum);
    this.suitLb.text = App.tr(10505, suit.name, worn, suit.equipnum);
    this.activeLb.text = App.tr(isActive ? 10504 : 10527);
    this.activeLb.look = isActive ? 's b good' : 's muted';
    // An active suit is always marked, an inactive one only if the caller wants it told.
    this.activeLb.visible = isActive || tellsInactive;
  }
}
