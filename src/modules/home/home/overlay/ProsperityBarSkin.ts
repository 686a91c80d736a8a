import { tapGroup } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const ProsperityBarSkin = skin(
  { width: 154, height: 54 },
  tapGroup(
    'itemGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    frame('ui/plate'),
    image({ source: 'icon/population', at: [5, 6, 42, 42] }),
    image('redImg', { source: 'ui/dot', at: [30, 4, 20], visible: false }),
    label('proLb', { text: tr(1600), left: 52, right: 8, top: 5, height: 20, look: 'x b night' }),
    progressBar('richBar', { left: 50, right: 8, top: 25, height: 22, slideDuration: 0 }),
    label('lbRich', { left: 50, right: 8, top: 25, height: 22, look: 'c lit x' }),
  ),
);
