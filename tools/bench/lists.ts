/** How long lists take on the main thread: opening one, and the frames in which it scrolls. */
import '#engine/controls/register.ts';
import '#engine/layout/register.ts';
import '#engine/scroll/register.ts';
import { clock } from '#engine/clock.ts';
import { button } from '#engine/controls/nodes.ts';
import { Stage } from '#engine/display/Stage.ts';
import { Log } from '#engine/Log.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { list } from '#engine/scroll/nodes.ts';
import { type Figure, type Measure, middle } from './kit/Figure.ts';

/**
 * Builds a real stage with a skinned screen and a list in it, and times the synchronous script
 * that fills, lays out and moves it. Every figure starts from `open`, which makes a fresh stage
 * and screen, so that no opening finds rows left by an earlier one. The opening figures use only
 * the time it returns, while `scroll` goes on with its stage and screen, feeding touches and clock
 * steps by hand. The very first opening has to come before all others, as it alone meets code that
 * has not run yet.
 */
interface Item {
  readonly icon: string;
  readonly name: string;
  readonly count: number;
}

const BenchRowSkin = skin(
  { width: 564, height: 88 },
  image({ source: 'ui/panel', left: 0, right: 0, top: 0, bottom: 0 }),
  image('icon', { at: [10, 10, 68, 68] }),
  label('title', { look: 'b', left: 92, top: 14, right: 170 }),
  label('count', { look: 's muted', left: 92, top: 44, right: 170 }),
  button('take', { colour: 'jade', label: 'Take', at: [410, 14, 140, 60] }),
);

class BenchRow extends rowOf(BenchRowSkin)<Item> {
  protected override dataChanged(): void {
    const { icon, name, count } = this.data;
    this.icon.source = icon;
    this.title.text = name;
    this.count.markup = `Owned: <font color="0x2a8a4c">${count}</font>, <u>more</u>`;
    // Leaves every third button disabled, so that a passing row also has to switch this state:
    // counts 0, 3 and 6 are off, 1, 2, 4 and 5 are on.
    this.take.enabled = count % 3 > 0;
  }
}
const BenchSkin = skin({ width: 640, height: 1138 }, list('rows', { row: BenchRow, gap: 8, at: [38, 176, 564, 800] }));
class BenchScreen extends withSkin(Component, BenchSkin) {}

const icons = ['icon/coin', 'icon/ingot', 'icon/food', 'icon/wood'];

const items = (count: number): Item[] =>
  Array.from({ length: count }, (_, index) => ({
    icon: icons[index % 4] as string,
    name: `Thing ${index}`,
    count: index,
  }));

const spent = (work: () => void): number => {
  const from = performance.now();
  work();
  return performance.now() - from;
};

function open(count: number): { readonly time: number; readonly stage: Stage; readonly screen: BenchScreen } {
  const data = items(count);
  const stage = new Stage();
  const screen = new BenchScreen();
  // Items and screen are made before the timer starts: only attaching, handing over the data and
  // one draw are counted.
  const time = spent(() => {
    stage.add(screen);
    screen.rows.data = data;
    stage.draw();
  });
  return { time, stage, screen };
}

/** In milliseconds of script; nothing is drawn. */
export const measure: Measure = () => {
  // Pictures are not loaded here, which is reported once for each of them.
  const hear = Log.listen(() => undefined);
  const firstOpening = open(500).time;
  const opening = (count: number) => middle(Array.from({ length: 41 }, () => open(count).time));
  const openings = [50, 500, 5000].map(
    (count): Figure => ({ what: `opening a list of ${count} rows`, value: opening(count), unit: 'ms', aim: 15 }),
  );
  // Ascending order is what both figures below rely on: of 100 frames, index 95 is taken, which
  // four others follow, and the last is the slowest.
  const frames = scroll().sort((a, b) => a - b);
  hear();
  return [
    { what: 'opening the first list, with code that is not compiled yet', value: firstOpening, unit: 'ms' },
    ...openings,
    {
      what: 'the slowest of twenty frames while it is thrown',
      value: frames[Math.floor(frames.length * 0.95)] ?? 0,
      unit: 'ms',
    },
    { what: 'the slowest of all', value: frames.at(-1) ?? 0, unit: 'ms' },
  ];
};

/** The time that each frame takes while a list of 500 rows is dragged and thrown five times. */
function scroll(): number[] {
  const { stage, screen } = open(500);
  const giveBack = clock.takeOver();
  const frame = (y?: number) =>
    spent(() => {
      // A frame without `y` sends no touch, so that it costs only what the running throw does.
      if (y !== undefined) stage.touches.move(300, y);
      clock.advance(16);
      stage.draw();
    });
  const frames: number[] = [];
  for (let times = 0; times < 5; times++) {
    stage.touches.begin(300, 900);
    // Fourteen frames of dragging, from 900 down to 250. The finger lifts at 200, outside the
    // timed part.
    for (let y = 900; y > 200; y -= 50) frames.push(frame(y));
    stage.touches.end(300, 200);
    // The number of frames in a throw is left to the list: the next drag begins only when it has
    // come to rest.
    while (screen.rows.moving) frames.push(frame());
  }
  giveBack();
  return frames;
}
