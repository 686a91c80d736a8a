import { ListDirection } from '#common/lists/ListDirection.ts';
import { IconUtils, StarType } from '#common/look/IconUtils.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { stepsTo } from '#common/records/stepsTo.ts';
import { PictureRow } from '#engine/display/PictureRow.ts';
import { leaf } from '#engine/layout/node.ts';

/** A row or column of stars. The first `strNum` are those that meridians have strengthened: set it before `num`. */
export class StarView extends PictureRow {
  strNum = 0;
  /** How many of a hero's stars are drawn in full size. More are drawn smaller, and take no more room. */
  most: number | undefined;
  private kind: StarType;

  constructor(type: StarType = StarType.L, direction: ListDirection = ListDirection.horizontal, spacing = 0) {
    super(UIUtils.getStarItemSizeByType(type), direction === ListDirection.vertical, spacing);
    this.kind = type;
  }

  /** Set it before `num`. */
  get type(): StarType {
    return this.kind;
  }
  set type(type: StarType) {
    this.kind = type;
    this.cell = UIUtils.getStarItemSizeByType(type);
  }

  set direction(direction: ListDirection) {
    this.down = direction === ListDirection.vertical;
  }

  get num(): number {
    return this.sources.length;
  }

  set num(count: number) {
    const [strong, plain] = [IconUtils.getStrStarByType(this.kind), IconUtils.getStarByType(this.kind)];
    this.sources = stepsTo(count).map((star) => (star <= this.strNum ? strong : plain));
  }

  showHero({ star, meridiansNum = 0 }: { readonly star: number; readonly meridiansNum?: number }): void {
    this.strNum = meridiansNum;
    this.num = star;
    if (this.most) this.scale = Math.min(1, this.most / star);
  }

  close(): void {
    this.num = 0;
  }
}

export const starView = leaf<StarView, { type?: StarType; direction?: ListDirection; most?: number }>(StarView);
