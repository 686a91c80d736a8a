// Mocks that need no browser: pictures laid side by side and over each other.
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { raster } from '../scripts/render.ts';
import { choose } from '../scripts/sheet.ts';
import { night, type Point } from '../src/core.ts';

export interface Laid {
  /** A picture's name, or a drawing. */
  source: string;
  x: number;
  y: number;
}
export const whole = (source: string): Laid => ({ source, x: 0, y: 0 });
export const moved = (dx: number, dy: number, list: readonly Laid[]) =>
  list.map(({ source, x, y }) => ({ source, x: x + dx, y: y + dy }));

/** Writes `name` into this folder; the command line may give another file, and a scale. */
export async function collage(name: string, [width, height]: Point, everything: readonly Laid[]): Promise<void> {
  const [file = fileURLToPath(new URL(name, import.meta.url)), zoom = '0.4'] = process.argv.slice(2);
  const scale = Number(zoom);
  const layers = everything.map(async ({ source, x, y }) => ({
    input: await raster(source.startsWith('<svg') ? source : choose([`^${source}$`])[0].draw(), scale)
      .png()
      .toBuffer(),
    left: Math.round(x * scale),
    top: Math.round(y * scale),
  }));
  const size = { width: Math.ceil(width * scale), height: Math.ceil(height * scale) };
  await sharp({ create: { ...size, channels: 3, background: night[0] } })
    .composite(await Promise.all(layers))
    .toFile(file);
}
