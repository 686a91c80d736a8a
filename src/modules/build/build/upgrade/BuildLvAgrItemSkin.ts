import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** What a level gives now, and what the next one will give. */
export const BuildLvAgrItemSkin = skin(
  { width: 250, height: 62 },
  label('keyLb', { at: [0, 0, 250, 28], look: 's muted' }),
  group(
    { at: [0, 26, 250, 34], flow: 'row', gap: 8, cross: 'center' },
    label('nowLb', { look: 'b' }),
    image({ source: 'ui/becomes', width: 26 }),
    label('valLb', { look: 'h good' }),
  ),
);
