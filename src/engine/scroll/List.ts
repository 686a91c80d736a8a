import type { ItemRenderer } from './ItemRenderer.ts';
import { RowGroup } from './RowGroup.ts';
import { Scroller } from './Scroller.ts';

/** What a list passes on to its rows. */
const passed = [
  'data',
  'items',
  'row',
  'rowWidth',
  'rowHeight',
  'lengths',
  'orientation',
  'choice',
  'maySelect',
  'selectedIndex',
  'selectedIndices',
  'selectedItem',
] as const;

/**
 * A list that scrolls: thousands of items cost no more than those in view. It is told all that a `RowGroup` is told, and
 * tells the same.
 */
// biome-ignore lint/suspicious/noExplicitAny: layouts name the class of the rows, not the type of the items
export class List<Item = any> extends Scroller<RowGroup<Item>> {
  declare data: RowGroup<Item>['data'];
  declare readonly items: RowGroup<Item>['items'];
  declare row: RowGroup<Item>['row'];
  declare rowWidth: RowGroup<Item>['rowWidth'];
  declare rowHeight: RowGroup<Item>['rowHeight'];
  declare lengths: RowGroup<Item>['lengths'];
  declare orientation: RowGroup<Item>['orientation'];
  declare choice: RowGroup<Item>['choice'];
  declare maySelect: RowGroup<Item>['maySelect'];
  declare selectedIndex: number;
  declare selectedIndices: readonly number[];
  declare readonly selectedItem: Item | undefined;

  constructor() {
    super(new RowGroup<Item>());
    this.contents.on('itemTap', (tap) => this.emit('itemTap', tap));
    this.contents.on('change', () => this.emit('change'));
  }

  protected override get sideways(): boolean {
    return this.contents.sideways;
  }

  refresh(index?: number): void {
    this.contents.refresh(index);
  }

  rowAt(index: number): ItemRenderer<Item> | undefined {
    return this.contents.rowAt(index);
  }

  scrollToIndex(index: number, glide = false): void {
    this.contents.scrollToIndex(index, glide);
  }
}

for (const key of passed)
  Object.defineProperty(List.prototype, key, {
    get(this: List) {
      return this.contents[key];
    },
    set(this: List, value: never) {
      (this.contents as Record<typeof key, unknown>)[key] = value;
    },
  });
