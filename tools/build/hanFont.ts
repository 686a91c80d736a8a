import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../prepare.mjs';
import { copy, write } from './files.ts';

/** The Chinese font, as a style sheet that names a file for each range of letters. */
export function buildHanFont(output: string): void {
  const source = join(root, 'node_modules/@fontsource/noto-sans-sc');
  const folder = join(output, 'fonts/han');
  const styles = readFileSync(join(source, '700.css'), 'utf8').replace(/, url\([^)]*\.woff\) format\('woff'\)/g, '');
  for (const [, file = ''] of styles.matchAll(/url\(\.\/([^)]+)\)/g)) copy(join(source, file), join(folder, file));
  write(join(folder, '700.css'), styles);
}
