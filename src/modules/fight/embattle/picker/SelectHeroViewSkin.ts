import { chooseWindow } from '#common/choosing/chooseWindow.ts';
import { button } from '#common/nodes.ts';
import { everywhere, frame } from '#engine/layout/furniture/place.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { SelectHeroCardRender } from './SelectHeroCardRender.ts';

const menu = { top: 116, width: 194, height: 248 } as const;

export const SelectHeroViewSkin = chooseWindow(
  { title: tr(3202), row: SelectHeroCardRender, scene: 'heroes', hint: tr(3227), head: 60 },
  button('sortBtn', { colour: 'blue', at: [34, 60, 256, 50] }),
  button('kindBtn', { colour: 'blue', at: [302, 60, 256, 50] }),
  group('dimGroup', { ...everywhere, touchEnabled: true }),
  group('sortGroup', { ...menu, left: 65 }, frame('ui/popup')),
  group('kindGroup', { ...menu, right: 65 }, frame('ui/popup')),
);
