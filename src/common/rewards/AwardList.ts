import { leaf } from '#engine/layout/node.ts';
import type { Pair } from '../cells/pairs.ts';
import { CommIconRender } from '../items/icons/CommIconRender.ts';
import type { IconCell } from '../items/icons/kindIcons.ts';
import { CommonListBase } from '../lists/CommonListBase.ts';
import { ListDirection } from '../lists/ListDirection.ts';

const [iconWidth, iconHeight, gap] = [97, 106, 4];

type Award = Readonly<Pair> & { readonly eq?: object };

/** The rewards in a row of a list, side by side with their names. They scroll if there are too many. */
class AwardList extends CommonListBase<IconCell> {
  constructor() {
    super();
    this.options = {
      render: CommIconRender,
      direction: ListDirection.horizontal,
      tileLayout: true,
      orientation: 'columns',
      horizontalGap: gap,
      itemWidth: iconWidth,
      itemHeight: iconHeight,
    };
  }

  /** Makes room for `count` rewards in lines that don't scroll. Gives how much higher than one line the list is now. */
  wrap(count: number): number {
    const inLine = Math.floor((Number(this.width) + gap) / (iconWidth + gap));
    const more = (Math.max(1, Math.ceil(count / inLine)) - 1) * iconHeight;
    if (this.canScroller) this.setNoScoller();
    this.scContent.orientation = 'rows';
    this.height = iconHeight + 2 + more;
    return more;
  }

  /** In the middle of its holder, for a list that has `centerX: 0` in the layout. At most `most` show at once. */
  showCentred(awards: readonly Readonly<Pair>[], most = 5): void {
    this.width = (iconWidth + gap) * Math.max(1, Math.min(awards.length, most)) - gap;
    this.show(awards);
  }

  /**
   * From the first on. `eq`: the server's record of a piece of gear. Rows are filled at every notice of their model: where the
   * awards are the same, nothing is drawn anew, and the list stays where it was moved.
   */
  show(awards: readonly Award[]): void {
    if (awards.length === this.dataSource.length && awards.every((award, at) => this.isShown(award, at))) return;
    this.refreshList(
      awards.map(({ k: id, v: c, eq }) => ({
        item: { id, c },
        showNum: true,
        showName: true,
        showLeftIcon: true,
        ...(eq && { serverVo: eq }),
      })),
    );
    this.scrollToLeft();
  }

  private isShown({ k, v, eq }: Award, at: number): boolean {
    const { item, serverVo } = this.dataSource.at(at) ?? {};
    return item?.id === k && item.c === v && serverVo === eq;
  }
}

/** `awardList('listGrp', { at: [14, 40, 400, 108] })` in the layout of a row, `this.listGrp.show(awards)` in its class. */
export const awardList = leaf(AwardList);
