import { registerClass } from '#engine/classes.ts';
import { formatStock } from '../../text/numbers.ts';
import { ItemConfig } from '../ItemConfig.ts';
import type { ItemRow } from '../ItemRow.ts';
import { AnyIcon } from './AnyIcon.ts';
import type { NameColour } from './nameColour.ts';

type Handler = (parameter?: unknown) => unknown;

/**
 * An item or a hero in a layout. A tap shows what it is, unless the screen has another use for it.
 *
 *     this.itemView.update(30016, 5);
 */
export class ItemIconView extends AnyIcon {
  itemId = 0;
  private colour: NameColour;
  private touchHandler: Handler | undefined;

  constructor() {
    super();
    this.foot.visible = true;
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (!onStage) this.touchHandler = undefined;
  }

  update(id: number, count: number | string = '', hidesGlow = false, colour?: NameColour): void {
    this.itemId = id;
    this.colour = colour;
    this.showAny(id, colour, hidesGlow);
    this.itemNum = count;
  }

  showData(row: Partial<ItemRow>): void {
    this.itemId = row.id ?? 0;
    this.showThing(row);
  }

  /** A ware that has a picture of its own. */
  updateShopGoodItem(
    id: number,
    icon: string | undefined,
    count: number,
    hidesGlow = false,
    colour?: NameColour,
  ): void {
    this.itemId = id;
    this.colour = colour;
    const row = ItemConfig.getItemData(id);
    this.showThing({ ...row, name: ItemConfig.getItemName(id), icon: icon ?? '' }, colour, hidesGlow);
    this.itemNum = count;
  }

  set itemNum(count: number | string) {
    this.write('count', count === '' ? '' : formatStock(Number(count)));
  }

  /** In the place of the details. It is forgotten when the icon leaves the stage. */
  setTouchFunc(handler: Handler, owner?: unknown, parameter?: unknown): void {
    this.touchHandler = () => handler.call(owner, parameter);
  }

  protected override tapped(): void {
    if (this.touchHandler) this.touchHandler();
    else if (this.itemId) this.open(this.itemId, this.colour);
  }

  // ---- looks ----

  get canTouch(): boolean {
    return this.touchEnabled !== false;
  }
  set canTouch(canTouch: boolean) {
    this.touchEnabled = canTouch ? undefined : false;
  }

  /** Whether the name stands below it. */
  get showMore(): boolean {
    return this.foot.visible;
  }
  set showMore(isNamed: boolean) {
    this.foot.visible = isNamed;
  }

  set showNum(isShown: boolean) {
    this.setWordsVisible('count', isShown);
  }

  set shwoBg(isShown: boolean) {
    this.show('ground', isShown);
  }

  set selectItem(isSelected: boolean) {
    this.show('chosen', isSelected);
  }

  set isNew(isNew: boolean) {
    this.show('fresh', isNew);
  }

  /** Marks pieces of books. */
  showPiece(id: number): void {
    this.show('shard', id >= 36001 && id <= 36999);
  }

  showItemSignIcon(id: number): void {
    this.write('sign', ItemConfig.getItemSignIcon(id));
  }

  dealEff(quality: number, isHidden = false): void {
    this.glow(isHidden ? 0 : quality);
  }
}

registerClass('ItemIconView', ItemIconView);
