import type { ResourceConfig } from '#engine/resource/config.ts';
import type { Asked } from './asked.ts';

type Groups = Record<string, readonly string[]>;
type Content = Omit<ResourceConfig, 'groups'>;

/** What the home city needs before it shows itself. The looks of its buildings come with their levels. */
const home = [
  'city_webp',
  'actions_webp',
  'lights_webp',
  'matter_webp',
  'animations/city_json',
  'animations/interface_json',
  ...[1, 2, 3, 4, 5, 6].map((piece) => `city/ground-${piece}`),
];
const fixed: Groups = {
  preload: ['ui_webp', 'lights_webp', 'animations/interface_json'],
  home_build: home,
  chapter_preload: home,
  loadingHome: home,
  new_preload: ['actions_webp', 'lights_webp', 'matter_webp', 'names-campaign_webp', 'animations/campaign_json'],
  loadingWorld: ['tiles_webp', 'map_webp', 'names-world_webp', 'actions_webp', 'animations/world_json'],
};

/** A screen and its layout have names that begin alike: `BagMainView.ts`, `BagMainSkin.ts`. */
const stemOf = ({ file }: Asked) => file.replace(/(View|Skin|Dialog|Item)?\.ts$/, '');

/** What a screen frees when it goes: the large pictures that only its sources name. Sheets stay, for they serve many. */
export function ownGroups(asked: readonly Asked[], { pictures }: Pick<Content, 'pictures'>): Groups {
  const users = new Map<string, Set<string>>();
  for (const one of asked) {
    const file = pictures[one.name]?.file;
    if (file?.includes('/')) users.set(file, (users.get(file) ?? new Set()).add(stemOf(one)));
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
  ...fixed,
  release_heroview: Object.keys(content.files).filter((key) => key.startsWith('hero/')),
});

/** The backgrounds stay on the stage behind the start's screens, so no group frees them. */
export const startGroups: Groups = {
  start_preload: ['start_webp'],
  login: ['ui/logo'],
  lgNotice: ['v1_bg_loding_ggl_png'],
};
