import sharp from 'sharp';
import { runtimeButtons } from '#resource/art/names/runtime.ts';
import type { OtherFile } from './Shelf.ts';

/** For sharp screens. */
const density = 2 * 72;

/** The pictures that a runtime draws by itself: it knows no sheets, only plain files. */
export const runtimeFiles = (): Promise<OtherFile[]> =>
  Promise.all(
    Object.entries(runtimeButtons).map(async ([name, draw]) => ({
      key: `res/${name}.png`,
      kind: 'image' as const,
      url: `res/${name}.png`,
      content: await sharp(Buffer.from(draw()), { density }).png().toBuffer(),
    })),
  );
