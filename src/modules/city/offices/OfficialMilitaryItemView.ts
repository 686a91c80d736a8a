import { fingerAt } from '#common/guide.ts';
import { formatLevel } from '#common/text/numbers.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { armyOfficeSlot } from './OfficialHeroAndAttrView.ts';
import { betweenOffices } from './OfficialHeroAndNameView.ts';
import type { OfficeGroup } from './OfficialInteriorItemView.ts';
import { OfficialUtil } from './OfficialUtil.ts';

const OfficialMilitaryItemSkin = skin(
  { width: 544, height: 182 },
  rowPanel({}),
  ...betweenOffices(128),
  image('groupImg', { at: [12, 6, 36, 36] }),
  label('nameLb', { at: [58, 6, 300, 36], look: 'b', size: 24 }),
  group(
    'lockGp',
    { at: [330, 6, 200, 36], flow: 'row', gap: 6, align: 'end', cross: 'center' },
    image({ source: 'icon/lock', width: 26 }),
    label('lockLb', { look: 's b bad' }),
  ),
  armyOfficeSlot('officier0', { at: [12, 40] }),
  armyOfficeSlot('officier1', { at: [188, 40] }),
  armyOfficeSlot('officier2', { at: [364, 40] }),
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
      if (!office) continue;
      const { bName, lv, lock } = OfficialUtil.getOpening(office.open);
      const isLocked = rank.lock || lock;
      // What closes the whole rank stands above.
      const reason = lock && !rank.lock && { reason: App.tr(7031, bName, formatLevel(lv)) };
      slot.setOfficialData({ ofData: office, lock: isLocked, ...reason });
    }
    fingerAt(this.officier0.slot, this.index === 0 && 'official_first');
  }
}
