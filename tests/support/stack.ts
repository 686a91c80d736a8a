import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { fileURLToPath } from 'node:url';

const maps = new Map<string, SourceMap>();

function mapOf(script: string): SourceMap {
  const map = maps.get(script) ?? new SourceMap(JSON.parse(readFileSync(`${fileURLToPath(script)}.map`, 'utf8')));
  maps.set(script, map);
  return map;
}

/** The stack of an error, with the places in the sources instead of those in the one script that tests load. */
export const stackOf = ({ stack, message }: Error): string =>
  (stack ?? message).replaceAll(/(file:\S+?\/all\.mjs):(\d+):(\d+)/g, (place, script, line, column) => {
    const origin = mapOf(script).findEntry(Number(line) - 1, Number(column) - 1);
    return 'originalSource' in origin
      ? `${origin.originalSource.replace(/^(\.\.\/)+/, '')}:${origin.originalLine + 1}:${origin.originalColumn + 1}`
      : place;
  });
