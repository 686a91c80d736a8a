import { avatarIcon } from '#common/heads/nodes.ts';
import { rowBar, rowButton, rowPanel, rowTitle } from '#engine/layout/furniture/lists.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** Somebody on the map with the way to him, his troops, and a button that leads there. */
export const foeRow = <const More extends readonly LayoutNode[]>(...more: More) =>
  skin(
    { width: 564, height: 96 },
    rowPanel({}),
    avatarIcon('icon', { at: [12, 12, 72, 72] }),
    rowTitle('nameLb', {}),
    label('timeLb', { at: [96, 34, 320, 24], look: 's muted' }),
    rowBar('trpBar', { colour: 'red' }),
    rowButton('goBtn', { label: tr(1743) }),
    ...more,
  );
