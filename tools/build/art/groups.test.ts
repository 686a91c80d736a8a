import { expect, it } from 'vitest';
import type { Asked } from './asked.ts';
import { ownGroups } from './groups.ts';

it('frees with a screen only the large pictures that no other screen names', () => {
  const at = { at: [0, 0, 9, 9] as const };
  const pictures = {
    banner: { file: 'names/banner_webp', ...at },
    shared: { file: 'names/shared_webp', ...at },
    small: { file: 'ui_webp', ...at },
  };
  const asked = (file: string, kind: Asked['kind'], ...names: string[]): Asked[] =>
    names.map((name) => ({ kind, name, file, line: 1 }));
  const all = [
    ...asked('shop/ShopView.ts', 'group', 'release_shop'),
    ...asked('shop/ShopSkin.ts', 'picture', 'banner', 'shared', 'small', 'unknown'),
    ...asked('bag/BagView.ts', 'group', 'release_bag'),
    ...asked('bag/BagSkin.ts', 'picture', 'shared'),
  ];
  expect(ownGroups(all, { pictures })).toEqual({ release_shop: ['names/banner_webp'], release_bag: [] });
});
