import { fingerAt } from '#common/guide.ts';
import { ColorUtils } from '#common/look/ColorUtils.ts';
import { assign } from '#engine/assign.ts';
import { slot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import type { SkillVo } from '../hero/records/SkillVo.ts';

/** Whose skill it is: the player's hero's, that of one whom he does not have, or that of a hero on a share card. */
type Owner = 'own' | 'stranger' | 'shared';

interface SkillCell {
  readonly hid: number;
  readonly skill: SkillVo;
  readonly owner: Owner;
}

const places = 3;

export const skillCells = (hero: HeroData, owner: Owner): SkillCell[] =>
  hero
    .getSkills()
    .slice(0, places)
    .map((skill) => ({ hid: hero.id, skill, owner }));

export const skillLevelText = ({ lv }: SkillVo): string => (lv > 1 ? `+${lv - 1}` : '');

/** What unlocks the skill of a place. */
export const skillLockText = (place: number): string =>
  ColorUtils.getLvByHeroQuality(HeroUtils.getSkillOpen(place) ?? 1);

const ItemSkillSkin = skin(
  { width: 564, height: 88 },
  frame('ui/panel-light'),
  slot('iconSlot', { at: [10, 8, 72] }),
  image('arrowImg', { source: 'v1_img_tubiao14_png', at: [60, 2, 30, 30] }),
  label('nameLb', { at: [98, 8, 300, 28], look: 'b' }),
  label('placeLb', { at: [398, 10, 152, 26], look: 'r s muted' }),
  label('lockLb', { at: [398, 10, 152, 26], look: 'r s b bad' }),
  label('descLb', { at: [98, 37, 452], look: 's muted lines', mostLines: 2 }),
);

/** One of a hero's three skills. A tap opens its detail. */
class ItemSkillView extends rowOf(ItemSkillSkin)<SkillCell> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', () => {
      const { hid, skill, owner } = this.data;
      App.SoundManager?.playEffect(SoundConst.button_effect);
      const shown = {
        hid,
        skillId: skill.id,
        idx: this.index,
        recruited: owner === 'own',
        fromShare: owner === 'shared',
      };
      App.ViewManager.open(ViewConst.SkillDetailNewView, shown);
    });
  }

  protected override dataChanged(): void {
    const { skill, owner } = this.data;
    const isLocked = !skill.unLocked && owner !== 'stranger';
    this.placeLb.text = isLocked ? '' : HeroUtils.getSkillTitleByIdx(this.index);
    assign(this.iconSlot, {
      rank: 4 - this.index,
      icon: skill.icon,
      count: skillLevelText(skill),
      grey: isLocked,
    });
    this.nameLb.text = skill.name;
    this.descLb.text = skill.descget;
    this.lockLb.text = isLocked ? skillLockText(this.index) : '';
    this.arrowImg.visible = owner !== 'shared' && skill.getIsCanLvUp();
    fingerAt(this, owner === 'own' && this.index === 0 && 'hero_skill_btn');
  }
}

export const skillList = rowGroup('skillList', { row: ItemSkillView, flow: 'column', gap: 10, height: 284 });
