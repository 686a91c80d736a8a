import { ListDirection } from '#common/lists/ListDirection.ts';
import { IconUtils, StarType } from '#common/look/IconUtils.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Size } from '#engine/display/Part.ts';
import { leaf } from '#engine/layout/node.ts';

/** A row or column of stars. The first `strNum` are those that meridians have strengthened: set it before `num`. */
export class StarView extends Group {
  override touchChildren = false;
  strNum = 0;
  private count = 0;

  constructor(
    public type: StarType = StarType.L,
    public direction: ListDirection = ListDirection.horizontal,
    private readonly spacing = 0,
  ) {
    super();
  }

  get num(): number {
    return this.count;
  }

  set num(count: number) {
    this.count = count;
    while (this.children.length < count) this.add(new Image());
    for (const [at, star] of (this.children as Image[]).entries()) {
      star.source = at < this.strNum ? IconUtils.getStrStarByType(this.type) : IconUtils.getStarByType(this.type);
      star.visible = at < count;
    }
    this.invalidate();
  }

  showHero({ star, meridiansNum = 0 }: { readonly star: number; readonly meridiansNum?: number }): void {
    this.strNum = meridiansNum;
    this.num = star;
  }

  close(): void {
    this.num = 0;
  }

  /** The gaps don't count. */
  protected override measureContent(): Size {
    const { width, height } = UIUtils.getStarItemSizeByType(this.type);
    return this.direction === ListDirection.horizontal
      ? { width: width * this.count, height }
      : { width, height: height * this.count };
  }

  protected override arranged(): void {
    const { width, height } = UIUtils.getStarItemSizeByType(this.type);
    for (const [at, star] of this.children.entries()) {
      const offset = at * (width + this.spacing);
      if (this.direction === ListDirection.horizontal) star.arrange(offset, 0, width, height);
      else star.arrange(0, offset, width, height);
    }
  }
}

export const starView = leaf<StarView, { type?: StarType; direction?: ListDirection }>(StarView);
