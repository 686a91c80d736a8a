/** RGBA, not multiplied with alpha. */
export interface Pixels {
  data: Uint8Array;
  width: number;
  height: number;
}
/** A piece of a picture, and where it was cut out. */
export interface Piece extends Pixels {
  left: number;
  top: number;
}

/** Fainter than this nobody sees. */
const visible = 4;

export function cut({ data, width: stride }: Pixels, left: number, top: number, width: number, height: number): Pixels {
  const piece = new Uint8Array(width * height * 4);
  for (let row = 0; row < height; row++) {
    const start = ((top + row) * stride + left) * 4;
    piece.set(data.subarray(start, start + width * 4), row * width * 4);
  }
  return { data: piece, width, height };
}

/** Without its transparent edges; one point if it shows nothing at all. */
export function trimmed(image: Pixels): Piece {
  const { data, width, height } = image;
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    const seen = (x: number) => data[(y * width + x) * 4 + 3] >= visible;
    let first = 0;
    while (first < width && !seen(first)) first++;
    if (first === width) continue;
    let last = width - 1;
    while (last > right && !seen(last)) last--;
    left = Math.min(left, first);
    right = Math.max(right, last);
    top = Math.min(top, y);
    bottom = y;
  }
  if (bottom < 0) [left, top, right, bottom] = [0, 0, 0, 0];
  return { ...cut(image, left, top, right - left + 1, bottom - top + 1), left, top };
}

/**
 * Lays a picture on a sheet. Its outermost pixels are repeated `rim` times around it, or neighbours would shine through
 * where it is drawn between whole pixels.
 */
export function lay(sheet: Pixels, { data, width, height }: Pixels, left: number, top: number, rim: number): void {
  for (let y = -rim; y < height + rim; y++) {
    const row = Math.min(height - 1, Math.max(0, y)) * width * 4;
    const place = ((top + y) * sheet.width + left) * 4;
    sheet.data.set(data.subarray(row, row + width * 4), place);
    for (let i = 1; i <= rim; i++) {
      sheet.data.set(data.subarray(row, row + 4), place - i * 4);
      sheet.data.set(data.subarray(row + (width - 1) * 4, row + width * 4), place + (width - 1 + i) * 4);
    }
  }
}
