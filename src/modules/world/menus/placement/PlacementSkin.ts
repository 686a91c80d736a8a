import { button } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { belowMiddle, plate } from '../parts/nodes.ts';

const marker = <const Name extends string>(name: Name, x: number, y: number) => image(name, { at: [x, y, 260, 130] });

/** A footprint in the middle of the screen, in the map's own pixels and at its scale. */
export const PlacementSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'contentGroup',
    { centerX: 0, centerY: 0, width: 520, height: 260, anchorX: '50%', anchorY: '50%', scale: WorldConfig.WORLD_SCALE },
    image('dotImg', { alpha: 0.9 }),
    marker('spaceImg1', 130, 0),
    marker('spaceImg2', 0, 65),
    marker('spaceImg3', 260, 65),
    marker('spaceImg4', 130, 130),
    marker('spaceImg5', 130, 65),
  ),
  belowMiddle(
    108,
    plate('fortGroup', 34, label('placeLb', { look: 'night' })),
    line(
      { width: 400, height: 64, gap: 16 },
      button('cancelBtn', { colour: 'blue', label: tr(3114), width: 170, height: 60 }),
      button('submitBtn', { colour: 'gold', width: 170, height: 60 }),
    ),
  ),
);
