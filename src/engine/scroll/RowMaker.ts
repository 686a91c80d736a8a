import { assign } from '../assign.ts';
import { Group } from '../display/Group.ts';
import type { Size } from '../display/Part.ts';
import { Log } from '../Log.ts';
import { Cells } from './Cells.ts';
import { ItemRenderer, type RowClass } from './ItemRenderer.ts';
import { RowPool } from './RowPool.ts';

type Lengths<Item> = 'even' | 'varying' | ((item: Item) => number);

/** What a list knows of its rows, and how it makes and fills them. */
export abstract class RowMaker<Item> extends Group {
  abstract readonly items: readonly Item[];
  protected readonly cells = new Cells();
  protected readonly pool = new RowPool(
    () => this.makeRow(),
    (row, index) => this.fillRow(row, index),
  );
  protected rowSize: { width?: number | undefined; height?: number | undefined } = {};
  protected rowLengths: Lengths<Item> = 'even';
  /** Size of one row, which stands for all, and the room across in which it has that size. */
  protected sample: (Size & { readonly room: number | undefined }) | undefined;
  private rowClass: RowClass<Item> = ItemRenderer<Item>;
  private byColumns = false;

  constructor() {
    super();
    assign(this.rules, { flow: 'column', cross: 'center' });
  }

  set row(row: RowClass<Item>) {
    if (row === this.rowClass) return;
    this.rowClass = row;
    this.pool.clear();
    this.reshape();
  }

  /** Sizes that all rows have; absent: those of the first row. */
  set rowWidth(width: number | undefined) {
    this.resize('width', width);
  }
  set rowHeight(height: number | undefined) {
    this.resize('height', height);
  }

  /** Holders that share their room among the rows set the same sizes again and again. */
  private resize(side: 'width' | 'height', size: number | undefined): void {
    if (size === this.rowSize[side]) return;
    this.rowSize[side] = size;
    this.reshape();
  }

  /** 'varying': each row is as long as it needs; or a function that knows an item's length beforehand. Not for grids. */
  set lengths(lengths: Lengths<Item>) {
    this.rowLengths = lengths;
    this.reshape();
  }

  /** 'columns': a grid that fills up column by column and goes on to the right. */
  set orientation(value: 'rows' | 'columns') {
    this.byColumns = value === 'columns';
    this.reshape();
  }

  /** True if the rows follow each other to the right. */
  get sideways(): boolean {
    return this.rules.flow === 'row' || this.byColumns;
  }

  private reshape(): void {
    this.sample = undefined;
    this.cells.track.forget();
    this.renew();
  }

  /** Shows anew the item at that index, or all. */
  protected abstract renew(index?: number): void;
  protected abstract isSelected(index: number): boolean;
  protected abstract tapped(row: ItemRenderer<Item>): void;

  /** Makes a row before there is an item for it, which then only has to fill it. */
  makeSpareRow(): void {
    this.pool.makeSpare();
  }

  private makeRow(): ItemRenderer<Item> {
    const row = new this.rowClass();
    return row.on('tap', () => this.tapped(row));
  }

  private fillRow(row: ItemRenderer<Item>, index: number): void {
    row.index = index;
    row.room = this.roomFor(index);
    // Alone while it is filled: what it changes within is arranged there, not by a pass over the whole stage.
    row.parent = undefined;
    try {
      row.selected = this.isSelected(index);
      // A row may change the items while it is filled, so that others are gone.
      if (index < this.items.length) row.data = this.items[index] as Item;
    } catch (error) {
      Log.error(`A row of "${this.name}" failed:`, error);
    }
    if (row.node.parent) row.parent = this;
    else this.add(row);
  }

  /** The room in its cell; a side without a size is the row's own affair. */
  protected roomFor(index: number): Partial<Size> {
    const { cells, sample, rowSize, rowLengths } = this;
    const [long, thick] = this.sideways ? (['width', 'height'] as const) : (['height', 'width'] as const);
    const even = rowLengths === 'even' ? (rowSize[long] ?? sample?.[long]) : undefined;
    const length = typeof rowLengths === 'function' ? cells.track.sizeOf(index) : even;
    const across = rowSize[thick] ?? (this.rules.flow === 'tile' ? sample?.[thick] : cells.room);
    return { [long]: length, [thick]: across };
  }
}
