import { getAttrValStr } from '#common/text/attributes.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import type { AttrType } from '#framework/ids/AttrType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { type OfficeState, officeSlot } from './OfficialHeroAndNameView.ts';

const OfficialHeroAndAttrSkin = skin(
  { width: 172, height: 138 },
  officeSlot('slot', { at: [0, 0] }),
  label('attr1Lb', { at: [0, 90, 172, 22], look: 'x b' }),
  label('attr2Lb', { at: [0, 110, 172, 22], look: 'x b' }),
);

/** What a military office gives, such as "Troops +2%". */
const attributesOf = ({ military }: OfficerRow) =>
  (military ?? '').split(';').flatMap((entry) => {
    const [id = 0, kind = 0, amount = 0] = entry.split(',').map(Number);
    const name = AttrConfig.getAttrName(id);
    return name ? `${name} +${getAttrValStr(amount, kind as AttrType)}` : [];
  });

/** An office of the army, with what it gives. */
class OfficialHeroAndAttrView extends withSkin(Component, OfficialHeroAndAttrSkin) {
  setClickHandler(handler: (office: OfficerRow) => unknown): void {
    this.make();
    this.slot.setClickHandler(handler);
  }

  setOfficialData(state: OfficeState): void {
    this.make();
    this.slot.setOfficialData(state);
    const isHeld = !!modelOf(ControllerConst.Hero)?.getHeroByOfficialId(state.ofData.id);
    const attributes = attributesOf(state.ofData);
    for (const [at, part] of [this.attr1Lb, this.attr2Lb].entries())
      assign(part, { text: attributes[at] ?? '', look: isHeld ? 'x b good' : 'x b muted' });
  }
}

export const armyOfficeSlot = leaf(OfficialHeroAndAttrView);
