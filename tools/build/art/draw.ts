import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { deflateSync, inflateSync } from 'node:zlib';
import sharp, { type Sharp } from 'sharp';
import { digest, write } from '../files.ts';
import type { Pixels } from './pixels.ts';
import type { Drawing } from './sheet.ts';

const pixelsOf = async (image: Sharp): Promise<Pixels> => {
  const { data, info } = await image.ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return { data, width: info.width, height: info.height };
};

/**
 * Ink lines and stretched frames are only smooth at whole scales. So a scale between them is made smaller from the next
 * one. For scenes that takes seconds, and nobody sees it.
 */
export async function draw({ name, source, scene }: Drawing, scale: number): Promise<Pixels> {
  if (typeof source !== 'string') return source;
  const whole = scene ? scale : Math.ceil(scale);
  const svg = sharp(Buffer.from(source), { density: 72 * whole, unlimited: true });
  const drawn = await pixelsOf(svg).catch((cause) => {
    throw new Error(`${name} is no picture: ${cause.message}`, { cause });
  });
  if (whole === scale) return drawn;
  const { data, width, height } = drawn;
  const size = { width: Math.round((width * scale) / whole), height: Math.round((height * scale) / whole) };
  return pixelsOf(sharp(data, { raw: { width, height, channels: 4 } }).resize({ ...size, fit: 'fill' }));
}

const painter = digest(readFileSync(import.meta.filename));

/** The same, kept in the folder: when one picture of a sheet changes or moves to another, the rest is not drawn again. */
export async function drawOnce(folder: string, drawing: Drawing, scale: number): Promise<Pixels> {
  const { source, scene } = drawing;
  if (typeof source !== 'string') return source;
  const file = join(folder, `${digest(`${painter} ${scale} ${scene} ${source}`)}.pixels`);
  if (existsSync(file)) {
    const kept = readFileSync(file);
    const [width, data] = [kept.readUInt32LE(), inflateSync(kept.subarray(4))];
    return { data, width, height: data.length / 4 / width };
  }
  const drawn = await draw(drawing, scale);
  const width = Buffer.alloc(4);
  width.writeUInt32LE(drawn.width);
  write(file, Buffer.concat([width, deflateSync(drawn.data, { level: 1 })]));
  return drawn;
}
