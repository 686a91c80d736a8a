import type { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** Four such cells side by side in the width of a page. */
export const wearGrid = {
  tileLayout: true,
  itemWidth: 132,
  itemHeight: 176,
  horizontalGap: 12,
  verticalGap: 12,
} as const;

/** A piece in the list of what can be worn, with its wearer. */
export const WearCellSkin = <Icon extends ThingIcon>(icon: new () => Icon) =>
  skin(
    { width: 132, height: 176 },
    frame('ui/panel-light'),
    leaf(icon)('icon', { at: [6, 12, 120, 136] }),
    label('wornLb', { at: [8, 132, 116, 38], look: 'c x muted lines', mostLines: 2 }),
  );
