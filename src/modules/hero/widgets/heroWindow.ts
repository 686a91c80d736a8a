import { chooseWindow } from '#common/choosing/chooseWindow.ts';
import { button } from '#common/nodes.ts';
import { everywhere, frame } from '#engine/layout/furniture/place.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';

/** The entries of the menu that chooses a kind, with the ids of their words. */
export const heroKinds = [
  [HeroKind.All, 3264],
  [HeroKind.Infantry, 3260],
  [HeroKind.Sowar, 3261],
  [HeroKind.Archer, 3262],
  [HeroKind.Adviser, 3263],
] as const;

const menu = { top: 116, width: 220 } as const;

/**
 * The window in which a hero is chosen: a `chooseWindow` with two menus above its rows, for their order and for the kinds of
 * troops, which `HeroMenus` opens and closes.
 *
 * @param lead for an empty window, as in `chooseWindow`; none over a formation, which would be lost
 * @param room height of a line above the rows, `whoLb`, which tells why not all heroes are there
 */
export const heroWindow = <Entry, const Lead extends readonly LayoutNode[] = readonly []>(
  row: RowClass<Entry>,
  { lead, room = 0 }: { lead?: Lead; room?: number } = {},
) =>
  chooseWindow(
    { title: tr(3202), row, scene: 'heroes', hint: tr(3227), line: tr(10026), head: 60 + room, ...(lead && { lead }) },
    button('sortBtn', { colour: 'blue', label: tr(7026), at: [34, 60, 256, 50] }),
    button('kindBtn', { colour: 'blue', label: tr(7027), at: [302, 60, 256, 50] }),
    label('whoLb', { at: [34, 116, 524, room], look: 'c s muted' }),
    group('dimGp', { ...everywhere, touchEnabled: true }),
    group('sortGp', { ...menu, left: 52 }, frame('ui/popup')),
    group('kindGp', { ...menu, right: 52 }, frame('ui/popup')),
  );
