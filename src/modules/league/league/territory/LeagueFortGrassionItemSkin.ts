import { avatarIcon } from '#common/heads/nodes.ts';
import { button, tapGroup } from '#common/nodes.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Label } from '#engine/display/Label.ts';
import { highLine, highTitle, rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** How many signs of free places have room beside each other. */
const mostFree = 11;

export const LeagueFortGrassionItemSkin = skin(
  { width: '100%', height: 96 },
  group(
    'playerGp',
    whole,
    tapGroup('touchGroup', whole, rowPanel({})),
    avatarIcon('head', { at: [12, 12, 72, 72], touchEnabled: false }),
    image('leaderImg', { source: 'icon/crown', at: [2, 2, 34], visible: false, touchEnabled: false }),
    highTitle('nameLb', { width: 300, touchEnabled: false }),
    highLine('scoreLb', { width: 300, touchEnabled: false }),
    label('cdLb', { left: 397, width: 162, height: 24, centerY: 0, look: 'c s', touchEnabled: false }),
    label('standbyLb', { at: [402, 0, 150, 96], look: 'c s b good', touchEnabled: false }),
    button('doBtn', { colour: 'blue', left: 417, width: 120, height: 54, centerY: 0 }),
  ),
  group(
    'emptyGp',
    whole,
    frame('ui/field'),
    label('emptyLb', { left: 18, right: 12, top: 10, height: 28, look: 's muted' }),
    group(
      'freeGp',
      { left: 18, top: 44, height: 40, flow: 'row', gap: 8 },
      ...Array.from({ length: mostFree }, () => image({ source: 'ui/slot-free', width: 40, height: 40 })),
    ),
  ),
);

/** All free places stand in one row, the last. */
export function showFree({ emptyLb, freeGp }: { emptyLb: Label; freeGp: Group }, words: string, count: number): void {
  emptyLb.text = words;
  for (const [at, place] of freeGp.children.entries()) place.visible = at < count;
}
