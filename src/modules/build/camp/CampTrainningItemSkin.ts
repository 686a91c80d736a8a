import { button } from '#common/nodes.ts';
import { rowBar, rowPanel } from '#engine/layout/furniture/lists.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ItemTrainningFrameView } from './ItemTrainningFrameView.ts';

const frameView = leaf(ItemTrainningFrameView);
const place = { at: [432, 23, 120, 50] } as const;

/** A training team, or a place for one. */
export const CampTrainningItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  frameView('frameView', { at: [12, 12, 72, 72] }),
  label('tipsLable1', { at: [96, 10, 200, 40], look: 'b' }),
  label('tipsLable2', { at: [96, 0, 330, 94] }),
  label('waitLabel', { at: [300, 10, 124, 40], look: 'r s muted', text: tr(5837) }),
  rowBar('leftCdBar', { at: [96, 52, 324, 26], maximum: 100 }),
  label('cdLabel', { at: [100, 52, 316, 24], look: 'lit x c' }),
  button('speedupBtn', { ...place, colour: 'jade', label: tr(5829) }),
  button('cancelBtn', { ...place, colour: 'red', label: tr(5827) }),
  button('getBtn', { ...place, colour: 'jade', label: tr(5828) }),
);
