import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { over, whole } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, leaf, type Place, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { nameColour } from '../items/icons/nameColour.ts';
import { CommonListBase } from './CommonListBase.ts';
import { commonList } from './nodes.ts';

/** A depot is a cabinet: four places stand side by side, and those that are free stay in view. */

const [across, wide, high, head] = [4, 141, 164, 48];
const corner = 8;

/** The free places behind a list. They move with it, so that its things stand on the same boards. */
class Shelves extends Group {
  constructor() {
    super();
    this.clip = true;
    this.clipCorner = corner;
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    const list = this.parent?.children.find((part) => part instanceof CommonListBase);
    // Each is rounded by itself, not the whole cabinet: the arrow that tells of more things stands below it.
    if (list) list.scContent.clipCorner = corner;
    if (onStage) list?.scContent.on('scroll', this.invalidate, this);
    else list?.scContent.off('scroll', this.invalidate, this);
  }

  protected override arranged(width: number, height: number): void {
    const list = this.parent?.children.find((part) => part instanceof CommonListBase);
    const rows = Math.ceil(height / high) + 1;
    while (this.children.length < rows * across) this.add(new Image('shelf/free'));
    const moved = (((list?.scContent.scrollY ?? 0) % high) + high) % high;
    for (const [at, place] of this.children.entries())
      place.arrange((at % across) * wide, Math.floor(at / across) * high - moved, wide, high);
    super.arranged(width, height);
  }
}

/** Below its head, where the list stands. */
export const inCabinet = { left: 0, width: across * wide, top: head, bottom: 0 } as const;

/** A cabinet round a list that has rows of its own, each as high as a board with its things. */
export const cabinetFor = <const List extends LayoutNode, const Children extends readonly LayoutNode[]>(
  place: Place,
  list: List,
  ...onHead: Children
) =>
  group(
    over<Place>({ left: 38, width: 564 }, place),
    fill({ colour: '#2a1710', ...inCabinet, bottom: undefined, height: 2 * corner }),
    leaf(Shelves)(inCabinet),
    list,
    image({ source: 'shelf/head', at: [0, 0, 564, head] }),
    ...onHead,
  );

/**
 * The cabinet of a page, 564 wide. Further parts stand on its head, which is 48 high.
 *
 *     cabinet('owned', { row: DepotPlace, top: 240, bottom: 138 }, button('filterBtn', …))
 */
export const cabinet = <const Name extends string, Entry, const Children extends readonly LayoutNode[]>(
  name: Name,
  { row, ...place }: { row: RowClass<Entry> } & Place,
  ...onHead: Children
) =>
  cabinetFor(
    place,
    commonList(name, {
      row,
      tileLayout: true,
      itemWidth: wide,
      itemHeight: high,
      horizontalGap: 0,
      verticalGap: 0,
      ...inCabinet,
    }),
    ...onHead,
  );

/** A place of a cabinet, for the thing whose icon is given: 96 high and without its name, which stands on the board. */
export const shelfPlace = <const Icon extends LayoutNode>(icon: Icon) =>
  skin(
    { width: wide, height: high },
    image({ source: 'shelf/place', ...whole }),
    group({ at: [22, 12, 97, 96] }, icon),
    label('nameLb', { at: [8, 119, 125, 40], look: 'c x b middle' }),
  );

/** What stands on the board below a thing. */
export const boardName = (id: number | string) => [
  { text: ItemConfig.getItemName(id), colour: nameColour(undefined, ItemConfig.getItemQuality(id), true) },
];
