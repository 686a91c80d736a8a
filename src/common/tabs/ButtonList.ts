import { registerClass } from '../../engine/classes.ts';
import { Fill } from '../../engine/display/Fill.ts';
import { Image } from '../../engine/display/Image.ts';
import type { Size } from '../../engine/display/Part.ts';
import { Log } from '../../engine/Log.ts';
import type { ItemRenderer } from '../../engine/scroll/ItemRenderer.ts';
import { App } from '../../framework/App.ts';
import { SoundConst } from '../../framework/sound/SoundConst.ts';
import { ListDirection } from '../lists/ListDirection.ts';
import { BtnTab } from './BtnTab.ts';
import { Tabs } from './Tabs.ts';
import { DlgType, TabType } from './TabType.ts';
import type { TabStyle } from './tabStyles.ts';

/**
 * Tabs. Each has a key: the view that it opens, or whatever its screen tells pages by. A tap calls `onSelectHandler` with
 * the key, and the tab becomes the current one only if the handler makes it so, with `openSeclect` or `openSeclectView`.
 * Without a handler a tap does what the screen did with its first tab. `change` tells that a tap led to another tab.
 */
export class ButtonList<Key = number> extends Tabs<Key> {
  onSelectHandler: ((key: Key) => unknown) | undefined;
  readonly bgImg = this.add(new Image(), 0);
  /** Under the tabs of a page. */
  private readonly line = this.add(new Fill('#a86a1f'), 1);
  private curView: Key | undefined;
  /** The current tab is a view that was opened here. */
  private viewKind = false;
  private direction: number = ListDirection.horizontal;

  /** Layouts make it without arguments. */
  constructor(
    names: readonly string[] = [],
    keys?: readonly Key[],
    onSelect?: (key: Key) => unknown,
    style?: TabStyle,
  ) {
    super();
    this.onSelectHandler = onSelect;
    if (style) this.style = style;
    this.list.on('itemTap', ({ item }) => this.tapped(item.view));
    this.init();
    if (keys) this.views = keys;
    this.names = names;
  }

  /** `renderer`: the class of the tabs, or its name, if they are to look like no others. It shows a `TabRecord`. */
  init(renderer: string | (new () => ItemRenderer) = BtnTab, direction?: number): void {
    this.list.row = renderer;
    this.setDirection(direction);
  }

  protected override build(): void {
    super.build();
    this.curView = this.dataArray[0]?.view;
  }

  // ---- the current tab ----

  getCurView(): Key {
    return this.curView as Key;
  }

  /** Only notes the key: the tab is not marked. */
  setCurView(key: Key): void {
    this.curView = key;
  }

  get selectedIndex(): number {
    return this.views.indexOf(this.curView as Key);
  }

  openSeclect(key: Key): void {
    this.curView = key;
    this.viewKind = false;
    this.updateBtnSelected();
  }

  /** Opens the view whose id the key is, and closes the one before. */
  openSeclectView(key: Key, ...args: unknown[]): void {
    if (!this.views.includes(key)) {
      Log.error('视图不存在:', key);
      return;
    }
    const { ViewManager } = App;
    const [before, next] = [Number(this.curView), Number(key)];
    if (before !== next && ViewManager.isOpen(before)) ViewManager.close(before);
    if (!ViewManager.isOpen(next)) {
      this.curView = key;
      this.updateBtnSelected();
      ViewManager.open(next, ...args);
    }
    this.viewKind = true;
  }

  updateBtnSelected(): void {
    for (const tab of this.dataArray) tab.selected = tab.view === this.curView;
    this.redraw();
  }

  /** A tab gets another key, and the screen is told which one is current now. */
  updateBtnView(oldKey: Key, newKey: Key): void {
    const isCurrent = this.curView === oldKey || this.selectedIndex < 0;
    this.change(oldKey, { view: newKey });
    this.choose(isCurrent ? newKey : this.getCurView());
  }

  protected override choose(key: Key): void {
    if (this.onSelectHandler) this.onSelectHandler(key);
    else if (this.viewKind) this.openSeclectView(key);
    else this.openSeclect(key);
  }

  private tapped(key: Key): void {
    const before = this.curView;
    this.choose(key);
    if (this.curView !== before) this.emit('change');
    App.SoundManager?.playEffect(SoundConst.button_effect);
  }

  /** Closes the view that was opened here last. */
  release(): void {
    const view = Number(this.curView);
    if (this.viewKind && App.ViewManager.isOpen(view)) App.ViewManager.close(view);
  }

  // ---- layout ----

  setDirection(direction?: number): void {
    this.direction = direction === ListDirection.vertical ? direction : ListDirection.horizontal;
    this.list.flow = this.isDown ? 'column' : 'row';
    this.invalidate();
  }

  setListGap(gap: number): void {
    this.style = { ...this.style, gap };
    this.invalidate();
  }

  setBtnScale(scale: number): void {
    this.scale = scale;
  }

  private get isDown(): boolean {
    return this.direction === ListDirection.vertical;
  }

  /** On a line that the current tab opens. */
  private get isPage(): boolean {
    return this.style.tabType === TabType.FIRSTTAB && !this.isDown;
  }

  private get between(): number {
    return this.isPage ? 2 : (this.style.gap ?? 2);
  }

  protected override measureContent(): Size {
    const { style, between, isPage, isDown } = this;
    const count = this.list.items.length;
    const { itemW = 135, itemH = 60 } = style;
    const length = (size: number) => Math.max(0, (size + between) * count - between);
    if (isDown) return { width: itemW, height: length(itemH) };
    if (isPage) return { width: 572, height: 54 };
    if (style.tabType === undefined) return { width: length(itemW), height: itemH };
    // Within a window there is less room.
    return { width: style.dlgType === DlgType.COMMON ? 524 : 564, height: 52 };
  }

  protected override arranged(width: number, height: number): void {
    const { list, between: gap, isPage, isDown } = this;
    const share = (length: number) => (length - gap * (list.items.length - 1)) / Math.max(1, list.items.length);
    Object.assign(list, {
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

registerClass('ButtonList', ButtonList);
