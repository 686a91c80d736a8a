import type { CircleItem, CircleList } from '#common/lists/CircleList.ts';
import { say } from '#common/tips/say.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import type { MazeChapterVo } from '../records/MazeChapterVo.ts';
import { MazeItemSkin } from './MazeItemSkin.ts';

/** The card of a chapter. */
export class MazeItem extends withSkin(Component, MazeItemSkin) implements CircleItem {
  private chapter: MazeChapterVo | undefined;
  private cards: CircleList | undefined;

  protected override childrenCreated(): void {
    this.clickGroup.on('tap', this.tapped, this);
  }

  setCurData(chapter: MazeChapterVo | undefined, cards: CircleList): void {
    this.make();
    this.chapter = chapter;
    this.cards = cards;
    this.bgImg.source = chapter?.icon ?? '';
    this.drawLock();
    this.onSelect();
  }

  private drawLock(): void {
    this.suoImg.visible = !this.chapter?.isOpen();
  }

  onSelect(): void {
    this.maskImg.visible = this.chapter?.id !== this.cards?.getCurrentIndex();
  }

  private tapped(): void {
    const { chapter, cards } = this;
    if (!chapter || !cards || cards.getIsMoving()) return;
    if (chapter.isPass() && chapter.isMax()) say(6040);
    else if (chapter.isOpen()) {
      cards.jumpToNearly(chapter.id);
      this.drawLock();
    } else say(6039);
  }
}
