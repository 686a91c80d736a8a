import { type Change, Collection } from './Collection.ts';
import type { ItemRenderer } from './ItemRenderer.ts';
import { RowLayout } from './RowLayout.ts';
import { Selection } from './Selection.ts';

export interface ItemTap {
  // biome-ignore lint/suspicious/noExplicitAny: the listener says what its list holds
  readonly item: any;
  readonly index: number;
  readonly row: ItemRenderer;
}

declare module '../display/Part.ts' {
  interface PartEvents {
    /** A row of a list was tapped, or something within it that did not keep the tap for itself. */
    itemTap: ItemTap;
  }
}

/**
 * A group with a row for each item. By itself it is as large as its rows. Within a scroller that moves along its flow it
 * has rows only where they can be seen. `change` tells that the player chose other rows.
 */
// biome-ignore lint/suspicious/noExplicitAny: layouts name the class of the rows, not the type of the items
export class RowGroup<Item = any> extends RowLayout<Item> {
  /** Asked before a tap changes what is chosen. */
  maySelect: ((item: Item, index: number) => boolean) | undefined;
  private source: readonly Item[] | Collection<Item> = [];
  private readonly selection = new Selection(() => {
    for (const [index, row] of this.pool.rows) row.selected = this.selection.has(index);
  });

  /** What the rows show. An array is read when it is set and at `refresh`; a collection tells of its changes itself. */
  get data(): readonly Item[] | Collection<Item> {
    return this.source;
  }
  set data(data: readonly Item[] | Collection<Item>) {
    this.listen(false);
    this.source = data;
    this.listen(this.onStage);
    this.renew();
  }

  get items(): readonly Item[] {
    return this.source instanceof Collection ? this.source.items : this.source;
  }

  /** Shows all items anew, or one of them. The list stays where it is. */
  refresh(index?: number): void {
    this.renew(index);
  }

  private listen(on: boolean): void {
    if (!(this.source instanceof Collection)) return;
    if (on) this.source.on('change', this.itemsChanged, this);
    else this.source.off('change', this.itemsChanged, this);
  }

  private itemsChanged({ at, removed, added }: Change): void {
    this.selection.splice(at, removed, added);
    this.cells.track.splice(at, removed, added);
    this.renew(removed === 0 && added === 0 ? at : undefined);
  }

  override setOnStage(onStage: boolean): void {
    // Only while it is seen: a collection often lives longer than the screens that show it.
    if (onStage !== this.onStage) this.listen(onStage);
    if (onStage && this.source instanceof Collection) this.renew();
    super.setOnStage(onStage);
  }

  // ---- selection ----

  /** What taps choose: nothing, one row, or any number of them. */
  set choice(choice: Selection['mode']) {
    this.selection.mode = choice;
  }

  /** −1: none. */
  get selectedIndex(): number {
    return this.selection.indices[0] ?? -1;
  }
  set selectedIndex(index: number) {
    this.selection.indices = index < 0 ? [] : [index];
  }

  /** In the order in which they were chosen. */
  get selectedIndices(): readonly number[] {
    return this.selection.indices;
  }
  set selectedIndices(indices: readonly number[]) {
    this.selection.indices = indices;
  }

  get selectedItem(): Item | undefined {
    return this.items[this.selectedIndex];
  }

  protected override isSelected(index: number): boolean {
    return this.selection.has(index);
  }

  protected override tapped(row: ItemRenderer<Item>): void {
    const { index } = row;
    const item = this.items[index] as Item;
    this.emit('itemTap', { item, index, row });
    if (this.selection.mode === 'none' || this.maySelect?.(item, index) === false) return;
    if (this.selection.tap(index)) this.emit('change');
  }
}
