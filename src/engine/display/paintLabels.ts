import { assign } from '../assign.ts';
import { ImageSource, Rectangle, Texture, type WebGLRenderer } from '../pixi.ts';
import type { ArrangedText } from '../text/arrangeText.ts';
import { canvasHeight, canvasWidth, clearCanvas } from '../text/canvases.ts';
import { bleed, paintText } from '../text/paintText.ts';
import { TextStrip } from '../text/TextStrip.ts';
import { InSight } from './InSight.ts';
import type { Label } from './Label.ts';
import { waitingLabels } from './waitingLabels.ts';

/** Between two texts, so that none shows at the edge of another. */
const gap = 2;

/** A text and all labels that show it. */
interface Painting {
  readonly labels: Label[];
  readonly text: ArrangedText;
  readonly width: number;
  readonly height: number;
  x: number;
  y: number;
}

/** Where a text was painted that labels may show again. */
interface Painted {
  readonly strip: TextStrip;
  readonly frame: Rectangle;
}

let painted = new WeakMap<ArrangedText, Painted>();

/** The next time all texts are painted anew. */
export function forgetPainted(): void {
  painted = new WeakMap();
  TextStrip.freeIdle();
}

function show(label: Label, { strip, frame }: Painted, density: number): void {
  label.showPainted(new Texture({ source: strip.source, frame }), strip, density);
  strip.add(label, frame.width * frame.height * density * density);
}

function paintingFor(label: Label, text: ArrangedText, density: number): Painting {
  const edge = bleed(label.style) * 2;
  const width = Math.ceil((text.width + edge) * density);
  const height = Math.ceil((text.height + edge) * density);
  return { labels: [label], text, width, height, x: 0, y: 0 };
}

/** What has to be painted for these labels. Texts that are there already are shown at once. */
function paintingsFor(labels: readonly Label[], sight: InSight, density: number): Painting[] {
  const paintings = new Map<ArrangedText, Painting>();
  for (const label of labels) {
    const origin = sight.placeOf(label);
    if (!origin && sight.isHidden(label)) waitingLabels.putAside(label);
    const text = origin && label.textToPaint(density, origin);
    if (!text || text.width === 0 || typeof document === 'undefined') continue;
    const known = painted.get(text);
    if (known?.strip.isOpen) {
      show(label, known, density);
      continue;
    }
    const painting = paintings.get(text);
    if (painting) {
      painting.labels.push(label);
      continue;
    }
    paintings.set(text, paintingFor(label, text, density));
  }
  return [...paintings.values()];
}

/** Puts them into rows, the highest first, and begins a new strip where one is full. */
function arranged(places: Painting[]): Painting[][] {
  const strips: Painting[][] = [];
  let pen = { x: 0, y: 0, row: 0 };
  for (const place of places.sort((one, other) => other.height - one.height)) {
    if (pen.x > 0 && pen.x + place.width > canvasWidth) pen = { x: 0, y: pen.y + pen.row, row: 0 };
    if (strips.length === 0 || (pen.y > 0 && pen.y + place.height > canvasHeight)) {
      strips.push([]);
      pen = { x: 0, y: 0, row: 0 };
    }
    assign(place, { x: pen.x, y: pen.y });
    strips.at(-1)?.push(place);
    pen.x += place.width + gap;
    pen.row = Math.max(pen.row, place.height + gap);
  }
  return strips;
}

function paintStrip(places: readonly Painting[], density: number, renderer: WebGLRenderer | undefined): TextStrip {
  const width = Math.max(...places.map((place) => place.x + place.width));
  const height = Math.max(...places.map((place) => place.y + place.height));
  // The first version of WebGL takes only whole canvases.
  const context = clearCanvas(width, height, renderer?.context.webGLVersion === 2);
  for (const { labels, text, x, y } of places) paintText(context, text, (labels[0] as Label).style, density, x, y);
  const known = renderer?.context.webGLVersion === 2 ? TextStrip.takeSmall() : undefined;
  if (renderer && known) {
    known.resource = context.canvas;
    // The texture counts as one of another size: otherwise only the part that fits would be written into it.
    renderer.texture.getGlSource(known).width = 0;
    if (!known.resize(width / density, height / density, density)) known.emit('update', known);
    return new TextStrip(known);
  }
  const source = new ImageSource({
    resource: context.canvas,
    resolution: density,
    alphaMode: 'premultiply-alpha-on-upload',
  });
  source.resize(width / density, height / density);
  // At once, and never again: the next strip is painted on the same canvas.
  source.autoGarbageCollect = false;
  renderer?.texture.initSource(source);
  return new TextStrip(source);
}

/** Paints the texts of labels that can be seen, `density` pixels a unit. */
export function paintLabels(labels: readonly Label[], density: number, renderer: WebGLRenderer | undefined): void {
  let sight = new InSight();
  const changes: (() => void)[] = [];
  for (const label of labels) {
    const change = label.adapted && sight.placeOf(label) && label.adapted();
    if (change) changes.push(change);
  }
  for (const change of changes) change();
  if (changes.length > 0) sight = new InSight();
  for (const [{ labels: showing }, place] of paintAll(paintingsFor(labels, sight, density), density, renderer))
    for (const label of showing) show(label, place, density);
}

function paintAll(paintings: Painting[], density: number, renderer: WebGLRenderer | undefined): [Painting, Painted][] {
  return arranged(paintings).flatMap((places) => {
    const strip = paintStrip(places, density, renderer);
    return places.map((painting): [Painting, Painted] => {
      const { text, width, height, x, y } = painting;
      const place = { strip, frame: new Rectangle(x / density, y / density, width / density, height / density) };
      painted.set(text, place);
      return [painting, place];
    });
  });
}

/** Paints texts of labels that are not on the stage yet. They find them when they come there, unless they read otherwise by then. */
export function paintAhead(labels: readonly Label[], density: number, renderer: WebGLRenderer | undefined): void {
  if (typeof document === 'undefined') return;
  const paintings = new Map<ArrangedText, Painting>();
  for (const label of labels) {
    const text = label.placedText();
    if (text && text.width > 0 && !painted.get(text)?.strip.isOpen)
      paintings.set(text, paintingFor(label, text, density));
  }
  const places = paintAll([...paintings.values()], density, renderer);
  for (const strip of new Set(places.map(([, place]) => place.strip))) strip.rest(true);
}
