import type { ArrangedText, Piece } from './arrangeText.ts';
import { cssColour } from './colour.ts';
import { cssFont, knownSize } from './fonts.ts';
import type { TextStyle } from './looks.ts';

/** Room round the text for outlines and for letters that reach out of their box. */
export const bleed = (style: TextStyle): number => Math.ceil(style.outline / 2 + style.size * 0.12);

/** Paints a text with its corner, and the room round it, at this pixel of the canvas; `density` pixels a unit. */
export function paintText(
  context: CanvasRenderingContext2D,
  text: ArrangedText,
  style: TextStyle,
  density: number,
  left: number,
  top: number,
): void {
  const edge = bleed(style) * density;
  context.font = cssFont(style, knownSize);
  context.lineJoin = 'round';
  context.strokeStyle = cssColour(style.outlineColour);
  let current = 0;
  const pieces = (draw: (piece: Piece, x: number, y: number, unit: number) => void) => {
    for (const line of text.lines) {
      const indent = { left: 0, center: (text.width - line.width) / 2, right: text.width - line.width }[style.align];
      for (const piece of line.pieces) {
        // Stretched to its size: the browser would first have to prepare a font of another one.
        const unit = knownSize / piece.size;
        if (unit !== current) {
          context.setTransform(density / unit, 0, 0, density / unit, left + edge, top + edge);
          context.lineWidth = style.outline * unit;
        }
        current = unit;
        draw(piece, (indent + piece.x) * unit, (line.top + line.base) * unit, unit);
      }
    }
  };
  // All outlines are painted first: that of a letter must not cover the letter before it.
  if (style.outline > 0) pieces((piece, x, y) => context.strokeText(piece.text, x, y));
  pieces((piece, x, y, unit) => {
    context.fillStyle = cssColour(piece.colour);
    context.fillText(piece.text, x, y);
    if (!piece.run?.underline) return;
    const thickness = Math.max(unit, knownSize * 0.06);
    context.fillRect(x, y + knownSize * 0.12, piece.width * unit, thickness);
  });
}
