import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { EquipConfig } from '#modules/equip/equip/EquipConfig.ts';
import type { EquipVo } from '#modules/equip/equip/EquipVo.ts';
import { StringUtils } from '../../text/StringUtils.ts';
import type { NameColour } from './nameColour.ts';
import { ThingIcon } from './ThingIcon.ts';

/** "Attack 120". */
export const attributeOf = ({ bav }: EquipVo): string | undefined =>
  bav && `${AttrConfig.getAttrName(bav.attr)} ${StringUtils.getAttrValStr(bav.value, bav.type)}`;

/** A piece of gear. A tap shows it: one that somebody owns with its attributes, another with those that it may have. */
export class EquipIconBase extends ThingIcon {
  data: EquipVo | undefined;
  private colour: NameColour;
  private below: 'nothing' | 'name' | 'attribute' = 'nothing';

  constructor() {
    super();
    this.on('removed', () => this.selected(false));
  }

  setData(gear: EquipVo): void {
    this.update(gear);
  }

  update(gear: EquipVo, showsLock = true, hidesGlow = false, colour?: NameColour): void {
    this.data = gear;
    this.colour = colour;
    this.showThing(gear, colour, hidesGlow);
    this.show('sort', EquipConfig.getSuitIcon(gear.suitid));
    this.write('level', gear.sl > 0 ? `+${gear.sl}` : '');
    this.show('lock', gear.isProtected && showsLock);
    this.showFoot(this.below);
  }

  private showFoot(below: EquipIconBase['below']): void {
    this.below = below;
    this.foot.visible = below !== 'nothing';
    if (!this.data || below === 'nothing') return;
    const { name = '', quality } = this.data;
    this.foot.show((below === 'attribute' && attributeOf(this.data)) || name, quality, this.colour);
  }

  showNormal(): void {
    this.showFoot('nothing');
  }

  /** With a plate behind the name, unless told otherwise. */
  showName(withoutPlate = false): void {
    this.showFoot('name');
    this.show('plate', !withoutPlate);
  }

  showAttr(): void {
    this.showFoot('attribute');
  }

  hideLv(isHidden = false): void {
    this.setWordsVisible('level', !isHidden);
  }

  selected(isSelected = false): void {
    this.show('chosen', isSelected);
  }

  protected override tapped(): void {
    if (!this.data) return;
    this.playTap();
    App.ViewManager.open(
      this.data.bav ? ViewConst.EquipShareView : ViewConst.EquipUnDetailView,
      this.data,
      this.colour,
    );
  }
}

registerClass('EquipIconBase', EquipIconBase);
