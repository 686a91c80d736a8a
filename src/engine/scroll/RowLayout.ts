import type { Size } from '../display/Part.ts';
import type { ItemRenderer } from './ItemRenderer.ts';
import { RowMaker } from './RowMaker.ts';
import { RowView } from './RowView.ts';

/** Rows are ready this far outside the view: what hangs over their edge is seen earlier than they are. */
const margin = 20;

/** Places the rows of a list, and has no more of them than can be seen. */
export abstract class RowLayout<Item> extends RowMaker<Item> {
  private readonly view = new RowView(this, () => this.scrolled());
  private shown: readonly [first: number, last: number] = [0, -1];
  private lengthsRead = false;
  private wanted: number | undefined;
  private busy = false;
  private again = false;

  protected override renew(index?: number): void {
    if (this.node.destroyed) return;
    this.pool.outdate(index);
    this.lengthsRead = false;
    this.again = this.busy;
    this.invalidate();
  }

  /** The row that shows an item now; those out of view have none. */
  rowAt(index: number): ItemRenderer<Item> | undefined {
    this.settle();
    return this.pool.at(index);
  }

  /** Moves an item's row to the beginning of the view, or as near as it goes; with `glide` not at once. */
  scrollToIndex(index: number, glide = false): void {
    // Before it stands on the stage its rows have no places; before it is arranged it would first make those at its top.
    this.wanted = this.onStage && (glide || !this.dirty) ? undefined : index;
    if (!this.onStage || index < 0 || index >= this.items.length) return;
    // Rows that come into view on the way may turn out longer than was thought.
    for (let pass = 0; pass < 4; pass++) {
      this.settle();
      if (!this.view.moveTo(this.cells.track.startOf(this.cells.lineOf(index)), glide)) return;
    }
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (onStage && this.wanted !== undefined) this.invalidate();
  }

  // ---- layout ----

  /** While rows are made and filled they are arranged at once, and nobody outside has to know. */
  override invalidate(): void {
    if (!this.busy) super.invalidate();
  }

  private alone(work: () => void): void {
    if (this.busy) return;
    this.busy = true;
    try {
      work();
    } finally {
      this.busy = false;
    }
    if (!this.again) return;
    // A row changed the items when it was filled.
    this.again = false;
    this.invalidate();
  }

  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    this.fit(width, height);
    if (this.rowLengths === 'varying') this.show();
    return this.cells.size;
  }

  protected override arranged(width: number, height: number): void {
    this.fit(width, height);
    this.cells.alignIn(this.sideways ? width : height, this.rules);
    if (this.wanted !== undefined && this.onStage) this.scrollToIndex(this.wanted);
    this.show();
    this.pool.hideOthers(...this.shown);
  }

  private fit(width: number | undefined, height: number | undefined): void {
    const { cells, items, rowLengths, sideways } = this;
    this.view.find(sideways);
    cells.sideways = sideways;
    cells.fit(this.rules, items.length, sideways ? height : width, () => this.typical());
    if (typeof rowLengths !== 'function' || this.lengthsRead) return;
    for (const [index, item] of items.entries()) cells.track.setSize(index, rowLengths(item));
    this.lengthsRead = true;
  }

  /** The size that rows have unless they vary. */
  private typical(): Size {
    const { width, height } = this.rowSize;
    const { room } = this.cells;
    const known = (width !== undefined && height !== undefined) || this.items.length === 0;
    if (!known && this.sample?.room !== room) this.sample = undefined;
    if (!known && !this.sample)
      this.alone(() => {
        const index = Math.min(this.shown[0], this.items.length - 1);
        this.pool.show(index, index);
        const row = this.pool.at(index) as ItemRenderer<Item>;
        row.room = this.roomFor(index);
        this.sample = { ...row.fitted(), room };
      });
    return { width: width ?? this.sample?.width ?? 0, height: height ?? this.sample?.height ?? 0 };
  }

  // ---- rows in view ----

  private inView(edge: number): readonly [first: number, last: number] {
    const count = this.items.length;
    const stretch = this.view.stretch;
    return stretch ? this.cells.between(stretch[0] - edge, stretch[1] + edge, count) : [0, count - 1];
  }

  private scrolled(): void {
    const [first, last] = this.inView(margin);
    if (first !== this.shown[0] || last !== this.shown[1]) this.show();
  }

  /** Makes rows for all that is in view. Where rows turn out shorter than was thought, others come into view. */
  private show(): void {
    const { track } = this.cells;
    const { length } = track;
    this.alone(() => {
      for (let pass = 0; pass < 4 && this.place(); pass++);
    });
    if (track.length !== length) this.invalidate();
  }

  /** True: some row has another length than was thought. */
  private place(): boolean {
    const { cells, pool, sideways } = this;
    const [first, last] = this.inView(margin);
    // What is seen already stays in its place; what is new grows away from it.
    let still = first;
    while (still <= last && !pool.isReady(still)) still++;
    if (still > last) still = this.inView(0)[0];
    const before = cells.startOf(cells.lineOf(still));
    pool.show(first, last);
    this.shown = [first, last];
    let differs = false;
    for (let index = first; index <= last; index++) {
      const row = pool.at(index) as ItemRenderer<Item>;
      row.room = this.roomFor(index);
      const { width, height } = row.fitted();
      if (this.rowLengths === 'varying') differs = cells.track.setSize(index, sideways ? width : height) || differs;
    }
    for (let index = first; index <= last; index++) {
      const row = pool.at(index) as ItemRenderer<Item>;
      const { x, y, width, height } = cells.placeOf(index, row.fitted());
      row.arrange(x, y, width, height);
      // A row that changed itself meanwhile, as a slot does with the size of its count, would stay marked as changed, and
      // its later changes would reach nobody. For all others this does nothing.
      row.arrange(x, y, width, height);
    }
    if (!differs) return false;
    pool.hideOthers(first, last);
    this.view.shift(cells.startOf(cells.lineOf(still)) - before);
    return true;
  }

  override destroy(): void {
    this.view.free();
    super.destroy();
  }
}
