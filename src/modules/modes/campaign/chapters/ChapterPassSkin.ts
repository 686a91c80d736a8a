import { button } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const ChapterPassSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    520,
    0.82,
    group('effGrp', { at: [0, 0, 640, 280] }),
    image({ source: 'ui/crest-won', at: [140, 20, 360, 216] }),
    image('addImg', { source: 'ui/crest-won', at: [140, 20, 360, 216], glowing: true, alpha: 0 }),
    group(
      { at: [80, 224, 480, 92] },
      frame('festival/ribbon-red'),
      label({ text: tr(1584), look: 'title', at: [60, 12, 360, 54] }),
    ),
    group('effGrp2', { at: [0, 0, 640, 280] }),
    button('closeBtn', { colour: 'blue', label: tr(1561), at: [68, 420, 240, 60] }),
    button('jumpBtn', { colour: 'gold', label: tr(1563), at: [332, 420, 240, 60] }),
  ),
);
