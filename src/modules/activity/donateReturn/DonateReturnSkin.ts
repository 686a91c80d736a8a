import { button } from '#common/nodes.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { signsOnField } from '../activity/hub/signsOnField.ts';

export const DonateReturnSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head', { hasRules: false }),
  signsOnField(
    'stage/farm',
    [
      image({ source: 'icon/wood', centerX: -90, centerY: -60, width: 150, height: 150 }),
      image({ source: 'icon/coin', centerX: 90, centerY: -40, width: 170, height: 170 }),
    ],
    label('nameLb', { look: 'c title' }),
    label('decLb', { look: 'c lit lines', width: 484 }),
  ),
  footer(84, footButtons(12, button('goDonateBtn', { colour: 'gold' }))),
);
