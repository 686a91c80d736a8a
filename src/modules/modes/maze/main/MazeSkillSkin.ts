import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A skill as an icon: the lord's on the main screen, and smaller those of a hero. */
export const MazeSkillSkin = skin(
  { width: 96, height: 124 },
  group(
    'clickGp',
    { ...whole, touchEnabled: true, touchChildren: false },
    group(
      'contGrp',
      { at: [0, 0, 96, 96] },
      image({ source: 'ui/slot-3', ...whole }),
      image('icon', { at: [12, 12, 72, 72] }),
    ),
    label('cdLabel', { at: [0, 0, 96, 96], look: 'lit c h' }),
    group(
      'lvGrp',
      { at: [4, 62, 88, 30] },
      image({ source: 'ui/plate', ...whole }),
      label('desLabel', { left: 4, right: 4, top: 0, bottom: 0, look: 'night c s' }),
    ),
    label('nameLabel', { left: -12, right: -12, top: 98, height: 24, look: 'lit c s' }),
  ),
);
