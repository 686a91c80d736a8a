import { getAttrValStr } from '#common/text/attributes.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import type { AttrType } from '#framework/ids/AttrType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { type OfficeState, officeSlot } from './OfficialHeroAndNameView.ts';

const value = { height: 28, look: 's b good', iconSize: 26, gap: 4 } as const;

const OfficialHeroAndAttrSkin = skin(
  { width: 176, height: 114 },
  officeSlot('slot', { at: [0, 0] }),
  group({ at: [0, 84, 174, 28], flow: 'row', gap: 8 }, iconLabel('attr1Lb', value), iconLabel('attr2Lb', value)),
);

/** What a military office gives, with the icons of the attributes. */
const attributesOf = ({ military }: OfficerRow) =>
  (military ?? '').split(';').flatMap((entry) => {
    const [id = 0, kind = 0, amount = 0] = entry.split(',').map(Number);
    const icon = AttrConfig.getAttrIcon(id);
    return icon ? { icon, text: getAttrValStr(amount, kind as AttrType) } : [];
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
    for (const [at, part] of [this.attr1Lb, this.attr2Lb].entries()) {
      const attribute = attributes[at];
      part.visible = attribute !== undefined;
      if (attribute) assign(part, { ...attribute, look: isHeld ? 's b good' : 's b muted' });
    }
  }
}

export const armyOfficeSlot = leaf(OfficialHeroAndAttrView);
