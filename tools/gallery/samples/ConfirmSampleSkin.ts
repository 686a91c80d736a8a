/*
 * Describes a popup that asks for a confirmation: a text, a panel with the matter, its time and
 * its price, a tick box and two buttons. Places within the panel count from the panel's own
 * corner, so the icon of 56 at 14,14 sits in the middle of its height of 84. The parts below the
 * text have fixed places and don't move when it grows.
 */
import { popupDlg } from '#common/nodes.ts';
import { button, checkBox } from '#engine/controls/nodes.ts';
import { price, timer } from '#engine/layout/furniture/blocks.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/**
 * The break is set by hand: the label is 52 high and has to hold both lines.
 */
const text = 'The builders will work through the night\nand finish before dawn.';

/** A question with a price. */
export const ConfirmSampleSkin = skin(
  { width: 640, height: 1138 },
  popupDlg(
    'dlg',
    { title: 'Finish at Once?', dlgHeight: 396 },
    label({ text, look: 'c night lines', at: [32, 86, 456, 52] }),
    group(
      { at: [32, 148, 456, 84] },
      frame('ui/field-dark'),
      image({ source: 'icon/academy', at: [14, 14, 56] }),
      label({ text: 'Academy, level 18', look: 'night b', at: [84, 12, 220, 28] }),
      timer('time', { text: '01:42:10', look: 'night s muted', iconSize: 24, at: [84, 42, 200] }),
      price('price', {
        icon: 'icon/ingot',
        iconSize: 44,
        text: '120',
        look: 'night h gilt',
        align: 'end',
        at: [284, 0, 158, 84],
      }),
    ),
    checkBox('dontAsk', { label: 'Don’t ask again today', selected: true, at: [32, 246, 354, 44] }),
    popupButtons(
      button('cancel', { colour: 'blue', label: 'Cancel' }),
      button('finish', { colour: 'gold', label: 'Finish' }),
    ),
  ),
);
