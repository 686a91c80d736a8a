import { Emitter } from '../Emitter.ts';

/** What happened to a collection: `removed` items left at `at` and `added` came; neither: that item changed in itself. */
export interface Change {
  readonly at: number;
  readonly removed: number;
  readonly added: number;
}

/** Items that a list shows, and keeps showing as they change. A plain array serves a list as well, if it is given anew. */
export class Collection<Item> extends Emitter<{ change: Change }> {
  private list: Item[];

  constructor(items: readonly Item[] = []) {
    super();
    this.list = [...items];
  }

  get items(): readonly Item[] {
    return this.list;
  }

  get length(): number {
    return this.list.length;
  }

  at(index: number): Item | undefined {
    return this.list.at(index);
  }

  indexOf(item: Item): number {
    return this.list.indexOf(item);
  }

  add(item: Item, at = this.list.length): void {
    this.list.splice(at, 0, item);
    this.emit('change', { at, removed: 0, added: 1 });
  }

  /** Nothing happens if the item is not here. */
  remove(item: Item): void {
    const at = this.list.indexOf(item);
    if (at >= 0) this.removeAt(at);
  }

  removeAt(at: number): void {
    if (this.list.splice(at, 1).length > 0) this.emit('change', { at, removed: 1, added: 0 });
  }

  replace(at: number, item: Item): void {
    if (at < 0 || at >= this.list.length) return;
    this.list[at] = item;
    this.emit('change', { at, removed: 0, added: 0 });
  }

  /** The item changed in itself: its row is shown anew. */
  update(item: Item): void {
    const at = this.list.indexOf(item);
    if (at >= 0) this.emit('change', { at, removed: 0, added: 0 });
  }

  replaceAll(items: readonly Item[]): void {
    const removed = this.list.length;
    this.list = [...items];
    this.emit('change', { at: 0, removed, added: items.length });
  }
}
