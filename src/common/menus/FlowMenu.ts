import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { FlowMenuItem, FlowMenuItemEquip, FlowMenuItemHero } from './FlowMenuItem.ts';

interface MenuLooks {
  /** Size of the group in which the menu stands: it fills it. */
  readonly width: number;
  readonly height: number;
  /** Index of the entry that is chosen at first. */
  readonly dafaultSelect: number;
  /** Called with the index of a tapped entry, also if it was chosen already. */
  readonly clickCallBack: (index: number) => unknown;
}

/** The menu's kinds: plain entries, orders of heroes, or orders of gear with the scale of their arrows. */
type MenuData = MenuLooks &
  (
    | { readonly menuType: 0 | 1; readonly dataList: readonly string[] }
    | { readonly menuType: 2; readonly dataList: readonly (readonly [name: string, scale?: number])[] }
  );

const kinds = [
  { Item: FlowMenuItem, width: 170, step: 70, bottom: 20 },
  { Item: FlowMenuItemHero, width: 211, step: 70, bottom: 20 },
  { Item: FlowMenuItemEquip, width: 213, step: 45, bottom: 5 },
] as const;

/** A short menu that opens upwards over a screen: its first entry is the lowest. */
export class FlowMenu extends Group {
  private items: FlowMenuItem[] = [];

  constructor(private data: MenuData | undefined) {
    super();
    if (!data) return;
    const { Item, width, step, bottom } = kinds[data.menuType];
    this.width = data.width;
    this.height = data.height;
    this.items = data.dataList.map((entry, index) => {
      const item = new Item(index, entry as never, (at: number) => this.clickMenuItem(at));
      const place = { width, height: step - 2, left: (data.width - width) / 2, bottom: bottom + index * step };
      item.setIsSelect(index === data.dafaultSelect);
      return this.add(assign(item, place));
    });
  }

  clickMenuItem(index: number): void {
    for (const item of this.items) item.setIsSelect(item.index === index);
    this.data?.clickCallBack(index);
  }

  /** New scales for the arrows of gear. */
  refreshData(values: readonly (number | undefined)[]): void {
    for (const item of this.items) {
      if (item instanceof FlowMenuItemEquip && item.index < values.length) item.refreshData(values[item.index]);
    }
  }

  close(): void {
    for (const item of this.items) {
      item.close();
      item.destroy();
    }
    this.items = [];
    this.data = undefined;
  }
}
