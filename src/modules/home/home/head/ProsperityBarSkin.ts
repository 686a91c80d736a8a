import { tapGroup } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const ProsperityBarSkin = skin(
  { width: 134, height: 34 },
  tapGroup(
    'itemGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    progressBar('richBar', { left: 18, right: 0, top: 3, height: 28, leastFill: 14, slideDuration: 0 }),
    label('lbRich', { left: 34, right: 4, top: 3, height: 28, look: 'c lit x' }),
    image({ source: 'icon/population', at: [0, 0, 34, 34] }),
    image('redImg', { source: 'ui/dot', at: [18, -4, 20], visible: false }),
  ),
);
