import { getAttrValStr } from '#common/text/attributes.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { OfficerTypeRow } from '#modules/build/build/tables/rows.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { officeSlot } from './OfficialHeroAndNameView.ts';
import { OfficialUtil } from './OfficialUtil.ts';

export interface OfficeGroup {
  readonly ofType: OfficerTypeRow;
}

const OfficialInteriorItemSkin = skin(
  { width: 564, height: 236 },
  rowPanel({}),
  image('groupImg', { at: [14, 10, 56, 56] }),
  label('nameLb', { at: [84, 10, 320, 30], look: 'b' }),
  label('descLb', { at: [84, 40, 360, 26], look: 's muted' }),
  label({ at: [412, 10, 138, 28], look: 's muted r', text: tr(7010) }),
  label('valueLb', { at: [412, 38, 138, 28], look: 'b r' }),
  officeSlot('officier0', { at: [10, 78] }),
  officeSlot('officier1', { at: [194, 78] }),
  officeSlot('officier2', { at: [378, 78] }),
);

/** The offices that speed up one work of the city. */
export class OfficialInteriorItemView extends rowOf(OfficialInteriorItemSkin)<OfficeGroup> {
  protected override childrenCreated(): void {
    for (const slot of this.slots)
      slot.setClickHandler((office, holder) => App.ViewManager.open(ViewConst.OfficialInteriorDetail, office, holder));
  }

  private get slots() {
    return [this.officier0, this.officier1, this.officier2] as const;
  }

  protected override dataChanged(): void {
    const { id, name, icon, desc } = this.data.ofType;
    const offices = BuildConfig.getOfficial(id);
    this.groupImg.source = icon;
    this.nameLb.text = name;
    for (const [at, slot] of this.slots.entries()) {
      const office = offices[at];
      slot.visible = office !== undefined;
      if (!office) continue;
      const { bName, lv, lock } = OfficialUtil.getOpening(office.open);
      slot.setOfficialData({ ofData: office, lock, reason: App.tr(7011, bName, lv) });
    }
    const heroes = modelOf(ControllerConst.Hero);
    const isHeld = offices.some((office) => heroes?.ofHero[office.id]);
    const attribute = AttrConfig.getAttrName(offices.at(-1)?.inid ?? 0);
    const value = getAttrValStr(heroes?.getOfficialAddById(id) ?? 0, AttrType.PERCENT);
    this.descLb.textFlow = StringUtils.formatTextFlow(isHeld ? App.tr(7024, attribute) : desc);
    this.valueLb.textFlow = StringUtils.formatTextFlow(isHeld ? App.tr(7023, `+${value}`) : '');
  }
}
