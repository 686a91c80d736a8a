import { ImageSource } from '../pixi.ts';
import type { ArrangedText, Piece } from './arrangeText.ts';
import { cssColour } from './colour.ts';
import { cssFont } from './fonts.ts';
import type { TextStyle } from './looks.ts';

/** Room round the text for outlines and for letters that reach out of their box. */
export const bleed = (style: TextStyle): number => Math.ceil(style.outline / 2 + style.size * 0.12);

/** A canvas of its own for each text would cost ten times as much as painting the letters. */
let context: CanvasRenderingContext2D | undefined;

/**
 * Paints a text, `density` pixels a unit. The next text is painted over it: whoever wants to show it hands it to the
 * graphics card at once. Without a browser nothing is painted.
 */
export function drawText(text: ArrangedText, style: TextStyle, density: number): ImageSource | undefined {
  if (typeof document === 'undefined' || text.width === 0) return undefined;
  context ??= document.createElement('canvas').getContext('2d', {
    willReadFrequently: true,
  }) as CanvasRenderingContext2D;
  const { canvas } = context;
  const edge = bleed(style);
  canvas.width = Math.ceil((text.width + edge * 2) * density);
  canvas.height = Math.ceil((text.height + edge * 2) * density);
  paintText(context, text, style, density);
  const source = new ImageSource({ resource: canvas, resolution: density, alphaMode: 'premultiply-alpha-on-upload' });
  // It could not be handed over again.
  source.autoGarbageCollect = false;
  return source;
}

/** With its corner, and the room round it, at the origin of the canvas. */
export function paintText(
  context: CanvasRenderingContext2D,
  text: ArrangedText,
  style: TextStyle,
  density: number,
): void {
  const edge = bleed(style);
  context.scale(density, density);
  context.translate(edge, edge);
  context.lineJoin = 'round';
  context.lineWidth = style.outline;
  context.strokeStyle = cssColour(style.outlineColour);
  const pieces = (draw: (piece: Piece, x: number, y: number) => void) => {
    for (const line of text.lines) {
      const indent = { left: 0, center: (text.width - line.width) / 2, right: text.width - line.width }[style.align];
      for (const piece of line.pieces) {
        const font = cssFont(style, piece.size);
        if (context.font !== font) context.font = font;
        draw(piece, indent + piece.x, line.top + line.base);
      }
    }
  };
  // All outlines first: that of a letter must not cover the letter before it.
  if (style.outline > 0) pieces((piece, x, y) => context.strokeText(piece.text, x, y));
  pieces((piece, x, y) => {
    context.fillStyle = cssColour(piece.colour);
    context.fillText(piece.text, x, y);
    if (piece.run?.underline) context.fillRect(x, y + piece.size * 0.12, piece.width, Math.max(1, piece.size * 0.06));
  });
}
