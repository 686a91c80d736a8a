import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** A rank: its badge and its name. `night` is the look for dark ground. */
export const AvatarRankItemSkin = skin(
  { width: 156, height: 108 },
  image('badgeImg', { centerX: 0, top: 0, height: 60 }),
  label('nameLb', {
    left: 0,
    right: 0,
    top: 60,
    height: 50,
    look: 'c b s lines',
    states: { night: { look: 'c b s lines night' } },
  }),
  label('hintLb', {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    look: 'c muted',
    text: tr(3451),
    visible: false,
    states: { night: { look: 'c muted night' } },
  }),
);
