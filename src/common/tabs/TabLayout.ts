import { assign } from '#engine/assign.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Image } from '#engine/display/Image.ts';
import type { Size } from '#engine/display/Part.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { ListDirection } from '../lists/ListDirection.ts';
import { BtnTab } from './BtnTab.ts';
import type { TabRecord } from './TabRecord.ts';
import { Tabs } from './Tabs.ts';
import { DlgType, TabType } from './TabType.ts';

/** Where tabs stand: they share the bar's room. */
export abstract class TabLayout<Key> extends Tabs<Key> {
  readonly bgImg = this.add(new Image(), 0);
  /** Under the tabs of a page. */
  private readonly line = this.add(new Fill('#a86a1f'), 1);
  private isDown = false;

  /** `renderer`: the class of the tabs, if they are to look like no others. It shows a `TabRecord`. */
  init(renderer: RowClass<TabRecord<Key>> = BtnTab as RowClass<TabRecord<Key>>, direction?: number): void {
    this.list.row = renderer;
    this.setDirection(direction);
  }

  setDirection(direction?: number): void {
    this.isDown = direction === ListDirection.vertical;
    this.list.flow = this.isDown ? 'column' : 'row';
    this.invalidate();
  }

  setListGap(gap: number): void {
    this.style = { ...this.style, gap };
    this.invalidate();
  }

  /** Sets the width of one tab. The bar becomes as wide as all of them. */
  setBtnWdith(width: number): void {
    this.width = this.isDown ? width : this.lengthOf(width);
  }

  private lengthOf(tab: number): number {
    return Math.max(0, (tab + this.between) * this.list.items.length - this.between);
  }

  setBtnScale(scale: number): void {
    this.scale = scale;
  }

  /** On a line that the current tab opens. */
  private get isPage(): boolean {
    return this.style.tabType === TabType.FIRSTTAB && !this.isDown;
  }

  private get between(): number {
    return this.isPage ? 2 : (this.style.gap ?? 2);
  }

  protected override measureContent(): Size {
    const { style, isPage, isDown } = this;
    const { itemW = 135, itemH = 60 } = style;
    if (isDown) return { width: itemW, height: this.lengthOf(itemH) };
    if (isPage) return { width: 572, height: 54 };
    if (style.tabType === undefined) return { width: this.lengthOf(itemW), height: itemH };
    // Within a window there is less room.
    return { width: style.dlgType === DlgType.COMMON ? 524 : 564, height: 52 };
  }

  protected override arranged(width: number, height: number): void {
    const { list, between: gap, isPage, isDown } = this;
    const share = (length: number) => (length - gap * (list.items.length - 1)) / Math.max(1, list.items.length);
    assign(list, {
      gap,
      rowWidth: isDown ? width : Math.floor(share(width)),
      rowHeight: isDown ? Math.floor(share(height)) : height,
    });
    this.bgImg.arrange(0, 0, width, height);
    this.line.visible = isPage;
    this.line.arrange(-4, 50, width + 8, 3);
    list.arrange(0, 0, width, height);
  }
}
