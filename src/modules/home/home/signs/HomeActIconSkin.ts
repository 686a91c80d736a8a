import { plateRow } from '#common/bars/nodes.ts';
import { popupDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';

/** A heading, and below it four signs in a row. */
const section = <const Name extends string>(name: Name, title: number) =>
  group(
    { width: 540, flow: 'column', gap: 18 },
    group(
      { width: 540, height: 40 },
      label({ text: tr(title), look: 'h gilt night', at: [10, 0, 520, 34] }),
      fill({ colour: '#a86a1f', at: [10, 38, 520, 2] }),
    ),
    group(name, { width: 540, flow: 'tile', columns: 4, gap: 4, gapY: 6 }),
  );

export const HomeActIconSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { skin: 'WidePopupDlgSkin' },
    scroller(
      'scroller',
      { left: 22, right: 22, top: 22, bottom: 20, flow: 'column', gap: 24, bars: 'moving' },
      // Clear of the sign that closes the window.
      group('platesGp', { width: 540, height: 74 }, plateRow('plateGrp', { at: [10, 16, 520, 58] })),
      section('passingGrp', 1682),
      section('lastingGrp', 1639),
    ),
  ),
);
