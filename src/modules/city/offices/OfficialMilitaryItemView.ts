import { fingerAt } from '#common/guide.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { armyOfficeSlot } from './OfficialHeroAndAttrView.ts';
import type { OfficeGroup } from './OfficialInteriorItemView.ts';
import { OfficialUtil } from './OfficialUtil.ts';

const OfficialMilitaryItemSkin = skin(
  { width: 564, height: 262 },
  rowPanel({}),
  image('groupImg', { at: [14, 8, 40, 40] }),
  label('nameLb', { at: [66, 8, 260, 40], look: 'b h' }),
  group(
    'lockGp',
    { at: [330, 8, 222, 40] },
    frame('ui/plate'),
    label('lockLb', { at: [10, 0, 202, 38], look: 'lit s c' }),
  ),
  armyOfficeSlot('officier0', { at: [10, 56] }),
  armyOfficeSlot('officier1', { at: [194, 56] }),
  armyOfficeSlot('officier2', { at: [378, 56] }),
);

/** A rank of the army: while its building is too low, none of its offices can be filled. */
export class OfficialMilitaryItemView extends rowOf(OfficialMilitaryItemSkin)<OfficeGroup> {
  protected override childrenCreated(): void {
    for (const slot of this.slots)
      slot.setClickHandler((office) => App.ViewManager.open(ViewConst.OfficialSelectView, office));
  }

  private get slots() {
    return [this.officier0, this.officier1, this.officier2] as const;
  }

  protected override dataChanged(): void {
    const { id, name, icon, open } = this.data.ofType;
    const rank = OfficialUtil.getOpening(open);
    const offices = BuildConfig.getOfficial(id);
    this.groupImg.source = icon;
    this.nameLb.text = name;
    this.lockGp.visible = rank.lock;
    this.lockLb.text = App.tr(7011, rank.bName, rank.lv);
    for (const [at, slot] of this.slots.entries()) {
      const office = offices[at];
      slot.visible = office !== undefined;
      if (office)
        slot.setOfficialData({ ofData: office, lock: rank.lock || OfficialUtil.getOpening(office.open).lock });
    }
    fingerAt(this.officier0.slot, this.index === 0 && 'official_first');
  }
}
