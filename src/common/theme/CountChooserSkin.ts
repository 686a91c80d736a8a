import { button } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { horizontalSlider } from '../nodes.ts';

const field = (left: number, top: number, width: number, height: number) =>
  group(
    'numGrp',
    { at: [left, top, width, height], touchEnabled: true },
    frame('ui/field'),
    label('numLb', { left: 4, right: 4, top: 0, height: height - 2, look: 'c h' }),
  );

/** For windows. */
export const CountPanelSkin = skin(
  { width: 524, height: 124 },
  frame('ui/panel-light'),
  label({ text: tr(3320), at: [16, 10, 160, 36], look: 'b' }),
  field(182, 8, 160, 44),
  button('maxBtn', { colour: 'blue', label: tr(3321), at: [418, 6, 92, 50] }),
  button('reduceBtn', { face: 'ui/sign-minus', at: [12, 58, 56, 56] }),
  horizontalSlider('numSlider', { left: 84, right: 84, top: 62, height: 48 }),
  button('plusBtn', { face: 'ui/sign-plus', right: 12, top: 58, width: 56, height: 56 }),
);

/** For pages and rows. */
export const CountLineSkin = skin(
  { width: 564, height: 84 },
  frame('ui/panel-light'),
  button('reduceBtn', { face: 'ui/sign-minus', at: [12, 14, 56, 56] }),
  horizontalSlider('numSlider', { left: 84, right: 212, top: 18, height: 48 }),
  button('plusBtn', { face: 'ui/sign-plus', right: 140, top: 14, width: 56, height: 56 }),
  group(
    'numGrp',
    { right: 12, top: 17, width: 112, height: 50, touchEnabled: true },
    frame('ui/field'),
    label('numLb', { left: 4, right: 4, top: 0, height: 48, look: 'c h' }),
  ),
);
