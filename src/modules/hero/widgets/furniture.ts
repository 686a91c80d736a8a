import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { frame, preset, whole } from '#engine/layout/furniture/place.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { HeroIconRender } from './HeroIconRender.ts';

/** The heroes between whom a page switches, at its head: six whole ones at a time. */
export const heroStrip = commonList('heroList', {
  row: HeroIconRender,
  direction: ListDirection.horizontal,
  gap: 8,
  padding: 4,
  at: [44, 104, 552, 92],
});

/** The room of a tab of a hero's page. */
export const tabSize = { width: 564, height: 372 } as const;
/** What is left of it above its foot. */
export const tabBody = { left: 0, top: 0, width: 564, height: 284 } as const;

/** The dark strip at the foot of such a tab. */
export const tabFoot = <const Name extends string, const Children extends readonly LayoutNode[]>(
  name: Name,
  ...children: Children
) => group(name, { left: 0, bottom: 0, width: 564, height: 80 }, frame('ui/panel-dark'), ...children);

export const footButton = preset(button, { at: [380, 11, 172, 58], colour: 'gold' });

/** Fills a tab in which there is nothing left to reach. */
export const crowned = <const Name extends string>(name: Name, words: string) =>
  group(
    name,
    whole,
    frame('ui/field'),
    image({ source: 'icon/laurel', centerX: 0, top: 90, width: 120 }),
    label({ left: 20, right: 20, top: 226, height: 40, look: 'c h', markup: words }),
  );
