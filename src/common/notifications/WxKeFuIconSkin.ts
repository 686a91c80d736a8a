import { button } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';

/** On the left side of the screen ("lf") it opens to the right, on the right side ("rt") to the left. */
export const WxKeFuIconSkin = skin(
  { width: 223, height: 60 },
  image('bg', { source: 'ui/plate', at: [0, 0, 223, 60], touchEnabled: true }),
  button('lxkefu', { face: 'ui/medal-lake', icon: 'icon/chat', at: [6, 2, 56, 56], states: { rt: { left: 161 } } }),
  button('refresh', { face: 'ui/sign-refresh', at: [84, 2, 56, 56] }),
  button('shen', {
    face: 'ui/sign-next',
    at: [161, 2, 56, 56],
    anchorX: '50%',
    scaleX: -1,
    states: { rt: { left: 6, scaleX: 1 } },
  }),
  button('suo', { face: 'ui/medal-lake', icon: 'icon/chat', at: [0, 0, 60, 60], states: { rt: { left: 163 } } }),
);
