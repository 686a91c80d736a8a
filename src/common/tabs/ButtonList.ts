import { registerClass } from '#engine/classes.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { TabLayout } from './TabLayout.ts';
import type { TabStyle } from './tabStyles.ts';

/**
 * Tabs. Each has a key: the view that it opens, or whatever its screen tells pages by. A tap calls `onSelectHandler` with
 * the key, and the tab becomes the current one only if the handler makes it so, with `openSeclect` or `openSeclectView`.
 * Without a handler a tap does what the screen did with its first tab. `change` tells that a tap led to another tab.
 */
export class ButtonList<Key = number> extends TabLayout<Key> {
  onSelectHandler: ((key: Key) => unknown) | undefined;
  private curView: Key | undefined;
  /** The current tab is a view that was opened here. */
  private viewKind = false;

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
    this.list.on('itemTap', ({ item }: { readonly item: { readonly view: Key } }) => this.tapped(item.view));
    this.init();
    if (keys) this.views = keys;
    this.names = names;
  }

  protected override build(): void {
    super.build();
    this.curView = this.dataArray[0]?.view;
  }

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
      ViewManager.open(next as ViewId, ...args);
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
    App.ViewManager?.askAgain();
    if (this.curView !== before) this.emit('change');
    App.SoundManager?.playEffect(SoundConst.button_effect);
  }

  /** Closes the view that was opened here last. The pages of a screen need no such call: they close with it. */
  release(): void {
    const view = Number(this.curView);
    if (this.viewKind && App.ViewManager.isOpen(view)) App.ViewManager.close(view);
  }
}

registerClass('ButtonList', ButtonList);
