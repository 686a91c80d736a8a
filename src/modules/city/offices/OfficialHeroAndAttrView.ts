import { getAttrValStr } from '#common/text/attributes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { AttrType } from '#framework/ids/AttrType.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { type OfficeState, officeSlot } from './OfficialHeroAndNameView.ts';

const OfficialHeroAndAttrSkin = skin(
  { width: 176, height: 198 },
  officeSlot('slot', { at: [0, 0] }),
  label('attr1Lb', { at: [0, 148, 176, 24], look: 'c s good', leastScale: 0.7 }),
  label('attr2Lb', { at: [0, 172, 176, 24], look: 'c s good', leastScale: 0.7 }),
);

/** What a military office gives: "Troops: +3%". */
const attributesOf = ({ military }: OfficerRow): string[] =>
  (military ?? '').split(';').flatMap((entry) => {
    const [id = 0, kind = 0, value = 0] = entry.split(',').map(Number);
    const name = AttrConfig.getAttrDBData(id)?.name;
    return name ? App.tr(7028, name, `+${getAttrValStr(value, kind as AttrType)}`) : [];
  });

/** An office of the army, with what it gives. */
class OfficialHeroAndAttrView extends withSkin(Component, OfficialHeroAndAttrSkin) {
  setClickHandler(handler: (office: OfficerRow) => unknown): void {
    this.make();
    this.slot.setClickHandler(handler);
  }

  setOfficialData(state: OfficeState): void {
    this.make();
    this.slot.setOfficialData({ ...state, reason: App.tr(7029) });
    const [first = '', second = ''] = attributesOf(state.ofData);
    this.attr1Lb.text = first;
    this.attr2Lb.text = second;
  }
}

export const armyOfficeSlot = leaf(OfficialHeroAndAttrView);
