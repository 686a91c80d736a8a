import { commonList } from '#common/lists/nodes.ts';
import { button, fullDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { headingEnd } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { WishItem } from './WishItem.ts';

/** Where the things to choose from begin, how high each is, and the gap between two. */
export const box = { top: 348, height: 142, gap: 10, inRow: 4 } as const;
/** The words on the lantern: their height, and how near they may come to the foot of the stage. */
export const letter = { height: 152, lowest: 138, gap: 16 } as const;

export const WishSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: 'garden' },
    eventHead('head', { top: 112 }),
    group(
      { left: 38, width: 564, top: 300, height: 36 },
      frame('ui/heading'),
      label('selectLb', { left: 40, right: 0, top: 0, bottom: 0, look: 'b' }),
      headingEnd('countLb'),
    ),
    commonList('itemGp', {
      row: WishItem,
      tileLayout: true,
      itemWidth: 128,
      itemHeight: box.height,
      horizontalGap: 15,
      verticalGap: box.gap,
      left: 38,
      width: 564,
      top: box.top,
      bottom: 304,
    }),
    group(
      'letterGp',
      { left: 38, width: 564, bottom: letter.lowest, height: letter.height },
      frame('ui/field'),
      image({ source: 'festival/lantern-gold', at: [14, 20, 96] }),
      textInput('wishText', { at: [126, 18, 420, 116], prompt: tr(20505), look: 'lines', maxChars: 60 }),
    ),
    footer(
      84,
      footButtons(12, button('wishBtn', { colour: 'gold', label: tr(20506) })),
      button('changeBtn', { at: [362, 12, 190, 60], colour: 'blue', label: tr(20507), visible: false }),
    ),
  ),
);
