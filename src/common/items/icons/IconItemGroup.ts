import { assign } from '#engine/assign.ts';
import { Label } from '#engine/display/Label.ts';
import { boardName } from '../../lists/shelves.ts';
import { formatStock } from '../../text/numbers.ts';
import type { Drop } from '../drops.ts';
import { ItemConfig } from '../ItemConfig.ts';
import { getFrameByQuality } from '../qualityLooks.ts';
import { IconBaseGroup } from './IconBaseGroup.ts';
import { newPicture, newWords } from './pieces.ts';

export interface ItemEntry {
  readonly item?: Drop;
  readonly isNew?: boolean;
}

/** An item in a row of many. */
export class IconItemGroup extends IconBaseGroup<ItemEntry> {
  private readonly newImg = newPicture('fresh');
  private readonly signLb = newWords('sign');
  private readonly numLb = newWords('count');
  private readonly nameLb: Label | undefined;

  /** With its name on the board below it, or without. */
  constructor(isNamed = true) {
    super();
    if (isNamed) this.nameLb = new Label('', 'c x b middle');
  }

  private get pieces() {
    return [this.newImg, this.signLb, this.numLb, ...(this.nameLb ? [this.nameLb] : [])];
  }

  override addTo(...layers: Parameters<IconBaseGroup['addTo']>): void {
    super.addTo(...layers);
    for (const piece of this.pieces) (piece instanceof Label ? this.textGroup : this.contGroup)?.add(piece);
  }

  override setData(entry: ItemEntry | undefined): void {
    super.setData(entry);
    if (!entry?.item) return;
    const { id, c } = entry.item;
    const row = ItemConfig.getItemData(id);
    this.icon.face = row?.icon?.startsWith('hero/') ?? false;
    this.icon.source = row?.icon;
    this.iconBg.source = getFrameByQuality(row?.quality);
    this.numLb.text = formatStock(c);
    this.signLb.text = row?.signicon ?? '';
    this.newImg.visible = entry.isNew ?? false;
    if (this.nameLb) this.nameLb.textFlow = boardName(id);
  }

  override reSetLayout(): void {
    super.reSetLayout();
    this.place(this.newImg, 'fresh');
    this.place(this.signLb, 'sign');
    this.place(this.numLb, 'count');
    if (this.nameLb) assign(this.nameLb, { x: this.x - 15, y: this.y + 101, width: 126, height: 40 });
  }

  protected override removeElements(): void {
    for (const piece of this.pieces) piece.removeFromParent();
  }
}
