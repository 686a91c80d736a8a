import type { ArrangedText, Piece } from './arrangeText.ts';
import { cssColour } from './colour.ts';
import { cssFont } from './fonts.ts';
import type { TextStyle } from './looks.ts';

/** Room round the text for outlines and for letters that reach out of their box. */
export const bleed = (style: TextStyle): number => Math.ceil(style.outline / 2 + style.size * 0.12);

/** With its corner, and the room round it, at the origin of the canvas. */
export function paintText(context: CanvasRenderingContext2D, text: ArrangedText, style: TextStyle): void {
  const edge = bleed(style);
  context.translate(edge, edge);
  context.lineJoin = 'round';
  context.lineWidth = style.outline;
  context.strokeStyle = cssColour(style.outlineColour);
  // Asking the context for its font costs more than setting it.
  let current = '';
  const pieces = (draw: (piece: Piece, x: number, y: number) => void) => {
    for (const line of text.lines) {
      const indent = { left: 0, center: (text.width - line.width) / 2, right: text.width - line.width }[style.align];
      for (const piece of line.pieces) {
        const font = cssFont(style, piece.size);
        if (font !== current) context.font = font;
        current = font;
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
