import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { EquipConfig } from '#modules/equip/equip/EquipConfig.ts';
import type { EquipVo } from '#modules/equip/equip/EquipVo.ts';
import { fingerWaitsAt } from '../../guide.ts';
import { StringUtils } from '../../text/StringUtils.ts';
import { ItemConfig } from '../ItemConfig.ts';
import { getFrameByQuality } from '../qualityLooks.ts';
import { IconBaseGroup } from './IconBaseGroup.ts';
import { newPicture, newWords } from './pieces.ts';

export interface GearEntry {
  readonly equip?: EquipVo;
  /** Fingers of the tutorial that point at it. */
  readonly guideType?: readonly Finger[];
}

/** A piece of gear in a row of many, with its first attribute and its wearer below it. */
export class IconEquipGroup extends IconBaseGroup<GearEntry> {
  private readonly lockImg = newPicture('lock');
  private readonly suitImg = newPicture('sort');
  private readonly lvLb = newWords('level');
  private readonly attrImg = assign(new Image(), { width: 24, height: 24 });
  private readonly attrLb = new Label('', 'x b');
  private readonly wearerLb = assign(new Label('', 'c x muted'), { leastScale: 0.75 });

  private readonly pieces = [this.lockImg, this.suitImg, this.lvLb, this.attrImg, this.attrLb, this.wearerLb];

  override addTo(...layers: Parameters<IconBaseGroup['addTo']>): void {
    super.addTo(...layers);
    for (const piece of this.pieces) (piece instanceof Label ? this.textGroup : this.contGroup)?.add(piece);
  }

  override setData(entry: GearEntry | undefined): void {
    super.setData(entry);
    const gear = entry?.equip;
    if (!gear) return;
    this.icon.source = gear.icon;
    this.iconBg.source = getFrameByQuality(gear.quality);
    this.suitImg.source = EquipConfig.getSuitIcon(gear.suitid);
    this.lvLb.text = gear.sl > 0 ? `+${gear.sl}` : '';
    this.lockImg.visible = gear.isProtected;
    const { bav } = gear;
    this.attrImg.source = bav && AttrConfig.getAttrIcon(bav.attr);
    this.attrLb.text = bav ? StringUtils.getAttrValStr(bav.value, bav.type) : '';
    this.wearerLb.visible = !gear.isFree;
    // Without a wearer the attribute has the board for itself.
    const lower = gear.isFree ? 10 : 0;
    assign(this.attrImg, { y: this.y + 99 + lower });
    assign(this.attrLb, { y: this.y + 100 + lower });
    const wearer = ItemConfig.getItemData(gear.w);
    // Without "Worn by", which the board has no room for.
    if (wearer) this.wearerLb.text = wearer.name;
    fingerWaitsAt(this.icon, ...(entry.guideType ?? []));
  }

  override reSetLayout(): void {
    super.reSetLayout();
    this.place(this.lockImg, 'lock');
    this.place(this.suitImg, 'sort');
    this.place(this.lvLb, 'level');
    assign(this.attrImg, { x: this.x + 14 });
    assign(this.attrLb, { x: this.x + 44, width: 70, height: 22 });
    assign(this.wearerLb, { x: this.x - 15, y: this.y + 120, width: 126, height: 22 });
  }

  protected override removeElements(): void {
    for (const piece of this.pieces) piece.removeFromParent();
  }
}
