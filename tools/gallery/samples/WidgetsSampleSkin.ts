/*
 * Puts the common controls side by side in their different states, on a full page, in a window and
 * in a popup. The full page looks for the extremes: a label too long for its button, a price that
 * cannot be paid, a count with nothing to choose from, a count in the millions, and bars at 0 and
 * 100. Buttons stand in four columns of 132 with gaps of 12, from 38 to 470 + 132 = 602. The scene
 * that shows this page reaches `tabs`, `kinds` and `claim` by those names, so they must stay.
 */
import { button, buttonList, commonDlg, countChooser, countLine, fullDlg, popupDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/**
 * One object shared by all three skins below, so a change here resizes each of them.
 */
const size = { width: 640, height: 1138 };

/** Buttons, tabs, sliders and bars in their states. */
export const WidgetsSampleSkin = skin(
  size,
  fullDlg(
    'dlg',
    { title: 'Widgets' },
    buttonList('tabs', { names: ['Wares', 'Night Market', 'Alliance Honours', 'Gifts'] }),
    buttonList('kinds', { names: ['War', 'Growth', 'Support'], tabType: TabType.SECTAB, at: [38, 180, 564, 52] }),
    button({ colour: 'gold', label: 'Train', at: [38, 250, 132, 60] }),
    button('claim', { colour: 'jade', label: 'Claim', dot: true, at: [182, 250, 132, 60] }),
    button({ colour: 'blue', label: 'Go', at: [326, 250, 132, 60] }),
    button({ colour: 'red', label: 'Leave', at: [470, 250, 132, 60] }),
    button({ colour: 'gold', label: 'Train', enabled: false, at: [38, 320, 132, 60] }),
    button({ colour: 'jade', label: 'The longest word on a button', at: [182, 320, 132, 60] }),
    button({ colour: 'blue', price: { icon: 'icon/ingot', amount: '1,200', lacking: true }, at: [326, 320, 132, 60] }),
    button({ label: 'Plain', at: [470, 320, 132, 60] }),
    heading({ at: [38, 392] }, 'How many?'),
    countLine('line', { most: 520, value: 400, at: [38, 436] }),
    countLine('empty', { most: 0, value: 1, at: [38, 528] }),
    countChooser('panel', { most: 1, value: 1, at: [58, 620] }),
    countChooser('large', { most: 12_345_678, value: 12_000_000, at: [58, 752] }),
    progressBar({ value: 0, label: '0 / 100', at: [38, 890, 276, 26] }),
    progressBar({ value: 100, label: 'Full', colour: 'gold', at: [326, 890, 276, 26] }),
    footer(84, footButtons(12, button({ colour: 'blue', label: 'Later' }), button({ colour: 'gold', label: 'Now' }))),
  ),
);

/** A window with the button at its foot. */
export const WindowSampleSkin = skin(
  size,
  commonDlg(
    'dlg',
    { title: 'Buy', dlgHeight: 420, currentState: 'hasBottom', strBtnOK: 'Buy 24' },
    label({ text: 'Swift Orders, 1 hour', look: 'h', at: [34, 62, 400, 32] }),
    countChooser('count', { most: 50, value: 24, at: [34, 140] }),
  ),
);

/**
 * The smallest of the three: besides title and height it passes a single label. That ends at 86 +
 * 52 = 138, well within the height of 250, so a longer text needs both numbers raised.
 */
export const PopupSampleSkin = skin(
  size,
  popupDlg(
    'dlg',
    { title: 'Leave the Alliance?', dlgHeight: 250 },
    label({ text: 'You can come back after 24 hours.', look: 'c night lines', at: [32, 86, 456, 52] }),
  ),
);
