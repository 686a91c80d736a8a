import { Image } from '#engine/display/Image.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import type { EmojiRow } from '#modules/chat/chat/ChatConfig.ts';

type Select = (emoji: EmojiRow) => unknown;

/** The gaps between two of them belong to both. */
const room = 7;

export class EmojiItem extends Image {
  data: EmojiRow | undefined;
  private select: Select | undefined;

  constructor() {
    super();
    this.on('tap', this.onClickSelect, this);
  }

  setData(emoji: EmojiRow): void {
    this.data = emoji;
    this.source = emoji.imgname;
  }

  setSelectCallback(select: Select, owner?: unknown): void {
    this.select = select.bind(owner);
  }

  private onClickSelect(event: TouchEvent): void {
    // A tap beside the emojis closes their panel.
    event.stop();
    if (this.data) this.select?.(this.data);
  }

  override contains(x: number, y: number): boolean {
    return x >= -room && y >= -room && x < this.boxWidth + room && y < this.boxHeight + room;
  }
}
