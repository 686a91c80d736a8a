import { button } from '#engine/controls/nodes.ts';
import { frame, whole, wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { night } from '../dialogs/cover.ts';
import { titlePlate } from './titlePlate.ts';

const fullSize = { width: '100%', height: '100%' } as const;
const cover = fill('rectBg', { colour: night, alpha: 0.72, touchEnabled: true, ...wholeStage });

/** With `currentState: 'hasBottom'` there is a bar at the foot, and less room for the contents. */
const contents = group('grpContent', { ...whole, states: { hasBottom: { bottom: 124 } } });

const bottomBar = (bottom: number) =>
  group(
    'grpBottom',
    { left: 0, right: 0, bottom, height: 60, visible: false, states: { hasBottom: { visible: true } } },
    button('btnOK', { colour: 'gold', label: tr(1659), centerX: 0, width: 252, height: 60 }),
    button('btnBack', { face: 'ui/sign-back', right: 34, width: 60, height: 60 }),
  );

/** A window of silk. */
export const CommonDlgSkin = skin(
  fullSize,
  cover,
  group(
    'grpDlg',
    { centerX: 0, centerY: 10, anchorX: '50%', anchorY: '50%', width: 592, touchEnabled: true },
    frame('ui/dialog'),
    titlePlate(-28),
    button('btnClose', { face: 'ui/sign-close', at: [530, -12, 60, 60] }),
    contents,
    bottomBar(52),
  ),
);

/** A dark popup. */
export const PopupDlgSkin = skin(
  fullSize,
  cover,
  group(
    'grpDlg',
    { centerX: 0, centerY: 0, anchorX: '50%', anchorY: '50%', width: 520, touchEnabled: true },
    frame('ui/popup'),
    label('titleLb', { at: [32, 22, 456, 36], look: 'c h gilt' }),
    image({ source: 'ui/rule', at: [60, 60, 400] }),
    button('btnClose', { face: 'ui/sign-close', at: [484, -14, 50, 50] }),
    contents,
    bottomBar(28),
  ),
);

/** A dark popup that is wider and has no title: its sections have headings. */
export const WidePopupDlgSkin = skin(
  fullSize,
  cover,
  group(
    'grpDlg',
    { centerX: 0, centerY: 0, anchorX: '50%', anchorY: '50%', width: 584, touchEnabled: true },
    frame('ui/popup'),
    label('titleLb', { at: [32, 22, 520, 36], look: 'c h gilt', visible: false }),
    button('btnClose', { face: 'ui/sign-close', at: [534, -20, 60, 60] }),
    contents,
    bottomBar(28),
  ),
);
