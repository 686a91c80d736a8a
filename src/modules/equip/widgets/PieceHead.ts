import type { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** The upper part of a window about one piece: its icon with its name, and up to five facts, a line each. */
export const PieceHeadSkin = <Icon extends ThingIcon>(icon: new () => Icon) =>
  skin(
    { width: 524, height: 144 },
    leaf(icon)('icon', { at: [0, 4, 170, 140], touchEnabled: false }),
    label('factsLb', { at: [186, 6, 250, 138], look: 'lines' }),
  );
