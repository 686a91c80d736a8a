import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';

const cell = <const Name extends string>(name: Name) => label(name, { height: 38, look: 'c s' });

/** A line of the table of levels; every other one is striped, the present one gold. */
export const BuildMoreInfoItemSkin = skin(
  { width: 524, height: 38 },
  fill('bgDiImg', { colour: '#b98f58', alpha: 0.28, ...whole }),
  image('nowImg', { source: 'ui/panel-chosen', ...whole }),
  group(
    'cellGrp',
    { ...whole, flow: 'row' },
    label('levelLb', { height: 38, look: 'c b' }),
    cell('numLb1'),
    cell('numLb2'),
    cell('numLb3'),
    cell('numLb4'),
    cell('numLb5'),
  ),
);
