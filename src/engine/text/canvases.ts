import { assign } from '../assign.ts';

type Pen = CanvasRenderingContext2D;

/** In pixels. */
export const canvasWidth = 1024;
/** Several, because some browsers copy the whole canvas to hand over a corner of it. */
const heights = [64, 256, 1024];
export const canvasHeight = Math.max(...heights);

const kept = new Map<number, Pen>();

function newCanvas(width: number, height: number): Pen {
  const canvas =
    typeof OffscreenCanvas === 'undefined'
      ? assign(document.createElement('canvas'), { width, height })
      : new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d', { willReadFrequently: true }) as Pen;
  // Without hints for coarse screens, for which the browser would take a third longer.
  pen.textRendering = 'geometricPrecision';
  return pen;
}

function keptPen(height: number): Pen {
  const pen = kept.get(height) ?? newCanvas(canvasWidth, height);
  kept.set(height, pen);
  return pen;
}

/** The browser finds memory for a canvas only when it is first painted, and takes longer for it than for a screen's texts. */
export const canvasesAhead = heights.map((height) => () => {
  keptPen(height).getImageData(0, 0, 1, 1);
});

/**
 * A canvas whose upper left corner is clear for a picture of that size, until the next call. It is mostly a larger one that
 * is used again and again: getting the memory of a new one costs more than painting a screen's texts.
 */
export function clearCanvas(width: number, height: number, mayBeLarger: boolean): Pen {
  const size = heights.find((most) => height <= most);
  if (!mayBeLarger || size === undefined || width > canvasWidth) return newCanvas(width, height);
  const pen = keptPen(size);
  pen.resetTransform();
  pen.clearRect(0, 0, width, height);
  return pen;
}
