/*
 * Lays out one row of the list of teams: the picture of the place on the left, texts and countdown
 * in the middle, a button on the right. `leftCdBar`, `waitLabel` and `cdLabel` cover the same
 * area, so a row reads well only if its owner hides the ones that don't fit the team.
 */
import { button } from '#common/nodes.ts';
import { rowBar, rowPanel } from '#engine/layout/furniture/lists.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ItemTrainningFrameView } from './ItemTrainningFrameView.ts';

const frameView = leaf(ItemTrainningFrameView);
/**
 * Shared by all three buttons, which therefore lie on top of each other when more than one is
 * visible.
 */
const place = { at: [436, 8, 118, 48] } as const;

/** A training team, or a place for one. Three stand below each other without scrolling. */
export const CampTrainningItemSkin = skin(
  { width: 564, height: 64 },
  rowPanel({}),
  frameView('frameView', { at: [10, 7, 50, 50] }),
  label('tipsLable1', { at: [72, 0, 110, 62], look: 'b' }),
  label('tipsLable2', { at: [72, 0, 470, 62] }),
  rowBar('leftCdBar', { at: [186, 19, 238, 26], maximum: 100 }),
  label('waitLabel', { at: [190, 19, 230, 24], look: 'lit x c', text: tr(5837) }),
  label('cdLabel', { at: [190, 19, 230, 24], look: 'lit x c' }),
  button('speedupBtn', { ...place, colour: 'jade', label: tr(5829) }),
  button('cancelBtn', { ...place, colour: 'red', label: tr(5827) }),
  button('getBtn', { ...place, colour: 'jade', label: tr(5828) }),
);
