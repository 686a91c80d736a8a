import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { gain } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { BookUtil } from '../BookUtil.ts';
import type { BookVo } from '../BookVo.ts';
import { bookIcon } from '../icons/BookIconBaseView.ts';

const BookPreviewSkin = skin(
  { width: 524, height: 300 },
  bookIcon('icon', { at: [112, 4, 300, 136] }),
  group(
    { at: [0, 140, 524], flow: 'column', gap: 2 },
    ...(['score', 'step', 'first', 'second'] as const).map((name) => gain(name, { width: 524 })),
  ),
  group('effectGp', { at: [262, 52, 0, 0] }),
  group('lightGp', { at: [214, 4, 96, 96] }),
);

/** One way in which a book grows. */
interface Step {
  /** Text id of what is counted, and the count now. */
  readonly name: number;
  readonly count: number;
  /** Absent at the top. */
  readonly next:
    | { readonly count: number; readonly score: number; readonly values: Readonly<Record<number, number>> }
    | undefined;
}

/** A book with its figures now and after the next step. */
class BookPreview extends withSkin(Component, BookPreviewSkin) {
  show(book: BookVo, { name, count, next }: Step): void {
    this.make();
    this.icon.showNamed(book);
    assign(this.score, {
      icon: 'v1_img_jiacheng_bs_png',
      text: App.tr(7259),
      now: formatCount(book.sc),
      next: next ? formatCount(Math.round(next.score)) : '',
    });
    assign(this.step, {
      icon: 'v1_img_jiacheng_qh_png',
      text: App.tr(name),
      now: count,
      next: next?.count ?? '',
    });
    for (const [at, line] of [this.first, this.second].entries()) {
      const attribute = book.attrBase[at];
      line.visible = attribute !== undefined;
      if (!attribute) continue;
      const written = (value = 0) => BookUtil.getBookAttrValStr(value, attribute.attrType);
      assign(line, {
        icon: attribute.icon,
        text: attribute.name,
        now: written(attribute.value),
        next: next ? written(next.values[attribute.id]) : '',
      });
    }
  }
}

export const bookPreview = leaf<BookPreview>(BookPreview);
