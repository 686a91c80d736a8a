import type { IconBaseGroup } from '#common/items/icons/IconBaseGroup.ts';
import { type GearEntry, IconEquipGroup } from '#common/items/icons/IconEquipGroup.ts';
import { IconItemGroup, type ItemEntry } from '#common/items/icons/IconItemGroup.ts';
import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { PackItemGroupRowSkin } from './PackItemGroupRowSkin.ts';
import { showGear, showHeld } from './taps.ts';

/** An item, or a piece of gear that the player owns. */
export type BagCell = ItemEntry & GearEntry;
type Icon = IconBaseGroup<BagCell>;

const perRow = 4;
/** From one icon to the next, and before the first. */
const step = 141;
const inset = 23;
/** So that a thing stands on the board of its shelf, and its name on the paper there. */
const top = 18;

const kinds = { item: IconItemGroup, gear: IconEquipGroup } as const;
type Kind = keyof typeof kinds;

const kindOf = (cell: BagCell): Kind => (cell.equip ? 'gear' : 'item');

/** Rows of as many entries as stand side by side. */
export const inRows = <Entry>(entries: readonly Entry[]): Entry[][] =>
  Array.from({ length: Math.ceil(entries.length / perRow) }, (_, row) =>
    entries.slice(row * perRow, (row + 1) * perRow),
  );

/** Up to four things of the bag. Their icons stay from one list to the next. */
export class PackItemGroupRow extends rowOf(PackItemGroupRowSkin)<readonly BagCell[]> {
  private papers: readonly Image[] = [];
  private readonly used: (Icon | undefined)[] = [];
  private readonly free: Readonly<Record<Kind, Icon[]>> = { item: [], gear: [] };

  protected override childrenCreated(): void {
    this.on('removed', this.releaseAll, this);
    this.papers = Array.from({ length: perRow }, (_, slot) =>
      this.placeGroup.add(assign(new Image('shelf/place'), { x: step * slot })),
    );
  }

  protected override dataChanged(): void {
    for (let slot = 0; slot < Math.max(this.used.length, this.data.length); slot++) this.fill(slot, this.data[slot]);
    this.used.length = this.data.length;
    for (const [slot, paper] of this.papers.entries()) paper.visible = slot < this.data.length;
  }

  private fill(slot: number, cell: BagCell | undefined): void {
    const kind = cell && kindOf(cell);
    const known = this.used[slot];
    if (known && !(kind && known instanceof kinds[kind])) this.release(slot);
    if (!kind) return;
    const icon = this.used[slot] ?? this.take(kind);
    this.used[slot] = icon;
    icon.setPosition(inset + step * slot, top);
    icon.setData(cell);
  }

  private take(kind: Kind): Icon {
    const icon = this.free[kind].pop() ?? (new kinds[kind]() as Icon);
    icon.addTo(this.iconGroup, this.effectGroup, this.contGroup, this.textGroup);
    icon.setCallback(this.tapped, this);
    return icon;
  }

  private release(slot: number): void {
    const icon = this.used[slot];
    if (!icon) return;
    icon.removeFrom();
    this.free[icon instanceof IconEquipGroup ? 'gear' : 'item'].push(icon);
    this.used[slot] = undefined;
  }

  /** Gives all icons back: nothing points at them while the bag is closed. */
  private releaseAll(): void {
    for (const slot of this.used.keys()) this.release(slot);
    this.used.length = 0;
  }

  private tapped(cell: BagCell | undefined): void {
    if (cell?.equip) showGear(cell.equip);
    else if (cell?.item) showHeld(cell.item.id);
  }
}
