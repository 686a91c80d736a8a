/*
 * Drives the common list, the list of rows with known heights and a plain scroller by finger,
 * wheel and code, and compares scroll positions, rows made and callbacks. The tests own the clock:
 * time passes when frames() or drag() advances it. Rows are 100 high unless an entry says
 * otherwise and the views are 300 high, so expected positions can be worked out by hand. The
 * stage, its holder and the counter of rows are shared, and set up anew before each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { registerClasses } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import { Button } from '#engine/controls/Button.ts';
import { Group } from '#engine/display/Group.ts';
import { Stage } from '#engine/display/Stage.ts';
import '#engine/controls/register.ts';
import { isClickable } from '#engine/input/pointer.ts';
import { Log } from '#engine/Log.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import '#engine/layout/register.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import '#engine/scroll/register.ts';
import { App } from '#framework/App.ts';
import { forgetInstances } from '#framework/kit/BaseClass.ts';
import { AdaptationList2, type TallRow } from './AdaptationList2.ts';
import { CommonListBase } from './CommonListBase.ts';
import { CommScroller } from './CommScroller.ts';
import { ListDirection } from './ListDirection.ts';
import type { ListOptions } from './listOptions.ts';
import { commonList } from './nodes.ts';
import { ScrollerArrow } from './ScrollerArrow.ts';

interface Thing {
  readonly name: string;
  readonly height?: number;
  readonly red?: number;
}

/**
 * Counts rows constructed, not entries shown: below 8 for thousands of entries means that rows are
 * made for the view alone.
 */
let made = 0;
// biome-ignore lint/suspicious/noExplicitAny: for lists of both kinds
class Row extends ItemRenderer<any> {
  finished = 0;
  constructor() {
    super();
    made++;
    this.width = 100;
  }
  /**
   * Ten entries without a height make 1000, so in a view of 300 the furthest scroll position is
   * 700, as several tests expect.
   */
  protected override dataChanged(): void {
    this.height = this.data.height ?? 100;
  }
  /**
   * finishWithin finds this by its name and passes over rows that lack it, so a renamed method
   * would be skipped in silence.
   */
  scrollerFinish(): void {
    this.finished++;
  }
}
registerClasses({ Row });

const ScreenSkin = skin({ width: 640, height: 1138 }, commonList('rows', { at: [0, 0, 400, 300], row: Row }));
const ViewSkin = skin({ width: 640, height: 1138 }, scroller('view', { at: [0, 0, 400, 300] }));
class Screen extends withSkin(Component, ScreenSkin) {}
class View extends withSkin(Component, ViewSkin) {}

/**
 * What `of` returns is spread last and wins over the generated name. Each call makes new objects,
 * which matters where entries are compared by identity.
 */
const things = (count: number, of: (index: number) => Partial<Thing> = () => ({})): Thing[] =>
  Array.from({ length: count }, (_, index) => ({ name: `no ${index}`, ...of(index) }));

let undo: (() => void)[];
let stage: Stage;
let holder: Group;
beforeEach(() => {
  forgetInstances();
  undo = [clock.takeOver(), clock.onFrame(() => App.TimerManager.onEnterFrame()), Log.listen(() => undefined)];
  stage = new Stage();
  holder = stage.add(Object.assign(new Group(), { width: 400, height: 300 }));
  made = 0;
});
afterEach(() => {
  stage.removeAll();
  for (const each of undo) each();
});

/**
 * A frame is 16 ms, and the stage settles after each, so layout that waits for a frame is done on
 * return.
 */
const frames = (count: number) => {
  for (let frame = 0; frame < count; frame++) {
    clock.advance(16);
    stage.settle();
  }
};
const tap = (x: number, y: number) => {
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
};
/**
 * A negative distance moves the finger up and the list towards its end. The finger rests for 10
 * frames, 160 ms, before it lifts; the 3000 ms after that leave time for any movement to run out.
 */
function drag(by: number): void {
  stage.touches.begin(200, 150);
  stage.touches.move(200, 150 + by / 2);
  stage.touches.move(200, 150 + by);
  frames(10);
  stage.touches.end(200, 150 + by);
  clock.advance(3000);
}

describe('the common list', () => {
  const make = (entries: Thing[], options: Partial<ListOptions<Thing>> = {}) => {
    const list = holder.add(new CommonListBase<Thing>({ render: Row, ...options }));
    list.open();
    list.refreshList(entries);
    frames(3);
    return list;
  };

  it('is arranged once, when all of its screen is there', () => {
    const screen = new Screen();
    screen.make();
    screen.rows.refreshList(things(10));
    stage.add(screen);
    screen.rows.scrollToTop();
    expect(made).toBe(0);
    frames(1);
    expect(made).toBeGreaterThan(0);
  });

  it('has rows only where they can be seen, and pages by its arrows', () => {
    const list = make(things(5000));
    expect(made).toBeLessThan(8);
    list.refreshList(things(10));
    frames(3);
    // A tap at y 295 hits the lower arrow, at y 5 the upper one, and each turns by the 300 of the
    // view. From 600 the next page would be 900 and is held at 700; from 100 back it would be -200
    // and is held at 0.
    const positions = [295, 295, 295, 295, 5, 5, 5].map((y) => {
      tap(200, y);
      return list.getScrollV();
    });
    expect(positions).toEqual([300, 600, 700, 700, 400, 100, 0]);
  });

  it('tells the end of a scroll once each time that it is asked to, wherever that is', () => {
    const list = make(things(10));
    const ended = vi.fn(() => list.scrollToTop());
    list.setListEndCallback(ended);
    list.setIsCanCallback(false);
    const pulled: boolean[] = [];
    list.setListMoveCallBack(() => pulled.push(list.getIsBottom()));
    drag(-120);
    expect([ended.mock.calls.length, pulled.includes(true)]).toEqual([0, false]);
    // This permits a single call: the second drag below ends too, but the first has used up the
    // permission.
    list.setIsCanCallback(true);
    drag(-120);
    drag(-120);
    expect(ended).toHaveBeenCalledTimes(1);
    // Resting at 700, the furthest position, does not count as the bottom yet; getIsBottom() turns
    // true while the list is pulled beyond it.
    list.scrollToEnd();
    expect([list.getScrollV(), list.getIsBottom()]).toEqual([700, false]);
    drag(-120);
    expect([pulled.at(-1), list.getScrollV()]).toEqual([true, 700]);
  });

  it('asks for more when a mouse wheel turns on at its end, and shows where a click chooses a row', () => {
    const list = make(things(10));
    const more = vi.fn();
    list.setListEndCallback(more);
    // Each move permits the end callback just while the list is pulled past its end. So the turns
    // that merely reach 700 tell nothing, and the next one does.
    list.setListMoveCallBack(() => list.setIsCanCallback(list.getIsBottom()));
    list.setIsCanCallback(false);
    const turn = (distance: number) => {
      stage.touches.wheel(50, 50, 0, distance);
      frames(60);
    };
    turn(300);
    turn(5000);
    expect(more).not.toHaveBeenCalled();
    turn(100);
    expect(more).toHaveBeenCalledTimes(1);

    const points = () => isClickable(stage.touches.partAt(200, 50), stage.width * stage.height);
    expect(points()).toBe(false);
    // The handler comes after the rows were made, and the row under the pointer must become
    // clickable without a refresh.
    list.onSelect = vi.fn();
    expect(points()).toBe(true);
  });

  it('goes to an entry once all is in place, also to one whose row is far away', () => {
    const entries = things(500, (index) => ({ height: index % 2 ? 100 : 50 }));
    const list = make([], { gap: 10 });
    // Asked for while the list is empty, so the wish has to outlast the refresh that brings the
    // entry. Above row 300 lie 150 rows of 50, 150 of 100 and 300 gaps of 10: it starts at 25500.
    list.scrollToItem(entries[300]);
    list.refreshList(entries);
    frames(3);
    expect(list.itemList.rowAt(300)?.y).toBe(list.getScrollV());
    list.scrollToItem({ name: 'not here' });
    list.close();
    holder.removeAll();
    list.destroy();
    expect(() => frames(3)).not.toThrow();
  });

  it('goes to an entry although all entries are renewed meanwhile', () => {
    const entries = things(20);
    const list = make(entries);
    list.scrollToItem(entries[7]);
    // These are other objects, so entries[7] can't be found among them by identity; the list must
    // still end at row 7.
    list.refreshList(things(20));
    frames(3);
    expect(list.itemList.rowAt(7)?.y).toBe(list.getScrollV());
  });

  // The view shows 0 to 300. Entry 2 takes 200 to 300 and is wholly in view; entry 3 begins at 300
  // and is brought to the top.
  it.each([
    [2, 0],
    [3, 300],
  ])('leads to entry %i, but stays if all of it is in view already', (wanted, place) => {
    const entries = things(20);
    const list = make([], { leadsTo: (entry: unknown) => entry === entries[wanted] });
    list.refreshList(entries);
    frames(3);
    expect(list.getScrollV()).toBe(place);
  });

  it('stands in a row or a grid, where it does not go to an entry', () => {
    const entries = things(20);
    const row = make(entries, { direction: ListDirection.horizontal, padding: 20, gap: 10 });
    // scrollToItem2 works at once: no frame passes before the check. Row 2 stands at 20 + 2 * (100
    // + 10) = 240, and the list stops 20 short of it, the size of the padding.
    row.scrollToItem2(entries[2]);
    expect([row.getScrollH(), row.itemList.rowAt(2)?.x]).toEqual([220, 240]);
    row.removeFromParent();
    // Three cells of 100 with two gaps of 50 fill the width of 400, so entry 5 is the third of the
    // second line: x = 2 * 150, y = 100 + 10.
    const grid = make(entries, { tileLayout: true, horizontalGap: 50, verticalGap: 10 });
    grid.scrollToItem2(entries[19]);
    expect([grid.getScrollV(), grid.itemList.rowAt(5)?.x, grid.itemList.rowAt(5)?.y]).toEqual([0, 300, 110]);
  });

  it('chooses the tapped row only for an owner who asks for taps', () => {
    const chosen: unknown[] = [];
    const list = make(things(3), { onSelect: (entry, index) => chosen.push([entry.name, index]) });
    tap(200, 150);
    expect([chosen, list.itemList.selectedIndex]).toEqual([[['no 1', 1]], 1]);
    list.removeFromParent();
    const plain = make(things(3));
    tap(200, 150);
    expect(plain.itemList.selectedIndex).toBe(-1);
  });

  it('tells of a jump once, and at its new place, although it was still moving', () => {
    const list = make(Array.from({ length: 100 }, (_, at) => ({ name: `no ${at}` })));
    const places: number[] = [];
    list.setListEndCallback(() => places.push(list.getScrollV()));
    // The jump to 700 cuts this glide off under way, and no end of the glide itself may be told.
    list.scContent.glideTo({ y: 2000 });
    frames(3);
    list.setScrollV(700);
    frames(60);
    expect(places).toEqual([700]);
  });

  it('ends what scrolls within its rows, and marks its arrows', () => {
    const entries = things(20, (index) => ({ red: index === 1 || index === 15 ? 1 : 0 }));
    // Four rows of 100 fill the width of 400. At 150 redBeyond counts floor(150 / 100) = 1 row as
    // passed, entry 0, which has no red; at 200 it counts two, and entry 1 gives the left arrow
    // its dot. Entry 15 lies behind the view throughout and marks the right arrow.
    const redData = { itemWidth: 100, itemGap: 0, itmeNum: 4 };
    const list = make(entries, { direction: ListDirection.horizontal, isNest: true, redData });
    const arrows = () =>
      list.children
        .filter((part): part is Button => part instanceof Button && part.visible)
        .map((arrow) => [arrow.x < 200, arrow.dot]);
    expect((list.itemList.rowAt(0) as Row).finished).toBeGreaterThan(0);
    expect(arrows()).toEqual([[false, true]]);
    list.setScrollH(150);
    expect(arrows()).toContainEqual([true, false]);
    list.setScrollH(200);
    expect(arrows()).toContainEqual([true, true]);
    list.setNoScoller();
    expect(arrows()).toEqual([]);
  });

  it('opens by itself in a layout', () => {
    const { rows } = stage.add(new Screen());
    const ended = vi.fn();
    rows.setListEndCallback(ended);
    rows.refreshList(things(10));
    drag(-100);
    expect([rows.getScrollV() > 0, ended.mock.calls.length]).toEqual([true, 1]);
  });
});

describe('the list of rows with known heights', () => {
  const rowsOf = (...heights: number[]) => heights.map((height, index) => ({ name: `no ${index}`, height }));
  // Mode 3 goes to the given row, 2 to the end, 1 to the start; without a mode the position stays
  // as far as the new height allows.
  const make = (rows: (Thing & TallRow)[], mode?: number, row?: Thing & TallRow) => {
    const list = holder.add(new AdaptationList2<Thing & TallRow>({ objectKey: Row, gap: 10 }));
    list.refresh(rows, mode, row);
    frames(2);
    return list;
  };
  const places = (list: AdaptationList2<Thing & TallRow>) => [0, 1, 2].map((index) => list.scrollerGrp.rowAt(index)?.y);

  it('stacks them, gives them copies, and goes where it is told with all gaps', () => {
    const rows = rowsOf(100, 200, 100, 400, 100);
    // Above row 3 lie 100 + 200 + 100 and three gaps of 10, so 430. All five rows with four gaps
    // make 940.
    const list = make(rows, 3, rows[3]);
    expect(list.itemScroller.scrollY).toBe(430);
    expect(list.scrollerGrp.rowAt(3)?.data).toEqual(rows[3]);
    expect(list.scrollerGrp.rowAt(3)?.data).not.toBe(rows[3]);
    list.refresh(rows, 2);
    frames(2);
    expect(list.itemScroller.scrollY).toBe(940 - 300);
    list.refresh(rowsOf(100, 200, 100));
    frames(2);
    expect([list.itemScroller.scrollY, ...places(list)]).toEqual([120, 0, 110, 320]);
    // A row of height 0 takes no gap either: the next one starts at 0, not at 10.
    list.refresh(rowsOf(0, 50));
    expect([list.itemScroller.scrollY, places(list)[1]]).toEqual([0, 0]);
  });

  it('tells every end of a scroll, but not that it was filled', () => {
    const list = make(rowsOf(...Array<number>(3000).fill(100)));
    expect(made).toBeLessThan(8);
    const ended = vi.fn();
    list.setListEndCallback(ended);
    list.refresh(list.datas);
    frames(2);
    expect(ended).not.toHaveBeenCalled();
    drag(-100);
    tap(200, 295);
    // Two orders within one frame make one jump; with the drag and the tap on the arrow that gives
    // three ends.
    list.refresh(list.datas, 1);
    list.refresh(list.datas, 1);
    frames(2);
    expect([ended.mock.calls.length, list.itemScroller.scrollY]).toEqual([3, 0]);
    list.refresh(list.datas, 2);
    // The list leaves before the next frame, so the jump just ordered is not told, and its data
    // are dropped.
    list.removeFromParent();
    frames(2);
    expect([ended.mock.calls.length, list.datas]).toEqual([3, []]);
  });
});

describe("a scroller of a screen's own", () => {
  const make = (heights: number[]) => {
    const { view } = stage.add(new View());
    view.flow = 'column';
    for (const height of heights) view.add(Object.assign(new Group(), { width: 100, height }));
    return view;
  };

  it('has arrows from open to close', () => {
    const view = make([1000]);
    const arrow = new ScrollerArrow(view);
    arrow.open();
    tap(200, 295);
    expect(view.scrollY).toBe(300);
    arrow.close();
    tap(200, 295);
    expect([view.scrollY, view.parent?.children.length]).toEqual([300, 1]);
  });

  it('goes to its entries, and tells each time that the last one is in view', () => {
    const view = make([100, 200, 300, 400]);
    const scroll = new CommScroller(view, view.contents, false);
    const ended = vi.fn();
    scroll.setEndCallback(ended);
    const entries = things(4);
    // Entry 2 starts at 100 + 200 = 300. The last one begins at 600, just below a view of 300 to
    // 600, so no end is told yet.
    scroll.toItem(entries[2], entries);
    frames(3);
    expect([view.scrollY, ended.mock.calls.length]).toEqual([300, 0]);
    scroll.toBottom();
    // Held at 700, where the view already stands, yet told again: hence two calls.
    scroll.setScrollV(5000);
    expect([view.scrollY, ended.mock.calls.length]).toEqual([700, 2]);
    scroll.toTop();
    // This ends the helper, not the view, which a finger can still scroll.
    scroll.destroy();
    drag(-100);
    expect([view.scrollY > 0, ended.mock.calls.length]).toEqual([true, 2]);
  });
});
