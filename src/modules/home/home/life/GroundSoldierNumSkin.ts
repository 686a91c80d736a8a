import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** How many troops of a kind stand on the parade ground. */
export const GroundSoldierNumSkin = skin(
  { width: 86, height: 20 },
  label('numLb', { look: 'c x lit', left: 0, right: 0 }),
);
