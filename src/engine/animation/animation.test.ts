/*
 * Plays small films, on a clock that the tests move by hand, and checks what is drawn, told and
 * kept in memory. Before a test the made-up config and files are put in place, the film `burst` is
 * loaded and one animation of it goes on the stage. A test then plays, advances the clock and
 * reads the events through `heard`, or the drawn state through `posesOf` and `cell`. Clock,
 * resources and stage are shared by the tests, so what a test changes has to be undone after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { animationNames, clipNamed } from '#resource/art/animations/all.ts';
import { Player } from '#resource/art/scripts/player.ts';
import { clock } from '../clock.ts';
import { Fill } from '../display/Fill.ts';
import { Image } from '../display/Image.ts';
import { stage } from '../display/Stage.ts';
import { toStage } from '../input/touch.ts';
import { Log, type LogEntry } from '../Log.ts';
import type { AnimationFile, Motion, ResourceConfig } from '../resource/config.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Animation } from './Animation.ts';
import { Collage, type Piece } from './Collage.ts';
import { Film } from './Film.ts';
import { loadFilm, unloadFilm } from './films.ts';
import type { Pose } from './Track.ts';

/**
 * `burst` and `spark` lie in one file, which the test of a film that is still loading needs.
 */
const config: ResourceConfig = {
  groups: {},
  files: {
    burst_json: { kind: 'json', url: 'burst.json' },
    lights_webp: { kind: 'image', url: 'lights.webp' },
    icons_webp: { kind: 'image', url: 'icons.webp' },
  },
  pictures: {
    'part/glow': { file: 'lights_webp', at: [0, 0, 40, 40] },
    'part/walk': { file: 'lights_webp', at: [0, 40, 10, 20], anchor: [5, 18], cells: [4, 1], frames: cells(4) },
    'icon/gift': { file: 'icons_webp', at: [0, 0, 40, 40] },
  },
  animations: { burst: 'burst_json', spark: 'burst_json' },
};

/**
 * Cell n begins at x = 10 * n, so `cell` can tell from the texture's frame which one is shown.
 */
function cells(count: number) {
  return Array.from({ length: count }, (_, at) => [at * 10, 40, 10, 20, 0, 0] as const);
}

/**
 * Both keys hold the same pose, so a track made of them is still: it rests up to its next cell or
 * its end.
 */
const still: Motion['parts'][number]['keys'] = [
  [0, 0, 0, 1, 1, 0, 1],
  [400, 0, 0, 1, 1, 0, 1],
];
/**
 * `again` is another name for `bf`. The slot in `framed` has a single key, so it is there at 100
 * ms and at no other time.
 */
const files: { 'burst.json': AnimationFile } = {
  'burst.json': {
    spark: { pictures: [], animations: { bf: { time: 50, parts: [] } } },
    burst: {
      pictures: ['part/glow', 'part/walk', 'icon/gift'],
      animations: {
        bf: { time: 400, labels: { begin: 0, hit: 250 }, parts: [{ picture: 'part/glow', keys: still }] },
        walk: { time: 400, loop: true, parts: [{ picture: 'part/walk', cells: [0, 1, 2, 3], rate: 10, keys: still }] },
        again: 'bf',
        framed: {
          time: 400,
          parts: [
            { picture: 'part/glow', add: true, keys: still },
            { slot: 'prize', keys: [[100, 30, 40, 1, 1, 0, 1]] },
            { picture: 'icon/gift', keys: still },
          ],
        },
      },
    },
  },
};

let logged: LogEntry[];
let undo: (() => void)[];
let film: Film;
let effect: Animation;

beforeEach(async () => {
  logged = [];
  undo = [clock.takeOver(), Log.listen((entry) => logged.push(entry))];
  resources.addConfig(config);
  resources.loader.fetch = async (url) => new Response(JSON.stringify(files[url as keyof typeof files] ?? ''));
  film = await loadFilm('burst');
  effect = new Animation(film);
  stage.add(effect);
});

// The stage is emptied first, because a film may be unloaded when nobody plays it any more. A test
// that puts another film into `film` has that one unloaded here.
afterEach(() => {
  stage.removeAll();
  unloadFilm(film);
  for (const each of undo) each();
});

/** Plays, and tells what was heard after each step. */
function heard(play: () => void, ...steps: number[]): string[] {
  const events: string[] = [];
  effect.on('label', (name) => events.push(name));
  effect.on('loop', () => events.push('loop'));
  effect.on('complete', () => events.push('complete'));
  play();
  return steps.map((step) => {
    clock.advance(step);
    // Taking the events out leaves the next step with its own; a step in which nothing was told
    // gives an empty string.
    return events.splice(0).join(' ');
  });
}

const piecesOf = (node: unknown): Piece[] => (node instanceof Collage ? node.pieces.filter(({ track }) => track) : []);

/** Where its pictures and slots stand, from below to above. */
const posesOf = ({ node }: Animation): Pose[] =>
  [node, ...node.children].flatMap((child) => {
    // The root comes first because the lowest pictures lie in it. So the order is that of the
    // motion's parts, and the index can be compared with the part number of the kit's player.
    if (child instanceof Collage) return piecesOf(child).map(({ pose }) => pose);
    const { x, y, scale, rotation: turn, alpha } = child;
    return { x, y, scaleX: scale.x, scaleY: scale.y, turn, alpha };
  });

test('figures with the same interval change in the same frames, whenever they began', async () => {
  const film = await loadFilm('burst');
  const seen: number[][] = [[], [], []];
  const walkers = seen.map((times) => {
    const walker = stage.add(Object.assign(new Animation(film), { interval: 80 }));
    walker.play('walk', 0);
    vi.spyOn(walker, 'advance').mockImplementation(() => times.push(clock.now()));
    clock.advance(37);
    return walker;
  });
  // Drops what was noted while the walkers were started one after another.
  for (const times of seen) times.length = 0;
  for (let frame = 0; frame < 50; frame++) clock.advance(16);
  // 50 frames of 16 ms are 800 ms, which hold ten beats of 80. Beats are counted on the clock and
  // not from the start of a walker, so all three meet them in the same frames.
  expect(seen[0]).toHaveLength(10);
  expect([seen[1], seen[2]]).toEqual([seen[0], seen[0]]);
  for (const walker of walkers) walker.destroy();
});

test('all parts of the kit’s animations are where its own player has them', () => {
  const { patterns = [], ...tables } = animationNames();
  const names = [...Object.values(tables).flat(), ...patterns.filter((_, at) => at % 20 === 0)];
  const faults: string[] = [];
  let compared = 0;
  for (const name of names) {
    const animations = clipNamed(name) ?? {};
    const animation = stage.add(new Animation(new Film(name, { animations })));
    const player = new Player({ pictures: {}, animations });
    for (const [action, motion] of Object.entries(animations)) {
      if (typeof motion === 'string') continue;
      player.play(action);
      animation.play(action);
      // The shares add up: the poses are compared at 0.13, 0.42 and 0.73 of the motion, before its
      // end.
      for (const share of [0.13, 0.29, 0.31]) {
        player.step(motion.time * share);
        animation.advance(motion.time * share);
        const wanted = new Map(player.sprites().map((sprite) => [sprite.part, sprite]));
        posesOf(animation).forEach((pose, part) => {
          // A part that the player does not show counts as alpha 0 and scale 0, as `conceal`
          // leaves a slot.
          const { x = 0, y = 0, scaleX = 0, scaleY = 0, turn = 0, alpha = 0 } = wanted.get(part) ?? {};
          const gaps = [pose.alpha - alpha, pose.scaleX - scaleX, pose.scaleY - scaleY];
          // Place and turn matter only where something is seen. The sine makes turns that differ
          // by a full circle equal, such as 350 and -10 degrees.
          if (alpha > 0) gaps.push(pose.x - x, pose.y - y, Math.sin(pose.turn - (turn * Math.PI) / 180));
          if (gaps.some((gap) => Math.abs(gap) > 0.001)) faults.push(`${name} ${action} ${part} at ${player.time}`);
          compared++;
        });
      }
    }
  }
  expect(faults).toEqual([]);
  // Without this the test would also pass if the names led to no animations at all.
  expect(compared).toBeGreaterThan(1000);
});

// In the second row 500 ms hold a round of 400 and 100 ms of the next, so `begin` is heard again.
// The unknown name gets the sequence of 100 ms that shows nothing, and its three rounds end within
// the second.
test.each<[string, number | undefined, number[], string[]]>([
  ['bf', undefined, [200, 100, 300], ['begin', 'hit', 'complete']],
  ['again', 2, [500, 500], ['begin hit loop begin', 'hit complete']],
  ['bf', 0, [900, 100], ['begin hit loop begin hit loop begin', '']],
  ['walk', undefined, [500], ['loop']],
  ['unknown', 3, [1000], ['loop loop complete']],
])('%s, %s times, tells its moments once each', (name, count, steps, events) => {
  expect(heard(() => effect.play(name, count), ...steps)).toEqual(events);
});

test('who hears of the end may go on at once, or free the animation', () => {
  effect.on('complete', () => effect.play('walk'));
  effect.on('loop', () => effect.destroy());
  // `bf` ends at 400, so `walk` gets the other 100 ms of the first step and ends its round 300 ms
  // into the second.
  expect(heard(() => effect.play('bf'), 500, 400)).toEqual(['begin hit complete', 'loop']);
  expect(stage.children).toEqual([]);
});

test('what begins because something else has ended shows in the same frame', () => {
  const next = stage.add(new Animation(film));
  effect.on('complete', () => next.play('bf'));
  effect.play('bf');
  // By the machine's clock time also passes while a frame is worked out.
  const { now } = clock;
  let worked = 0;
  // Each reading is 0.1 ms later than the one before, so `next` starts after the time the frame
  // began with. Were the negative difference not raised to 0, its track would not have begun and
  // no picture would be seen.
  const watch = vi.spyOn(clock, 'now').mockImplementation(() => now() + ++worked / 10);
  clock.advance(500);
  watch.mockRestore();
  expect(posesOf(next).map(({ alpha }) => alpha)).toEqual([1]);
});

test('what begins late in a long frame is not cut short by it', () => {
  const { now } = clock;
  const first = stage.add(new Animation(film));
  const watch = vi.spyOn(clock, 'now');
  first.on('complete', () => {
    // `effect` starts 300 ms after the time its frame has read. The next frame must count 100 ms
    // for it, not 400, or `bf` would be over at once.
    watch.mockImplementation(() => now() + 300);
    effect.play('bf');
  });
  first.play('bf');
  expect(heard(() => {}, 500, 100, 200)).toEqual(['', 'begin', 'hit']);
  watch.mockRestore();
});

test('time can be slowed and stopped; off the stage only what has an end goes on', () => {
  const slow = () => {
    effect.timeScale = 0.5;
    effect.play('bf');
  };
  expect(heard(slow, 400, 200)).toEqual(['begin', 'hit']);
  effect.paused = true;
  clock.advance(1000);
  expect(effect.playing).toBe(true);
  effect.paused = false;
  effect.timeScale = 1;
  // 600 ms at half speed have brought the film to 300, so 100 more at full speed end it, even
  // without a parent.
  effect.removeFromParent();
  clock.advance(100);
  expect(effect.playing).toBe(false);
  expect(heard(() => effect.play('walk'), 1000)).toEqual(['']);
  stage.add(effect);
  clock.advance(399);
  clock.advance(1);
});

const cell = () => (piecesOf(effect.node)[0]?.texture.frame.x ?? 0) / 10;

test('between two pictures it rests, and loses no time when its speed changes, it stops or it begins anew', () => {
  const advance = vi.spyOn(effect, 'advance');
  /** The cell after each 10 ms. */
  const cells = (count: number) => {
    const seen = Array.from({ length: count }, () => {
      clock.advance(10);
      return cell();
    });
    return seen.join('');
  };
  effect.play('walk');
  // A cell lasts 100 ms, so the tenth step shows cell 1.
  expect(cells(14)).toBe('00000000011111');
  expect(advance.mock.calls.length).toBeLessThan(4);
  effect.timeScale = 2;
  // Now 10 ms count as 20: from 140 the film passes 160 and 180 and reaches cell 2 at 200.
  expect(cells(4)).toBe('1122');
  effect.paused = true;
  expect(cells(10)).toBe('2222222222');
  effect.paused = false;
  // It goes on from 220, where it was stopped, and reaches cell 3 at 300.
  expect(cells(5)).toBe('22233');
  effect.play('walk');
  expect(cells(6)).toBe('000011');
});

test('cells follow one another, and touches hit what is drawn', () => {
  effect.play('walk', 1);
  const seen = [0, 100, 100, 100, 100].map((time) => {
    clock.advance(time);
    return cell();
  });
  // The last step ends exactly at 400, where counting on would give cell 0 again; the last cell
  // has to stay.
  expect(seen).toEqual([0, 1, 2, 3, 3]);
  effect.x = 100;
  const tapped = vi.fn();
  effect.on('tap', tapped);
  // With its anchor at 5, 18 the picture reaches from 95 to 105 across and from -18 to 2 down, so
  // the first two points hit and the others miss.
  for (const [x, y] of [
    [100, 1],
    [96, -17],
    [106, 0],
    [100, 3],
  ]) {
    stage.touches.begin(x, y);
    stage.touches.end(x, y);
  }
  expect(tapped).toHaveBeenCalledTimes(2);
});

test('a slot shows what the client hangs in, between the pictures and with its middle on the point', () => {
  const prize = Object.assign(new Fill('#fff'), { name: 'prize', width: 20, height: 10, left: 7 });
  effect.play('framed');
  effect.hang('prize', prize);
  clock.advance(100);
  // The middle lies on 30, 40, so a part of 20 by 10 begins at 20, 35, and its own `left` does not
  // count.
  expect(toStage(prize)).toMatchObject({ x: 20, y: 35 });
  expect([effect.node, ...effect.node.children].map((node) => piecesOf(node).length)).toEqual([1, 0, 1]);
  clock.advance(1);
  expect(effect.node.children[0]?.alpha).toBe(0);
});

test('a film that is loading keeps its file, though the last other film in it is unloaded meanwhile', async () => {
  const loading = loadFilm('spark');
  unloadFilm(film);
  const spark = await loading;
  // 50 is the time in the data of `spark`; the sequence for missing animations has 100.
  expect(spark.sequence('bf').time).toBe(50);
  unloadFilm(spark);
});

test('the last unloading frees its pictures, but none that a screen shows', async () => {
  const gift = stage.add(new Image('icon/gift'));
  // This second loading makes the first unloading below merely lower the count.
  await loadFilm('burst');
  unloadFilm(film);
  expect(resources.picture('part/glow')).toBeDefined();
  unloadFilm(film);
  expect(resources.picture('part/glow')).toBeUndefined();
  expect(resources.picture('icon/gift')).toBeDefined();
  gift.destroy();
});

test('a film that comes late lets nobody wait, and then shows what still plays or has been left behind', async () => {
  const { fetch } = resources.loader;
  unloadFilm(film);
  resources.loader.fetch = () => Promise.reject(new Error('no network'));
  const pass = async () => {
    for (let time = 0; time < 4000; time += 100) {
      // Lets waiting promises go on before the clock moves again.
      await new Promise(setImmediate);
      clock.advance(100);
    }
  };
  const load = loadFilm('burst');
  await pass();
  film = await load;
  const players = [0, 1, 1].map((count) => {
    const player = stage.add(new Animation(film));
    player.play('bf', count);
    return player;
  });
  // The missing animation lasts 100 ms, so both players with one round are done and the endless
  // one goes on.
  clock.advance(100);
  expect(players.map(({ playing }) => playing)).toEqual([true, false, false]);
  players[2]?.stop();
  resources.loader.fetch = fetch;
  await pass();
  // The one that ended shows its picture after all; the one that was stopped stays empty.
  expect(players.map((player) => [player.playing, posesOf(player).length])).toEqual([
    [true, 1],
    [false, 1],
    [false, 0],
  ]);
});

test('what does not exist shows nothing and ends soon', async () => {
  effect.film = await loadFilm('nothing');
  expect(heard(() => effect.play('bf'), 200)).toEqual(['complete']);
  // The film keeps the empty sequence under the name, so the warning comes once.
  expect(logged.map(({ values }) => values.join(' '))).toEqual(['"nothing" has no animation "bf"']);
});
