import type { Size } from '../display/Part.ts';
import { Component, type NoClash, withSkin } from '../layout/Component.ts';
import type { LayoutNode, PartsOf } from '../layout/node.ts';

/** One row of a list. It is used for many items, one after the other: `dataChanged` shows all that depends on the item. */
// biome-ignore lint/suspicious/noExplicitAny: a list holds rows for items of every kind
export class ItemRenderer<Item = any> extends Component {
  /** Place of the item in the list; −1 outside of lists. */
  index = -1;
  /** The room that the list has for it; a side without a size is the row's own affair. */
  room: Partial<Size> = {};
  private shown: Item | undefined;
  private isSelected = false;

  override get isRow(): boolean {
    return true;
  }

  /** Its list hears each tap on it, whether that does anything or not. */
  override get clickable(): boolean {
    return this.listeners('tap') > 1;
  }

  get data(): Item {
    return this.shown as Item;
  }
  set data(item: Item) {
    this.make();
    this.shown = item;
    this.dataChanged();
  }

  get selected(): boolean {
    return this.isSelected;
  }
  set selected(value: boolean) {
    if (value === this.isSelected) return;
    this.isSelected = value;
    this.selectedChanged();
  }

  /** Shows `data`. All named parts exist. */
  protected dataChanged(): void {}

  /** Shows whether the row is chosen: by the state "selected" of its layout, if there is one. */
  protected selectedChanged(): void {
    this.currentState = this.isSelected ? 'selected' : '';
  }

  /** The size of the row in the room that it has. */
  fitted(): Size {
    const { room } = this;
    const wish = this.wished(room.width, room.height);
    return this.sized(wish.width ?? room.width, wish.height ?? room.height);
  }

  protected override arrangeAsRoot(): void {
    const { width, height } = this.fitted();
    this.arrange(undefined, undefined, width, height);
  }
}

export type RowClass<Item> = new () => ItemRenderer<Item>;

/** The base of a row with a layout: `class BagRow extends rowOf(BagRowSkin)<BagItem> {}`. */
export const rowOf = <Layout extends LayoutNode>(skin: Layout) =>
  withSkin(ItemRenderer, skin) as unknown as new <Item>() => ItemRenderer<Item> &
    NoClash<PartsOf<Layout>, ItemRenderer>;
