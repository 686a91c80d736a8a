import type { ItemRenderer } from './ItemRenderer.ts';

/** The rows of a list: as few as it takes, each of them used for one item after the other. */
export class RowPool {
  /** Rows by the index of their items. Some may stand just outside the view, ready to come back. */
  private readonly used = new Map<number, ItemRenderer>();
  private readonly hidden: ItemRenderer[] = [];
  private readonly outdated = new Set<ItemRenderer>();

  constructor(
    private readonly make: () => ItemRenderer,
    private readonly fill: (row: ItemRenderer, index: number) => void,
  ) {}

  at(index: number): ItemRenderer | undefined {
    return this.used.get(index);
  }

  get rows(): Iterable<readonly [index: number, row: ItemRenderer]> {
    return this.used;
  }

  /** True if the row shows its item as it is now. */
  isReady(index: number): boolean {
    const row = this.used.get(index);
    return row !== undefined && !this.outdated.has(row);
  }

  /** The item of that row changed; without an index, all did. */
  outdate(index?: number): void {
    for (const [at, row] of this.used) if (index === undefined || index === at) this.outdated.add(row);
  }

  /** Makes sure that these items have rows and that those show them as they are now. */
  show(first: number, last: number): void {
    const free = [...this.used.keys()].filter((index) => index < first || index > last);
    for (let index = first; index <= last; index++) {
      let row = this.used.get(index);
      if (!row) {
        row = this.take(free.pop()) ?? this.hidden.pop() ?? this.make();
        row.visible = true;
        this.used.set(index, row);
        this.outdated.add(row);
      }
      if (this.outdated.delete(row)) this.fill(row, index);
    }
  }

  /** Makes a row for an item that is still to come. */
  makeSpare(): void {
    const row = this.make();
    row.make();
    this.hidden.push(row);
  }

  /** Hides the rows of all other items: where they stand may be wrong by now. */
  hideOthers(first: number, last: number): void {
    for (const index of [...this.used.keys()]) {
      const row = index < first || index > last ? this.take(index) : undefined;
      if (!row) continue;
      row.visible = false;
      this.hidden.push(row);
    }
  }

  /** Frees all rows. */
  clear(): void {
    for (const row of [...this.used.values(), ...this.hidden]) row.destroy();
    this.used.clear();
    this.outdated.clear();
    this.hidden.length = 0;
  }

  private take(index: number | undefined): ItemRenderer | undefined {
    const row = index === undefined ? undefined : this.used.get(index);
    if (index !== undefined) this.used.delete(index);
    return row;
  }
}
