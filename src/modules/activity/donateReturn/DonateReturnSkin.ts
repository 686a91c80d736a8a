import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { promise, signsOnField } from '../boosts/signsOnField.ts';

export const DonateReturnSkin = skin(
  { width: '100%', height: '100%' },
  signsOnField(
    'stage/farm',
    [
      image({ source: 'icon/wood', centerX: -90, centerY: -60, width: 150, height: 150 }),
      image({ source: 'icon/coin', centerX: 90, centerY: -40, width: 170, height: 170 }),
    ],
    promise({ text: tr(20263) }),
  ),
);
