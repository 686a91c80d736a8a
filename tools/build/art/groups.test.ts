import { expect, it } from 'vitest';
import type { Asked } from './asked.ts';
import { ownGroups, sceneGroups } from './groups.ts';
import { scenesOfPictures } from './scenes.ts';

const at = { at: [0, 0, 9, 9] as const };
const asked = (file: string, kind: Asked['kind'], ...names: string[]): Asked[] =>
  names.map((name) => ({ kind, name, file, line: 1 }));

it('loads before a scene what it always shows, and not what it may show some day', () => {
  const pictures = {
    icon: { file: 'home_webp', ...at },
    bar: { file: 'names/bar_webp', ...at },
    ship: { file: 'city/ship_webp', ...at },
    'city/ground-1': { file: 'city/ground-1_webp', ...at },
    sword: { file: 'gear_webp', ...at },
  };
  const all = [
    ...asked('modules/home/home/HeadSkin.ts', 'picture', 'bar', 'unknown'),
    ...asked('modules/home/home/Harbour.ts', 'picture', 'icon', 'ship'),
    ...asked('modules/home/home/Harbour.ts', 'animation', 'waves'),
    ...asked('modules/items/bag/BagSkin.ts', 'picture', 'sword'),
  ];
  const { home_build } = sceneGroups(all, { pictures, animations: { waves: 'city_json' } });
  expect(home_build).toEqual(['names/bar_webp', 'home_webp', 'city_json', 'city/ground-1_webp']);
});

it('frees with a screen only the pictures that no other screen names', () => {
  const pictures = {
    banner: { file: 'names/banner_webp', ...at },
    shared: { file: 'names/shared_webp', ...at },
    small: { file: 'ui_webp', ...at },
  };
  const all = [
    ...asked('shop/ShopView.ts', 'group', 'release_shop'),
    ...asked('shop/ShopSkin.ts', 'picture', 'banner', 'shared', 'small', 'unknown'),
    ...asked('bag/BagView.ts', 'group', 'release_bag'),
    ...asked('bag/BagSkin.ts', 'picture', 'shared'),
  ];
  expect(ownGroups(all, { pictures })).toEqual({ release_shop: ['names/banner_webp'], release_bag: [] });
});

it('lays into the sheet of the city what its sources name and the signs of events', () => {
  const all = [
    ...asked('modules/home/home/HeadSkin.ts', 'path', 'icon/mail'),
    ...asked('modules/items/bag/BagSkin.ts', 'path', 'icon/sword'),
  ];
  const activity_base = { 1: { screenicon: 'icon/gift;icon/chest' }, 2: { icon: 'icon/drum' } };
  expect(scenesOfPictures(all, { activity_base })).toEqual({
    'icon/chest': 'home',
    'icon/gift': 'home',
    'icon/mail': 'home',
  });
});
