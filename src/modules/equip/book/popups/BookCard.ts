import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import type { AttrVo } from '../../attributes/AttrVo.ts';
import { FeatherAttrView } from '../../attributes/FeatherAttrView.ts';
import { attrLine } from '../attrLine.ts';
import { BookConfig } from '../BookConfig.ts';
import { BookUtil } from '../BookUtil.ts';
import type { BookVo } from '../BookVo.ts';
import { bookIcon } from '../icons/BookIconBaseView.ts';

const BookCardSkin = skin(
  { width: 524, height: 346 },
  bookIcon('icon', { at: [0, 4, 170, 140] }),
  label('factsLb', { at: [186, 0, 338, 144], look: 'lines' }),
  heading({ left: 0, top: 152, width: 524 }, tr(7250)),
  rowGroup('attrList', { row: FeatherAttrView, flow: 'column', gap: 4, at: [8, 198, 516] }),
);

const mostAttributes = 4;

/** The upper part of the popups of a book: its icon, four facts and its attributes. */
class BookCard extends withSkin(Component, BookCardSkin) {
  showBook(book: BookVo, score = book.sc, attributes = book.attrBase): void {
    const facts = [App.tr(7207, book.lv), App.tr(7208, book.re), kindOf(book), App.tr(7210, formatCount(score))];
    this.fill(facts, attributes);
    this.icon.showNamed(book);
    this.icon.isPiece = false;
  }

  showPiece(book: BookVo): void {
    const facts = [
      kindOf(book),
      App.tr(7218, `${getItemCount(book.pId)}/${book.pNum}`),
      App.tr(7219, getItemCount(BookConfig.getInitNumber('universalPiece'))),
      App.tr(7220, book.name),
    ];
    this.fill(facts, book.pAttrs);
    this.icon.showNamed({ ...ItemConfig.getItemData(book.pId) });
    this.icon.isPiece = true;
  }

  private fill(facts: readonly string[], attributes: readonly AttrVo[]): void {
    this.make();
    this.factsLb.text = facts.join('\n');
    const lines = attributes.slice(0, mostAttributes).map(attrLine);
    this.attrList.data = lines;
    this.height = 198 + 36 * lines.length;
  }
}

const kindOf = ({ arms }: BookVo) => App.tr(7209, BookUtil.getArmyNameByKind(arms));

export const bookCard = leaf<BookCard>(BookCard);
