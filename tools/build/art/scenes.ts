import type { TableBundle } from '#resource/tables/load.ts';
import { Tables } from '#server/core/Tables.ts';
import type { Asked } from './asked.ts';

interface Scene {
  /** The paths below `src/` of the sources that tell what the scene shows by itself. */
  readonly sources: RegExp;
  /** Small pictures that it shows and whose names stand in tables. */
  readonly listed?: (tables: TableBundle) => readonly string[];
  /** Resource groups under which the client loads it. */
  readonly groups: readonly string[];
  /** Pictures and animations that it always shows, but whose names come from tables or are put together. */
  readonly always: RegExp;
}

/** The signs of the events beside the city. */
const signs = (tables: TableBundle): string[] =>
  Tables.of(tables)
    .rows('activity_base')
    .flatMap(({ screenicon }) => (screenicon ? screenicon.split(';') : []));

/** A scene's small pictures lie in a sheet of its own, and its groups hold all that it needs before it shows. */
export const scenes: Readonly<Record<string, Scene>> = {
  home: {
    // Each module brings the signs over its own building. The ring's buttons come when a building is tapped.
    sources:
      /^(common\/(bars\/|tips\/XLBDialog)|modules\/(home\/home\/(?!ring\/)|build\/build\/signs\/|chat\/chat\/store\/preview\.ts)|.*\/building\.ts$)/,
    listed: signs,
    groups: ['home_build', 'chapter_preload', 'loadingHome'],
    always: /^(city\/ground-|scene\/sunlight$|part\/zed$)/,
  },
  world: { sources: /^modules\/world\/(main|world)\//, groups: ['loadingWorld'], always: /^march\// },
  chapter: {
    sources: /^modules\/modes\/campaign\/prologue\//,
    groups: ['new_preload'],
    always:
      /^(prologue\/|festival\/ribbon-red$|hero\/(zhaoYun|caiYan)-large$|part\/zed$|v1_img_(lv|lan|hong)jian_png$)/,
  },
};

export const askedIn = ({ sources }: Scene, asked: readonly Asked[]): Asked[] =>
  asked.filter(({ file }) => sources.test(file));

/** For each picture that a scene's sources or tables name, the first such scene. */
export function scenesOfPictures(asked: readonly Asked[], tables: TableBundle): Record<string, string> {
  const found: Record<string, string> = {};
  for (const [sheet, scene] of Object.entries(scenes)) {
    const pictures = askedIn(scene, asked).filter(({ kind }) => kind === 'picture' || kind === 'path');
    for (const name of [...pictures.map((picture) => picture.name), ...(scene.listed?.(tables) ?? [])])
      found[name] ??= sheet;
  }
  return Object.fromEntries(Object.entries(found).sort());
}
