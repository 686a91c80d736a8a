import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';

const [width = 0, height = 0] = cityPlan.size;

/** As large as the map, so that nothing is measured when things move on it. */
const layer = <const Name extends string>(name: Name, touchChildren = false) =>
  group(name, { width, height, inLayout: false, touchChildren });

/** From below to above. */
export const HomeBaseSkin = skin(
  { width: '100%', height: '100%' },
  scroller(
    'scrBar',
    // The map begins below the purse, but shows behind it.
    { left: 0, right: 0, top: 88, bottom: 0, direction: 'both', bars: 'never', cuts: false, strays: true },
    layer('floorGroup'),
    layer('harbourGroup', true),
    layer('buildGroup', true),
    layer('sceneryGroup'),
    layer('lampGroup'),
    // Below the names.
    layer('effectsGroup'),
    layer('buildUpGroup', true),
    layer('bubbleGroup', true),
    layer('birdsGroup'),
  ),
  image('sunlight', { source: 'scene/sunlight', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: false }),
);
