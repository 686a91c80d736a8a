import type { NameColour } from '#common/items/icons/nameColour.ts';
import { showDetail, showHero } from '#common/items/icons/showDetail.ts';
import { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import { StarType } from '#common/look/IconUtils.ts';
import { registerClass } from '#engine/classes.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';
import {
  getBackImgByNature,
  getHeroHeadBg,
  getHeroMarkByKind,
  getQualityPlusStr,
  withPlus,
} from '../hero/HeroLookRules.ts';
import { qualityOfHero } from './heroName.ts';
import { StarView } from './StarView.ts';

/** A hero's record, or as much of one as a report has. What is lacking is taken from the tables. */
export interface HeroHead {
  readonly id: number;
  readonly name?: string;
  readonly icon?: string;
  readonly kind?: number;
  readonly nature?: number;
  readonly level?: number;
  readonly quality?: number;
  readonly star?: number;
  readonly meridiansNum?: number;
}

/** More stars than these are one star with their number: in a row they would be too small to count. */
const mostStars = 5;

/** The head of a hero with his troops, nature, level and stars. A tap opens his page. */
export class HeroIconBase extends ThingIcon {
  data: HeroHead | undefined;
  private areMany = false;
  private marks: { readonly nature: Image; readonly stars: StarView } | undefined;

  setData(hero: HeroHead | undefined): void {
    if (hero) this.update(hero);
  }

  update(hero: HeroHead, hidesGlow = false, colour?: NameColour): void {
    const row = HeroConfig.getInfo(hero.id);
    const name = withPlus(hero.name ?? row?.name ?? '', getQualityPlusStr(hero.quality ?? 1));
    this.data = hero;
    this.showThing({ name, icon: hero.icon || row?.icon || '', quality: qualityOfHero(hero.id) }, colour, hidesGlow);
    this.frame = getHeroHeadBg(hero.id);
    this.show('sort', getHeroMarkByKind(hero.kind || row?.kind));
    this.write('level', hero.level ?? '');
    // Only now, so that they lie above the picture.
    this.marks ??= { nature: this.add(new Image()), stars: this.add(new StarView(StarType.S)) };
    this.marks.nature.source = getBackImgByNature(hero.nature || row?.nature);
    this.showStar(hero.star ?? 0, hero.meridiansNum);
  }

  /** Shows a hero as he is when he joins. */
  updateById(id: number, hidesGlow = false, colour?: NameColour): void {
    const row = HeroConfig.getInfo(id);
    if (row) this.update({ id, level: 1, star: row.star, quality: row.quality }, hidesGlow, colour);
  }

  set frame(picture: string) {
    this.show('frame', picture);
  }

  showName(isNamed = false): void {
    this.foot.visible = isNamed;
  }

  isShowName(): boolean {
    return this.foot.visible;
  }

  showStar(star: number, meridiansNum = 0): void {
    const areMany = star > mostStars;
    this.marks?.stars.showHero(
      areMany ? { star: 1, meridiansNum: Number(meridiansNum >= star) } : { star, meridiansNum },
    );
    this.write('starCount', areMany ? star : '');
    this.areMany = areMany;
    this.invalidate();
  }

  removeStar(): void {
    this.showStar(0);
  }

  selected(isSelected = false): void {
    this.show('chosen', isSelected);
  }

  showNullState(): void {
    this.data = undefined;
    this.showThing({});
    this.frame = 'ui/slot-empty';
    this.show('sort', false);
    this.write('level', '');
    this.removeStar();
    if (this.marks) this.marks.nature.source = '';
  }

  protected override tapped(): void {
    if (!this.data) return;
    this.playTap();
    if (HeroConfig.getBase(this.data.id)) {
      App.ViewManager.close(ViewConst.TreasureBoxDetail);
      showHero(this.data.id);
    } else showDetail(this.data.id);
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    if (!this.marks) return;
    const { side } = this;
    const { nature, stars } = this.marks;
    const left = (width - side) / 2;
    nature.arrange(left + side * 0.06, side * 0.35, side * 0.26, side * 0.26);
    const row = stars.measure();
    const scale = this.areMany ? side / 56 : Math.min(side / 80, (side * 0.84) / Math.max(1, row.width));
    const middle = this.areMany ? 0.36 : 0.5;
    stars.scale = scale;
    stars.arrange(
      left + side * middle - (row.width * scale) / 2,
      side * 0.91 - row.height * scale,
      row.width,
      row.height,
    );
  }
}

export const heroIcon = leaf(HeroIconBase);

// Cells of rewards find it by its name.
registerClass('HeroIconBase', HeroIconBase);
