import { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import { StarType } from '#common/look/IconUtils.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { Image } from '#engine/display/Image.ts';
import { StarView } from '#modules/hero/widgets/StarView.ts';

/** The icon of a thing that has a level in its corner and a row of small stars at its foot. */
export class StarredIcon extends ThingIcon {
  readonly stars = this.add(new StarView(StarType.S));
  private dot: Image | undefined;

  protected showLevel(level = 0): void {
    this.write('level', level > 0 ? `+${level}` : '');
  }

  showStar(count = 0): void {
    this.stars.num = count;
    // Pictures of the square are made when they are first needed, and would cover the stars.
    this.add(this.stars);
  }

  /** Shows a red dot while something can be done with the thing: for a number above 0. */
  setRedDot(count: number): void {
    if (count > 0) this.dot ??= new Image('ui/dot');
    if (this.dot) this.add(this.dot).visible = count > 0;
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    this.dot?.arrange((width + this.side) / 2 - 20, -8, 28, 28);
    const star = UIUtils.getStarItemSizeByType(this.stars.type);
    const wide = star.width * this.stars.num;
    this.stars.arrange((width - wide) / 2, this.side * 0.9 - star.height, wide, star.height);
  }
}
