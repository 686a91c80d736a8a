import { ImageSource, Rectangle, Texture } from '../pixi.ts';
import type { ArrangedText } from '../text/arrangeText.ts';
import { bleed, paintText } from '../text/paintText.ts';
import { TextStrip } from '../text/TextStrip.ts';
import { placeInSight } from './inSight.ts';
import type { Label } from './Label.ts';

/** In pixels. A wider text gets a wider strip. */
const usualWidth = 1024;
const mostHeight = 2048;
/** Between two texts, so that none shows at the edge of another. */
const gap = 2;

interface Painting {
  readonly label: Label;
  readonly text: ArrangedText;
  readonly width: number;
  readonly height: number;
  x: number;
  y: number;
}

/** The next strip is painted over it as soon as it was handed to the graphics card. */
let context: CanvasRenderingContext2D | undefined;

function paintingOf(label: Label, density: number): Painting[] {
  const origin = placeInSight(label);
  const text = origin && label.textToPaint(density, origin);
  if (!text || text.width === 0 || typeof document === 'undefined') return [];
  const edge = bleed(label.style) * 2;
  const [width, height] = [Math.ceil((text.width + edge) * density), Math.ceil((text.height + edge) * density)];
  return [{ label, text, width, height, x: 0, y: 0 }];
}

/** Puts them into rows, the highest first, and begins a new strip where one is full. */
function arranged(places: Painting[]): Painting[][] {
  const strips: Painting[][] = [];
  let pen = { x: 0, y: 0, row: 0 };
  for (const place of places.sort((one, other) => other.height - one.height)) {
    if (pen.x > 0 && pen.x + place.width > usualWidth) pen = { x: 0, y: pen.y + pen.row, row: 0 };
    if (strips.length === 0 || (pen.y > 0 && pen.y + place.height > mostHeight)) {
      strips.push([]);
      pen = { x: 0, y: 0, row: 0 };
    }
    Object.assign(place, { x: pen.x, y: pen.y });
    strips.at(-1)?.push(place);
    pen.x += place.width + gap;
    pen.row = Math.max(pen.row, place.height + gap);
  }
  return strips;
}

function paintStrip(places: readonly Painting[], density: number): TextStrip {
  context ??= document.createElement('canvas').getContext('2d', {
    willReadFrequently: true,
  }) as CanvasRenderingContext2D;
  const { canvas } = context;
  canvas.width = Math.max(...places.map(({ x, width }) => x + width));
  canvas.height = Math.max(...places.map(({ y, height }) => y + height));
  for (const { label, text, x, y } of places) {
    context.setTransform(density, 0, 0, density, x, y);
    paintText(context, text, label.style);
  }
  const source = new ImageSource({ resource: canvas, resolution: density, alphaMode: 'premultiply-alpha-on-upload' });
  // It could not be handed over again.
  source.autoGarbageCollect = false;
  return new TextStrip(source);
}

/** Paints the texts of labels that can be seen, `density` pixels a unit. `upload` hands a picture to the graphics card at once. */
export function paintLabels(labels: readonly Label[], density: number, upload: (source: ImageSource) => void): void {
  for (const places of arranged(labels.flatMap((label) => paintingOf(label, density)))) {
    const strip = paintStrip(places, density);
    upload(strip.source);
    for (const { label, width, height, x, y } of places) {
      const frame = new Rectangle(x / density, y / density, width / density, height / density);
      label.showPainted(new Texture({ source: strip.source, frame }), strip, density);
      strip.add(label, width * height);
    }
  }
}
