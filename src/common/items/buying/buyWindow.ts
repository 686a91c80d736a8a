import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { button, commonDlg, costLine, countChooser } from '../../nodes.ts';
import { itemIcon } from '../nodes.ts';

/** The window in which the player buys what comes back with time, with a title and a line about its use. */
export const buyWindow = <const More extends readonly LayoutNode[]>(
  title: string,
  use: string,
  height: number,
  ...more: More
) =>
  skin(
    { width: '100%', height: '100%' },
    commonDlg(
      'dlg',
      { title, dlgHeight: height },
      itemIcon('itemIcon', { at: [34, 62, 96, 96], canTouch: false }),
      label('gainLb', { at: [146, 62, 412, 32], look: 'h' }),
      label({ at: [146, 94, 412, 26], look: 's muted', text: use }),
      label('leftLb', { at: [146, 126, 412, 32], look: 'muted' }),
      countChooser('count', { at: [34, 176] }),
      line(
        { at: [34, 314, 524, 40], gap: 8 },
        label({ look: 'muted', text: tr(10204) }),
        costLine('priceLine', { height: 40 }),
      ),
      ...more,
      windowButtons(
        button('cancelBtn', { colour: 'blue', label: tr(10205) }),
        button('okBtn', { colour: 'gold', label: tr(1221) }),
      ),
    ),
  );
