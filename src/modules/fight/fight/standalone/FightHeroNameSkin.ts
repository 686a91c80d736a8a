import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const FightHeroNameSkin = skin(
  { width: 162, height: 24 },
  label('nameLabel', { look: 'lit c s', at: [0, -14, 162, 24] }),
  label('snLab', { look: 'lit c x gilt', at: [0, -56, 162, 20] }),
);
