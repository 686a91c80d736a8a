import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import type { EmojiRow } from '#modules/chat/chat/ChatConfig.ts';
import { EmojiItem } from './EmojiItem.ts';

/** Rows of a page, and emojis in a row. */
export const perPageRow = 4;
export const perRowCol = 7;
const size = 50;

/** One page of the picker. */
export class EmojiPageItemView extends Group {
  constructor() {
    super();
    this.flow = 'tile';
    this.columns = perRowCol;
    this.gap = 15;
    this.gapY = 12;
    this.align = 'center';
  }

  refreshDatas(emojis: readonly EmojiRow[], select: (emoji: EmojiRow) => unknown, owner?: unknown): void {
    while (this.children.length < emojis.length) {
      const item = this.add(assign(new EmojiItem(), { width: size, height: size }));
      item.setSelectCallback(select, owner);
    }
    for (const [at, item] of (this.children as readonly EmojiItem[]).entries()) {
      const emoji = emojis[at];
      item.visible = emoji !== undefined;
      if (emoji) item.setData(emoji);
    }
  }
}
