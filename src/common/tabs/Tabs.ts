import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { RowGroup } from '#engine/scroll/RowGroup.ts';
import { BtnTabIconType, type TabRecord } from './TabRecord.ts';
import { TabType } from './TabType.ts';
import type { TabStyle } from './tabStyles.ts';

/** The tabs of a page lie on a line that the chosen one opens. All others are panels. */
const looks = {
  page: { normal: 'ui/tab-off', selected: 'ui/tab-on', sink: 4 },
  panel: { normal: 'ui/panel-dark', selected: 'ui/panel-chosen', sink: 0 },
} as const;

/** What a bar knows of its tabs. */
export abstract class Tabs<Key> extends Group {
  readonly list = this.add(new RowGroup<TabRecord<Key>>());
  /** Without a type its tabs have the size and the pictures that its screen gives them. */
  protected style: TabStyle = { tabType: TabType.FIRSTTAB };
  dataArray: readonly TabRecord<Key>[] = [];
  private texts: readonly string[] = [];
  private keys: readonly Key[] | undefined;

  get names(): readonly string[] {
    return this.texts;
  }
  set names(names: readonly string[]) {
    this.texts = names;
    this.build();
  }

  /** The keys of the tabs in their order. Without them these are 0, 1, 2 … */
  get views(): readonly Key[] {
    return this.dataArray.map(({ view }) => view);
  }
  set views(keys: readonly Key[]) {
    this.keys = keys;
    this.build();
  }

  set tabType(tabType: TabType) {
    this.style = { ...this.style, tabType };
    this.build();
  }

  protected abstract choose(key: Key): void;

  protected build(): void {
    const { tabType, normal, selected } = this.style;
    const kit = looks[tabType === TabType.FIRSTTAB ? 'page' : 'panel'];
    const own = tabType === undefined && { ...(normal && { normal }), ...(selected && { selected }) };
    this.dataArray = this.texts.map((name, index) => ({
      index,
      name,
      view: (this.keys ? this.keys[index] : index) as Key,
      selected: false,
      isShow: true,
      isShowRed: 0,
      redType: 1,
      tabIconType: BtnTabIconType.NULL,
      looks: { ...kit, ...own },
    }));
    this.redraw();
  }

  protected redraw(): void {
    this.list.data = this.dataArray.filter(({ isShow }) => isShow);
    this.invalidate();
  }

  /** The last tab of that key. After a change of its record `updateBtnSelected` shows it. */
  getItemByView(key: Key): TabRecord<Key> | undefined {
    return this.dataArray.findLast(({ view }) => view === key);
  }

  protected change(key: Key, change: Partial<TabRecord<Key>>): void {
    const tab = this.dataArray.find(({ view }) => view === key);
    if (!tab) return;
    assign(tab, change);
    this.redraw();
  }

  /** A count above 0 shows a red dot; with any `redType` but 1 the count stands in it. */
  updateBtnRedPoint(key: Key, count: number, redType = 1): void {
    this.change(key, { isShowRed: count, redType });
  }

  updateBtnIcon(key: Key, tabIconType: BtnTabIconType): void {
    this.change(key, { tabIconType });
  }

  updateBtnName(key: Key, name: string): void {
    this.change(key, { name });
  }

  setBtnLable(key: Key, name: string): void {
    this.change(key, { name });
  }

  updateActivityTip(key: Key, isActivity: boolean): void {
    this.change(key, { isActivity });
  }
}
