import { rowButton, rowLine, rowPanel, rowSlot, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';

/** A row with what most rows have. */
export const ListRowSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  rowSlot('slot', { rank: 3 }),
  rowTitle('nameLb'),
  rowLine('lineLb'),
  rowButton('goBtn', { label: 'Go' }),
);
