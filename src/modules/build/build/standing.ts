import { whole } from '#engine/layout/furniture/place.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { BuildId } from '#framework/ids/BuildId.ts';

/** Ink paintings by what a building is for; `camp` for all that serve the army. */
const paintings: Readonly<Record<number, string>> = {
  [BuildId.PALACE]: 'court',
  [BuildId.CITYWALL]: 'gate',
  [BuildId.PRISON]: 'gate',
  [BuildId.WAREHOUSE]: 'trade',
  [BuildId.SMELTERY]: 'trade',
  [BuildId.WHARF]: 'river',
  [BuildId.WOOD]: 'peaks',
  [BuildId.ROCK]: 'peaks',
  [BuildId.IRON]: 'peaks',
  [BuildId.GEM]: 'peaks',
  [BuildId.FARM]: 'garden',
};

/** Name of the painting before which a building stands. */
export const paintingOf = (building: number): string => `silk/${paintings[building] ?? 'camp'}`;

/**
 * The head of a building's window: it stands on the silk, and what is told of it at its right. That may need more height
 * than the building.
 */
export const standing = <const Picture extends LayoutNode, const Children extends readonly LayoutNode[]>(
  picture: Picture,
  ...facts: Children
) =>
  group(
    { width: 524 },
    group(
      { at: [0, 0, 524, 236], clip: true, clipCorner: 8 },
      image('paintingImg', { at: [-20, -150, 580, 400] }),
      image({ source: 'ui/veil', ...whole }),
    ),
    picture,
    group({ at: [266, 6, 256], flow: 'column', gap: 8 }, ...facts),
  );
