import type { ResourceConfig } from '#engine/resource/config.ts';
import type { Asked } from './asked.ts';
import { askedIn, scenes } from './scenes.ts';

type Groups = Record<string, readonly string[]>;
type Content = Omit<ResourceConfig, 'groups'>;

/** Pictures that are files of their own lie in folders; sheets don't. */
const isOwnFile = (file: string) => file.includes('/');

/**
 * What each scene needs before it shows: the sheets and animations that its sources name, and the pictures of its layouts.
 * Other pictures depend on the lord, as his buildings do; the scene waits for them when it has asked for them.
 */
export function sceneGroups(asked: readonly Asked[], { pictures, animations = {} }: Omit<Content, 'files'>): Groups {
  const groups: Groups = {};
  for (const scene of Object.values(scenes)) {
    const named = askedIn(scene, asked).flatMap(({ name, file }) => {
      const image = pictures[name]?.file;
      if (image === undefined) return animations[name] ?? [];
      return !isOwnFile(image) || file.endsWith('Skin.ts') ? image : [];
    });
    const always = Object.keys(pictures).filter((name) => scene.always.test(name));
    for (const group of scene.groups)
      groups[group] = [...new Set([...named, ...always.map((name) => pictures[name].file)])];
  }
  return groups;
}

/** A screen and its layout have names that begin alike: `BagMainView.ts`, `BagMainSkin.ts`. */
const stemOf = ({ file }: Asked) => file.replace(/(View|Skin|Dialog|Item)?\.ts$/, '');

/** What a screen frees when it goes: the pictures that only its sources name. Sheets stay, for they serve many. */
export function ownGroups(asked: readonly Asked[], { pictures }: Pick<Content, 'pictures'>): Groups {
  const users = new Map<string, Set<string>>();
  for (const one of asked) {
    const file = pictures[one.name]?.file;
    if (file && isOwnFile(file)) users.set(file, (users.get(file) ?? new Set()).add(stemOf(one)));
  }
  const groups: Record<string, string[]> = {};
  for (const one of asked.filter(({ kind }) => kind === 'group')) {
    const own = [...users].filter(([, stems]) => stems.size === 1 && stems.has(stemOf(one))).map(([file]) => file);
    groups[one.name] = [...new Set([...(groups[one.name] ?? []), ...own])];
  }
  return groups;
}

export const gameGroups = (asked: readonly Asked[], content: Content): Groups => ({
  ...ownGroups(asked, content),
  ...sceneGroups(asked, content),
  preload: ['ui_webp', 'lights_webp', 'animations/interface_json'],
  icons: Object.keys(content.files).filter((key) => key.startsWith('icons-')),
  // Closed eyes are too small to be worth it: files are freed one by one.
  release_heroview: Object.keys(content.files).filter((key) => /^hero\/(?!.*-blink)/.test(key)),
});

/** The backgrounds stay on the stage behind the start's screens, so no group frees them. */
export const startGroups: Groups = {
  start_preload: [],
  login: ['ui/logo', 'start_webp'],
  lgNotice: ['v1_bg_loding_ggl_png'],
};
