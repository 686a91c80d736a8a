import { button } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';

export const skipButton = button('jumpBtn', {
  colour: 'blue',
  label: tr(5541),
  right: 20,
  top: 20,
  width: 120,
  height: 50,
});

export const GuideFightSkin = skin({ width: '100%', height: '100%' }, skipButton);
