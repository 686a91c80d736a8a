import { arrangeText } from './arrangeText.ts';
import { canvasWidth, clearCanvas } from './canvases.ts';
import { lookOf } from './looks.ts';
import { bleed, paintText } from './paintText.ts';

const letters = [...'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789.,:/+%'].join(' ');

/**
 * Paints all letters in a look, for nobody to see. The browser works out the shape of a letter when it first draws it in some
 * size, and copies it from then on: for a screen's texts that is the greater part of the time.
 */
export function paintAhead(look: string, density: number): void {
  const style = lookOf(look);
  const text = arrangeText([{ text: letters }], style, canvasWidth / density - 2 * bleed(style));
  const context = clearCanvas(canvasWidth, 256, true);
  paintText(context, text, style, density, 0, 0);
  // The canvas paints nothing until somebody asks for its pixels.
  context.getImageData(0, 0, 1, 1);
}
