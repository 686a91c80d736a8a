import type { NameColour } from '#common/items/icons/nameColour.ts';
import type { Shown } from '#common/items/icons/ThingIcon.ts';
import { StarType } from '#common/look/IconUtils.ts';
import { formatStock } from '#common/text/numbers.ts';
import { registerClass } from '#engine/classes.ts';
import { leaf } from '#engine/layout/node.ts';
import { StarredIcon } from '../../widgets/StarredIcon.ts';

/** A book, its template, or the item that is its piece. */
interface BookLook extends Shown {
  readonly lv?: number;
  readonly re?: number;
}

const mostStars = 5;
const grey = '0x8a8378';

/** The icon of a book: its level in the corner, a star for each reform. */
export class BookIconBaseView extends StarredIcon {
  private title = '';
  private quality = 0;
  private colour: NameColour;
  private handler: (() => unknown) | undefined;

  constructor() {
    super();
    this.stars.type = StarType.SS;
  }

  /** The name stays as it was: positions have one of their own. */
  setSlotShowBook(book: BookLook, glows = false): void {
    this.showThing({ icon: book.icon, quality: book.quality }, undefined, !glows);
    this.setNameColor(book);
    this.showLevel(book.lv);
    this.showStar(Math.min(book.re ?? 0, mostStars));
  }

  /** With its own name below it. */
  showNamed(book: BookLook, glows = false): void {
    this.title = book.name ?? '';
    this.showMore = true;
    this.setSlotShowBook(book, glows);
  }

  /** A position without a book shows the picture of one that would fit. */
  setBookGray(icon: string): void {
    this.setSlotShowBook({ icon, quality: 1 });
    this.setNameColor({}, grey);
  }

  setName(text: string): void {
    this.title = text;
    this.foot.show(text, this.quality, this.colour);
  }

  setNameColor({ quality = 0 }: Shown, colour?: NameColour): void {
    this.quality = quality;
    this.colour = colour;
    this.setName(this.title);
  }

  /** Whether the name is shown. */
  set showMore(isShown: boolean) {
    this.foot.visible = isShown;
  }

  set isPiece(isPiece: boolean) {
    this.show('shard', isPiece);
  }

  set count(count: number | undefined) {
    this.write('count', count === undefined ? '' : formatStock(count));
  }

  showAllLv(isShown: boolean): void {
    this.setWordsVisible('level', isShown);
  }

  setItemHandler<Value>(handler: (value: Value) => unknown, owner: unknown, value: Value): void {
    this.handler = () => handler.call(owner, value);
  }

  protected override tapped(): void {
    if (!this.handler) return;
    this.playTap();
    this.handler();
  }
}

registerClass('BookIconBaseView', BookIconBaseView);

export const bookIcon = leaf<BookIconBaseView>(BookIconBaseView);
