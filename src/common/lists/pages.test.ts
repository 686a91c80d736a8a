/*
 * Checks three ways of paging: a view with one entry per page, pages that their owner makes
 * through delegates, and a carousel of cards. Swipes are played step by step on a clock that the
 * tests own, since distance and speed both decide whether a page turns. Each test compares where
 * the content comes to rest with what the callbacks were told, after pass() has given the glide
 * time to end.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import '#engine/controls/register.ts';
import { Group } from '#engine/display/Group.ts';
import { Stage } from '#engine/display/Stage.ts';
import '#engine/layout/register.ts';
import { Log } from '#engine/Log.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import '#engine/scroll/register.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { forgetInstances } from '#framework/kit/BaseClass.ts';
import { CircleList } from './CircleList.ts';
import { EmojiPageView } from './EmojiPageView.ts';
import { PageView } from './PageView.ts';
import { PageViewDelegate } from './PageViewDelegate.ts';

let undo: (() => void)[];
let stage: Stage;
beforeEach(() => {
  forgetInstances();
  undo = [clock.takeOver(), clock.onFrame(() => App.TimerManager.onEnterFrame()), Log.listen(() => undefined)];
  stage = new Stage();
});
afterEach(() => {
  stage.removeAll();
  Tween.removeAll();
  for (const each of undo) each();
});

/**
 * Goes in steps of at most 16 ms and settles the stage after each; pass(50) takes 16, 16, 16 and
 * 2.
 */
const pass = (milliseconds: number) => {
  for (let left = milliseconds; left > 0; left -= 16) {
    clock.advance(Math.min(16, left));
    stage.settle();
  }
};

/** Moves a finger so far to the side in so many milliseconds, at one speed. */
function swipe(way: number, time: number, from = 400): void {
  // Time passes before each move and none between the last move and the release, so the finger
  // lifts at full speed: -170 in 300 ms is about 0.57 per ms.
  stage.touches.begin(from, 100);
  for (let step = 1; step <= 10; step++) {
    pass(time / 10);
    stage.touches.move(from + (way * step) / 10, 100);
  }
  stage.touches.end(from + way, 100);
}
const tap = (x: number, y: number) => {
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
};

describe('a view of pages', () => {
  const make = (count: number) => {
    const told: number[] = [];
    const pages = stage.add(new PageView<number>({ render: ItemRenderer<number>, width: 640, height: 300 }));
    pages.setPageViewChangeHandler((page) => told.push(page));
    pages.refreshList(Array.from({ length: count }, (_, index) => index));
    pass(50);
    // A whole number means that the view rests on a page; a glide under way gives a fraction.
    return { pages, told, at: () => pages.scroll.scrollX / 640 };
  };

  it('turns by a short swipe or a long drag, one page each time', () => {
    const { pages, told, at } = make(3);
    const after = [-170, 200, -170, -600].map((way) => {
      swipe(way, 300);
      pass(500);
      return at();
    });
    // A tap does not make the next swipe a slow one.
    pages.pageToIndex(0);
    pass(1000);
    tap(300, 100);
    pass(2000);
    swipe(-170, 300);
    pass(500);
    // Too slow to count as a swipe, and 300 is less than half of the 640 wide page, so the view
    // goes back to page 1. The slow drag of 380 below is more than half and turns.
    swipe(-300, 900);
    pass(500);
    expect([after, at(), told]).toEqual([[1, 0, 1, 2], 1, [0, 1, 0, 1, 2, 0, 1]]);
    swipe(-380, 900);
    pass(500);
    expect(at()).toBe(2);
  });

  it('stays on pages that exist, and ready for more', () => {
    const { pages, told, at } = make(3);
    pages.pageToIndex(2, false);
    pass(50);
    // Page 2 is the last of three: neither this nor the order for page 3 may move the view or be
    // told.
    pages.changeToNextPage();
    pages.pageToIndex(3);
    pass(500);
    expect([at(), pages.page, told]).toEqual([2, 2, [0, 2]]);
    // Page 2 is gone with the shorter list, so the view falls back to page 1 and tells of it.
    pages.refreshList([0, 1]);
    pass(50);
    expect([at(), pages.getCurPageData(), told]).toEqual([1, 1, [0, 2, 1]]);
    Object.assign(pages, { page: 7 });
    pages.movePanel();
    pages.page = 1;
    pages.changeToPrePage();
    pages.changeToPrePage();
    pass(500);
    expect(at()).toBe(0);
  });

  it('ignores a swipe that ends while it glides', () => {
    const { pages, at } = make(3);
    pages.changeToNextPage();
    pass(50);
    // The glide to page 1 has run for just 50 ms. This swipe would turn a resting view, but here
    // it must not lead on to page 2.
    stage.touches.begin(500, 100);
    for (const x of [450, 300, 200]) {
      stage.touches.move(x, 100);
      pass(20);
    }
    stage.touches.end(200, 100);
    pass(1000);
    expect([at(), pages.page]).toEqual([1, 1]);
    // Near the right edge and at half the height, this tap turns to the next page, so the ignored
    // swipe has not left the view stuck.
    tap(612, 150);
    pass(500);
    expect(at()).toBe(2);
  });
});

describe('pages of the own making', () => {
  const make = (count: number) => {
    const told: string[] = [];
    const made: Group[] = [];
    const pages = stage.add(Object.assign(new EmojiPageView(), { width: 640, height: 300 }));
    pages.delegate = made;
    pages.registerDelegate(PageViewDelegate.GET_VIEW_COUNT, () => count);
    // A view that is handed back gets used again, and a new one is made only without it; so eight
    // pages need at most five groups.
    pages.registerDelegate(PageViewDelegate.GET_VIEW, (used) => {
      if (used) return used;
      made.push(new Group());
      return made.at(-1) as Group;
    });
    pages.registerDelegate(PageViewDelegate.PAGE_CHANGE, (page) => void told.push(`to ${page}`));
    pages.registerDelegate(PageViewDelegate.PAGE_CHANGED, (page) => void told.push(`at ${page}`));
    pages.notifyChange();
    pass(150);
    // The content moves to negative x as the pages go on: -1280 is page 2.
    return { pages, told, made, at: () => Math.abs(pages.grpContent.x) / 640 };
  };

  it('turn by a quick swipe; a tap after it, or a finger that rested, turns none', () => {
    const { pages, told, made, at } = make(8);
    for (const page of [1, 2]) {
      swipe(-200, 200);
      pass(300);
      expect([at(), pages.curPage]).toEqual([page, page]);
    }
    tap(300, 100);
    pass(300);
    expect(at()).toBe(2);
    // The finger covers 200 but rests for 200 ms before it lifts, so there is no speed left and
    // the page stays.
    stage.touches.begin(400, 100);
    stage.touches.move(200, 100);
    pass(200);
    stage.touches.end(200, 100);
    pass(300);
    expect([at(), told.filter((each) => each.startsWith('to'))]).toEqual([2, ['to 1', 'to 2']]);
    // One long drag may cross several pages here: 2000 is more than the 1280 back from page 2 to
    // page 0.
    swipe(2000, 3000, 10);
    pass(1000);
    expect([at(), told.at(-1), made.length <= 5]).toEqual([0, 'at 0', true]);
  });

  it('let go of everything when they leave the stage', () => {
    const { pages, made } = make(4);
    swipe(-200, 200);
    // The glide that follows the swipe is still running; leaving must stop its tween, destroy the
    // views and drop the delegates, so that the count is 0 instead of 4.
    pages.removeFromParent();
    expect([made.every(({ node }) => node.destroyed), Tween.of().length]).toEqual([true, 0]);
    expect(pages.getViewCount()).toBe(0);
  });
});

describe('the carousel', () => {
  const make = (count: number, start: number) => {
    const moved = vi.fn();
    // The centre is at 640 / 2 = 320, and the neighbours stand 200 to each side, at 120 and 520,
    // at a scale of 0.8.
    const cards = stage.add(new CircleList({ width: 640, height: 200 }, { width: 240, height: 140 }, 200));
    // Cards are counted from 1 in the orders and in currIndex, but the index given here starts at
    // 0.
    cards.setItemCallback((slot, index) => Object.assign(slot, { name: `${index + 1}` }));
    cards.setMovedCallback(moved);
    cards.setItemCount(count);
    cards.setDefaultIndex(start);
    /** What is shown on the left, in the centre and on the right. */
    const seen = () =>
      cards.itemsList
        .filter(({ visible }) => visible)
        .toSorted((a, b) => a.x - b.x)
        .map(({ name, x, scale }) => `${name} at ${x} ${scale}`);
    return { cards, moved, seen };
  };

  it('moves by one card, and only by one at a time', () => {
    const { cards, moved, seen } = make(5, 3);
    expect([seen(), moved.mock.calls]).toEqual([['2 at 120 0.8', '3 at 320 1', '4 at 520 0.8'], [[]]]);
    // The first order starts a move, and the two after it are dropped, not queued: card 4 ends in
    // the centre. The callback gets the new card and 1 for forwards or 2 for back.
    cards.moveToNext();
    cards.moveToNext();
    cards.moveToPrev();
    pass(300);
    expect([seen(), moved.mock.calls[1]]).toEqual([
      ['3 at 120 0.8', '4 at 320 1', '5 at 520 0.8'],
      [4, 1],
    ]);
    swipe(-50, 100);
    pass(300);
    // Card 5 is the last, so this swipe changes nothing and the place on the right stays empty.
    swipe(-50, 100);
    pass(300);
    expect([seen(), cards.currIndex]).toEqual([['4 at 120 0.8', '5 at 320 1'], 5]);
    swipe(50, 100);
    pass(300);
    expect([seen(), moved.mock.calls.at(-1)]).toEqual([
      ['3 at 120 0.8', '4 at 320 1', '5 at 520 0.8'],
      [4, 2],
    ]);
  });

  it('can be refused a card, and jumps', () => {
    const { cards, seen } = make(5, 2);
    cards.setIsCanMoveCallback((index) => index !== 3);
    // Card 5 itself is allowed, but 3 is next on the way from 2, and its refusal is enough to stop
    // the jump.
    cards.jumpToNearly(5);
    expect([cards.getIsMoving(), cards.currIndex]).toEqual([false, 2]);
    cards.jumpToNearly(1);
    pass(50);
    // Comes 50 ms into the move to card 1 and, unlike moveToNext(), is not dropped for that.
    cards.changeViewByIndex(4);
    pass(300);
    expect(seen()).toEqual(['3 at 120 0.8', '4 at 320 1', '5 at 520 0.8']);
  });

  it('tells a swipe from a tap on a card', () => {
    const { cards } = make(5, 3);
    const tapped = vi.fn();
    cards.itemsList[0]?.on('tap', tapped);
    // Starts at 340 and ends at 280, both within the centre card of 200 to 440, and still must not
    // count as a tap.
    swipe(-60, 100, 340);
    pass(300);
    expect([tapped.mock.calls.length, cards.currIndex]).toEqual([0, 4]);
    cards.itemsList[0]?.on('tap', tapped);
    // A shift of 5 is small enough to remain a tap, and the cards stay where they are.
    swipe(5, 100, 320);
    expect([tapped.mock.calls.length, cards.currIndex]).toEqual([1, 4]);
  });
});
