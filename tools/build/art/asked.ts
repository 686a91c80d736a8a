import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { filesBelow } from '../files.ts';

/** A name in the client's sources that should lead to something. */
export interface Asked {
  kind: keyof typeof signs;
  name: string;
  file: string;
  line: number;
}

const name = `(['"\`])([\\w/-]+)\\1`;
const signs = {
  picture: [
    // What ends like a picture, and what stands where layouts name one
    /(['"`])(\w+_(?:png|jpg|fnt))\1/g,
    new RegExp(`\\bsource: ?${name}`, 'g'),
  ],
  /** A path may be a picture such as 'icon/gift', or a type such as 'text/plain'. */
  path: [/(['"`])([a-z]+\/[\w-]+)\1/g],
  animation: [
    /(['"`])(\w+?)_(?:ske|tex)_(?:json|png)\1/g,
    new RegExp(`\\b(?:addUIEffect|createSkeleton|removeEffect|loadEffect|initMc)\\([^'"\`\\n]*${name}`, 'g'),
    // How the names of effects begin
    /(['"`])((?:plix|plx|plxz|pzk|cswpk|zjsq|szxt|zelt|slz|cczd|jxts|hysj|zdks)_\w+?)(?:_(?:(?:ske_|tex_)?json|tex_png))?\1/gi,
  ],
  /** A screen's own group of resources. */
  group: [/(['"`])(release_\w+)\1/g],
};
const isPicture = (text: string) => /_(png|jpg|fnt)$/.test(text);

/** All names that the sources below a folder ask for. */
export function askedNames(source: string): Asked[] {
  const isSource = (file: string) => /(?<!\.test)\.ts$/.test(file);
  return filesBelow(source)
    .filter(isSource)
    .flatMap((file) => {
      const text = readFileSync(join(source, file), 'utf8');
      return Object.entries(signs).flatMap(([kind, list]) =>
        list
          .flatMap((sign) => [...text.matchAll(sign)])
          .filter(({ 2: found }) => kind === 'picture' || !isPicture(found))
          .map(({ index, 2: found }) => {
            return { kind: kind as Asked['kind'], name: found, file, line: text.slice(0, index).split('\n').length };
          }),
      );
    });
}

/** What is asked for and does not exist: each name once, where it stands first. */
export function lostNames(asked: readonly Asked[], known: ReadonlySet<string>): Asked[] {
  const folderOf = (path: string) => path.split('/')[0];
  const folders = new Set([...known].map(folderOf));
  const lost = asked.filter(({ kind, name }) => {
    return kind !== 'group' && !known.has(name) && (kind !== 'path' || folders.has(folderOf(name)));
  });
  return [...new Map(lost.reverse().map((one) => [one.name, one])).values()].reverse();
}
