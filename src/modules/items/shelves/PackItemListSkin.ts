import { button } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';

/** One kind of things in rows, with the details of one of them in between. */
export const PackItemListSkin = skin(
  { width: '100%', height: '100%' },
  scroller('scroller', { ...whole }, group('contGroup', { width: 564, flow: 'column', gap: 14, cross: 'center' })),
);

/** Points at the thing above it. */
export const itemDetaiSkin = skin(
  { width: 564, height: 108 },
  image('arrowImg', { source: 'v1_img_yeqian_an_png', top: -12, width: 28, height: 28 }),
  frame('ui/panel-dark'),
  label('nameLB', { at: [16, 10, 400, 30], look: 'night b' }),
  label('descLb', { at: [16, 42, 400, 60], look: 'night s muted lines', mostLines: 2 }),
  button('useBtn', { colour: 'jade', label: tr(10236), at: [432, 29, 120, 50] }),
);
