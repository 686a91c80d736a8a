import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { Plane } from '#engine/display/Plane.ts';
import { effectRow } from '../effects/effectRow.ts';
import type { SkillEffectType } from '../FightConst.ts';
import { EmbattleHeroInfo } from './EmbattleHeroInfo.ts';

interface Icon {
  readonly source: string;
  readonly isGood: boolean;
  readonly sign: Plane;
  /** Effects that share it. */
  count: number;
}

const [perRow, step] = [3, 28];

/** The plate over a unit in a battle, with the icons of the effects that lie on it: the good ones first. */
export class FightHeroState extends EmbattleHeroInfo {
  private icons: Icon[] = [];

  /** How high its icons stand above it. */
  get iconsHeight(): number {
    return step * Math.ceil(this.icons.length / perRow);
  }

  setIsShowState(isShown: boolean): void {
    this.visible = isShown;
  }

  addEffect(id: number, per: SkillEffectType): void {
    const { bufficon: source, buffparm } = effectRow(id, per) ?? {};
    const known = this.iconOf(id, per);
    if (known) known.count++;
    if (known || !source) return;
    const sign = this.add(new Plane());
    sign.add(assign(new Image('v1_jg_zdxs_toumingdi_png'), { anchorX: 13.5, anchorY: 13.5 }));
    sign.add(assign(new Image(source), { anchorX: 10, anchorY: 10.5, width: 20, height: 20 }));
    this.icons.push({ source, isGood: buffparm === 1, sign, count: 1 });
    this.placeIcons();
  }

  removeEffect(id: number, per: SkillEffectType): void {
    const icon = this.iconOf(id, per);
    if (!icon || --icon.count > 0) return;
    icon.sign.destroy();
    this.icons = this.icons.filter((other) => other !== icon);
    this.placeIcons();
  }

  removeAllBuff(): void {
    for (const { sign } of this.icons.splice(0)) sign.destroy();
  }

  private iconOf(id: number, per: SkillEffectType): Icon | undefined {
    const { bufficon, buffparm } = effectRow(id, per) ?? {};
    return this.icons.find(({ source, isGood }) => source === bufficon && isGood === (buffparm === 1));
  }

  private placeIcons(): void {
    this.icons.sort((a, b) => Number(b.isGood) - Number(a.isGood));
    for (const [at, { sign }] of this.icons.entries()) {
      sign.x = step * (at % perRow) + step / 2;
      sign.y = -step * Math.floor(at / perRow) - step / 2;
    }
  }
}
