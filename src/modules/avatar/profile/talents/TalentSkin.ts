import { slot } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A talent in a tree: its picture with its name and level below. */
export const TalentSkin = skin(
  { width: 138, height: 130 },
  slot('iconSlot', { at: [25, 0, 88] }),
  image('lockImg', { source: 'icon/lock', at: [85, 52, 34], visible: false }),
  group(
    'nameGrp',
    { at: [0, 84, 138, 46], flow: 'column', align: 'center', cross: 'center' },
    image({ source: 'ui/plate', width: 138, height: 46, inLayout: false }),
    label('nameLb', { width: 136, height: 20, look: 'c night x' }),
    group('levelGrp', { width: 138, height: 18 }, label('levelLb', { width: 138, height: 18, look: 'c night x' })),
  ),
);
