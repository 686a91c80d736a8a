import type { Asked } from './asked.ts';

interface Scene {
  /** Folder below `src/` with the sources of all that the scene shows by itself. */
  readonly sources: string;
  /** Resource groups under which the client loads it. */
  readonly groups: readonly string[];
  /** Pictures and animations that it always shows, but whose names come from tables or are put together. */
  readonly always: RegExp;
}

/** A scene's small pictures lie in a sheet of its own, and its groups hold all that it needs before it shows. */
export const scenes: Readonly<Record<string, Scene>> = {
  home: {
    sources: 'modules/home/home/',
    groups: ['home_build', 'chapter_preload', 'loadingHome'],
    always: /^(city\/ground-|soldier\/spear-own$|scene\/sunlight$|part\/zed$)/,
  },
  world: { sources: 'modules/world/world/', groups: ['loadingWorld'], always: /^march\// },
  chapter: {
    sources: 'modules/modes/campaign/prologue/',
    groups: ['new_preload'],
    always: /^(prologue\/|hero\/(zhaoYun|caiYan)-large$|part\/zed$|v1_img_(lv|lan|hong)jian_png$)/,
  },
};

export const askedIn = ({ sources }: Scene, asked: readonly Asked[]): Asked[] =>
  asked.filter(({ file }) => file.startsWith(sources));

/** For each of these pictures that a scene's sources name, the first such scene. */
export function scenesOfPictures(asked: readonly Asked[]): Record<string, string> {
  const found: Record<string, string> = {};
  for (const [sheet, scene] of Object.entries(scenes))
    for (const { kind, name } of askedIn(scene, asked))
      if (kind === 'picture' || kind === 'path') found[name] ??= sheet;
  return Object.fromEntries(Object.entries(found).sort());
}
